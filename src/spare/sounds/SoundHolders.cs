namespace Velundra.Spare;

/// <summary>A scene's background music, for whoever plays it.</summary>
[InBundles]
public sealed class SoundEffectBackGround : Component
{
    public List<SoundClip> soundMusicBackGround = [];
    public AudioSource? playSound;
}

/// <summary>Gives animations the sound switches of their scene.</summary>
[InBundles]
public sealed class AnimationSoundManager : Component
{
    public SoundManager? soundManager;
}
