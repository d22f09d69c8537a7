namespace Velundra.Games.Science.Planets;

/// <summary>Goes round its planet, before it and behind it.</summary>
public sealed class Moon : Component
{
    /// <summary>Half as wide as its way, and how flat that is.</summary>
    public Vector2 way = new(2.9f, 0.8f);

    /// <summary>Seconds of one round, and where it begins.</summary>
    public float round = 7;
    public float begin;

    protected override void OnFrame()
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (float)((Clock.Now / round + begin) % 1));
        Object.LocalPosition = new Vector2(cos, sin) * way;
        Need<SpriteRenderer>().Order = sin > 0 ? -1 : 3;
    }
}
