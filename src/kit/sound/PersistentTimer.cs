namespace Velundra.Kit;

/// <summary>Every ten minutes of play a little reminder sounds, while everything else waits in silence.</summary>
public sealed class PersistentTimer : Component
{
    public float timerDuration = 600;
    public SoundClip[] audioClips = [];

    private readonly List<AudioSource> pausedAudioSources = [];
    private AudioSource audioSource = null!;
    private float timer;

    [NotInScene]
    public static PersistentTimer? instance { get; private set; }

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
        timer += Clock.Delta;
        if (timer >= timerDuration)
        {
            timer = 0;
            if (audioClips.Length > 0)
            {
                Run(PlayRandomClip());
            }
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
        audioSource.Play(Chance.Pick(audioClips));
        yield return Wait.Until(() => !audioSource.IsPlaying);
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
