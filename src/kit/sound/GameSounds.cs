namespace Velundra.Kit;

/// <summary>The sources that every game has from its frame.</summary>
public static class GameSounds
{
    public static AudioSource? Effects => Find.Named<AudioSource>("SoundManager");

    public static AudioSource? Narrator => Find.Named<AudioSource>("NarratorVoice");

    /// <summary>Sounds while something is dragged.</summary>
    public static AudioSource? Trail => Find.Named<AudioSource>("TrailSound");
}
