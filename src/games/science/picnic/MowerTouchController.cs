namespace Velundra.Games.Science.Picnic;

/// <summary>The mower: it follows the finger that holds it. A tap on it, or on the grass, sends it there by itself.</summary>
public sealed class MowerTouchController : Component
{
    private const float OwnSpeed = 7;

    public MowerVibration mowerVibration = null!;
    public GrassCutProgressChecker progress = null!;
    public SceneObject cutPoint = null!;
    public float followSmoothSpeed = 12;

    /// <summary>In which it may be moved.</summary>
    public Vector2 minBounds = new(-4.5f, -3);
    public Vector2 maxBounds = new(4.5f, 2.5f);

    private readonly Grip grip = new() { MaySlip = true };
    private Vector2 targetPosition;
    private Tween? drive;

    public void StopDraggingInstantly()
    {
        grip.LetGo();
        drive?.Stop();
        mowerVibration.PlayIdleAnimation();
    }

    /// <param name="place">What is to be cut.</param>
    public void DriveTo(Vector2 place)
    {
        if (Enabled && !grip.IsHeld)
        {
            RollTo(Within(place + Position - cutPoint.Position));
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (Enabled && grip.Take(touch, Position))
        {
            drive?.Stop();
            targetPosition = Position;
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (Enabled && grip.Drag(touch, out var place))
        {
            targetPosition = Within(place);
            Position += (targetPosition - Position) * Math.Clamp(followSmoothSpeed * Clock.Delta, 0, 1);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap)
        {
            DriveTo(progress.next.Position + cutPoint.Position - Position);
        }
        else
        {
            // A quick finger is there long before it.
            RollTo(targetPosition);
        }
    }

    private void RollTo(Vector2 goal)
    {
        drive?.Stop();
        drive = Object.MoveTo(goal, Math.Max(0.2f, Vector2.Distance(Position, goal) / OwnSpeed)).Ease(Ease.InOutSine);
    }

    private Vector2 Within(Vector2 place) => Vector2.Clamp(place, minBounds, maxBounds);
}
