namespace Velundra.Kit;

/// <summary>
/// A way through points, round between them: a coaster's rail, a planet's ring, a crane's path. Whatever has gone so far along
/// it stands at <see cref="At"/> and can't fall off. A <see cref="LineRenderer"/> beside it shows it.
/// <code>&lt;Track points="-8 0 | 0 0 | 6 5 | 14 0" loops="1 2.5" /&gt;</code>
/// </summary>
[InBundles]
public sealed class Track : Component
{
    private const int Fine = 16;

    public Vector2[] points = [];

    /// <summary>On which point a loop stands, counted from 0, and its radius. The way is level there.</summary>
    public Vector2[] loops = [];

    /// <summary>The last point leads back to the first.</summary>
    public bool closed;

    private readonly List<Vector2> rail = [];
    private readonly List<float> ways = [];

    public float Length => ways[^1];

    /// <summary>The place, and how the way leans there in degrees.</summary>
    public (Vector2 Place, float Angle) At(float way)
    {
        way = closed ? way - MathF.Floor(way / Length) * Length : Math.Clamp(way, 0, Length);
        var next = ways.BinarySearch(way);
        next = Math.Clamp(next < 0 ? ~next : next, 1, ways.Count - 1);
        var (from, to) = (rail[next - 1], rail[next]);
        var share = (way - ways[next - 1]) / (ways[next] - ways[next - 1]);
        return (Vector2.Lerp(from, to, share), MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI);
    }

    /// <summary>How far along the way a point is, loops before it included.</summary>
    public float To(int point)
    {
        var nearest = 0;
        for (var i = 0; i < rail.Count; i++)
        {
            nearest = Vector2.DistanceSquared(rail[i], Foot(point)) < Vector2.DistanceSquared(rail[nearest], Foot(point)) ? i : nearest;
        }
        return ways[nearest];
    }

    protected override void OnCreate()
    {
        var parts = closed ? points.Length : points.Length - 1;
        for (var i = 0; i < parts; i++)
        {
            AddLoop(i);
            for (var j = 0; j < Fine; j++)
            {
                Add(Between(i, (i + 1) % points.Length, (float)j / Fine));
            }
        }
        AddLoop(parts);
        Add(closed ? Foot(0) : Foot(parts) + new Vector2(LoopOn(parts) / 2, 0));
        Get<LineRenderer>()?.Points = [.. rail];
    }

    /// <summary>It ends a little farther on than it began, or the rail would lie on itself.</summary>
    private void AddLoop(int point)
    {
        var radius = LoopOn(point);
        for (var i = 0; i < Fine * 6 && radius > 0; i++)
        {
            var share = i / (Fine * 6f);
            var turn = share * MathF.Tau;
            Add(Foot(point) + new Vector2(MathF.Sin(turn) * radius + share * radius / 2, radius - MathF.Cos(turn) * radius));
        }
    }

    private void Add(Vector2 point)
    {
        ways.Add(rail.Count == 0 ? 0 : ways[^1] + Vector2.Distance(rail[^1], point));
        rail.Add(point);
    }

    private Vector2 Between(int from, int to, float share)
    {
        var (start, end) = (Foot(from) + new Vector2(LoopOn(from) / 2, 0), Foot(to));
        var (square, cube) = (share * share, share * share * share);
        return start * (2 * cube - 3 * square + 1) + Slope(from) * (cube - 2 * square + share)
            + end * (3 * square - 2 * cube) + Slope(to) * (cube - square);
    }

    private Vector2 Slope(int point)
    {
        var last = points.Length - 1;
        var before = points[point > 0 ? point - 1 : closed ? last : 0];
        var after = points[point < last ? point + 1 : closed ? 0 : last];
        var slope = (after - before) / 2;
        return LoopOn(point) > 0 ? new Vector2(slope.Length(), 0) : slope;
    }

    /// <summary>Where the way reaches a point: loops before it have moved it on.</summary>
    private Vector2 Foot(int point)
    {
        var aside = 0f;
        foreach (var loop in loops)
        {
            aside += loop.X < point ? loop.Y / 2 : 0;
        }
        return points[point] + new Vector2(aside, 0);
    }

    private float LoopOn(int point)
    {
        foreach (var loop in loops)
        {
            if ((int)loop.X == point)
            {
                return loop.Y;
            }
        }
        return 0;
    }
}
