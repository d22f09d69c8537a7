namespace Velundra.Spare;

/// <summary>Lies over two lists. A drag moves the one whose direction it takes, and keeps to it until it ends.</summary>
public sealed class ScrollDirectionController : Component, IDragExpected, IDragBegun, IDragMoved, IDragEnded, IWheelTurned
{
    public ScrollView? scrollVertical;
    public ScrollView? scrollHorizontal;

    /// <summary>Pixels from the press after which the direction counts.</summary>
    public float threshold = 10;

    private bool isVertical;
    private bool directionChosen;

    private ScrollView? Chosen => isVertical ? scrollVertical : scrollHorizontal;

    public void OnDragExpected(PointerEvent pointer)
    {
        scrollVertical?.OnDragExpected(pointer);
        scrollHorizontal?.OnDragExpected(pointer);
    }

    public void OnDragBegun(PointerEvent pointer)
    {
        isVertical = directionChosen = false;
        Follow(pointer);
    }

    public void OnDragMoved(PointerEvent pointer) => Follow(pointer);

    public void OnDragEnded(PointerEvent pointer)
    {
        scrollVertical?.OnDragEnded(pointer);
        scrollHorizontal?.OnDragEnded(pointer);
        directionChosen = false;
    }

    public void OnWheelTurned(PointerEvent pointer) =>
        (pointer.Wheel.X != 0 ? scrollHorizontal : scrollVertical)?.OnWheelTurned(pointer);

    protected override void OnCreate() => TouchArea.Ensure(Object);

    private void Follow(PointerEvent pointer)
    {
        if (!directionChosen)
        {
            // The whole way counts, or a slow finger would never move anything.
            var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
            if (way.X <= threshold && way.Y <= threshold)
            {
                return;
            }
            (directionChosen, isVertical) = (true, way.X < way.Y);
            Chosen?.OnDragBegun(pointer);
        }
        Chosen?.OnDragMoved(pointer);
    }
}
