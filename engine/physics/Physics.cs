namespace Velundra.Engine;

/// <summary>
/// Questions about what lies where, triggers included. A place written a moment ago counts. Lists begin with what is
/// drawn in front.
/// </summary>
public static class Physics
{
    private static readonly List<Collider> Hit = [];

    /// <summary>Units per second, per second.</summary>
    public static Vector2 Gravity
    {
        get => Simulation.Gravity;
        set => Simulation.Gravity = value;
    }

    /// <summary>The front-most collider at a point.</summary>
    public static Collider? At(Vector2 point, int mask = Layers.All)
    {
        foreach (var collider in Colliders.All)
        {
            if (Layers.Has(mask, collider.Object.Layer) && collider.Contains(point))
            {
                Hit.Add(collider);
            }
        }
        return Fronts.Of(Hit);
    }

    public static IReadOnlyList<Collider> AllAt(Vector2 point, int mask = Layers.All) => Touching(Probe.At(point), mask);

    public static IReadOnlyList<Collider> InCircle(Vector2 center, float radius, int mask = Layers.All) =>
        Touching(Probe.Circle(center, radius), mask);

    public static IReadOnlyList<Collider> InBox(Vector2 center, Vector2 size, float angle = 0, int mask = Layers.All) =>
        Touching(Probe.Rectangle(center, size, angle), mask);

    /// <summary>The first thing on the way; a ray that begins inside of something hits it at once.</summary>
    public static RayHit? Ray(Vector2 from, Vector2 way, float length = float.PositiveInfinity, int mask = Layers.All)
    {
        RayHit? first = null;
        foreach (var collider in Colliders.All)
        {
            if (Layers.Has(mask, collider.Object.Layer)
                && Rays.Cast(collider, from, way, first?.Distance ?? length) is { } hit
                && (first is null || hit.Distance < first.Value.Distance))
            {
                first = hit;
            }
        }
        return first;
    }

    private static IReadOnlyList<Collider> Touching(Form form, int mask)
    {
        List<Collider>? found = null;
        foreach (var collider in Colliders.All)
        {
            if (Layers.Has(mask, collider.Object.Layer) && collider.Bounds.Meets(form.Bounds)
                && collider.GapTo(form, 0).Distance <= 0)
            {
                found ??= [];
                var place = 0;
                while (place < found.Count && DrawOrder.Compare(found[place].Object, collider.Object) > 0)
                {
                    place++;
                }
                found.Insert(place, collider);
            }
        }
        return found ?? (IReadOnlyList<Collider>)[];
    }
}
