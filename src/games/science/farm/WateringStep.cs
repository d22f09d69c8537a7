/*
 * Runs the first field, from watering to the last pulled carrot. Each frame OnFrame reads the
 * touches, draws the can towards target and tilts it, and Pour gives water to whatever is near the
 * spout. Once all carrots have drunk, PutCanAway opens the harvest phase and OnFrame rests; the
 * carrots then answer presses themselves and report to CheckHarvestCompletion, which ends the
 * step. finger and resting together decide whether the can is in use.
 */
namespace Velundra.Games.Science.Farm;

/// <summary>
/// The can comes to any finger, tilts and pours; where its water falls, rime melts and carrots grow. Let go over something
/// thirsty, it finishes what it has begun. When all have drunk, they are pulled.
/// </summary>
public sealed class WateringStep : Component
{
    /// <summary>The can hangs beside the finger, so that one sees where the water falls.</summary>
    private static readonly Vector2 BesideFinger = new(1, 1);

    /// <summary>
    /// Units of water per second: a carrot that needs 3 drinks for 1.5 seconds.
    /// </summary>
    private const float Flow = 2;
    private const float LongestRest = 2.6f, ShortestRest = 0.5f;

    public FarmGameManager farmGameManager = null!;
    public SceneObject wateringCan = null!;
    public ParticleSystem waterParticles = null!;
    public SceneObject spoutTip = null!;
    public ParticleSystem? finish;
    public PaintSurface rime = null!;
    public SoundClip? pour;
    public SoundClip? pull;
    public float waterDistanceThreshold = 1.5f;
    public float tiltAngle = 45;
    public float rotationSpeed = 10;
    public float minTiltToWater = 20;
    public float canReturnDuration = 0.5f;
    public float canDisappearDuration = 0.35f;
    public List<CarrotTarget> carrots = [];
    public ThirstyStone stone = null!;
    public float requiredWaterPerCarrot = 3;

    private readonly SmallHand hand = new();
    private Vector2 initialCanPosition;
    private Vector2 target;
    private long? finger;
    private float resting;
    private bool isPouring;
    private bool isSpawned;
    private bool isStepCompleted;

    /// <summary>All have drunk: now they are pulled.</summary>
    [NotInScene]
    public bool isHarvestPhase { get; private set; }

    /// <summary>
    /// Points to nothing until the can has grown, then to the first thirsty carrot, then to one
    /// that nobody pulls yet, and last to a runner still to be caught.
    /// </summary>
    public (SceneObject? Thing, SceneObject? Place) Next => isStepCompleted || !isSpawned ? default
        : isHarvestPhase ? (carrots.Find(carrot => !carrot.IsHarvested && !carrot.isHarvesting)?.Handle ?? carrots.Find(carrot => carrot.Runner is not null)?.Runner, null)
        : (wateringCan, carrots.Find(carrot => !carrot.IsWatered)?.Object);

    /// <summary>The line that says what there is to do now.</summary>
    public string Task => !isHarvestPhase ? carrots.Count(carrot => !carrot.IsWatered) == 1 ? "water-again" : "water2"
        : Next.Thing?.Get<RunsAway>() is null ? "pull-again" : "catch";

    /// <summary>
    /// After the finger lifts, the can counts as used until resting runs out, and so keeps
    /// following target and pouring.
    /// </summary>
    private bool IsUsed => finger is not null || resting > 0;

    private bool IsOverThirsty => carrots.Exists(carrot => !carrot.IsWatered && IsNear(carrot.Position)) || (!stone.IsWet && IsNear(stone.Position));

    public void CheckHarvestCompletion()
    {
        // Carrots can be pulled before the others have drunk, so all of them being out isn't
        // enough without the harvest phase. isStepCompleted lets only one call through.
        if (isHarvestPhase && !isStepCompleted && carrots.TrueForAll(carrot => carrot.IsHarvested))
        {
            isStepCompleted = true;
            finish?.Play();
            CallLater(farmGameManager.CompleteStep1, 0.6f);
        }
    }

    protected override void OnStart()
    {
        initialCanPosition = wateringCan.Position;
        // At most one carrot gets legs, so there is never more than one runner to look for. The
        // list must not be empty.
        carrots[Chance.Range(0, carrots.Count)].hasLegs = Plays.Bring(2);
        // Touches are ignored until the can is full size; a touch stops its tweens and would leave
        // it half grown.
        wateringCan.ScaleTo(1, 0.6f).From(Vector2.Zero).Ease(Ease.OutBack).Then(() => isSpawned = true);
    }

    protected override void OnFrame()
    {
        if (!isSpawned || isHarvestPhase)
        {
            return;
        }
        ReadInput();
        if (IsUsed)
        {
            // Goes a share of the remaining way: at 60 frames a second a quarter of it each frame.
            // The clamp keeps a long frame from overshooting.
            wateringCan.Position += (target + BesideFinger - wateringCan.Position) * Math.Clamp(Clock.Delta * 15, 0, 1);
            wateringCan.Angle += (tiltAngle - wateringCan.Angle) * Math.Clamp(Clock.Delta * rotationSpeed, 0, 1);
        }
        // No water comes until the can has tilted far enough, 20 of its 45 degrees by default.
        Pour(IsUsed && wateringCan.Angle >= minTiltToWater);
        if (carrots.TrueForAll(carrot => carrot.IsWatered))
        {
            Run(PutCanAway());
        }
    }

    /// <summary>
    /// Ends the stream and its sound, as no further frame would do it.
    /// </summary>
    protected override void OnDisable() => Pour(false);

    private void ReadInput()
    {
        foreach (var touch in Touches.All)
        {
            // A hand that only rests on the glass makes way, one that pours doesn't.
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id) && (finger is null || (Touches.First?.Id == touch.Id && !IsOverThirsty)))
            {
                finger = touch.Id;
                // A trip home may still be under way and would pull against the finger.
                wateringCan.StopTweens();
                wateringCan.Need<WateringCan>().Feel(touch);
            }
            // Only the finger that leads the can moves it or lets it go.
            if (finger != touch.Id)
            {
                continue;
            }
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
            {
                (finger, resting) = (null, LongestRest);
                // Whoever only taps on the can sends it to a thirsty carrot, and so does whoever has poured beside them all.
                if ((wateringCan.Need<WateringCan>().WasTapped(touch) || (!IsOverThirsty && hand.GetsThere())) && carrots.Find(carrot => !carrot.IsWatered) is { } thirsty)
                {
                    // The can travels there by itself while resting runs down.
                    target = thirsty.Position;
                }
            }
            else
            {
                target = touch.World;
            }
        }
        if (finger is null && resting > 0)
        {
            resting -= Clock.Delta;
            // Over something thirsty it stays up to 2.6 seconds. Elsewhere it leaves once more
            // than 0.5 seconds have passed, which gives it time to reach a new target first.
            if (resting <= 0 || (resting < LongestRest - ShortestRest && !IsOverThirsty))
            {
                // Ends the following in OnFrame before the tweens home begin, else both would move
                // the can.
                resting = 0;
                GoHome();
            }
        }
    }

    private void GoHome()
    {
        wateringCan.MoveTo(initialCanPosition, canReturnDuration).Ease(Ease.OutBack);
        wateringCan.TurnTo(0, canReturnDuration).Ease(Ease.OutQuad);
    }

    private void Pour(bool pours)
    {
        // Called every frame, so particles and sound are switched only when the state changes.
        if (pours != isPouring)
        {
            isPouring = pours;
            if (pours)
            {
                waterParticles.Play();
                GameSounds.Trail?.Play(pour);
            }
            else
            {
                waterParticles.Stop();
                GameSounds.Trail?.Clip = null;
            }
        }
        if (!pours)
        {
            return;
        }
        var ground = new Vector2(spoutTip.Position.X, rime.Position.Y + 0.5f);
        // From wherever it comes, it falls to the ground.
        waterParticles.Lifetime = new Vector2(0.8f, 1) * MathF.Sqrt(2 * Math.Max(1, spoutTip.Position.Y - ground.Y) / waterParticles.Gravity);
        // A spout held more than 1 below the ground line melts no rime.
        if (spoutTip.Position.Y > ground.Y - 1)
        {
            rime.Stroke(rime.ToPixels(ground), rime.ToPixels(ground - new Vector2(0, 0.7f)), new PaintBrush(190, new Color(1, 1, 1)) { Softness = 0.6f, Strength = 0.2f, Erases = true });
        }
        foreach (var carrot in carrots)
        {
            // Each carrot in reach gets the full flow, so two standing close together drink at the
            // same time without sharing.
            if (!carrot.IsWatered && IsNear(carrot.Position))
            {
                carrot.AddWater(Flow * Clock.Delta, requiredWaterPerCarrot);
            }
        }
        if (IsNear(stone.Position))
        {
            stone.AddWater(Flow * Clock.Delta);
        }
    }

    /// <summary>Beside the spout, or below it, however high somebody holds it.</summary>
    private bool IsNear(Vector2 place) =>
        Vector2.Distance(spoutTip.Position with { Y = Math.Min(spoutTip.Position.Y, place.Y) }, place) <= waterDistanceThreshold;

    private IEnumerator<Wait> PutCanAway()
    {
        // Stops OnFrame from steering the can, so that nothing disturbs its way home, and lets the
        // harvest be completed.
        isHarvestPhase = true;
        Pour(false);
        GameSounds.Narrator.SayWhenQuiet(pull, () => isStepCompleted);
        GoHome();
        // As long as GoHome takes, so the can shrinks only after it has arrived.
        yield return Wait.Seconds(canReturnDuration);
        yield return wateringCan.ScaleTo(0, canDisappearDuration).Ease(Ease.InBack);
        wateringCan.ActiveSelf = false;
        // If all carrots were already out before the harvest phase began, their own checks came to
        // nothing and no other would follow.
        CheckHarvestCompletion();
    }
}
