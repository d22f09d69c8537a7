namespace Velundra.Engine;

/// <summary>
/// Puts the elements below it in order. It places them when somebody asks where they are, and only then after something
/// has changed; between two changes they may be moved freely.
/// </summary>
public abstract class LayoutGroup : Component, IContent
{
    private readonly bool[] isArranged = new bool[2];
    private readonly float[] wantedSizes = [float.NaN, float.NaN];
    private Element? element;
    private bool isCollected;

    /// <summary>Room inside the edges: one number, "x y", or "left top right bottom".</summary>
    public float[] Padding { get; set => Change(ref field, value); } = [];

    /// <summary>Where everything stands when there is room left over: "0 1" is the upper left.</summary>
    public Vector2 Align { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>The first one stands at the right, as one reads Persian.</summary>
    public bool RightToLeft { get; set => Change(ref field, value); }

    int IContent.Weight => 3;

    internal bool IsArranging => Enabled;

    protected Element Element => element ??= Object.Get<Element>() ?? Object.Add<Element>();

    /// <summary>The elements that take part, in their order.</summary>
    protected List<Element> Members { get; } = [];

    float IContent.WantedSize(int axis)
    {
        if (float.IsNaN(wantedSizes[axis]))
        {
            Collect();
            wantedSizes[axis] = Measure(axis) + new Edges(Padding).On(axis);
        }
        return wantedSizes[axis];
    }

    internal void Arrange(int axis)
    {
        if (isArranged[axis])
        {
            return;
        }
        isArranged[axis] = true;
        Collect();
        var edges = new Edges(Padding);
        // Only this side: how high a text is, one knows when its width is settled.
        Place(axis, edges.Before(axis), (axis == 0 ? Element.Width : Element.Height) - edges.On(axis));
    }

    /// <summary>Something has changed that the places below, or its own size, may depend on.</summary>
    internal void Invalidate()
    {
        isCollected = false;
        if (!isArranged[0] && !isArranged[1] && float.IsNaN(wantedSizes[0]) && float.IsNaN(wantedSizes[1]))
        {
            return;
        }
        isArranged[0] = isArranged[1] = false;
        wantedSizes[0] = wantedSizes[1] = float.NaN;
        foreach (var child in Object.Children)
        {
            child.Moved();
            if ((GivesSize(0) || GivesSize(1)) && child.Layout is Element below)
            {
                below.Resized();
            }
        }
        Element.ContentChanged();
    }

    internal override void Attached() => Join();

    internal override void Enter()
    {
        Join();
        Invalidate();
    }

    internal override void Leave() => Invalidate();

    /// <summary>Whether the elements below get their size from here.</summary>
    internal abstract bool GivesSize(int axis);

    /// <summary>The room that all members take up together.</summary>
    protected abstract float Measure(int axis);

    /// <summary>Calls <see cref="Element.PutAt"/> for each member.</summary>
    protected abstract void Place(int axis, float start, float room);

    protected void Change<T>(ref T field, T value)
    {
        field = value;
        if (Object is not null)
        {
            Invalidate();
        }
    }

    // The element may be attached before or after its group.
    private void Join()
    {
        if (Object.Get<Element>() is { } own)
        {
            own.Group = this;
        }
    }

    private void Collect()
    {
        if (isCollected)
        {
            return;
        }
        isCollected = true;
        Members.Clear();
        foreach (var child in Object.Children)
        {
            if (child is { ActiveSelf: true, Layout: Element { IgnoresLayout: false } member })
            {
                Members.Add(member);
            }
        }
    }
}
