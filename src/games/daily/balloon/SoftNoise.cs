namespace Velundra.Games.Daily.Balloon;

/// <summary>Chance without jumps: neighbouring places have nearly the same value, about 0 to 1.</summary>
internal static class SoftNoise
{
    public static float At(float x, double y)
    {
        var (left, low) = ((int)MathF.Floor(x), (int)Math.Floor(y));
        var (dx, dy) = (x - left, (float)(y - low));
        var (u, v) = (Fade(dx), Fade(dy));
        var below = float.Lerp(Slope(left, low, dx, dy), Slope(left + 1, low, dx - 1, dy), u);
        var above = float.Lerp(Slope(left, low + 1, dx, dy - 1), Slope(left + 1, low + 1, dx - 1, dy - 1), u);
        return Math.Clamp(0.5f + float.Lerp(below, above, v) * 0.7f, 0, 1);
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>Each corner rises in a direction of its own.</summary>
    private static float Slope(int x, int y, float dx, float dy)
    {
        var mixed = unchecked((uint)(x * 374761393 + y * 668265263));
        mixed = unchecked((mixed ^ (mixed >> 13)) * 1274126177);
        var (sin, cos) = MathF.SinCos((mixed ^ (mixed >> 16)) % 1024 / 1024f * MathF.Tau);
        return dx * cos + dy * sin;
    }
}
