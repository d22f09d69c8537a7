namespace Velundra.Games.Skill.Fishing;

/// <summary>Hangs on the line, shows the colour that is looked for, and fetches the fish that was chosen.</summary>
public sealed class Hook : Component
{
    /// <summary>Units a second.</summary>
    public float speed = 11;

    public bool IsResting { get; private set; } = true;

    public void Wear(Picture picture)
    {
        Need<SpriteRenderer>().Picture = picture;
        Object.Hop(0.2f);
    }

    /// <param name="one">The fish; it waits for the hook.</param>
    /// <param name="home">Where the hook belongs.</param>
    /// <param name="landed">Called when the fish is up there.</param>
    public void Fetch(FishChecker one, Vector2 home, Action landed) => Run(GoAndCome(one, home, landed));

    private IEnumerator<Wait> GoAndCome(FishChecker one, Vector2 home, Action landed)
    {
        IsResting = false;
        one.Bite();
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
        IsResting = true;
    }
}
