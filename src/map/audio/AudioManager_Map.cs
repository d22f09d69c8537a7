/*
 * Plays short sounds at shifted pitches and hushes the music while a panel is open. Callers reach
 * the manager through Instance; each public method works out a pitch and hands it to Play with a
 * source of its own. The controller is independent of it and watches the panel, passing each
 * change on to the sources below musicObjects.
 */
namespace Velundra.Map;

/// <summary>Plays the town's short sounds, each a little higher or lower than the last time; quick picking climbs a ladder.</summary>
public sealed class AudioManager_Map : Component
{
    public AudioSource? sfxSource;
    public AudioSource? sfxSource2;
    public AudioSource? fruitClickSource;
    public AudioSource? fruitBasketSource;
    public float basePitch = 1;
    public float pitchStep = 0.08f;
    public float maxPitch = 1.7f;
    public float comboResetTime = 1.2f;

    private (float Pitch, double Time) click;
    private (float Pitch, double Time) basket;

    [NotInScene]
    public static AudioManager_Map? Instance { get => Only<AudioManager_Map>.Here; private set => Only<AudioManager_Map>.Here = value; }

    public void PlayOneShot(SoundClip? clip, float volume, float minPitch, float maxPitch) => Play(sfxSource!, clip, volume, Chance.Range(minPitch, maxPitch));

    public void PlayOneShot2(SoundClip? clip, float volume, float minPitch, float maxPitch) => Play(sfxSource2!, clip, volume, Chance.Range(minPitch, maxPitch));

    /// <summary>
    /// Climb runs before Play looks at the clip, so even a null clip moves the ladder up. Clicks
    /// and basket keep separate ladders.
    /// </summary>
    public void PlayFruitClickPitchShifted(SoundClip? clip, float volume) => Play(fruitClickSource!, clip, volume, Climb(ref click));

    public void PlayFruitBasketPitchShifted(SoundClip? clip, float volume) => Play(fruitBasketSource!, clip, volume, Climb(ref basket));

    protected override void OnCreate()
    {
        Instance = this;
        sfxSource ??= Source("SFXSource");
        sfxSource2 ??= Source("SFXSource2");
        fruitClickSource ??= Source("FruitClickSource");
        fruitBasketSource ??= Source("FruitBasketSource");
        // A last time of minus infinity makes the first pick count as slow, so it starts at
        // basePitch.
        click = basket = (basePitch, float.NegativeInfinity);
    }

    private static void Play(AudioSource source, SoundClip? clip, float volume, float pitch)
    {
        if (clip is not null)
        {
            source.Pitch = pitch;
            source.PlayOneShot(clip, volume);
        }
    }

    /// <summary>
    /// A child object for each source, because Pitch is set on the source and not on the single
    /// sound.
    /// </summary>
    private AudioSource Source(string name) => new SceneObject(name, Object).Add<AudioSource>();

    private float Climb(ref (float Pitch, double Time) combo)
    {
        var isQuick = Clock.Now - combo.Time <= comboResetTime + 0.0001f;
        // Each pick renews the time, so the ladder lasts as long as no gap exceeds comboResetTime.
        // Quick picks give 1, 1.08, 1.16 and so on; the tenth would be 1.72 and is held at 1.7.
        combo = (isQuick ? Math.Min(maxPitch, combo.Pitch + pitchStep) : basePitch, Clock.Now);
        return combo.Pitch;
    }
}

/// <summary>The games on offer are open: the town's own sounds rest.</summary>
public sealed class SFX_Voice_Controller : Component
{
    public SceneObject? panelSugges;
    public List<SceneObject> musicObjects = [];

    private bool wasPanelActive;

    public void SetPanelStateManual(bool isOpen)
    {
        // Remembered here as well, so that OnFrame does not apply the same change a second time.
        wasPanelActive = isOpen;
        foreach (var source in musicObjects.SelectMany(thing => thing.GetBelow<AudioSource>(inactive: true)))
        {
            source.Muted = isOpen;
            if (isOpen)
            {
                source.Pause();
            }
            else
            {
                source.Resume();
            }
        }
    }

    protected override void OnFrame()
    {
        var isOpen = panelSugges is { IsActive: true };
        if (isOpen != wasPanelActive)
        {
            SetPanelStateManual(isOpen);
        }
    }
}
