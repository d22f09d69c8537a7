namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>
/// A trolley on its rail, a rope, and a magnet that takes a whole car. What hangs swings when the trolley starts and stops, and
/// when a finger pushes it.
/// </summary>
public sealed class MagnetOperator : Component
{
    private const float Gravity = 26, Calming = 0.9f, Farthest = 0.6f;

    /// <summary>Length of the rope when the magnet is up.</summary>
    private const float Short = 1.3f;

    /// <summary>From the magnet's middle down to what it holds.</summary>
    private const float Below = 0.55f;

    private const float Push = 1.5f;

    public SceneObject magnet = null!;
    public LineRenderer rope = null!;
    public ParticleSystem sparkEffect = null!;
    public AudioSource humming = null!;
    public SoundClip? clonk;
    public SoundClip? whoosh;

    private BrokenCar? held;
    private float length = Short;
    private float angle;
    private float spin;
    private float speed;
    private float before;
    private bool isCalm;

    /// <summary>The car hangs on it.</summary>
    public bool gotCar => held is not null;

    /// <summary>How often a finger has swung it.</summary>
    [NotInScene]
    public int Pushes { get; private set; }

    /// <summary>Down to the roof, and up again with all of it.</summary>
    public IEnumerator<Wait> GetCar(BrokenCar car)
    {
        yield return Reach(Position.Y - car.Top.Y - Below, 0.5f);
        held = car;
        Sounds.PlayAt(clonk, magnet.Position);
        sparkEffect.Position = magnet.Position - new Vector2(0, Below);
        sparkEffect.Play();
        humming.Volume = 1;
        car.Car.Do("Honk");
        car.Object.SetParent(magnet);
        Run(Size(car, 1, 0.3f));
        yield return Reach(Short, 0.8f);
    }

    /// <summary>Farther off it looks smaller; its roof stays at the magnet.</summary>
    public IEnumerator<Wait> Size(BrokenCar car, float to, float seconds)
    {
        var (from, place, roof) = (car.Object.LocalScale.X, car.Object.LocalPosition, (car.Top.Y - car.body.Position.Y) / car.Object.Scale.Y);
        yield return this.Change(0, 1, seconds, share =>
        {
            var scale = from + (to - from) * share;
            car.Object.LocalScale = new Vector2(scale);
            car.Object.LocalPosition = Vector2.Lerp(place, new Vector2(0, -Below - roof * scale), share);
        }).Ease(Ease.InOutSine);
    }

    public Tween Carry(float x, float seconds) => Object.MoveXTo(x, seconds).Ease(Ease.InOutSine);

    /// <summary>Down to the ground, and let go.</summary>
    /// <param name="car">What hangs here.</param>
    /// <param name="ground">The height on which it will stand.</param>
    public IEnumerator<Wait> releaseCar(BrokenCar car, float ground)
    {
        isCalm = true;
        yield return Reach(length + car.Position.Y - ground, 0.7f);
        isCalm = false;
        held = null;
        humming.Volume = 0;
        car.Object.SetParent(null);
        car.Object.TurnShortTo(0, 0.15f);
        car.Object.MoveTo(new Vector2(Position.X, ground), 0.15f);
        car.Car.Do("Land");
        yield return Reach(Short, 0.5f);
    }

    protected override void OnStart()
    {
        before = Position.X;
        humming.Volume = 0;
    }

    protected override void OnFrame()
    {
        if (Clock.Delta <= 0)
        {
            return;
        }
        var now = (Position.X - before) / Clock.Delta;
        var gain = Math.Clamp((now - speed) / Clock.Delta, -30, 30);
        (before, speed) = (Position.X, now);
        spin += (-(Gravity * MathF.Sin(angle) + gain * 0.5f * MathF.Cos(angle)) / Math.Max(length, 1) - (isCalm ? 9 : Calming) * spin) * Clock.Delta;
        angle = Math.Clamp(angle + spin * Clock.Delta, -Farthest, Farthest);
        magnet.Position = Position + length * new Vector2(MathF.Sin(angle), -MathF.Cos(angle));
        magnet.Angle = angle * 180 / MathF.PI;
        rope.Points = [Position, magnet.Position + new Vector2(0, 0.6f)];
        if (held is { IsTouched: true } && Touches.First is { } touch)
        {
            Pushes++;
            spin += touch.World.X < magnet.Position.X ? Push : -Push;
            Sounds.PlayAt(whoosh, magnet.Position);
            HandTutorial.Here?.Succeed();
        }
    }

    private Tween Reach(float to, float seconds) => this.Change(length, to, seconds, value => length = value).Ease(Ease.InOutSine);
}
