namespace Velundra.Games.Skill.Fishing;

/// <summary>Hangs on the line, shows the colour that is looked for, and fetches the fish that was chosen.</summary>
public sealed class Hook : Component
{
    /// <summary>Seconds of a ride with the wrong fish.</summary>
    private const float Joke = 3.2f;

    /// <summary>Units a second.</summary>
    public float speed = 6.4f;

    public bool IsResting { get; private set; } = true;

    /// <summary>It is on its way for a right one; others may wait for it meanwhile.</summary>
    public bool IsFetching { get; private set; }

    public void Wear(Picture picture)
    {
        Need<SpriteRenderer>().Picture = picture;
        Object.Hop(0.2f);
    }

    /// <param name="one">The fish; it waits for the hook.</param>
    /// <param name="home">Where the hook belongs.</param>
    /// <param name="landed">Called when the fish is up there.</param>
    public void Fetch(FishChecker one, Vector2 home, Action landed) => Run(GoAndCome(one, home, landed));

    /// <summary>A fish that isn't meant takes it for a ride through the lake.</summary>
    public void GoAlong(FishChecker joker, Vector2 home) => Run(BeCarriedOff(joker, home));

    private IEnumerator<Wait> BeCarriedOff(FishChecker joker, Vector2 home)
    {
        IsResting = false;
        yield return Object.MoveTo(joker.Position, Vector2.Distance(Position, joker.Position) / speed).Ease(Ease.InOutSine);
        joker.Hurry(Joke);
        for (var end = Clock.Now + Joke; Clock.Now < end && joker.Exists();)
        {
            Position = joker.Position;
            yield return Wait.Frame;
        }
        yield return Object.MoveTo(home, 0.5f).Ease(Ease.OutBack);
        IsResting = true;
    }

    private IEnumerator<Wait> GoAndCome(FishChecker one, Vector2 home, Action landed)
    {
        one.Bite();
        if (IsFetching)
        {
            yield return Wait.Until(() => IsResting);
        }
        (IsResting, IsFetching) = (false, true);
        yield return Object.MoveTo(one.Position, Vector2.Distance(Position, one.Position) / speed).Ease(Ease.InOutSine);
        if (one.Exists())
        {
            one.Object.SetParent(Object);
            one.Object.TurnTo(-60, 0.2f);
        }
        yield return Object.MoveTo(home, Vector2.Distance(Position, home) / speed).Ease(Ease.InOutSine);
        if (one.Exists())
        {
            landed();
        }
        (IsResting, IsFetching) = (true, false);
    }
}
