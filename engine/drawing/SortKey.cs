namespace Velundra.Engine;

/// <summary>
/// Orders everything that is drawn. What belongs to a <see cref="SortingGroup"/> stays together at the group's place.
/// </summary>
internal readonly struct SortKey : IComparable<SortKey>
{
    private readonly long outer;
    private readonly float outerDepth;
    private readonly int tree;
    private readonly int innerOrder;
    private readonly float innerDepth;
    private readonly int innerTree;

    public SortKey(Renderer renderer)
        : this(renderer.Object, renderer.LayerIndex, renderer.Order)
    {
    }

    /// <summary>As if the object showed something there.</summary>
    public SortKey(SceneObject thing, int layer, int order)
    {
        var place = thing.TreePlace;
        if (place.Group is not { } group)
        {
            outer = Join(layer, order);
            outerDepth = -thing.WorldDepth;
            tree = place.Index;
            return;
        }
        outer = Join(group.LayerIndex, group.Order);
        outerDepth = -group.Object.WorldDepth;
        tree = group.TreeIndex;
        innerOrder = order;
        innerDepth = group.Object.WorldDepth - thing.WorldDepth;
        innerTree = place.Index;
    }

    public int CompareTo(SortKey other)
    {
        var order = outer.CompareTo(other.outer);
        order = order != 0 ? order : outerDepth.CompareTo(other.outerDepth);
        order = order != 0 ? order : tree.CompareTo(other.tree);
        order = order != 0 ? order : innerOrder.CompareTo(other.innerOrder);
        order = order != 0 ? order : innerDepth.CompareTo(other.innerDepth);
        return order != 0 ? order : innerTree.CompareTo(other.innerTree);
    }

    private static long Join(int layer, int order) => ((long)layer << 32) + order;
}
