namespace Velundra.Engine;

/// <summary>A space that elements can be placed in: a canvas or another element.</summary>
internal interface IRoom : IPlaced
{
    Vector2 Size { get; }

    Vector2 Pivot { get; }
}

/// <summary>Something on an element that knows how large it would like to be.</summary>
internal interface IContent
{
    /// <summary>Where an element has several, the highest decides.</summary>
    int Weight { get; }

    /// <param name="axis">0 is the width. The height (1) may depend on the width that the element has by then.</param>
    float WantedSize(int axis);
}

/// <summary>
/// Places its object in an interface, in design pixels with y up. It hangs between two anchors, shares (0 to 1) of the
/// space above it; where they lie apart, it stretches with that space. A side without a given size is as large as its
/// content: the picture, the text, the row. Every value is right as soon as anything has changed.
/// </summary>
[InBundles]
public sealed class Element : Component, IRoom
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(float.NaN);
    private float[] margins = [];
    private bool hasOpenMargins;
    private bool ignoresLayout;
    private Matrix3x2? look;

    /// <summary>The size that the group above gives it; not a number where it has its own.</summary>
    private Vector2 givenSize = new(float.NaN);

    /// <summary>Both anchors at once, by a name.</summary>
    public Anchor Anchor
    {
        get => AnchorNames.Of(anchorMin, anchorMax);
        set
        {
            if (value != Anchor.Custom)
            {
                (AnchorMin, AnchorMax) = AnchorNames.Points(value);
            }
        }
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The point of the element that its position means, and around which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>Distances from the anchors on stretched sides: one number, "x y", or "left top right bottom".</summary>
    public float[] Margins
    {
        get => margins;
        set
        {
            margins = value;
            hasOpenMargins = value.Length > 0;
            Resized();
        }
    }

    /// <summary>From the point between the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            Arrange();
            return anchoredPosition;
        }
        set
        {
            Arrange();
            if (anchoredPosition != value)
            {
                anchoredPosition = value;
                Object.Moved();
            }
        }
    }

    public Vector2 Size
    {
        get => new(SizeOn(0), SizeOn(1));
        set => (Width, Height) = (value.X, value.Y);
    }

    public float Width
    {
        get => SizeOn(0);
        set => SetSize(0, value);
    }

    public float Height
    {
        get => SizeOn(1);
        set => SetSize(1, value);
    }

    /// <summary>
    /// The size as it is kept: on a stretched side, how much larger than the space between the anchors; not a number
    /// where the content decides.
    /// </summary>
    public Vector2 SizeDelta
    {
        get
        {
            CloseMargins();
            return sizeDelta;
        }
        set
        {
            CloseMargins();
            if (!sizeDelta.Equals(value))
            {
                sizeDelta = value;
                Resized();
            }
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    [NotInScene]
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - (Size - SpaceBetweenAnchors) * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    [NotInScene]
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + (Size - SpaceBetweenAnchors) * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Rows, columns and grids leave it where it is.</summary>
    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set
        {
            ignoresLayout = value;
            givenSize = new Vector2(float.NaN);
            Resized();
            (Object?.Parent?.Layout as Element)?.Group?.Invalidate();
        }
    }

    /// <summary>Its rectangle in its own space; Top is the lower edge, for y goes up.</summary>
    public SKRect Rect
    {
        get
        {
            var size = Size;
            var corner = -size * pivot;
            return new SKRect(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);
        }
    }

    Vector2 IPlaced.Place
    {
        get => AnchoredPosition + Origin;
        set => anchoredPosition = value - Origin;
    }

    /// <summary>A look that passes, such as a pressed button's: it changes what is seen, not what is written.</summary>
    Matrix3x2? IPlaced.Look => look;

    internal LayoutGroup? Group { get; set; }

    private IRoom? Room => Object.Parent?.Layout as IRoom;

    private LayoutGroup? GroupAbove => !ignoresLayout && Object.Parent?.Layout is Element { Group: { IsArranging: true } group } ? group : null;

    private Vector2 SpaceBetweenAnchors => (Room?.Size ?? Vector2.Zero) * (anchorMax - anchorMin);

    /// <summary>The point between the anchors in the space of the object above.</summary>
    private Vector2 Origin => Room is { } room
        ? room.Size * (anchorMin + (anchorMax - anchorMin) * pivot - room.Pivot)
        : Vector2.Zero;

    /// <param name="beyond">How many design pixels beyond the edge still count.</param>
    public bool Contains(Vector2 world, float beyond = 0)
    {
        // Shrunk to nothing it is hidden, and nowhere.
        if (Object.Scale is { X: 0 } or { Y: 0 })
        {
            return false;
        }
        // A pressed button sinks, but not away from under its finger.
        var point = Vector2.Transform(Object.ToLocal(world), look ?? Matrix3x2.Identity);
        var rect = Rect;
        return point.X >= rect.Left - beyond && point.X <= rect.Right + beyond
            && point.Y >= rect.Top - beyond && point.Y <= rect.Bottom + beyond;
    }

    void IPlaced.ChildrenChanged() => Group?.Invalidate();

    internal override void Attached()
    {
        anchoredPosition = Object.LocalPosition;
        Object.Layout = this;
        Group = Object.Get<LayoutGroup>();
    }

    internal void SetLook(Matrix3x2? value)
    {
        if (look != value)
        {
            look = value;
            Object.Moved();
        }
    }

    /// <summary>The text, picture or row on this element has another size than before.</summary>
    internal void ContentChanged()
    {
        if (float.IsNaN(sizeDelta.X) || float.IsNaN(sizeDelta.Y))
        {
            Resized();
        }
    }

    /// <summary>The size or its reasons have changed: whatever depends on it finds its place anew.</summary>
    internal void Resized()
    {
        if (Object is null)
        {
            return;
        }
        Object.Moved();
        foreach (var child in Object.Children)
        {
            child.Moved();
            if (child.Layout is Element element && element.anchorMin != element.anchorMax)
            {
                element.Resized();
            }
        }
        Group?.Invalidate();
        GroupAbove?.Invalidate();
    }

    /// <summary>What it would be without the group above.</summary>
    internal float WantedSize(int axis)
    {
        CloseMargins();
        return float.IsNaN(sizeDelta[axis]) ? ContentSize(axis) : sizeDelta[axis];
    }

    /// <summary>The group above puts it there, measured from its own upper left corner.</summary>
    internal void PutAt(int axis, float start, float size, bool givesSize)
    {
        anchorMin[axis] = anchorMax[axis] = axis;
        givenSize[axis] = givesSize ? size : float.NaN;
        anchoredPosition[axis] = axis == 0 ? start + size * pivot.X : -(start + size * (1 - pivot.Y));
    }

    private float SizeOn(int axis)
    {
        CloseMargins();
        if (GroupAbove is { } group && group.GivesSize(axis))
        {
            group.Arrange(axis);
            if (!float.IsNaN(givenSize[axis]))
            {
                return givenSize[axis];
            }
        }
        var share = anchorMax[axis] - anchorMin[axis];
        if (share == 0)
        {
            return float.IsNaN(sizeDelta[axis]) ? ContentSize(axis) : sizeDelta[axis];
        }
        return (Room?.Size[axis] ?? 0) * share + (float.IsNaN(sizeDelta[axis]) ? 0 : sizeDelta[axis]);
    }

    private float ContentSize(int axis)
    {
        IContent? heaviest = null;
        foreach (var component in Object.Components)
        {
            if (component is IContent content && (heaviest is null || content.Weight > heaviest.Weight))
            {
                heaviest = content;
            }
        }
        return heaviest?.WantedSize(axis) ?? 100;
    }

    private void SetSize(int axis, float value)
    {
        var share = anchorMax[axis] - anchorMin[axis];
        var delta = SizeDelta;
        delta[axis] = share == 0 ? value : value - (Room?.Size[axis] ?? 0) * share;
        SizeDelta = delta;
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + (max - min) * pivot;
    }

    private void Arrange()
    {
        CloseMargins();
        if (GroupAbove is { } group)
        {
            group.Arrange(0);
            group.Arrange(1);
        }
    }

    /// <summary>Margins count with the anchors and the pivot that the element has in the end, whatever came first.</summary>
    private void CloseMargins()
    {
        if (!hasOpenMargins)
        {
            return;
        }
        hasOpenMargins = false;
        var edges = new Edges(margins);
        if (anchorMin.X != anchorMax.X)
        {
            sizeDelta.X = -edges.Left - edges.Right;
            anchoredPosition.X = edges.Left + sizeDelta.X * pivot.X;
        }
        if (anchorMin.Y != anchorMax.Y)
        {
            sizeDelta.Y = -edges.Top - edges.Bottom;
            anchoredPosition.Y = edges.Bottom + sizeDelta.Y * pivot.Y;
        }
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field != value)
        {
            field = value;
            Resized();
        }
    }
}
