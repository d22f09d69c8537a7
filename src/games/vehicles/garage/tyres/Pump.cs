/*
 * Brings the pump to a flat tyre and turns the way of its handle into strokes of air. Touches set
 * pumpPos, and each frame Position glides towards it. The tyre itself calls Dock when a ready pump
 * is near; from then on Feel moves handlePos instead, and OnFrame counts a stroke when it sinks to
 * Stroke. The stroke that fills the tyre leads to GoHome, which frees the pump for the next one.
 * Come has to run first, as it stores the place to return to.
 */
namespace Velundra.Games.Vehicles.Garage.Tyres;

/// <summary>
/// The air pump: the child brings it to a flat tyre and presses its handle down, again and again. The handle goes with the finger;
/// a tap is one stroke, and under a finger that rests it goes by itself.
/// </summary>
public sealed class Pump : Component
{
    /// <summary>Below this height of the handle a stroke counts, above it the next one may come.</summary>
    private const float Stroke = 1.5f;

    /// <summary>A finger that rests so long wants it to go by itself.</summary>
    private const float Resting = 0.6f;

    private readonly Grip grip = new() { MaySlip = true };
    private readonly SmallHand hand = new();

    public TIreChangeGameManager manager = null!;
    public SceneObject handle = null!;

    /// <summary>Where a hand presses the handle to.</summary>
    public SceneObject pressed = null!;
    public LineRenderer hose = null!;

    /// <summary>The end of the hose.</summary>
    public SceneObject nozzle = null!;

    /// <summary>How far the handle goes for a finger's way.</summary>
    public float handleSpeed = 0.9f;
    public float handleSmoothness = 22;
    /// <summary>
    /// X is the lowest and Y the highest place of the handle. X has to stay below Stroke, or no
    /// press would count.
    /// </summary>
    public Vector2 handlePosClamp = new(1.15f, 2.15f);
    public float moveSmoothness = 16;
    /// <summary>
    /// A tyre is full at 1.5, so 0.3 makes five strokes.
    /// </summary>
    public float pumpStrength = 0.3f;

    /// <summary>Degrees and units that the car starts up at each stroke.</summary>
    public float carBodyElevateRot = 1.6f;
    public float carBodyElevatePos = 0.16f;
    public ParticleSystem succsesEffect = null!;
    public ParticleSystem air = null!;
    public SoundClip? blow;
    public SoundClip? sigh;
    public SoundClip? valve;

    private Vector2 pumpPos;
    private Vector2 initialPumpPos;
    private float initialHandlePos;
    private float handlePos;
    private Vector2 pressedAt;
    private double pressedSince;
    private double restsSince;
    /// <summary>
    /// Set by a counted stroke until the handle is above Stroke again, so that holding it down
    /// counts once.
    /// </summary>
    private bool pumped;
    /// <summary>
    /// While a stroke goes by itself, Feel is left out and the finger can't disturb it.
    /// </summary>
    private bool isStroking;

    [NotInScene]
    public PuncturedTire? targetTire { get; private set; }

    public bool isPumping => targetTire is not null;

    /// <summary>It has come, and isn't on its way home.</summary>
    [NotInScene]
    public bool IsReady { get; private set; }

    public void Come()
    {
        Object.ActiveSelf = true;
        (initialPumpPos, pumpPos) = (Position, Position);
        // The home place is stored before this shift; OnFrame then lets the pump glide in from the
        // right.
        Position += new Vector2(9, 0);
        CallLater(() => IsReady = true, 0.7f);
    }

    /// <summary>Its work is done.</summary>
    public void Leave()
    {
        IsReady = false;
        grip.LetGo();
        // A call from Come or GoHome may still be waiting, and would make the pump ready again on
        // its way out.
        CancelCalls();
        pumpPos = Position + new Vector2(14, 0);
        moveSmoothness = 3;
    }

    public void Dock(PuncturedTire tire)
    {
        targetTire = tire;
        pumpPos = tire.pumpingPos.Position;
        // The finger no longer carries the pump; if it stays down, it works the handle through
        // Feel.
        grip.LetGo();
        Sounds.PlayAt(valve, Position);
        GameSounds.Narrator.SayWhenQuiet(TIreChangeGameManager.Line("pump"), () => !isPumping || tire.air > 0);
    }

    /// <summary>One stroke of air.</summary>
    public void PushAirIntoTire()
    {
        // Without a tyre, or with a full one, a stroke does nothing.
        if (targetTire is not { isDone: false } tire)
        {
            return;
        }
        HandTutorial.Here?.Succeed();
        var isFull = tire.Fill(pumpStrength);
        Sounds.PlayAt(blow, Position, 0.8f, 0.9f + 0.25f * tire.air);
        // Says how many strokes are in: 0.6 / 0.3 gives 2. Rounding comes before the cast, which
        // would cut 1.9999 to 1.
        GameSounds.Narrator.SayNext(Content.Sound($"Audio/Numbers/{(int)MathF.Round(tire.air / pumpStrength)}"));
        var isFront = tire == manager.tires[1];
        manager.Jolt(carBodyElevatePos * (isFront ? 2 : 1), isFront ? carBodyElevateRot : -carBodyElevateRot);
        if (isFull)
        {
            GoHome(tire);
        }
    }

    protected override void OnStart() => initialHandlePos = handlePos = handle.LocalPosition.Y;

    protected override void OnFrame()
    {
        // The clamp keeps a slow frame from overshooting: 16 × 0.1 s would be 1.6 of the way. The
        // handle and the hose do the same.
        Position = Vector2.Lerp(Position, pumpPos, Math.Clamp(moveSmoothness * Clock.Delta, 0, 1));
        if (isPumping && !isStroking)
        {
            Feel();
        }
        handlePos = Math.Clamp(handlePos, handlePosClamp.X, handlePosClamp.Y);
        handle.LocalPosition = handle.LocalPosition with { Y = handle.LocalPosition.Y + (handlePos - handle.LocalPosition.Y) * Math.Clamp(handleSmoothness * Clock.Delta, 0, 1) };
        // Tests the wanted height, not the drawn one, which lags behind; so even a short stroke
        // counts.
        if (isPumping && handlePos <= Stroke && !pumped)
        {
            pumped = true;
            air.Play();
            PushAirIntoTire();
        }
        pumped &= handlePos <= Stroke;
        ShowHose();
        PointHint();
    }

    protected override void OnPress(Touch touch)
    {
        if (!isPumping && IsReady)
        {
            grip.Take(touch, Position);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place) && !isPumping)
        {
            pumpPos = place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || isPumping)
        {
            return;
        }
        // A quick hand is there before the pump.
        var near = Array.Find(manager.tires, tire => tire.Wants(pumpPos));
        // A tyre near the finger's place comes first. Otherwise a tap, or a hand that GetsThere,
        // is sent to the first tyre that isn't done; with neither, the pump goes back.
        if ((near ?? (isTap || hand.GetsThere() ? Array.Find(manager.tires, tire => !tire.isDone) : null)) is { } next)
        {
            // It knows the way.
            pumpPos = next.pumpingPos.Position;
        }
        else
        {
            manager.zumi.Remark(TIreChangeGameManager.Line("miss"));
            pumpPos = initialPumpPos;
        }
    }

    private void Feel()
    {
        // Without a finger, or with one on the interface, the handle springs up, which also
        // readies the next stroke.
        if (Touches.First is not { } touch || Touches.IsOverInterface(touch.Id))
        {
            handlePos = initialHandlePos;
            return;
        }
        if (touch.Phase == TouchPhase.Began)
        {
            (pressedAt, restsSince, pressedSince) = (touch.Screen, Clock.Now, Clock.Now);
        }
        handlePos += touch.Delta.Y / Screen.PixelsPerUnit * handleSpeed;
        // Small trembling doesn't count as movement, so a resting finger needn't be quite still.
        if (touch.Delta.Length() > 3)
        {
            restsSince = Clock.Now;
        }
        // A small hand slides while it taps.
        var isQuick = !pumped && Clock.Now - pressedSince < 0.4;
        // A slip of 60 pixels is still a tap after 0.3 seconds, but not after 0.5. If the slide
        // has already pumped, the narrow limit holds, so one quick pull is less likely to count
        // twice.
        var isTap = touch.Phase == TouchPhase.Ended && Vector2.Distance(pressedAt, touch.Screen) < (isQuick ? 108 : 34);
        if (isTap || Clock.Now > restsSince + Resting)
        {
            // Starts the rest anew, so a finger that stays down brings a stroke about every 0.6
            // seconds; one takes 0.36.
            restsSince = Clock.Now;
            Run(StrokeByItself());
        }
        else if (touch.IsOver)
        {
            handlePos = initialHandlePos;
        }
    }

    /// <summary>
    /// Moves just handlePos; OnFrame sees it below Stroke and counts the air as for a finger.
    /// </summary>
    private IEnumerator<Wait> StrokeByItself()
    {
        isStroking = true;
        handlePos = handlePosClamp.X;
        yield return Wait.Seconds(0.2f);
        handlePos = initialHandlePos;
        yield return Wait.Seconds(0.16f);
        isStroking = false;
    }

    private void GoHome(PuncturedTire tire)
    {
        targetTire = null;
        // Tyres dock a ready pump as soon as it is near, so without this pause another flat one
        // could catch it on its way home.
        IsReady = false;
        handlePos = initialHandlePos;
        pumpPos = initialPumpPos;
        succsesEffect.Position = tire.Position;
        succsesEffect.Play();
        Sounds.PlayAt(sigh, tire.Position);
        CallLater(() => IsReady = true, 0.6f);
        manager.Filled(tire);
    }

    private void ShowHose()
    {
        var foot = Position + new Vector2(0.4f, -0.95f);
        var end = targetTire is { } tire ? tire.Position + new Vector2(tire.Radius * 0.3f, -tire.Radius * 0.3f) : foot + new Vector2(0.75f, 0.15f);
        // The nozzle moves before the hose is drawn, so that the last point lies on it.
        nozzle.Position = Vector2.Lerp(nozzle.Position, end, Math.Clamp(14 * Clock.Delta, 0, 1));
        hose.Clear();
        for (var i = 0; i <= 10; i++)
        {
            var share = i / 10f;
            // The sine lets the hose sag: nothing at both ends, 0.55 in the middle at i = 5.
            hose.Add(Vector2.Lerp(foot, nozzle.Position, share) - new Vector2(0, 0.55f * MathF.Sin(MathF.PI * share)));
        }
    }

    /// <summary>
    /// Shows the next thing to do: press the handle, or bring the pump to the first tyre that isn't
    /// done. While the pump isn't ready there is no start to point from, and with all tyres done
    /// nothing new is shown.
    /// </summary>
    private void PointHint()
    {
        if (isPumping)
        {
            HandTutorial.Here?.Point(handle, pressed);
        }
        else if (Array.Find(manager.tires, tire => !tire.isDone) is { } next)
        {
            HandTutorial.Here?.Point(IsReady ? Object : null, next.pumpingPos);
        }
    }
}
