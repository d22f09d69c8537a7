namespace Velundra.Games.Skill.Gun;

/// <summary>Rises evenly and turns.</summary>
public sealed class MoveShape : Component
{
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

    protected override void OnStep() => body!.Velocity = new Vector2(0, dirX * moveSpeed);

    protected override void OnFrame() => Object.Angle += rotationSpeed * Clock.Delta;
}
