namespace Velundra.Games.Science.Maze;

/// <summary>Flutters wherever it likes, and comes back to its middle.</summary>
public sealed class ButterflyRandomMovement : Component
{
    public SceneObject? center;
    public float radius = 5;
    public float moveSpeed = 2;
    public float turnSpeed = 2;
    public float flutterAmount = 0.3f;
    public float flutterSpeed = 8;

    private Vector2 forward = Vector2.UnitX;
    private Vector2 targetDirection;

    protected override void OnStart() => targetDirection = AnyDirection();

    protected override void OnFrame()
    {
        if (Chance.OneIn(100))
        {
            targetDirection = AnyDirection();
        }
        if (center is not null && Vector2.Distance(Position, center.Position) > radius)
        {
            targetDirection = Vector2.Normalize(center.Position - Position) + AnyDirection() * 0.5f;
        }
        forward += (targetDirection - forward) * Math.Min(1, turnSpeed * Clock.Delta);
        Position += (forward * moveSpeed + new Vector2(0, flutterAmount * (float)Math.Sin(Clock.Now * flutterSpeed))) * Clock.Delta;
        // Its wings close and open.
        Object.LocalScale = new Vector2(0.25f * (0.55f + 0.45f * MathF.Abs((float)Math.Sin(Clock.Now * flutterSpeed))), 0.25f);
    }

    private static Vector2 AnyDirection() => new(Chance.Range(-1f, 1f), Chance.Range(-0.3f, 0.6f));
}
