namespace Velundra.Games.Cooking.DiningTable;

/// <summary>
/// Cloth, sponge or tap: it works wherever a finger takes it and flies home when it is let go. After a tap, on it or on what it
/// is for, it does one piece of the work alone, and so it does where a quick hand has only put it.
/// </summary>
public abstract class HandTool : Component
{
    private const float Step = 0.03f;
    private const float LongestAlone = 3;

    /// <summary>Let go so near to its work, it is meant to do it.</summary>
    private const float Near = 1.2f;

    public float floatHeight = 0.05f;
    public float floatSpeed = 3;
    public float grabRotationZ = 8;
    public float returnDuration = 0.35f;

    /// <summary>Where it works, seen from its middle.</summary>
    public Vector2 reach;

    private readonly Grip grip = new();
    private Vector2 home;
    private Vector2 last;
    private Routine? alone;
    private bool isAlone;
    private bool isHome = true;

    /// <summary>In a hand, or working alone.</summary>
    protected bool IsAtWork => grip.IsHeld || isAlone;

    protected Vector2 WorksAt => Position + reach;

    /// <summary>Does one piece of the work by itself.</summary>
    public void DoAlone(SceneObject? work)
    {
        if (Enabled && work.Exists() && !grip.IsHeld && alone is not { IsDone: false })
        {
            Object.StopTweens();
            alone = Run(WorkAlone(work));
        }
    }

    /// <summary>The nearest thing that it is needed for.</summary>
    protected abstract SceneObject? NextWork();

    /// <summary>Whether there is still something to do on it.</summary>
    protected abstract bool IsNeeded(SceneObject work);

    /// <summary>It has moved so while it works.</summary>
    protected abstract void Work(Vector2 from, Vector2 to);

    protected virtual void Begin()
    {
    }

    protected virtual void End()
    {
    }

    protected override void OnStart() => home = Position;

    protected override void OnPress(Touch touch)
    {
        if (!grip.Take(touch, Position))
        {
            return;
        }
        Stop(alone);
        isAlone = false;
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/pick"));
        Lift();
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place))
        {
            Position = place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (NextWork() is { } work && (isTap || Math.Min(Vector2.Distance(Position, work.Position), Vector2.Distance(WorksAt, work.Position)) < Near))
        {
            DoAlone(work);
        }
        else
        {
            GoHome();
        }
    }

    protected override void OnFrame()
    {
        if (IsAtWork)
        {
            if (Vector2.Distance(WorksAt, last) >= Step)
            {
                Work(last, WorksAt);
                last = WorksAt;
            }
        }
        else if (isHome)
        {
            Position = home + new Vector2(0, floatHeight * MathF.Sin(Clock.Now * floatSpeed));
        }
    }

    protected override void OnDisable() => grip.LetGo();

    protected void GoHome()
    {
        Stop(alone);
        isAlone = false;
        End();
        Object.StopTweens();
        Object.TurnShortTo(0, returnDuration);
        Object.MoveTo(home, returnDuration).Ease(Ease.InOutSine).Then(() => isHome = true);
    }

    private void Lift()
    {
        isHome = false;
        // Who only dabs has touched as well.
        last = WorksAt + new Vector2(2 * Step, 0);
        Object.StopTweens();
        Object.TurnShortTo(grabRotationZ, 0.15f);
        Begin();
    }

    /// <summary>To and fro over it until it is done.</summary>
    private IEnumerator<Wait> WorkAlone(SceneObject work)
    {
        Lift();
        yield return Object.MoveTo(work.Position - reach, 0.3f).Ease(Ease.InOutSine);
        (isAlone, last) = (true, WorksAt);
        for (var time = 0f; time < LongestAlone && work.Exists() && IsNeeded(work); time += Clock.Delta)
        {
            Position = work.Position - reach + new Vector2(0.75f * MathF.Sin(time * 11), 0.35f * MathF.Sin(time * 5));
            yield return Wait.Frame;
        }
        GoHome();
    }
}
