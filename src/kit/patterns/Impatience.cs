namespace Velundra.Kit;

/// <summary>
/// Before a start much is said and counted, and a gate sings as it opens. Whoever only looks on sees and hears all of it; whoever
/// can't wait brings the next word with a touch.
/// </summary>
public sealed class Impatience
{
    /// <summary>A word is heard and read after so long, and stays so long for whoever only looks on.</summary>
    public const float Shortest = 0.5f;
    private const float Longest = 0.8f;

    /// <summary>The child has touched something since the last word.</summary>
    private bool isThere;

    /// <summary>Until nobody speaks any more.</summary>
    public Wait Quiet(float atMost)
    {
        var end = Clock.Now + atMost;
        return Wait.Until(() => IsTouched() || Sounds.Said is null || Clock.Now >= end);
    }

    /// <summary>As long as a word of the countdown stays.</summary>
    public Wait Word() => Next(Shortest, Longest);

    /// <param name="shortest">Seconds until a touch brings what comes next.</param>
    /// <param name="longest">Until it comes by itself.</param>
    public Wait Next(float shortest, float longest)
    {
        var (early, end) = (Clock.Now + shortest, Clock.Now + longest);
        isThere = false;
        return Wait.Until(() => (IsTouched() && Clock.Now >= early) || Clock.Now >= end);
    }

    private bool IsTouched() => isThere |= Touches.First is { Phase: TouchPhase.Began };
}
