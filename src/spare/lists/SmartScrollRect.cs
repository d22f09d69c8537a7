namespace Velundra.Spare;

/// <summary>A sideways row in an upright list: it keeps the drags that go sideways and leaves the others to the list.</summary>
public sealed class SmartScrollRect : ScrollView
{
    public bool routeToParent = true;

    /// <summary>Only so far from the press, in pixels, does a drag tell its direction; before, it is taken for the last one's.</summary>
    public float dragThreshold = 10;

    private bool isHorizontalDrag;

    public override bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        if (way.X > dragThreshold || way.Y > dragThreshold)
        {
            isHorizontalDrag = way.X > way.Y;
        }
        return !routeToParent || isHorizontalDrag;
    }

    public override void OnDragEnded(PointerEvent pointer)
    {
        base.OnDragEnded(pointer);
        Velocity *= 3;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (Inertia, Deceleration, WheelSensitivity) = (true, 0.05f, 5);
    }
}
