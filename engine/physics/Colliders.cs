namespace Velundra.Engine;

/// <summary>All colliders of the running scenes.</summary>
internal static class Colliders
{
    private static readonly List<Collider> All = [];

    public static void Begin() => All.Clear();

    public static void Add(Collider collider) => All.Add(collider);

    public static void Remove(Collider collider) => All.Remove(collider);

    public static void Step()
    {
    }

    /// <summary>The object whose collider lies in front of all others at this point.</summary>
    public static SceneObject? FrontAt(Vector2 world)
    {
        SceneObject? front = null;
        foreach (var collider in All)
        {
            if (collider.Contains(world) && (front is null || DrawOrder.Compare(collider.Object, front) >= 0))
            {
                front = collider.Object;
            }
        }
        return front;
    }
}
