namespace Velundra.Kit;

/// <summary>
/// Many small hands don't tap, they drum, and go on when something else lies under them. What a child can't take back waits for a
/// finger that rests.
/// <code>yield return Drumming.End();</code>
/// </summary>
public static class Drumming
{
    /// <summary>Seconds. Who drums touches again sooner.</summary>
    public const float Pause = 0.7f;

    /// <summary>Who still drums after so many seconds has seen what lies there now, and means it.</summary>
    private const float Longest = 4;

    /// <summary>Until nobody has touched anything for a moment. A hand that rests on the glass doesn't count.</summary>
    public static Wait End()
    {
        var (last, end) = (Clock.Now, Clock.Now + Longest);
        return Wait.Until(() =>
        {
            last = Touches.All.Any(touch => touch.Phase == TouchPhase.Began) ? Clock.Now : last;
            return Clock.Now >= Math.Min(last + Pause, end);
        });
    }
}
