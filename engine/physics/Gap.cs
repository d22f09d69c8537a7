/*
 * Measures how far apart two convex forms are, or how deep they overlap. Between first looks along
 * the normals of both for the direction that parts their outlines most. If that shows them apart,
 * or there are no normals to try, the exact distance comes from BetweenOutlines; otherwise the
 * narrowest overlap gives the way out. Radii are left out of the search and taken off at the end.
 */
namespace Velundra.Engine;

/// <summary>What lies between two forms: less than 0 where they overlap.</summary>
/// <param name="Normal">From the second form to the first: the first one's shortest way out.</param>
/// <param name="Point">The point of the second form that is nearest to the first.</param>
internal readonly record struct Gap(float Distance, Vector2 Normal, Vector2 Point)
{
    /// <summary>
    /// The start for a search: any real gap is nearer.
    /// </summary>
    public static readonly Gap Endless = new(float.PositiveInfinity, Vector2.UnitY, default);

    /// <summary>Beyond the limit only the fact is sure, not the numbers.</summary>
    public static Gap Between(Form a, Form b, float limit = float.PositiveInfinity)
    {
        var reach = a.Radius + b.Radius;
        var (widest, normal) = (float.NegativeInfinity, Vector2.UnitY);
        // The normals of a point towards b, so they are reversed to run from b to a.
        Widen(a, b, -1, ref widest, ref normal);
        Widen(b, a, 1, ref widest, ref normal);
        // The width along one direction is never more than the true distance, so this is enough to
        // give up early: 5 less a reach of 1 is beyond a limit of 3.
        if (widest - reach > limit)
        {
            return new Gap(widest - reach, normal, default);
        }
        // At corners the width falls short: boxes 3 apart across and 4 up have a width of 4 but a
        // distance of 5. Two single points have no normals and leave it infinite.
        if (widest > 0 || float.IsInfinity(widest))
        {
            return BetweenOutlines(a, b, normal);
        }
        var deepest = a.Points[0];
        foreach (var point in a.Points)
        {
            if (Vector2.Dot(point, normal) < Vector2.Dot(deepest, normal))
            {
                deepest = point;
            }
        }
        // From a's deepest point to b's outline, then out by b's radius: a point at height 0.8
        // under a top edge at 1 has width -0.2 and, without a radius, lands on 1.
        return new Gap(widest - reach, normal, deepest - normal * (widest - b.Radius));
    }

    /// <summary>Looks for the line that parts the forms most.</summary>
    private static void Widen(Form from, Form to, float sign, ref float widest, ref Vector2 normal)
    {
        foreach (var way in from.Normals)
        {
            // A collapsed edge has no direction; it would yield a width of 0 and hide a real
            // overlap.
            if (way == Vector2.Zero)
            {
                continue;
            }
            var (end, start) = (float.MinValue, float.MaxValue);
            foreach (var point in from.Points)
            {
                end = Math.Max(end, Vector2.Dot(point, way));
            }
            foreach (var point in to.Points)
            {
                start = Math.Min(start, Vector2.Dot(point, way));
            }
            if (start - end > widest)
            {
                (widest, normal) = (start - end, way * sign);
            }
        }
    }

    private static Gap BetweenOutlines(Form a, Form b, Vector2 normal)
    {
        // Between convex outlines that are apart, a corner of one is always among the nearest
        // points, so trying the corners of both is enough.
        var (shortest, onA, onB) = (float.MaxValue, a.Points[0], b.Points[0]);
        foreach (var point in a.Points)
        {
            var other = Closest(b, point);
            if (Vector2.DistanceSquared(point, other) < shortest)
            {
                (shortest, onA, onB) = (Vector2.DistanceSquared(point, other), point, other);
            }
        }
        foreach (var point in b.Points)
        {
            var other = Closest(a, point);
            if (Vector2.DistanceSquared(point, other) < shortest)
            {
                (shortest, onA, onB) = (Vector2.DistanceSquared(point, other), other, point);
            }
        }
        var distance = MathF.Sqrt(shortest);
        // Outlines that touch give no direction to divide out, so the normal handed in stays.
        if (distance > 1e-6f)
        {
            normal = (onA - onB) / distance;
        }
        // Can still be below 0: two circles of radius 1 with centres 1.5 apart give -0.5.
        return new Gap(distance - a.Radius - b.Radius, normal, onB + normal * b.Radius);
    }

    private static Vector2 Closest(Form form, Vector2 to)
    {
        var points = form.Points;
        var closest = points[0];
        // A polygon starts with its closing edge, from last point to first; a line starts at 1, as
        // it has just one edge, and a single point skips the loop.
        for (var i = points.Length == 2 ? 1 : 0; i < points.Length && points.Length > 1; i++)
        {
            var start = points[i == 0 ? points.Length - 1 : i - 1];
            var way = points[i] - start;
            var length = way.LengthSquared();
            // Clamped to stay between the ends; an edge without length counts as its start instead
            // of dividing by 0.
            var share = length > 0 ? Math.Clamp(Vector2.Dot(to - start, way) / length, 0, 1) : 0;
            var candidate = start + way * share;
            if (Vector2.DistanceSquared(candidate, to) < Vector2.DistanceSquared(closest, to))
            {
                closest = candidate;
            }
        }
        return closest;
    }
}
