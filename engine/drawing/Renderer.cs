namespace Velundra.Engine;

public enum Masking
{
    None,
    Inside,
    Outside,
}

/// <summary>
/// Everything that can be seen. One order for all: sorting layer, order, depth, then the order of the tree.
/// </summary>
public abstract class Renderer : Component
{
    private string sortingLayer = "Default";

    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            sortingLayer = value;
            LayerIndex = SortingLayers.IndexOf(value);
        }
    }

    public int Order { get; set; }

    public bool Visible { get; set; } = true;

    /// <summary>Whether only the parts inside or outside of the scene's <see cref="SpriteMask"/>s show.</summary>
    public Masking Masking { get; set; }

    internal int LayerIndex { get; private set; } = 1;

    internal TreePlace Place => Object.TreePlace;

    internal SortKey Key { get; set; }

    /// <summary>Called in the object's own space, y up.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>What it covers in its own space, to leave out what nobody sees; null where it can't tell.</summary>
    protected internal virtual SKRect? Bounds => null;

    internal override void Enter() => DrawOrder.Add(this);

    internal override void Leave() => DrawOrder.Remove(this);
}
