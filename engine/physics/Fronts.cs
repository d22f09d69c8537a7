namespace Velundra.Engine;

/// <summary>Chooses among colliders that lie on top of each other.</summary>
internal static class Fronts
{
    /// <summary>
    /// First the front-most whole, as it is drawn; then the part of it that is meant, such as the hand of a figure. The list is empty
    /// afterwards, and holds nobody.
    /// </summary>
    public static Collider? Of(List<Collider> colliders)
    {
        var front = Best(colliders, null);
        while (front is not null && Best(colliders, front.Object) is { } part)
        {
            front = part;
        }
        colliders.Clear();
        return front;
    }

    private static Collider? Best(List<Collider> colliders, SceneObject? whole)
    {
        Collider? best = null;
        foreach (var collider in colliders)
        {
            if ((whole is null || DrawOrder.IsOpenPart(collider.Object, whole))
                && (best is null || DrawOrder.Compare(collider.Object, best.Object) >= 0))
            {
                best = collider;
            }
        }
        return best;
    }
}
