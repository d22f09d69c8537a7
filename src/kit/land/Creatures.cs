namespace Velundra.Kit;

/// <summary>A butterfly that wanders about its place and rests now and then. It flees from a finger, and comes back.</summary>
[InBundles]
public sealed class Flutter : Lively
{
    private const float Flight = 3;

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
        var flees = Since < Flight;
        var isResting = !flees && (float)Math.Sin(time * 0.31f) > 0.8f;
        var way = new Vector2((float)Math.Sin(time * 0.43f) + 0.3f * (float)Math.Sin(time * 1.1f), (float)Math.Sin(time * 0.71f) + 0.3f * (float)Math.Sin(time * 2.9f));
        var bow = flees ? Since / Flight * MathF.PI : 0;
        Position = home + way * range + new Vector2(1.3f * MathF.Sin(2 * bow), 0.45f * MathF.Sin(bow));
        Object.LocalAngle = 14 * (float)Math.Sin(time * 0.9f);
        Object.LocalScale = new Vector2(0.35f + 0.65f * MathF.Abs((float)Math.Sin(time * (flees ? 17 : isResting ? 2 : 11))), 1);
    }
}

/// <summary>Swims to and fro on its pond. A finger makes it hop.</summary>
[InBundles]
public sealed class Paddle : Lively
{
    private const float HopTime = 0.4f;

    /// <summary>To either side.</summary>
    public float reach = 0.6f;

    private Vector2 home;

    protected override void OnStart() => home = Object.LocalPosition;

    protected override void OnFrame()
    {
        var time = Clock.Now * 0.35f;
        var hop = Since < 2 * HopTime ? MathF.Abs(MathF.Sin(Since / HopTime * MathF.PI)) : 0;
        Object.LocalPosition = home + new Vector2(reach * (float)Math.Sin(time), 0.02f * (float)Math.Sin(Clock.Now * 2.4f) + 0.3f * hop);
        // It turns about where it is slowest, and is never as thin as paper.
        var turn = Math.Clamp(-(float)Math.Cos(time) * 16, -1, 1);
        Object.LocalScale = new Vector2(MathF.CopySign(Math.Max(0.4f, MathF.Abs(turn)), turn), 1);
        Object.LocalAngle = 3 * (float)Math.Sin(Clock.Now * 1.7f) + 10 * hop;
    }
}

/// <summary>Is there by day only, or at night only.</summary>
[InBundles]
public sealed class AwakeAt : Component
{
    public bool night;

    /// <summary>Called when the hour has changed, too.</summary>
    public void Look() => Object.ActiveSelf = Landscape.Hour == "night" == night;

    protected override void OnCreate() => Look();
}
