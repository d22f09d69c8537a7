namespace Velundra.Spare;

/// <summary>Puts a scene's own sounds under the family's switches, without switches of its own.</summary>
public sealed class SoundControlExample : Component
{
    public AudioSource? musicSource;
    public List<AudioSource> musicClips = [];
    public bool PuseMusicOn = true;
    public AudioSource? effectsSource;
    public List<AudioSource> effectsClips = [];
    public AudioSource? narrativeSource;
    public List<AudioSource> narrativeClips = [];

    public void LoadSettings()
    {
        SoundSettings.Apply();
        SoundGroups.Join(SoundGroup.Music, musicSource, musicClips, silent: PuseMusicOn);
        SoundGroups.Join(SoundGroup.Effects, effectsSource, effectsClips);
        SoundGroups.Join(SoundGroup.Voice, narrativeSource, narrativeClips);
    }
}
