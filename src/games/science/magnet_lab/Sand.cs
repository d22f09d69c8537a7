namespace Velundra.Games.Science.MagnetLab;

/// <summary>A tap on the sand sends the magnet there.</summary>
public sealed class Sand : Component
{
    protected override void OnClick(Touch touch) => Find.First<MagnetController>()?.GoTo(touch.World);
}
