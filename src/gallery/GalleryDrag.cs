namespace Velundra.Gallery;

/// <summary>Things that follow a finger sideways, for what does not move by itself.</summary>
public sealed class GalleryDrag : Component, IDragChooser, IDragMoved
{
    public List<Element> things = [];

    public bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return way.X > way.Y;
    }

    public void OnDragMoved(PointerEvent pointer)
    {
        foreach (var thing in things)
        {
            thing.AnchoredPosition += pointer.Delta with { Y = 0 };
        }
    }

    protected override void OnCreate() => Object.Add<TouchArea>();
}
