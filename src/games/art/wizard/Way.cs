namespace Velundra.Games.Art.Wizard;

/// <summary>A line on which one can ask how far along a place is.</summary>
public sealed class Way
{
    private const int Samples = 20;
    private readonly Vector2[] points;
    private readonly float[] lengths;

    public Way(Vector2[] points)
    {
        this.points = points;
        lengths = new float[points.Length];
        for (var i = 1; i < points.Length; i++)
        {
            lengths[i] = lengths[i - 1] + Vector2.Distance(points[i - 1], points[i]);
        }
    }

    public float Length => lengths[^1];

    public Vector2 At(float length)
    {
        var found = Array.BinarySearch(lengths, Math.Clamp(length, 0, Length));
        var next = found >= 0 ? found : ~found;
        return next == 0 ? points[0] : Vector2.Lerp(points[next - 1], points[next], (length - lengths[next - 1]) / (lengths[next] - lengths[next - 1]));
    }

    /// <summary>The line as far as this.</summary>
    public IEnumerable<Vector2> Until(float length) => points.Where((_, i) => lengths[i] < length).Append(At(length));

    /// <summary>How far along a straight line leads: a step at the most, and not past a sharp corner.</summary>
    /// <param name="bulge">So far the way between may lie beside that line.</param>
    public float StraightOn(float from, float step, float bulge)
    {
        for (var share = Samples; share > 1; share--)
        {
            var to = Math.Min(Length, from + step * share / Samples);
            if (!Enumerable.Range(1, share).Any(part => Beside(At(from), At(to), At(from + (to - from) * part / share)) > bulge))
            {
                return to;
            }
        }
        return Math.Min(Length, from + step / Samples);
    }

    /// <summary>How far along the nearest place to a point is, looked for only between two lengths; of equals, the first.</summary>
    public float Nearest(Vector2 point, float from, float to)
    {
        var (best, distance) = (from, float.MaxValue);
        for (var i = 0; i <= Samples; i++)
        {
            var length = from + (Math.Min(to, Length) - from) * i / Samples;
            var away = Vector2.DistanceSquared(At(length), point);
            if (away < distance)
            {
                (best, distance) = (length, away);
            }
        }
        return best;
    }

    private static float Beside(Vector2 from, Vector2 to, Vector2 point)
    {
        var line = to - from;
        var part = line == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - from, line) / line.LengthSquared(), 0, 1);
        return Vector2.Distance(point, from + part * line);
    }
}
