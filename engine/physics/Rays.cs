namespace Velundra.Engine;

internal static class Rays
{
    private const float Near = 0.0001f;
    private const int MostSteps = 60;

    public static RayHit? Cast(Collider collider, Vector2 from, Vector2 way, float length)
    {
        way = way.LengthSquared() > 0 ? Vector2.Normalize(way) : Vector2.Zero;
        RayHit? first = null;
        foreach (var form in collider.Forms)
        {
            if (Cast(form, from, way, first?.Distance ?? length) is var (distance, normal))
            {
                first = new RayHit(collider, from + way * distance, normal, distance);
            }
        }
        return first;
    }

    /// <summary>
    /// Goes on, again and again, to the line that keeps the point and the form apart: that never goes too far.
    /// </summary>
    private static (float Distance, Vector2 Normal)? Cast(Form form, Vector2 from, Vector2 way, float length)
    {
        var distance = 0f;
        for (var i = 0; i < MostSteps && distance <= length; i++)
        {
            var gap = Gap.Between(Probe.At(from + way * distance), form);
            if (gap.Distance <= Near)
            {
                return (distance, gap.Normal);
            }
            var approach = -Vector2.Dot(way, gap.Normal);
            if (approach <= 0)
            {
                return null;
            }
            distance += gap.Distance / approach;
        }
        return null;
    }
}
