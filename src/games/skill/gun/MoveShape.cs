namespace Velundra.Games.Skill.Gun;

/// <summary>Rises evenly and turns. Where nobody sees it yet, it hurries: a child does not like to wait.</summary>
public sealed class MoveShape : Component
{
    /// <summary>The wall hides what is below.</summary>
    private const float Wall = -3.4f;
    private const float Hurry = 2;

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 10;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 3;

    /// <summary>Share of the speed, upwards; below 0 it sinks.</summary>
    public float dirX = 1;

    private Body? body;

    protected override void OnStart()
    {
        body = Get<Body>();
        Enabled = body is not null;
    }

    protected override void OnStep()
    {
        var hidden = Math.Clamp(Wall - Position.Y, 0, 1);
        body!.Velocity = new Vector2(0, float.Lerp(dirX, Hurry, hidden) * moveSpeed);
    }

    protected override void OnFrame() => Object.Angle += rotationSpeed * Clock.Delta;
}
