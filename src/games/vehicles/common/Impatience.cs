namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// Before a start much is said and counted. Whoever only looks on sees and hears all of it; whoever can't wait brings the next
/// word with a touch.
/// </summary>
public sealed class Impatience
{
    /// <summary>A word is heard and read after so long, and stays so long for whoever only looks on.</summary>
    private const float Shortest = 0.5f, Longest = 0.8f;

    /// <summary>The child has touched something since the last word.</summary>
    public bool IsThere { get; private set; }

    /// <summary>Until nobody speaks any more.</summary>
    public Wait Quiet(float atMost)
    {
        var end = Clock.Now + atMost;
        return Wait.Until(() => IsTouched() || Sounds.Said is null || Clock.Now >= end);
    }

    /// <summary>As long as a word of the countdown stays.</summary>
    public Wait Word()
    {
        var (readable, end) = (Clock.Now + Shortest, Clock.Now + Longest);
        IsThere = false;
        return Wait.Until(() => (IsTouched() && Clock.Now >= readable) || Clock.Now >= end);
    }

    private bool IsTouched() => IsThere |= Touches.First is { Phase: TouchPhase.Began };
}
