namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>Something that happens to one of the children.</summary>
public sealed class Happening : Component
{
    public Feeling feeling;

    /// <summary>The tag of the card that is right.</summary>
    public string card = "";

    public Person who = null!;

    /// <summary>What one sees of it, and how that looks when all is well again.</summary>
    public Picture before = null!;
    public Picture after = null!;

    public SoundClip? sound;

    /// <summary>The child gives what helps; else what has happened wants a few touches.</summary>
    public bool isGiven;

    /// <summary>What has happened, what one can do about it, and how it ends.</summary>
    public SoundClip? ask;
    public SoundClip? help;
    public SoundClip? well;
}
