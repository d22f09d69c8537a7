namespace Velundra.Games.Science.Picnic;

/// <summary>The umbrella, the tent or the awning: when it rains, a touch sends it over the food.</summary>
public sealed class ChosenShade : Component
{
    public Rain rain = null!;

    protected override void OnPress(Touch touch) => Object.Hop(0.05f);

    /// <summary>Tapped, or pulled over the food.</summary>
    protected override void OnRelease(Touch touch) => rain.CoverFood();
}
