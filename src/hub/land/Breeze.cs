namespace Velundra.Hub;

/// <summary>What grows sways in the wind about its foot, each plant a little later than the one before.</summary>
public sealed class Sway : Component
{
    public float degrees = 1.4f;
    public float seconds = 4.5f;

    protected override void OnFrame()
    {
        var time = Clock.Now * MathF.Tau / seconds - Position.X * 0.4f;
        Object.LocalAngle = degrees * (MathF.Sin(time) + 0.35f * MathF.Sin(time * 2.3f));
    }
}

/// <summary>Crosses the sky and comes back on the other side.</summary>
public sealed class Drift : Component
{
    private const float Edge = 11;

    /// <summary>Units a second, to the left.</summary>
    public float speed = 0.1f;

    protected override void OnFrame()
    {
        var place = Position;
        place.X -= speed * Clock.Delta;
        Position = place.X < -Edge ? place with { X = Edge } : place;
    }
}

/// <summary>A butterfly that wanders about its place and rests now and then.</summary>
public sealed class Flutter : Component
{
    public Vector2 range = new(2.4f, 0.7f);

    private Vector2 home;
    private float phase;

    protected override void OnStart()
    {
        home = Position;
        phase = home.X;
    }

    protected override void OnFrame()
    {
        var time = phase + Clock.Now;
        var isResting = MathF.Sin(time * 0.31f) > 0.8f;
        var way = new Vector2(MathF.Sin(time * 0.43f) + 0.3f * MathF.Sin(time * 1.1f), MathF.Sin(time * 0.71f) + 0.3f * MathF.Sin(time * 2.9f));
        Position = home + way * range;
        Object.LocalAngle = 14 * MathF.Sin(time * 0.9f);
        Object.LocalScale = new Vector2(0.35f + 0.65f * MathF.Abs(MathF.Sin(time * (isResting ? 2 : 11))), 1);
    }
}

/// <summary>Glows slowly and may turn.</summary>
public sealed class Pulse : Component
{
    public bool turns;

    protected override void OnFrame()
    {
        Object.LocalScale = new Vector2(1 + 0.08f * MathF.Sin(Clock.Now * 3));
        Object.LocalAngle = turns ? -20 * Clock.Now : 0;
    }
}
