/*
 * Describes an area by two corners and answers by comparing them axis by axis, edges included.
 * Nothing puts the corners in order, so whoever makes one must keep Min at or below Max, as Around
 * does.
 */
namespace Velundra.Engine;

/// <summary>The upright rectangle around something in the world.</summary>
public readonly record struct Bounds(Vector2 Min, Vector2 Max)
{
    public Vector2 Center => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    /// <summary>Edge on edge counts.</summary>
    public bool Meets(Bounds other) => Meets(other, 0);

    /// <summary>
    /// Gaps of up to reach on either axis still count: 1 to 2 meets 2.05 to 3 with a reach of 0.1.
    /// </summary>
    internal bool Meets(in Bounds other, float reach) =>
        Min.X <= other.Max.X + reach && other.Min.X <= Max.X + reach
        && Min.Y <= other.Max.Y + reach && other.Min.Y <= Max.Y + reach;

    internal Bounds Grown(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    internal SKRect ToRect() => new(Min.X, Min.Y, Max.X, Max.Y);

    /// <summary>
    /// Needs at least one point; an empty span throws at the first read.
    /// </summary>
    internal static Bounds Around(ReadOnlySpan<Vector2> points)
    {
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
        {
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        return new Bounds(min, max);
    }

    internal static Bounds Around(in Bounds a, in Bounds b) => new(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max));
}
