namespace Velundra.Games.Skill.Money;

/// <summary>A banknote, for the compartment of its colour. One that no compartment wants turns over and sleeps.</summary>
public sealed class MoneyDragDrop : ReturningItem
{
    /// <summary>By then it has hopped home.</summary>
    private const float Home = 1.1f;

    public Picture? asleep;
    public SoundClip? snore;

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Object.GetBelow<Heap>().First().Take(Need<SpriteRenderer>());
        Object.Destroy();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        if (!Find.All<DropPlace>().Any(other => other.Takes(Object)))
        {
            CallLater(FallAsleep, Home);
        }
    }

    private void FallAsleep()
    {
        if (IsHeld)
        {
            return;
        }
        GameSounds.Effects?.PlayOneShot(snore, 0.5f);
        Need<SpriteRenderer>().Picture = asleep;
        Object.ScaleTo(Vector2.One, 0.25f).From(new Vector2(-0.4f, 1)).Ease(Ease.OutBack);
        Destroy();
    }
}
