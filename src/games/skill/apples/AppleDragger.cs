namespace Velundra.Games.Skill.Apples;

/// <summary>An apple that the child picks. What belongs into the basket flies in and lies with the others.</summary>
public sealed class AppleDragger : ReturningItem
{
    /// <summary>The narrator counts, so nobody else speaks.</summary>
    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        ItsGame?.zumi?.Clap();
        place.Get<AppleSlot>()?.heap?.Take(Need<SpriteRenderer>());
        Object.Destroy();
    }
}
