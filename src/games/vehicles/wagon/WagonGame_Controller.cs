namespace Velundra.Games.Vehicles.Wagon;

/// <summary>
/// Whoever holds a finger on the right half drives right, on the left half left; a tap drives a little. It also finds its way out
/// of the garage and into it, under a finger twice as fast.
/// </summary>
public sealed class WagonGame_Controller : Component
{
    /// <summary>Seconds that a tap drives on.</summary>
    private const float Tap = 0.32f;

    public WagonGame_GameManager gameManager = null!;
    public float maxSpeed = 8;
    public float acceleration = 15;
    public float friction = 10;

    /// <summary>The road ends here, on both sides.</summary>
    public float farthest = 8.4f;

    public float garageTargetSpeed = 9;
    public float accelTime = 0.5f;
    public float cruiseTime = 0.6f;
    public float brakeTime = 0.5f;
    public float enterGarageSpeed = 8;

    /// <summary>So long a tap lets it hurry home.</summary>
    private const float Touched = 0.8f;

    /// <summary>After so many seconds without a finger nobody drives.</summary>
    private const float Alone = 8;

    /// <summary>Sink under the finger.</summary>
    public SceneObject left = null!;
    public SceneObject right = null!;

    private float since = 99;
    private int side;

    /// <summary>How fast time goes by for whoever can't wait.</summary>
    public float Haste => since < Touched ? 2 : 1;

    /// <summary>Nobody drives: then nobody falls onto the roof by chance either.</summary>
    public bool IsAlone => since > Alone;

    [NotInScene]
    public bool canDrive { get; set; }

    [NotInScene]
    public float currentSpeed { get; private set; }

    [NotInScene]
    public bool enteredGarage { get; private set; }

    /// <summary>Out of the garage towards the middle of the road.</summary>
    public IEnumerator<Wait> LeaveGarageRoutine()
    {
        canDrive = enteredGarage = false;
        var way = Position.X > 0 ? -1 : 1;
        for (var t = 0f; t < accelTime + cruiseTime + brakeTime; t += Clock.Delta * Haste)
        {
            var braked = Math.Clamp((t - accelTime - cruiseTime) / brakeTime, 0, 1);
            currentSpeed = way * garageTargetSpeed * Math.Min(t / accelTime, 1) * (1 - braked * (2 - braked));
            Position += new Vector2(currentSpeed * Clock.Delta * Haste, 0);
            yield return Wait.Frame;
        }
        currentSpeed = 0;
        canDrive = true;
    }

    public IEnumerator<Wait> EnterGarageRoutine(float target)
    {
        canDrive = false;
        while (Math.Abs(Position.X - target) > 0.05f)
        {
            currentSpeed = MathF.Sign(target - Position.X) * enterGarageSpeed;
            var step = enterGarageSpeed * Clock.Delta * Haste;
            Position = new Vector2(Math.Abs(target - Position.X) <= step ? target : Position.X + MathF.Sign(target - Position.X) * step, Position.Y);
            yield return Wait.Frame;
        }
        (currentSpeed, enteredGarage) = (0, true);
    }

    protected override void OnFrame()
    {
        var held = 0;
        foreach (var touch in Touches.All)
        {
            // A hand that only rests on the glass drives nowhere.
            if (!touch.IsOver && !Touches.IsAtRest(touch.Id) && !Touches.IsOverInterface(touch.Id))
            {
                held = touch.Screen.X > Screen.Width / 2 ? 1 : -1;
            }
        }
        (side, since) = held != 0 ? (held, 0) : (side, since + Clock.Delta);
        var wanted = since < Tap ? side : 0;
        Show(left, wanted < 0);
        Show(right, wanted > 0);
        if (!canDrive || !gameManager.canDrag)
        {
            return;
        }
        var (goal, rate) = (wanted * maxSpeed, wanted == 0 ? friction : acceleration);
        currentSpeed += Math.Clamp(goal - currentSpeed, -rate * Clock.Delta, rate * Clock.Delta);
        var x = Math.Clamp(Position.X + currentSpeed * Clock.Delta, -farthest, farthest);
        currentSpeed = Math.Abs(x) >= farthest ? 0 : currentSpeed;
        Position = new Vector2(x, Position.Y);
    }

    private static void Show(SceneObject arrow, bool isDown)
    {
        var mirrored = MathF.Sign(arrow.LocalScale.X);
        var now = arrow.LocalScale.Y;
        var next = now + ((isDown ? 0.88f : 1) - now) * Math.Min(1, 18 * Clock.Delta);
        if (Math.Abs(next - now) > 0.001f)
        {
            arrow.LocalScale = new Vector2(mirrored * next, next);
        }
    }
}
