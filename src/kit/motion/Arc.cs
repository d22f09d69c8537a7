namespace Velundra.Kit;

/// <summary>The bow in which things fly: half as high above the straight line as the ends lie apart in height. It ends exactly where it should.</summary>
public static class Arc
{
    public static Vector2 Between(Vector2 from, Vector2 to, float progress)
    {
        if (progress >= 1)
        {
            return to;
        }
        var t = Math.Max(progress, 0);
        var point = Vector2.Lerp(from, to, t);
        point.Y += MathF.Sin(MathF.PI * t) * MathF.Abs(from.Y - to.Y) * 0.5f;
        return point;
    }
}
