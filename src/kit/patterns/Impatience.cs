namespace Velundra.Kit;

/// <summary>
/// Waits that a touch shortens. Whoever only looks on sees and hears all that is told, counted or shown; whoever can't wait brings
/// what comes next.
/// <code>var child = new Impatience(); … yield return child.Seconds(0.6f);</code>
/// </summary>
public sealed class Impatience
{
    /// <summary>A word is heard and read after so long, and stays so long for whoever only looks on.</summary>
    public const float Shortest = 0.5f;
    private const float Longest = 0.8f;

    /// <summary>So much faster all goes for so many seconds after a touch.</summary>
    private const float Haste = 2.5f, Moment = 1;

    private double touched = double.NegativeInfinity;

    /// <summary>The child has touched something since the last word.</summary>
    public bool IsThere { get; private set; }

    /// <summary>How fast all goes now, for whatever moves by itself; to be asked in each frame.</summary>
    public float Pace
    {
        get
        {
            touched = HasTouched() ? Clock.Now : touched;
            return Clock.Now < touched + Moment ? Haste : 1;
        }
    }

    /// <summary>Until nobody speaks any more.</summary>
    public Wait Quiet(float atMost) => Until(() => Sounds.Said is null, atMost);

    /// <summary>Until this is so.</summary>
    public Wait Until(Func<bool> isOver, float atMost)
    {
        var (early, end) = (Clock.Now + Shortest, Clock.Now + atMost);
        return Wait.Until(() =>
        {
            // Small fingers tap twice: the second tap still means what the first has just done.
            IsThere |= HasTouched() && Clock.Now >= early;
            return IsThere || isOver() || Clock.Now >= end;
        });
    }

    /// <summary>As long as a word of the countdown stays.</summary>
    public Wait Word() => Next(Shortest, Longest);

    /// <param name="shortest">Seconds until a touch brings what comes next.</param>
    /// <param name="longest">Until it comes by itself.</param>
    public Wait Next(float shortest, float longest)
    {
        var (early, end) = (Clock.Now + shortest, Clock.Now + longest);
        IsThere = false;
        return Wait.Until(() => (IsTouched() && Clock.Now >= early) || Clock.Now >= end);
    }

    /// <summary>Of something that is only looked at: fewer while the child touches anything.</summary>
    public Wait Seconds(float seconds)
    {
        var left = seconds;
        return Wait.Until(() => (left -= Clock.Delta * Pace) <= 0);
    }

    private bool IsTouched() => IsThere |= HasTouched();

    /// <summary>No such touch was in vain.</summary>
    private static bool HasTouched()
    {
        if (!Touches.All.Any(touch => touch.Phase == TouchPhase.Began))
        {
            return false;
        }
        HandTutorial.Here?.Succeed();
        return true;
    }
}
