using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.CarCrossing;

/// <summary>The car with Zumi at the wheel: it bobs and flashes its lamp, drives on, and stops where it has to, however fast the machine.</summary>
public sealed class CarCrossing_CarManager : Component
{
    /// <summary>Units a second that it can brake away in a second.</summary>
    private const float Brakes = 9;

    /// <summary>From its middle to each wheel.</summary>
    private const float Wheelbase = 1;

    /// <summary>Who may be driven: one of them, by turns.</summary>
    public List<SceneObject> cars = [];

    /// <summary>The light of its lamp.</summary>
    public SpriteRenderer headLight = null!;

    /// <summary>Units a second.</summary>
    public float maxSpeed = 9;

    /// <summary>Seconds to full speed.</summary>
    public float fullAfter = 1.1f;

    public float bobHeight = 0.1f;
    public float bobDuration = 0.11f;
    public int bobRepetitions = 3;

    public CarCrossing_AudioManager sfxAudioSource = null!;

    private Routine? driving;
    private float stop;
    private bool isAnimating;

    /// <summary>How high the road is at a place, and what it gives way under a wheel.</summary>
    [NotInScene]
    public Func<float, float> Road { get; set; } = _ => 0;

    [NotInScene]
    public bool startDriving { get; private set; }

    [NotInScene]
    public float velocity { get; private set; }

    public Car Chosen => cars[carIndex].GetBelow<Car>().First();

    public Zumi Driver => cars[carIndex].GetBelow<Zumi>().First();

    [NotInScene]
    public int carIndex { get; private set; }

    /// <summary>Drives to a place along the road; wait for it.</summary>
    public Routine DriveTo(float x)
    {
        Stop(driving);
        return driving = Run(Drive(x));
    }

    protected override void OnCreate()
    {
        carIndex = Deck.Draw("CarCrossing.looks", cars.Count);
        cars[carIndex].ActiveSelf = true;
        headLight.Alpha = 0;
    }

    protected override void OnFrame()
    {
        if (startDriving)
        {
            var most = Math.Min(maxSpeed, 0.4f + MathF.Sqrt(2 * Brakes * Math.Max(0, stop - Position.X)));
            velocity = Math.Min(most, velocity + maxSpeed / fullAfter * Clock.Delta);
            Position = new Vector2(Math.Min(stop, Position.X + velocity * Clock.Delta), Position.Y);
            startDriving = Position.X < stop;
            velocity = startDriving ? velocity : 0;
        }
        if (!isAnimating)
        {
            var (back, front) = (Road(Position.X - Wheelbase), Road(Position.X + Wheelbase));
            Position = new Vector2(Position.X, (back + front) / 2);
            Object.Angle = MathF.Atan2(front - back, 2 * Wheelbase) * 180 / MathF.PI;
        }
    }

    private IEnumerator<Wait> Drive(float x)
    {
        stop = x;
        yield return Run(StartEngine());
        startDriving = true;
        yield return Wait.Until(() => !startDriving);
    }

    private IEnumerator<Wait> StartEngine()
    {
        sfxAudioSource.PlaySFX("CarMove");
        isAnimating = true;
        var rest = Position;
        for (var i = 0; i < bobRepetitions; i++)
        {
            headLight.FadeTo(1, bobDuration);
            yield return Object.MoveTo(rest + new Vector2(0, bobHeight), bobDuration);
            headLight.FadeTo(0, bobDuration);
            yield return Object.MoveTo(rest, bobDuration);
        }
        isAnimating = false;
    }
}
