namespace Velundra.Kit;

/// <summary>
/// The switches of a settings panel: bind buttons to its toggles. The settings themselves hold in every scene, with and
/// without it.
/// </summary>
[InBundles]
public sealed class SoundManager : Component
{
    public AudioSource? musicSource;
    public Animator? musicAnimator;
    public List<AudioSource> musicClips = [];

    /// <summary>This scene's own music stays silent whatever the switch says.</summary>
    public bool PuseMusicOn = true;

    public AudioSource? effectsSource;
    public Animator? effectsAnimator;
    public List<AudioSource> effectsClips = [];

    public AudioSource? narrativeSource;
    public Animator? narrativeAnimator;
    public List<AudioSource> narrativeClips = [];

    /// <summary>The one of the scene that is open.</summary>
    [NotInScene]
    public static SoundManager? Instance { get; private set; }

    public bool isMusicOn => SoundSettings.MusicOn;

    public bool isEffectsOn => SoundSettings.EffectsOn;

    public bool isNarrativeOn => SoundSettings.NarrativeOn;

    public void ToggleMusic()
    {
        SoundSettings.MusicOn = !isMusicOn;
        ShowMusic();
    }

    public void ToggleEffects()
    {
        SoundSettings.EffectsOn = !isEffectsOn;
        ShowEffects();
    }

    public void ToggleNarrative()
    {
        SoundSettings.NarrativeOn = !isNarrativeOn;
        ShowNarrative();
    }

    protected override void OnCreate()
    {
        Instance = this;
        SoundSettings.Apply();
        SoundGroups.Join(SoundGroup.Music, musicSource, musicClips, silent: PuseMusicOn);
        SoundGroups.Join(SoundGroup.Effects, effectsSource, effectsClips);
        SoundGroups.Join(SoundGroup.Voice, narrativeSource, narrativeClips);
    }

    /// <summary>Switches that were hidden begin anew, and have to be told again once they are there.</summary>
    protected override void OnEnable() => CallLater(Show, 0);

    protected override void OnDestroy()
    {
        if (Instance == this)
        {
            Instance = null;
        }
    }

    private void Show()
    {
        ShowMusic();
        ShowEffects();
        ShowNarrative();
    }

    private void ShowMusic() => musicAnimator?.Trigger(isMusicOn ? "ONMusic" : "OFFMusic");

    private void ShowEffects() => effectsAnimator?.Trigger(isEffectsOn ? "ONEffects" : "OFFEffects");

    private void ShowNarrative() => narrativeAnimator?.Trigger(isNarrativeOn ? "ONarrative" : "OFFarrative");
}

internal static class SoundGroups
{
    /// <summary>From now on the family's switch for that group rules over these sources.</summary>
    public static void Join(SoundGroup group, AudioSource? first, IEnumerable<AudioSource> others, bool silent = false)
    {
        foreach (var source in others.Append(first))
        {
            if (source.Exists())
            {
                source.Group = group;
                if (silent)
                {
                    // Being mute is another matter, which whoever switches tagged sounds decides.
                    source.Volume = 0;
                }
            }
        }
    }
}
