namespace Velundra.Spare;

/// <summary>An upward or downward swipe on its element shows the thing before or after.</summary>
public sealed class VerticalSwipeHandler : Component
{
    private const float LeastWay = 50;

    public DebugScroll? DebugScroll;

    private Vector2 startTouchPosition;

    protected override void OnPress(Touch touch) => startTouchPosition = touch.Screen;

    // Whoever follows the finger keeps it: a list around it does not take the swipe away.
    protected override void OnDrag(Touch touch)
    {
    }

    protected override void OnRelease(Touch touch)
    {
        var way = touch.Screen.Y - startTouchPosition.Y;
        if (touch.Phase == TouchPhase.Ended && Math.Abs(way) > LeastWay)
        {
            DebugScroll?.SetActiveObject(way > 0 ? -1 : 1);
        }
    }

    protected override void OnCreate() => TouchArea.Ensure(Object);
}
