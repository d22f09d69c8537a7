namespace Velundra.Kit;

/// <summary>A finger that taps again and again: this one wants to be touched.</summary>
public sealed class TappingHand : Component
{
    public Picture? up;
    public Picture? down;

    protected override void OnEnable() => up ??= Need<ImageView>().Picture;

    protected override void OnFrame()
    {
        var isDown = Clock.Now % 1.1f > 0.7f;
        var image = Need<ImageView>();
        image.Picture = isDown ? down ?? up : up;
        Object.LocalScale = new Vector2(isDown ? 0.94f : 1);
    }
}
