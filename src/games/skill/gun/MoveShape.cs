namespace Velundra.Games.Skill.Gun;

/// <summary>Rises evenly and turns. Where nobody sees it yet, it hurries: a child does not like to wait.</summary>
public sealed class MoveShape : Component
{
    /// <summary>The wall hides what is below.</summary>
    private const float Wall = -3.4f;

    /// <summary>Above it only a very high window shows anything.</summary>
    private const float High = 7.2f;
    private const float Hurry = 2;

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 10;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 3;

    /// <summary>Share of the speed, upwards; below 0 it sinks.</summary>
    public float dirX = 1;

    /// <summary>So much faster everything turns in a gust.</summary>
    private const float Whirl = 400;

    private Body? body;
    private GunManager? manager;

    protected override void OnStart()
    {
        body = Get<Body>();
        manager = Find.First<GunManager>();
        Enabled = body is not null;
    }

    protected override void OnStep()
    {
        var hidden = Math.Clamp(Math.Max(Wall - Position.Y, Position.Y - High), 0, 1);
        body!.Velocity = new Vector2(0, float.Lerp(dirX, Hurry, hidden) * moveSpeed);
    }

    protected override void OnFrame() => Object.Angle += (rotationSpeed + (manager is { IsWindy: true } ? Whirl : 0)) * Clock.Delta;
}
