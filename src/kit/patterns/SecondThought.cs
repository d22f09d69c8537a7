namespace Velundra.Kit;

/// <summary>
/// After a wrong pick everybody watches what comes of it, and who guesses has to wait. Who sees meanwhile which one is right needn't touch
/// it again: the last touch counts as soon as that is over, if it is right then. What is carried to a place waits there:
/// <see cref="DropPlace.IsBusy"/>.
/// <code>
/// if (second.Keeps(thing)) { return; }
/// second.Begin(); … if (!second.End(thing => thing == wanted, Take)) { Ask(); }
/// </code>
/// </summary>
public sealed class SecondThought<T>
{
    private T? last;
    private bool hasLast;
    private bool isWatching;

    /// <returns>Whether nothing else can be taken yet.</returns>
    public bool Keeps(T pick)
    {
        (last, hasLast) = (pick, true);
        return isWatching;
    }

    /// <summary>What was touched before that doesn't count.</summary>
    public void Begin() => (isWatching, hasLast) = (true, false);

    /// <returns>Whether something was taken.</returns>
    public bool End(Func<T, bool> isRight, Action<T> take)
    {
        isWatching = false;
        if (!hasLast || !isRight(last!))
        {
            return false;
        }
        take(last!);
        return true;
    }
}
