/*
 * Two separate pieces of per-frame motion around water. WaterReactiveObject works out an offset
 * from a sine bob and the player's distance, eases towards it and adds it to the place where the
 * thing was created. PlayerWaterSubmerge asks TownGround whether its own position is dry, after
 * the frame's other updates, and passes an eased depth to its Puppet.
 */
namespace Velundra.Map;

/// <summary>Bobs on the water and makes way for the mascot.</summary>
public sealed class WaterReactiveObject : Component
{
    public SceneObject? player;
    public float idleYAmount = 0.03f;
    public float idleSpeed = 1.5f;
    public float reactRadius = 1.2f;
    public float pushDistance = 0.15f;
    public float smoothSpeed = 10;

    private Vector2 startPosition;
    private Vector2 currentOffset;
    private float randomOffset;

    protected override void OnCreate()
    {
        startPosition = Position;
        randomOffset = Chance.Range(0, 10f);
    }

    protected override void OnStart() => player ??= Find.Tagged("Player");

    protected override void OnFrame()
    {
        if (player is null)
        {
            return;
        }
        var wanted = new Vector2(0, (float)Math.Sin((Clock.Now + randomOffset) * idleSpeed) * idleYAmount);
        var way = Position - player.Position;
        var distance = way.Length();
        if (distance > 0.001f && distance < reactRadius)
        {
            // The push fades linearly to the rim: at distance 0.6 of 1.2 it is 0.15 * 0.5 = 0.075.
            // The lower bound on distance keeps this division away from zero.
            wanted += way / distance * pushDistance * (1 - distance / reactRadius);
        }
        // Clamped so that a long frame lands on the target instead of shooting past it: 0.2 s * 10
        // would be 2.
        currentOffset = Vector2.Lerp(currentOffset, wanted, Math.Clamp(Clock.Delta * smoothSpeed, 0, 1));
        Position = startPosition + currentOffset;
    }
}

/// <summary>In shallow water the mascot's feet are under the surface.</summary>
public sealed class PlayerWaterSubmerge : Component
{
    public float maxSubmergeHeight = 0.3f;
    public float enterSmoothTime = 0.12f;
    public float exitSmoothTime = 0.12f;

    private float current;
    private float speed;

    public bool IsInWater { get; private set; }

    protected override void OnLateFrame()
    {
        // Without a TownGround the comparison is null == false, so nobody counts as in water.
        IsInWater = TownGround.Instance?.IsDry(Position) == false;
        var target = IsInWater ? maxSubmergeHeight : 0;
        current = Smooth.Damp(current, target, ref speed, target > current ? enterSmoothTime : exitSmoothTime, Clock.Delta);
        Get<Puppet>()?.Sunk = current > 0.001f ? current : 0;
    }
}
