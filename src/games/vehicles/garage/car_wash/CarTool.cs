namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// A tool in the child's hand. It follows the finger softly and works wherever it comes on its way. A finger that rests lets it
/// work on the spot; a tap, on the tool or on the car, sends it to where there is most to do.
/// </summary>
public abstract class CarTool : Component
{
    /// <summary>After a touch it finishes its way.</summary>
    private const float Afterwards = 0.5f;

    /// <summary>A finger that rests so long means: here.</summary>
    private const float Resting = 0.25f;

    /// <summary>A quick hand doesn't lose it.</summary>
    private const float FarthestBehind = 0.6f;

    private const int PlacesOfTap = 2;

    public GarageManager gms = null!;
    public TaskManagement tms = null!;
    public float moveSmoothness = 22;

    /// <summary>Farther away it washes the yard.</summary>
    public float cleanDistanceThreshhold = 6;

    /// <summary>Always where something is to do: for the hint hand, and for taps.</summary>
    public SceneObject spot = null!;

    private readonly Grip grip = new();
    private Routine? byItself;
    private Vector2 finger;
    private double restsSince;
    private double worksUntil;
    private float beside;
    private bool isComing;

    /// <summary>Where it is going.</summary>
    protected Vector2 Target { get; set; }

    protected Vector2 Velocity { get; private set; }

    protected DirtyCar Car => gms.selectedCar!.Need<DirtyCar>();

    /// <summary>Nothing is left to do with it.</summary>
    [NotInScene]
    public bool IsDone { get; private set; }

    /// <summary>In a hand, or just let go.</summary>
    public bool Works => grip.IsHeld || Clock.NowExact < worksUntil;

    /// <summary>Where most is to do; null when all is done.</summary>
    protected abstract Vector2? ToDo { get; }

    protected abstract bool HasDone { get; }

    /// <summary>From above to the place where it waits.</summary>
    public void ComeDown()
    {
        Target = Position;
        Position += new Vector2(0, 8);
    }

    /// <summary>A finger on the car means the tool, too.</summary>
    public void Take(Touch touch)
    {
        if (Enabled && !IsDone && grip.Take(touch, Position))
        {
            Stop(byItself);
            (finger, restsSince) = (touch.World, Clock.NowExact);
            Target = Aim(finger);
            isComing = Vector2.Distance(Position, Target) > 1.5f;
            PickUp();
        }
    }

    public void Drag(Touch touch)
    {
        if (!grip.Drag(touch, out _))
        {
            return;
        }
        if (Vector2.Distance(finger, touch.World) > 0.12f)
        {
            (finger, restsSince) = (touch.World, Clock.NowExact);
        }
        var rubs = Clock.NowExact > restsSince + Resting;
        Target = Aim(rubs ? finger + Rub(Clock.Now) : touch.World);
    }

    public void Release(Touch touch)
    {
        if (grip.Release(touch, out var isTap))
        {
            worksUntil = Clock.NowExact + Afterwards;
            if (isTap)
            {
                byItself = Run(WorkByItself());
            }
            PutDown();
        }
    }

    /// <summary>What it does on its way, in each frame in which it works.</summary>
    protected abstract void Work(Vector2 from, Vector2 to);

    /// <summary>The motion of a hand that rubs on the spot.</summary>
    protected virtual Vector2 Rub(float time) => new(MathF.Cos(time * 9) * 0.8f, MathF.Sin(time * 13) * 0.5f);

    /// <summary>Where the tool has to be to work at a place.</summary>
    protected virtual Vector2 Aim(Vector2 place) => place;

    protected virtual void PickUp()
    {
    }

    protected virtual void PutDown()
    {
    }

    /// <summary>The child got on: nobody has to help.</summary>
    protected static void Succeed() => HandTutorial.Here?.Succeed();

    protected override void OnPress(Touch touch) => Take(touch);

    protected override void OnDrag(Touch touch) => Drag(touch);

    protected override void OnRelease(Touch touch) => Release(touch);

    protected override void OnFrame()
    {
        if (IsDone || gms.selectedCar is null)
        {
            return;
        }
        var before = Position;
        var lag = (before - Target) * (1 - Math.Clamp(FrameConsistentSmoothnes.Smoothness(moveSmoothness), 0, 1));
        Position = Target + (grip.IsHeld && !isComing && lag.Length() > FarthestBehind ? Vector2.Normalize(lag) * FarthestBehind : lag);
        Velocity = Clock.Delta > 0 ? (Position - before) / Clock.Delta : default;
        // Called from afar, it begins where the finger is and leaves the way there alone.
        isComing &= Vector2.Distance(Position, Target) > 0.4f;
        if (Works && !isComing)
        {
            Work(before, Position);
        }
        beside = grip.IsHeld && Vector2.Distance(Position, Car.Center) > cleanDistanceThreshhold ? beside + Clock.Delta : 0;
        if (beside > 1.2f)
        {
            beside = -12;
            tms.Missed();
        }
        if (HasDone)
        {
            IsDone = true;
            grip.LetGo();
            PutDown();
            Finish();
        }
        else if (ToDo is { } place)
        {
            spot.Position = place;
        }
    }

    /// <summary>All is done; the next tool comes.</summary>
    protected virtual void Finish() => tms.Run(tms.NextTask());

    private IEnumerator<Wait> WorkByItself()
    {
        for (var i = 0; i < PlacesOfTap && ToDo is { } place; i++)
        {
            Target = Aim(place);
            worksUntil = Clock.NowExact + 0.5f;
            yield return Wait.Seconds(0.38f);
        }
    }
}
