namespace Velundra.Engine;

public enum Direction
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

/// <summary>
/// A handle on a track. The handle and the fill lie below it and stretch with it; a touch anywhere on the track brings
/// the handle there.
/// </summary>
[InBundles]
public sealed class Slider : Component, IDragChooser, IDragMoved, IDragBegun
{
    /// <summary>Of the track: an empty fill has no width, but its anchors stay two.</summary>
    private const float Least = 0.0001f;

    private Element? element;
    private float value;
    private float valueBefore;

    public Element? Handle { get; set; }

    /// <summary>Grows with the value: an element, or the amount of a picture that has a fill.</summary>
    public Element? Fill { get; set; }

    public Direction Direction { get; set; }

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public bool Interactable { get; set; } = true;

    public float Value
    {
        get => value;
        set
        {
            if (SetQuietly(value))
            {
                Change?.Invoke();
                Changed?.Invoke(this.value);
            }
        }
    }

    /// <summary>The value as a share of the way, 0 to 1.</summary>
    [NotInScene]
    public float Share
    {
        get => Max > Min ? Math.Clamp((value - Min) / (Max - Min), 0, 1) : 0;
        set => Value = Min + (Max - Min) * value;
    }

    public Operation? Change { get; set; }

    public event Action<float>? Changed;

    private Element Element => element ??= Object.Need<Element>();

    private bool IsUpright => Direction is Direction.BottomToTop or Direction.TopToBottom;

    private bool IsBackwards => Direction is Direction.RightToLeft or Direction.TopToBottom;

    /// <summary>True when the value is another one now.</summary>
    public bool SetQuietly(float wanted)
    {
        // Scenes may name the value before its range; it is fitted once the slider lives.
        wanted = IsCreated ? Math.Clamp(WholeNumbers ? MathF.Round(wanted) : wanted, Min, Math.Max(Min, Max)) : wanted;
        if (value == wanted)
        {
            return false;
        }
        value = wanted;
        Show();
        return IsCreated;
    }

    public bool WantsDrag(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        return IsUpright == Math.Abs(way.Y) > Math.Abs(way.X);
    }

    public void OnDragBegun(PointerEvent pointer) => Follow(pointer.World);

    public void OnDragMoved(PointerEvent pointer) => Follow(pointer.World);

    protected internal override void OnPress(Touch touch)
    {
        valueBefore = value;
        Follow(touch.World);
    }

    protected internal override void OnRelease(Touch touch)
    {
        // The finger only wanted to move the page on which the slider lies.
        if (touch.Phase == TouchPhase.Cancelled)
        {
            Value = valueBefore;
        }
    }

    protected internal override void OnCreate()
    {
        TouchArea.Ensure(Object);
        SetQuietly(value);
        Show();
    }

    private void Follow(Vector2 world)
    {
        if (!Interactable || !Group.IsInteractable(Object))
        {
            return;
        }
        var axis = IsUpright ? 1 : 0;
        var place = Object.ToLocal(world)[axis] / Math.Max(1, Element.Size[axis]) + Element.Pivot[axis];
        Share = Math.Clamp(IsBackwards ? 1 - place : place, 0, 1);
    }

    private void Show()
    {
        var axis = IsUpright ? 1 : 0;
        var place = IsBackwards ? 1 - Share : Share;
        if (Handle.Exists())
        {
            Handle.AnchorMin = Moved(Handle.AnchorMin, axis, place);
            Handle.AnchorMax = Moved(Handle.AnchorMax, axis, place);
        }
        if (!Fill.Exists())
        {
            return;
        }
        if (Fill.Get<ImageView>() is { Fill: not FillMethod.None } picture)
        {
            picture.FillAmount = Share;
            return;
        }
        Fill.AnchorMin = Moved(Fill.AnchorMin, axis, IsBackwards ? Math.Min(place, 1 - Least) : 0);
        Fill.AnchorMax = Moved(Fill.AnchorMax, axis, IsBackwards ? 1 : Math.Max(place, Least));
    }

    private static Vector2 Moved(Vector2 point, int axis, float to)
    {
        point[axis] = to;
        return point;
    }
}
