namespace Velundra.Games.Science.SpaceStation;

/// <summary>Knows how something round flies through the station: straight on, and off the walls.</summary>
public static class Course
{
    /// <summary>What stands in the way lies on this layer.</summary>
    public const int Solid = 1;

    /// <summary>Of who flies, a little less, so that a graze counts as free.</summary>
    private const float Girth = 0.62f;

    private const int Ways = 48;

    /// <summary>Who wants to hit flies a little farther.</summary>
    private const float Through = 1.2f;

    private const float Detour = 3;

    /// <summary>Whether nothing stands between.</summary>
    public static bool IsFree(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var length = way.Length();
        if (length < 0.01f)
        {
            return true;
        }
        var side = new Vector2(-way.Y, way.X) / length * Girth;
        return !IsHit(from, way, length) && !IsHit(from + side, way, length) && !IsHit(from - side, way, length);
    }

    /// <summary>The points of a flight: where it begins, where it meets a wall, where it ends.</summary>
    public static (Vector2 From, Vector2 Corner, Vector2 End) Of(Vector2 from, Vector2 direction, float length)
    {
        if (Physics.Ray(from, direction, length + Girth, Layers.Mask(Solid)) is not { } hit)
        {
            var end = from + direction * length;
            return (from, end, end);
        }
        var slope = Math.Max(0.25f, -Vector2.Dot(direction, hit.Normal));
        var corner = from + direction * Math.Max(0, hit.Distance - Girth / slope);
        var back = Vector2.Reflect(direction, hit.Normal);
        var left = Math.Max(0, length - Vector2.Distance(from, corner));
        var second = Physics.Ray(corner, back, left + Girth, Layers.Mask(Solid));
        return (from, corner, corner + back * (second is { } stop ? Math.Max(0, stop.Distance - Girth) : left));
    }

    /// <summary>
    /// How to get there: straight, by way of a wall, or first to a place from which the way is free.
    /// </summary>
    /// <returns>The length that the flight should have.</returns>
    public static (Vector2 Direction, float Length, bool Bounces) To(Vector2 from, Vector2 target, float longest)
    {
        var way = target - from;
        if (IsFree(from, target))
        {
            return (Vector2.Normalize(way), way.Length() + Through, false);
        }
        var (best, shortest) = ((Vector2.Normalize(way), longest / 2, false), float.MaxValue);
        for (var i = 0; i < Ways; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Ways);
            var direction = new Vector2(cos, sin);
            var (_, corner, end) = Of(from, direction, longest);
            var first = Vector2.Distance(from, corner);
            if (end != corner && Near(corner, end, target) is var (distance, after) && distance < 0.5f && first + after < shortest)
            {
                (best, shortest) = ((direction, first + after + Through, true), first + after);
            }
            for (var step = 1.5f; step <= first; step += 1)
            {
                // Two shots are worth a detour.
                var rest = from + direction * step;
                var whole = step + Vector2.Distance(rest, target) + Detour;
                if (whole < shortest && IsFree(from, rest) && IsFree(rest, target))
                {
                    (best, shortest) = ((direction, step, false), whole);
                }
            }
        }
        return best;
    }

    private static (float Distance, float After) Near(Vector2 from, Vector2 to, Vector2 target)
    {
        var way = to - from;
        var part = Math.Clamp(Vector2.Dot(target - from, way) / way.LengthSquared(), 0, 1);
        return (Vector2.Distance(from + way * part, target), part * way.Length());
    }

    private static bool IsHit(Vector2 from, Vector2 way, float length) => Physics.Ray(from, way, length, Layers.Mask(Solid)) is not null;
}
