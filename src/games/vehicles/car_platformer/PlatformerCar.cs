using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>How a tap becomes a jump.</summary>
public enum jumpMode
{
    normal,

    /// <summary>The nose goes up and comes down.</summary>
    angled,

    /// <summary>A long press is a long leap.</summary>
    hold,
    holdAndAngled,
}

/// <summary>
/// The chosen car drives to the right by itself. A tap lets it jump, mud holds it back, and what it touches of the letters is
/// the child's.
/// </summary>
public sealed class PlatformerCar : Component
{
    /// <summary>So long a press can lengthen the leap.</summary>
    private const float LongestHold = 0.45f;

    /// <summary>A tap a moment too early counts when the wheels touch down.</summary>
    private const float Remembered = 0.18f;

    /// <summary>What a hundred units a second add to the engine's pitch where no wheel touches the ground.</summary>
    private const float InAir = 14;

    public CarPlatformerMapGeneration cpmgs = null!;

    /// <summary>What is seen of it.</summary>
    public SceneObject shown = null!;

    /// <summary>Units a second, on the road and in mud.</summary>
    public float carSpeedNormal = 6.5f;
    public float carSpeedMud = 2.6f;

    /// <summary>Upward speed of a jump, and what a held finger adds to it in a second.</summary>
    public float jumpForce = 2;
    public float holdJumpForce = 2;

    /// <summary>Higher it doesn't go, however long the finger stays.</summary>
    public Vector2 maxHeightDomain = new(0, 4);

    public jumpMode jm;

    /// <summary>Sounds higher the faster it goes: by how much on the road, and how it revs up in the air.</summary>
    public AudioSource engineAudio = null!;
    public float engineSoundPichMultiplier = 5;

    public AudioSource carEffectsAudio = null!;
    public SoundClip[] jumpClips = [];
    public SoundClip[] landClips = [];
    public SoundClip[] mudClips = [];
    public ParticleSystem landEffect = null!;
    public ParticleSystem mudSplashEffect = null!;
    public ParticleSystem collectLetterEffect = null!;

    private Body rigid = null!;
    private Car car = null!;
    private double lastGround = -1;
    private double pressed = float.NegativeInfinity;
    private double jumped;
    private bool forceFall;
    private bool isInAir;

    /// <summary>Units a second; 0 waits.</summary>
    [NotInScene]
    public float carSpeed { get; set; }

    /// <summary>The race is on: taps are jumps.</summary>
    [NotInScene]
    public bool Races { get; set; }

    /// <summary>Seconds since anybody did anything, or since the race began.</summary>
    [NotInScene]
    public float Untouched { get; private set; }

    public bool grounded => Clock.Now - lastGround < 0.06f;

    private bool IsHeld => Touches.First is { IsOver: false } touch && !Touches.IsOverInterface(touch.Id);

    /// <summary>Rolls out before the stand.</summary>
    public IEnumerator<Wait> StopCar()
    {
        carSpeed = 3;
        yield return Wait.Seconds(1.2f);
        carSpeed = 0;
        // The flamingos have the word now.
        yield return this.Change(engineAudio.Volume, 0, 1, volume => engineAudio.Volume = volume);
        engineAudio.Stop();
    }

    public void Jump()
    {
        (pressed, lastGround, jumped, isInAir) = (float.NegativeInfinity, -1, Clock.Now, true);
        rigid.Velocity = new Vector2(carSpeed, jumpForce);
        car.Do("Leap");
        carEffectsAudio.PlayOneShot(Deck.Draw(jumpClips));
    }

    protected override void OnCreate() => rigid = Need<Body>();

    protected override void OnStart() => car = shown.Need<Car>();

    protected override void OnFrame()
    {
        var pitch = 1 + rigid.Velocity.X / 100 * (grounded ? engineSoundPichMultiplier : InAir);
        engineAudio.Pitch += (pitch - engineAudio.Pitch) * FrameConsistentSmoothnes.Smoothness(6);
        Untouched = Races && Touches.AreAtRest ? Untouched + Clock.Delta : 0;
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id))
            {
                pressed = Clock.Now;
            }
        }
        if (Races && grounded && Clock.Now - pressed < Remembered)
        {
            Jump();
        }
    }

    protected override void OnStep()
    {
        var up = rigid.Velocity.Y;
        forceFall = Position.Y >= maxHeightDomain.Y || (forceFall && !grounded);
        if (jm is jumpMode.hold or jumpMode.holdAndAngled && isInAir && !forceFall && IsHeld && Clock.Now - jumped < LongestHold)
        {
            up += holdJumpForce * Clock.FixedDelta;
        }
        rigid.Velocity = new Vector2(carSpeed, up);
        var nose = jm is jumpMode.angled or jumpMode.holdAndAngled && !grounded ? Math.Clamp(up * 2.5f, -25, 25) : 0;
        shown.Angle += (nose - shown.Angle) * (1 - MathF.Exp((grounded ? -10 : -8) * Clock.FixedDelta));
    }

    protected override void OnContactStay(Collider other)
    {
        if (!other.IsTrigger && Contact.Now.Normal.Y > 0.7f && rigid.Velocity.Y < 0.1f)
        {
            lastGround = Clock.Now;
            if (isInAir)
            {
                isInAir = false;
                car.Do("Land");
                landEffect.Play();
                carEffectsAudio.PlayOneShot(Deck.Draw(landClips));
            }
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Mud" && Races)
        {
            carSpeed = carSpeedMud;
            mudSplashEffect.Play();
            carEffectsAudio.PlayOneShot(Deck.Draw(mudClips));
            cpmgs.StuckInMud(car);
        }
        else if (other.Object.Tag == "LetterReward" && other.Object.Get<CarPlatformerCollectable>() is { } letter)
        {
            collectLetterEffect.Position = letter.Position;
            collectLetterEffect.Play();
            letter.CPCollider();
        }
    }

    protected override void OnContactLeave(Collider other)
    {
        if (other.Object.Tag == "Mud" && Races)
        {
            carSpeed = carSpeedNormal;
        }
    }
}
