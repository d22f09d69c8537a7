namespace Velundra.Engine;

/// <summary>Something a routine can wait for: a tween, a web call, another routine.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}

/// <summary>What a timed routine yields to say when it wants to go on.</summary>
public readonly struct Wait
{
    internal enum Kind
    {
        Frame,
        Time,
        RealTime,
        EndOfFrame,
        Step,
        Condition,
        Waitable,
    }

    private readonly Kind kind;
    private readonly double until;
    private readonly object? subject;

    private Wait(Kind kind, double until = 0, object? subject = null)
    {
        this.kind = kind;
        this.until = until;
        this.subject = subject;
    }

    public static Wait Frame => new(Kind.Frame);

    /// <summary>After everything of this frame was drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    public static Wait Step => new(Kind.Step);

    internal Kind For => kind;

    public static Wait Seconds(float seconds) => new(Kind.Time, Clock.Now + seconds);

    public static Wait RealSeconds(float seconds) => new(Kind.RealTime, Clock.UnscaledNow + seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);

    /// <summary>Like <see cref="Until(Func{bool})"/>, but goes on after a generous time, and the log says so.</summary>
    public static Wait Until(Func<bool> condition, float atMost, string what)
    {
        var end = Clock.Now + atMost;
        return Until(() =>
        {
            if (condition())
            {
                return true;
            }
            if (Clock.Now < end)
            {
                return false;
            }
            Log.Warn($"Waited {atMost} s for {what} and went on without it");
            return true;
        });
    }

    public static Wait On(IWaitable? waitable) => new(Kind.Waitable, 0, waitable);

    public static implicit operator Wait(Routine routine) => On(routine);

    internal bool IsOver() => kind switch
    {
        // Sixty added sixtieths are a hair less than one second.
        Kind.Time => Clock.Now >= until - 0.0001,
        Kind.RealTime => Clock.UnscaledNow >= until - 0.0001,
        Kind.Condition => ((Func<bool>)subject!)(),
        // What a scene left out, such as star?.MoveTo(…), is not waited for.
        Kind.Waitable => subject is not IWaitable { IsDone: false },
        _ => true,
    };
}
