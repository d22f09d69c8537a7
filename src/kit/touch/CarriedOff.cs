namespace Velundra.Kit;

/// <summary>
/// "Put it in!", "which one shall I wear?": a button that may be carried as well as tapped. It goes along with the finger, and is
/// pressed where that lets it go.
/// </summary>
public sealed class CarriedOff : Component
{
    private readonly Grip grip = new();
    private Button button = null!;

    protected override void OnCreate() => button = Need<Button>();

    protected override void OnPress(Touch touch)
    {
        if (button.IsUsable)
        {
            grip.Take(touch, Position);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (button.IsUsable && grip.HasMoved(touch) && grip.Drag(touch, out var place))
        {
            Position = place;
        }
    }

    protected override void OnRelease(Touch touch) => grip.Release(touch, out _);
}
