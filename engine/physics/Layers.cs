namespace Velundra.Engine;

/// <summary>Objects stand on layers 0 to 31. Layers can pass each other by, and questions can ask for some only.</summary>
public static class Layers
{
    public const int All = -1;

    /// <summary>For what only shows where to touch: it is on no photo.</summary>
    public const int Pointers = 30;

    private static readonly int[] Ignored = new int[32];

    /// <summary>Changes whenever two layers begin or cease to ignore each other.</summary>
    internal static int Version { get; private set; }

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers)
        {
            mask |= 1 << layer;
        }
        return mask;
    }

    /// <summary>What stands on one of them neither touches nor notices what stands on the other.</summary>
    public static void Ignore(int a, int b, bool ignore = true)
    {
        Set(ref Ignored[a], b, ignore);
        Set(ref Ignored[b], a, ignore);
        Version++;
    }

    public static bool Meet(int a, int b) => (Ignored[a & 31] & (1 << b)) == 0;

    internal static bool Has(int mask, int layer) => (mask & (1 << layer)) != 0;

    internal static void Begin()
    {
        Array.Clear(Ignored);
        Version++;
    }

    private static void Set(ref int mask, int layer, bool on) => mask = on ? mask | (1 << layer) : mask & ~(1 << layer);
}
