namespace Velundra.Games.Skill.Apples;

/// <summary>An apple that the child picks. What belongs into the basket flies in and lies with the others.</summary>
public sealed class AppleDragger : ReturningItem
{
    /// <summary>By then it has hopped home.</summary>
    private const float Home = 1.1f;

    private int refusals;

    /// <summary>Nobody reaches it, until the tree is shaken: a finger there means the tree.</summary>
    [NotInScene]
    public bool IsHigh
    {
        get => !Need<Collider>().Enabled;
        set => Need<Collider>().Enabled = !value;
    }

    protected override bool IsWrong => Object.Tag != Worm.Inhabited;

    /// <summary>From now on its place is there.</summary>
    public void Fall(Vector2 place, float delay)
    {
        (IsHigh, StartPosition) = (false, place);
        Object.MoveTo(place, 0.5f).Ease(Ease.InQuad).After(delay);
    }

    /// <summary>The narrator counts, so nobody else speaks.</summary>
    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        ItsGame?.zumi?.Clap();
        // The foal has no basket: it eats.
        place.Get<AppleSlot>()?.heap?.Take(Need<SpriteRenderer>());
        Object.Destroy();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        if (++refusals == 2)
        {
            CallLater(GoToHedgehog, Home);
        }
    }

    /// <summary>What is offered again and again in vain finds somebody who likes it.</summary>
    private void GoToHedgehog()
    {
        if (IsHeld || IsAtHome || Object.Tag == Worm.Inhabited || Find.All<DropPlace>().Any(place => place.Takes(Object)))
        {
            return;
        }
        var hedgehog = Find.Named("Hedgehog")!;
        Object.Tag = "eaten";
        Object.SetParent(hedgehog);
        Object.JumpLocalTo(new Vector2(Chance.Range(-0.5f, 0.4f), 0.5f), 1.2f, 0.7f);
        Object.ScaleTo(0.4f, 0.7f);
        Object.TurnTo(Chance.Range(-30f, 30f), 0.7f);
        Need<Collider>().Enabled = false;
        Destroy();
    }
}
