namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// Gas on the right, brake on the left: a finger anywhere on that side presses it. One that stays drives; a tap drives a little,
/// so that a child who only taps arrives, too. What answers a finger itself, such as a ball of wool, is no pedal.
/// </summary>
public sealed class Pedals : Component
{
    public HillCar car = null!;

    /// <summary>What is seen of them.</summary>
    public SceneObject gas = null!;
    public SceneObject brake = null!;

    /// <summary>Seconds that a tap lasts, on the gas and on the brake: whoever taps anywhere gets on, too.</summary>
    public Vector2 tap = new(0.9f, 0.3f);

    private readonly Dictionary<long, SceneObject> fingers = [];
    private SceneObject? tapped;
    private float left;

    public event Action? Driven;

    protected override void OnFrame()
    {
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id) && Touches.HeldBy(touch.Id) is null)
            {
                var pedal = touch.Screen.X > Screen.Width / 2 ? gas : brake;
                (fingers[touch.Id], tapped, left) = (pedal, pedal, pedal == gas ? tap.X : tap.Y);
                if (pedal == gas)
                {
                    Driven?.Invoke();
                }
            }
            else if (touch.IsOver)
            {
                fingers.Remove(touch.Id);
            }
        }
        left -= Clock.Delta;
        // Both at once: the later one is meant. The other may be a thumb that holds the tablet.
        var stops = IsDown(brake) && !(tapped == gas && IsDown(gas));
        (car.Brakes, car.Drives) = (stops, !stops && IsDown(gas));
        Show(gas, car.Drives);
        Show(brake, car.Brakes);
    }

    protected override void OnDisable()
    {
        fingers.Clear();
        (car.Brakes, car.Drives, left) = (false, false, 0);
    }

    private bool IsDown(SceneObject pedal) => fingers.ContainsValue(pedal) || (left > 0 && tapped == pedal);

    /// <summary>It gives way under the finger.</summary>
    private static void Show(SceneObject pedal, bool isDown)
    {
        var (now, wanted) = (pedal.LocalScale.X, isDown ? 0.92f : 1);
        if (now != wanted)
        {
            pedal.LocalScale = new Vector2(Math.Abs(now - wanted) < 0.004f ? wanted : now + (wanted - now) * Math.Min(1, 18 * Clock.Delta));
        }
    }
}
