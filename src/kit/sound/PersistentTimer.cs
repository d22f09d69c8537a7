namespace Velundra.Kit;

/// <summary>
/// After every ten minutes of play somebody asks for a little rest, while everything else waits in silence. It never speaks
/// into a word, a film, a book or a microphone, nor to grown-ups or where the family wants no talk.
/// </summary>
public sealed class PersistentTimer : Component
{
    /// <summary>Seconds after a touch in which somebody is still there: the app may lie open on a table.</summary>
    private const float StillThere = 60;

    /// <summary>Seconds until it asks again, when a game had something to say meanwhile.</summary>
    private const float AskedInVain = 60;

    public float timerDuration = 600;
    public SoundClip[] audioClips = [];

    private readonly List<AudioSource> pausedAudioSources = [];
    private AudioSource audioSource = null!;
    private float timer;

    [NotInScene]
    public static PersistentTimer? instance { get; private set; }

    private static bool IsGoodMoment => Sounds.Said is null && SoundSettings.NarrativeOn && !ParentsSide.IsHere && Find.First<Microphone>() is null
        && Catalogue.Of(Scenes.Active.Name) is not { section: "film" or "book" } && !Find.All<FilmPlayer>().Any(film => film.IsPlaying);

    protected override void OnCreate()
    {
        if (instance.Exists() && instance != this)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Scenes.Keep(Object);
        audioSource = Object.Add<AudioSource>();
    }

    protected override void OnFrame()
    {
        timer += Touches.Idle < StillThere ? Clock.Delta : 0;
        if (timer >= timerDuration && audioClips.Length > 0 && IsGoodMoment)
        {
            timer = 0;
            Run(PlayRandomClip());
        }
    }

    protected override void OnDisable() => Resume();

    private IEnumerator<Wait> PlayRandomClip()
    {
        foreach (var source in Find.All<AudioSource>())
        {
            if (source != audioSource && source.IsPlaying)
            {
                source.Pause();
                pausedAudioSources.Add(source);
            }
        }
        var line = Deck.Draw(audioClips);
        audioSource.Play(line);
        yield return Wait.Until(() => !audioSource.IsPlaying || Sounds.Loudness(other => other != line && other.Group == SoundGroup.Voice) > 0);
        if (audioSource.IsPlaying)
        {
            audioSource.Stop();
            timer = timerDuration - AskedInVain;
        }
        Resume();
    }

    private void Resume()
    {
        foreach (var source in pausedAudioSources)
        {
            if (source.Exists())
            {
                source.Resume();
            }
        }
        pausedAudioSources.Clear();
    }
}
