namespace Velundra.Games.Skill.Fishing;

/// <summary>
/// Swims to and fro through the part of the lake where the child can reach it. Each fish has a place where it leaps; after
/// that it swims slowly.
/// </summary>
public sealed class FishMovement : Component
{
    private const float Left = -8.2f;
    private const float Right = 0.9f;

    /// <summary>Below the hook there is room up to the other shore.</summary>
    private const float BelowHook = -2;
    private const float FarRight = 7;

    private const float Leap = 5;
    private const float Gravity = 6;
    private const float Tired = 0.3f;

    /// <summary>Units a second; below 0 it swims to the right at first.</summary>
    public float moveSpeed = 1;

    /// <summary>So many times as fast, for a while.</summary>
    [NotInScene]
    public float haste = 1;

    private float dirX = -1;

    /// <summary>From where it leaps, and how fast it rises now.</summary>
    private float? depth;
    private float rising;
    private float phase;
    private bool leaves;

    public void SwimAway()
    {
        (leaves, moveSpeed, dirX) = (true, 7, -1);
        Need<SpriteRenderer>().FlipX = false;
    }

    protected override void OnStart()
    {
        phase = Chance.Range(0f, 6f);
        if (moveSpeed < 0)
        {
            (moveSpeed, dirX) = (-moveSpeed, 1);
        }
        Need<SpriteRenderer>().FlipX = dirX > 0;
    }

    protected override void OnContactEnter(Collider other)
    {
        if (Enabled && !leaves && depth is null && other.Object.Tag is ['h', 'o', 'o', 'k', var number] && Object.Name.EndsWith(number))
        {
            (depth, rising, moveSpeed) = (Position.Y, Leap, Tired);
        }
    }

    protected override void OnFrame()
    {
        if (depth is { } water)
        {
            rising -= Gravity * Clock.Delta;
            Position += new Vector2(0, rising * Clock.Delta);
            depth = Position.Y > water ? water : null;
        }
        var right = Position.Y < BelowHook ? FarRight : Right;
        Position += new Vector2(moveSpeed * haste * dirX, (float)Math.Cos(Clock.Now * 1.3f + phase) * 0.12f) * Clock.Delta;
        if (leaves)
        {
            if (Position.X < -12)
            {
                Object.Destroy();
            }
        }
        else if (Position.X < Left && dirX < 0 || Position.X > right && dirX > 0)
        {
            dirX = -dirX;
            Need<SpriteRenderer>().FlipX = dirX > 0;
        }
    }
}
