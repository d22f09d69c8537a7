namespace Velundra.Games.Skill.Apples;

/// <summary>An apple that the child picks. What belongs into the basket flies in and lies with the others.</summary>
public sealed class AppleDragger : ReturningItem
{
    /// <summary>From now on its place is there.</summary>
    public void Fall(Vector2 place, float delay)
    {
        StartPosition = place;
        if (!IsHeld)
        {
            Object.MoveTo(place, 0.5f).Ease(Ease.InQuad).After(delay);
        }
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
}
