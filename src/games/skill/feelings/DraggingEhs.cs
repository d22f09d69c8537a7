namespace Velundra.Games.Skill.Feelings;

/// <summary>A card with a feeling on it, and how the puppet plays that.</summary>
public sealed class DraggingEhs : ReturningItem
{
    /// <summary>In her face.</summary>
    public Feeling feeling;

    /// <summary>What she does meanwhile; see the puppet in the scene.</summary>
    public string does = "Idle";

    /// <summary>Nobody likes to feel so for long.</summary>
    public bool hurts;

    /// <summary>What it is about, and what she says.</summary>
    public Picture? about;
    public SoundClip? says;

    /// <summary>"Which card is sad? Put it into the box!"</summary>
    public SoundClip? ask;

    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        place.Need<CartonReplacsing>().Take(this);
        Find.First<FeelingSpawnerEhsasat>()?.AddPoint();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        var box = place.Need<CartonReplacsing>();
        box.Run(box.Try(this));
    }
}
