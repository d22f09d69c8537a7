namespace Velundra.Engine;

/// <summary>What lies between two values; beyond its ends, too, since some eases swing over.</summary>
[InBundles]
internal static class Mixing
{
    public static readonly Func<float, float, float, float> Numbers = static (a, b, t) => a + (b - a) * t;

    public static readonly Func<Vector2, Vector2, float, Vector2> Places = static (a, b, t) => a + (b - a) * t;

    public static readonly Func<Color, Color, float, Color> Colors = static (a, b, t) => new Color(
        a.Red + (b.Red - a.Red) * t,
        a.Green + (b.Green - a.Green) * t,
        a.Blue + (b.Blue - a.Blue) * t,
        a.Alpha + (b.Alpha - a.Alpha) * t);
}
