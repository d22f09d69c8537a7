namespace Velundra.Spare;

/// <summary>
/// A row of equally wide cards that moves without a scroll view and rests with one of them at its beginning. The
/// content hangs at the left with its left edge.
/// </summary>
public sealed class SmoothHorizontalScroll : Component, IDragChooser, IDragBegun, IDragMoved, IDragEnded, IWheelTurned, IWheelChooser
{
    public Element? content;

    /// <summary>About how long the content takes to its place.</summary>
    public float smoothTime = 0.2f;

    public bool enableSnap = true;

    private float[] itemPositions = [];
    private float targetX;
    private float smoothVelocity;
    private bool isDragging;
    private float lastDragPos;
    private double lastMoved;

    public bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return content.Exists() && way.X > way.Y;
    }

    public void OnDragBegun(PointerEvent pointer)
    {
        isDragging = content.Exists();
        smoothVelocity = 0;
        lastDragPos = PlaceOf(pointer);
    }

    public void OnDragMoved(PointerEvent pointer)
    {
        if (isDragging && content.Exists())
        {
            var place = PlaceOf(pointer);
            MoveTo(content.AnchoredPosition.X + place - lastDragPos, content.AnchoredPosition.Y);
            smoothVelocity = (place - lastDragPos) / Math.Max(0.001f, Clock.Delta);
            (lastDragPos, lastMoved) = (place, Clock.UnscaledNow);
            targetX = content.AnchoredPosition.X;
        }
    }

    public void OnDragEnded(PointerEvent pointer)
    {
        if (isDragging && content.Exists())
        {
            isDragging = false;
            // A finger that rests before it lets go has no speed.
            smoothVelocity = Clock.UnscaledNow - lastMoved > 0.05f ? 0 : smoothVelocity;
            Settle(content.AnchoredPosition.X + smoothVelocity * smoothTime);
        }
    }

    public bool WantsWheel(PointerEvent pointer) => pointer.Wheel.X != 0;

    public void OnWheelTurned(PointerEvent pointer)
    {
        if (itemPositions.Length > 1)
        {
            Settle(targetX + Math.Sign(pointer.Wheel.X + pointer.Wheel.Y) * (itemPositions[0] - itemPositions[1]));
        }
    }

    /// <summary>Within the range from the last card to the first.</summary>
    public float ClampX(float x) => itemPositions is [] ? x : Math.Clamp(x, itemPositions[^1], itemPositions[0]);

    /// <summary>The place of the card that is nearest to where the content is.</summary>
    public float FindNearest() => content.Exists() ? Nearest(content.AnchoredPosition.X) : 0;

    protected override void OnCreate() => TouchArea.Ensure(Object);

    protected override void OnStart()
    {
        if (content.Exists() && content.Object.Children is [{ } first, ..] && first.Get<Element>() is { } card)
        {
            itemPositions = [.. Enumerable.Range(0, content.Object.Children.Count).Select(i => -i * card.Width)];
            targetX = content.AnchoredPosition.X;
        }
    }

    protected override void OnDisable() => isDragging = false;

    protected override void OnLateFrame()
    {
        if (!isDragging && content.Exists() && itemPositions.Length > 0 && Clock.Delta > 0)
        {
            var x = Smooth.Damp(content.AnchoredPosition.X, targetX, ref smoothVelocity, smoothTime, Clock.Delta);
            MoveTo(ClampX(x), 0);
        }
    }

    private void Settle(float x) => targetX = enableSnap ? Nearest(x) : ClampX(x);

    private float Nearest(float x) => itemPositions is [] ? x : itemPositions.MinBy(place => Math.Abs(place - x));

    private void MoveTo(float x, float y) => content!.AnchoredPosition = new Vector2(x, y);

    private float PlaceOf(PointerEvent pointer) => Object.ToLocal(pointer.World).X;
}
