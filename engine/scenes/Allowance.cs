namespace Velundra.Engine;

/// <summary>
/// What a scene that was downloaded may ask of the machine, however often its templates are copied: several times what any
/// game of ours needs, and never so much that the app stands still. Our own scenes answer for themselves.
/// </summary>
internal sealed class Allowance
{
    /// <summary>Of all surfaces together: ten sheets of paper.</summary>
    private const long MostPixels = 16 << 20;

    private const int LongestSide = 8192, MostBodies = 400, MostColliders = 2000, MostParticleSystems = 150;

    private readonly Dictionary<Type, long> taken = [];
    private bool isTold;

    /// <summary>False where it would be too much: then it never comes to life.</summary>
    public bool Take(Component component)
    {
        var (kind, weight, most) = Of(component);
        var all = taken.GetValueOrDefault(kind) + weight;
        if (all <= most)
        {
            taken[kind] = all;
            return true;
        }
        if (!isTold)
        {
            Log.Error($"{component.Object.Scene.Name} wants more of {kind.Name} than this machine can bear");
        }
        isTold = true;
        return false;
    }

    public void GiveBack(Component component)
    {
        var (kind, weight, _) = Of(component);
        taken[kind] = taken.GetValueOrDefault(kind) - weight;
    }

    private static (Type Kind, long Weight, long Most) Of(Component component) => component switch
    {
        PaintSurface { Size: { X: > 0 and < LongestSide, Y: > 0 and < LongestSide } size } => (typeof(PaintSurface), (long)size.X * (long)size.Y, MostPixels),
        PaintSurface => (typeof(PaintSurface), MostPixels + 1, MostPixels),
        Body => (typeof(Body), 1, MostBodies),
        Collider => (typeof(Collider), 1, MostColliders),
        ParticleSystem => (typeof(ParticleSystem), 1, MostParticleSystems),
        _ => (typeof(Component), 0, 0),
    };
}
