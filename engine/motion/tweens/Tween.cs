namespace Velundra.Engine;

/// <summary>
/// A movement from one value to another, written as a sentence:
/// <c>star.MoveTo(place, 0.3f).Ease(Ease.OutBack).After(0.1f).Then(() => …)</c>.
/// It begins by itself with the next frame, can be waited for, and ends silently when its owner is destroyed.
/// </summary>
public abstract class Tween : IWaitable
{
    private const float Hair = 0.0001f;
    private readonly long madeIn = Clock.Frame;
    private Action? then;
    private Action? eachFrame;
    private int rounds = 1;
    private bool runsBack;
    private bool inRealTime;
    private bool hasBegun;
    private float delay;
    private double elapsed;

    private bool isStopped;
    private bool hasArrived;

    /// <summary>Arrived or stopped.</summary>
    public bool IsDone => isStopped || hasArrived || Leader is { IsDone: true };

    public bool IsPaused { get; set; }

    /// <summary>Whose life it shares: an object, a component, or nothing.</summary>
    internal object? Owner { get; set; }

    /// <summary>Seconds of one round.</summary>
    internal float Length { get; set; }

    internal bool IsEndless => rounds < 0;

    /// <summary>Delay and all rounds.</summary>
    internal float TotalLength => IsEndless ? float.PositiveInfinity : delay + Length * rounds;

    /// <summary>It goes somewhere once, and is on its way.</summary>
    internal bool IsUnderWay => hasBegun && !IsDone && rounds == 1;

    /// <summary>It ends where it began, also when it is stopped.</summary>
    internal bool ComesToRest { get; set; }

    /// <summary>Done right before it looks where it starts.</summary>
    internal Action? Beforehand { get; set; }

    /// <summary>The sequence that moves it.</summary>
    internal Sequence? Leader { get; set; }

    private protected Func<float, float>? Curve { get; private set; }

    public static implicit operator Wait(Tween tween) => Wait.On(tween);

    public Tween Ease(Ease ease) => Ease(ease, Eases.Overshoot);

    public Tween Ease(Ease ease, float overshoot) => Ease(t => ease.At(t, overshoot));

    public Tween Ease(Func<float, float> curve)
    {
        Curve = curve;
        return this;
    }

    /// <summary>Waits before it begins; only then it looks where it starts.</summary>
    public Tween After(float seconds)
    {
        delay = Math.Max(0, seconds);
        return this;
    }

    /// <summary>Each round starts anew from the first value; without a number it never ends.</summary>
    public Tween Repeat(int times = -1)
    {
        (rounds, runsBack) = (times == 0 ? 1 : times, false);
        return this;
    }

    /// <summary>Every second round runs backwards, so two are there and back; without a number it never ends.</summary>
    public Tween BackAndForth(int times = -1)
    {
        (rounds, runsBack) = (times == 0 ? 1 : times, true);
        return this;
    }

    /// <summary>Goes on while the game's clock is slowed or stopped.</summary>
    public Tween InRealTime()
    {
        inRealTime = true;
        return this;
    }

    /// <summary>When it has arrived, not when it is stopped.</summary>
    public Tween Then(Action action)
    {
        then += action;
        return this;
    }

    public Tween EachFrame(Action action)
    {
        eachFrame += action;
        return this;
    }

    /// <summary>Leaves everything as it is now and never reports that it arrived.</summary>
    public void Stop()
    {
        if (ComesToRest && hasBegun && !IsDone && OwnerLives)
        {
            GoTo(TotalLength);
        }
        isStopped = true;
    }

    /// <summary>Arrives at once. An endless one just stops.</summary>
    public void Finish()
    {
        if (IsDone)
        {
            return;
        }
        if (IsEndless)
        {
            Stop();
            return;
        }
        GoTo(TotalLength);
        Arrive();
    }

    /// <summary>Its own next frame; false once it is over.</summary>
    internal bool Advance()
    {
        if (IsDone || IsPaused || Leader is not null || madeIn == Clock.Frame)
        {
            return !IsDone;
        }
        elapsed += inRealTime ? Clock.UnscaledDelta : Clock.Delta;
        GoTo(elapsed);
        if (elapsed >= TotalLength - Hair)
        {
            Arrive();
        }
        return !IsDone;
    }

    /// <summary>Shows the moment so many seconds after it was made.</summary>
    internal void GoTo(double time)
    {
        if (!OwnerLives)
        {
            Stop();
        }
        if (isStopped || (time < delay - Hair && !hasBegun))
        {
            return;
        }
        hasArrived = false;
        if (!hasBegun)
        {
            hasBegun = true;
            Beforehand?.Invoke();
            Begin();
        }
        var (round, part) = PlaceAt(Math.Max(0, time - delay));
        var isBackwards = runsBack && round % 2 == 1;
        Show(round, isBackwards ? 1 - part : part, isBackwards);
        eachFrame?.Invoke();
    }

    internal void Arrive()
    {
        if (!IsDone)
        {
            hasArrived = true;
            then?.Invoke();
        }
    }

    /// <summary>Looks where it starts.</summary>
    private protected abstract void Begin();

    /// <param name="round">Counted from 0.</param>
    /// <param name="part">From 0 to 1 along the way from start to end, also on the way back.</param>
    private protected abstract void Show(int round, float part, bool isBackwards);

    private (int Round, float Part) PlaceAt(double time)
    {
        if (Length <= 0 || (!IsEndless && time >= Length * rounds - Hair))
        {
            return (IsEndless ? 0 : rounds - 1, 1);
        }
        var round = (int)(time / Length);
        return (round, (float)(time / Length - round));
    }

    private bool OwnerLives => Owner switch
    {
        SceneObject thing => thing.Exists(),
        Component component => component.Exists(),
        _ => true,
    };
}
