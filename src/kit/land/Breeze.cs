namespace Velundra.Kit;

/// <summary>What grows sways in the wind about its foot, each plant a little later than the one before. A finger is a gust.</summary>
[InBundles]
public sealed class Sway : Lively
{
    public float degrees = 1.4f;
    public float seconds = 4.5f;

    protected override void OnFrame()
    {
        var time = Clock.Now * MathF.Tau / seconds - Position.X * 0.4f;
        Object.LocalAngle = degrees * ((float)Math.Sin(time) + 0.35f * (float)Math.Sin(time * 2.3f) + 9 * Swing(11));
    }
}

/// <summary>Crosses the sky and comes back on the other side. A cloud that is touched lets a little rain fall.</summary>
[InBundles]
public sealed class Drift : Lively
{
    private const float Edge = 11;

    /// <summary>Units a second, to the left.</summary>
    public float speed = 0.1f;
    public ParticleSystem? rain;

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        rain?.Play();
    }

    protected override void OnFrame()
    {
        var place = Position;
        place.X -= speed * Clock.Delta;
        var edge = Edge + Camera.Main.Outside.Aside;
        Position = place.X < -edge ? place with { X = edge } : place;
        var puff = 0.2f * Swing(13);
        Object.LocalScale = new Vector2(1 + puff, 1 - puff);
    }
}

/// <summary>Glows slowly and may turn.</summary>
[InBundles]
public sealed class Pulse : Component
{
    public bool turns;

    protected override void OnFrame()
    {
        Object.LocalScale = new Vector2(1 + 0.08f * (float)Math.Sin(Clock.Now * 3));
        Object.LocalAngle = turns ? (float)(-20 * Clock.Now % 360) : 0;
    }
}
