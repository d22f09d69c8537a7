namespace Velundra.Games.Vehicles.Garage;

/// <summary>
/// A dented part that hangs askew and rattles. It sticks to its car, stretches under the finger, and rips off. A tap
/// or a short pull loosens it, a second one tears it off.
/// </summary>
public abstract class LoosePart : Component
{
    /// <summary>Pulled farther than this, in units, it comes off.</summary>
    private const float Sticks = 1;

    /// <summary>It gives way by this share of the pull.</summary>
    private const float Stretch = 0.3f;

    private const float Askew = 9;
    private const int TapsToTear = 2;

    private readonly Grip grip = new() { MaySlip = true };

    public float farSmoothness = 34;
    public ParticleSystem? removeEffect;
    public SoundClip? creak;
    public SoundClip? rip;

    private Vector2 pull;
    private double creaksAt;
    private int taps;

    /// <summary>On its way, into the bin or back to the car: a second tap doesn't change that.</summary>
    private bool isFlying;

    [NotInScene]
    public BrokenCar Car { get; private set; } = null!;

    [NotInScene]
    public string Part { get; private set; } = "";

    /// <summary>The child may take it now.</summary>
    [NotInScene]
    public bool IsFree { get; set; }

    [NotInScene]
    public bool IsOff { get; private set; }

    protected bool IsHeld => grip.IsHeld;

    /// <summary>Where it is going, once it is off.</summary>
    protected Vector2 Target { get; set; }

    public void Hang(BrokenCar on, string part)
    {
        (Car, Part) = (on, part);
        Need<SpriteRenderer>().Picture = on.Look(part, isDented: true);
        // Small things want to be seen, and a finger's room.
        Object.LocalScale = new Vector2(on.Size * (part == "door" ? 1 : on.IsFigure(part) ? 1.45f : BrokenCar.Added));
        on.Has(part, false);
    }

    /// <summary>Back on the car, as if nothing had been.</summary>
    protected void HangAgain() => (IsOff, isFlying, taps, pull) = (false, false, 0, Vector2.Zero);

    /// <summary>It has just come off.</summary>
    protected abstract void TearOff();

    /// <summary>It is off, and nobody holds it any more.</summary>
    /// <param name="byItself">Taps have torn it off: it knows where to go.</param>
    protected abstract void LetGo(bool byItself);

    protected override void OnFrame()
    {
        if (IsOff)
        {
            if (grip.IsHeld)
            {
                Position = Vector2.Lerp(Position, Target, FrameConsistentSmoothnes.Smoothness(farSmoothness));
            }
            return;
        }
        pull *= grip.IsHeld ? 1 : MathF.Exp(-14 * Clock.Delta);
        var rattle = IsFree ? 3 * (float)Math.Sin(Clock.Now * 7 + Position.X) : 0;
        Object.Angle = Car.body.Angle - Askew + rattle + pull.X * 14;
    }

    protected override void OnLateFrame()
    {
        if (!IsOff)
        {
            Position = Car.PlaceOf(Part) + pull * Stretch;
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsFree || isFlying)
        {
            Object.Hop(0.06f);
            Sounds.PlayAt(creak, Position, 0.5f);
        }
        else if (grip.Take(touch, Position))
        {
            Target = Position;
            BrokenCar.Tell(Part);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Drag(touch, out var place))
        {
            return;
        }
        Target = place;
        if (IsOff || !grip.HasMoved(touch))
        {
            return;
        }
        pull = place - Car.PlaceOf(Part);
        if (pull.Length() > Sticks)
        {
            Tear();
        }
        else if (Clock.Now > creaksAt)
        {
            creaksAt = Clock.Now + 0.4;
            Sounds.PlayAt(creak, Position, 0.7f);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (IsOff)
        {
            isFlying = true;
            LetGo(byItself: false);
        }
        else if (++taps >= TapsToTear)
        {
            Tear();
            isFlying = true;
            LetGo(byItself: true);
        }
        else
        {
            HandTutorial.Here?.Succeed();
            Sounds.PlayAt(creak, Position, 0.8f);
            pull = isTap ? new Vector2(0.8f, 0.5f) : pull;
        }
    }

    private void Tear()
    {
        IsOff = true;
        HandTutorial.Here?.Succeed();
        removeEffect?.Position = Position;
        removeEffect?.Play();
        Sounds.PlayAt(rip, Position);
        Car.Car.Do("Land");
        Object.Angle = 0;
        TearOff();
    }
}
