namespace Velundra.Engine;

/// <summary>Keeps everything below its object together in the order of drawing: a puppet, a panel.</summary>
[InBundles]
public class SortingGroup : Component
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

    internal int LayerIndex { get; private set; } = 1;

    internal int TreeIndex { get; set; }

    internal override void Enter() => DrawOrder.Changed();

    internal override void Leave() => DrawOrder.Changed();
}
