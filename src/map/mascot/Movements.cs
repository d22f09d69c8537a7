/*
 * Turns each way of leading the mascot into a velocity for its TownBody; Map_PlayerController sets
 * the targets and flags, and runs the logic of the chosen mode once a frame. Holding and tapping
 * ask a TownWay for the direction, while a dash and the joystick go straight. In Hybrid the dash
 * must run last: the others write a velocity whenever they run, and it overwrites that only while
 * it is moving.
 */
namespace Velundra.Map;

/// <summary>
/// CycleMovementMode counts through these values modulo 5, so they must stay gapless from 0.
/// </summary>
public enum MovementType
{
    Hold,
    Swipe,
    Tap,
    Joystick,
    Hybrid,
}

/// <summary>Walks to the finger as long as it lies there.</summary>
internal sealed class HoldMovement
{
    private readonly TownWay way = new();

    public bool isHolding;

    public void UpdateLogic(TownBody body, Vector2 target, float speed, float stopDistance)
    {
        var isThere = Vector2.Distance(body.Position, target) < stopDistance;
        body.Velocity = isHolding && !isThere ? way.Direction(body.Position, target) * speed : Vector2.Zero;
        if (!isHolding)
        {
            way.Forget();
        }
    }
}

/// <summary>Dashes as far as a finger has swiped.</summary>
internal sealed class SwipeMovement
{
    private const float Rest = 0.05f;

    private Vector2 moveDirection;
    private float remainingDistance;

    public bool isSwiping;

    public bool isMoving { get; private set; }

    public void Dash(Vector2 way)
    {
        remainingDistance = way.Length();
        moveDirection = way.Normal();
        isMoving = true;
    }

    public void UpdateLogic(TownBody body, float speed)
    {
        if (!isMoving)
        {
            return;
        }
        body.Velocity = moveDirection * speed;
        // Counted by time and not by the way really covered, so a dash against a wall ends too: 2
        // units at speed 5 take about 0.4 seconds.
        remainingDistance -= Clock.Delta * speed;
        if (remainingDistance <= Rest)
        {
            body.Velocity = Vector2.Zero;
            isMoving = false;
        }
    }
}

/// <summary>Walks to where a finger has tapped, and marks the place.</summary>
internal sealed class TapMovement
{
    private readonly TownWay way = new();
    private SceneObject? activeMarker;

    public bool hasTarget { get; private set; }

    public Vector2 targetPosition { get; private set; }

    public void SetTarget(Vector2 point, SceneObject? marker)
    {
        // Takes away the marker and the remembered way of an earlier tap first.
        Cancel();
        (hasTarget, targetPosition) = (true, point);
        if (marker is not null)
        {
            activeMarker = marker.Copy();
            activeMarker.Position = point;
        }
    }

    public void Cancel()
    {
        hasTarget = false;
        way.Forget();
        if (activeMarker.Exists())
        {
            activeMarker.Destroy();
        }
        activeMarker = null;
    }

    public void UpdateLogic(TownBody body, float speed, float stopDistance)
    {
        body.Velocity = Vector2.Zero;
        if (!hasTarget)
        {
            return;
        }
        var direction = way.Direction(body.Position, targetPosition);
        // No direction ends the walk just as arrival does, and the marker goes with it.
        if (direction == Vector2.Zero || Vector2.Distance(body.Position, targetPosition) < stopDistance)
        {
            Cancel();
            return;
        }
        body.Velocity = direction * speed;
    }
}

internal static class JoystickMovement
{
    /// <summary>On the slanted ground every deflection walks at full speed along it.</summary>
    public static void UpdateLogic(TownBody body, Vector2 input, float speed, bool isIsometric)
    {
        if (isIsometric && input.LengthSquared() >= 1e-10f)
        {
            // Right, (1, 0), becomes (1, 0.5) and, at length 1, about (0.89, 0.45).
            input = new Vector2(input.X - input.Y, (input.X + input.Y) / 2).Normal();
        }
        body.Velocity = input * speed;
    }
}

/// <summary>
/// Normalizing a zero vector would give NaN, which would spread into the velocity.
/// </summary>
internal static class Vectors
{
    /// <summary>Of length 1, or zero where there is no direction.</summary>
    public static Vector2 Normal(this Vector2 way) => way.Length() <= 0.00001f ? Vector2.Zero : Vector2.Normalize(way);
}
