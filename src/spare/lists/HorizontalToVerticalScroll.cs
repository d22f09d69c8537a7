namespace Velundra.Spare;

/// <summary>A sideways row that hands upward drags to an upright list, which may lie anywhere in the scene.</summary>
public sealed class HorizontalToVerticalScroll : ScrollView
{
    public ScrollView? verticalScroll;

    public override bool WantsDrag(PointerEvent pointer) => true;

    public override void OnDragExpected(PointerEvent pointer)
    {
        base.OnDragExpected(pointer);
        verticalScroll?.OnDragExpected(pointer);
    }

    public override void OnDragBegun(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        if (way.Y > way.X)
        {
            verticalScroll?.OnDragBegun(pointer);
        }
        else
        {
            base.OnDragBegun(pointer);
        }
    }

    // Only the one where the drag has begun follows it; a finger that strays goes on moving the same list.
    public override void OnDragMoved(PointerEvent pointer)
    {
        verticalScroll?.OnDragMoved(pointer);
        base.OnDragMoved(pointer);
    }

    public override void OnDragEnded(PointerEvent pointer)
    {
        verticalScroll?.OnDragEnded(pointer);
        base.OnDragEnded(pointer);
    }
}
