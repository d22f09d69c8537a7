/*
 * Dragging the handle past a threshold, or tapping it, starts the Pump coroutine, which finishes
 * the stroke by itself and counts it. OnStart keeps the rest position from which the handle's way
 * is reckoned, and isStroking shuts out drags and releases while the coroutine moves the handle.
 * Once enough strokes are counted the handle still moves, but nothing more is counted or raised.
 */
namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>The pump for the tyres: press its handle down, or tap it. Each stroke makes them rounder.</summary>
public sealed class AirPump : Component
{
    /// <summary>So far down the handle goes, and from here on it was a stroke.</summary>
    private const float Way = 1, Enough = 0.55f;

    private readonly Grip grip = new() { MaySlip = true };

    public SceneObject handle = null!;
    public ParticleSystem airParticle = null!;
    public int totalWinTries = 2;
    public SoundClip? blow;

    private Vector2 up;
    private bool isStroking;

    public event Action? Stroke;

    [NotInScene]
    public int winTries { get; private set; }

    public bool isDone => winTries >= totalWinTries;

    protected override void OnStart() => up = handle.LocalPosition;

    protected override void OnPress(Touch touch) => grip.Take(touch);

    protected override void OnDrag(Touch touch)
    {
        if (grip.Holds(touch) && !isStroking)
        {
            // The depth so far plus the finger's way down in units: from 0.3, another 0.3 makes
            // 0.6, which is beyond Enough and starts the stroke.
            var down = Math.Clamp(up.Y - handle.LocalPosition.Y - touch.Delta.Y / Screen.PixelsPerUnit, 0, Way);
            handle.LocalPosition = up - new Vector2(0, down);
            if (down > Enough)
            {
                Run(Pump());
            }
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && !isStroking)
        {
            if (isTap)
            {
                Run(Pump());
            }
            else
            {
                handle.MoveLocalTo(up, 0.15f);
            }
        }
    }

    /// <summary>All the way down, and up again.</summary>
    private IEnumerator<Wait> Pump()
    {
        isStroking = true;
        grip.LetGo();
        yield return handle.MoveLocalTo(up - new Vector2(0, Way), 0.12f);
        if (!isDone)
        {
            // Counted before Stroke is raised, because the listener in PumpTyres reads the new
            // number.
            winTries++;
            HandTutorial.Here?.Succeed();
            airParticle.Play();
            Sounds.PlayAt(blow, Position);
            Stroke?.Invoke();
        }
        yield return handle.MoveLocalTo(up, 0.2f).Ease(Ease.OutBack);
        isStroking = false;
    }
}
