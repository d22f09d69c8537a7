namespace Velundra.Kit;

/// <summary>A library of clips that buttons ask for by number.</summary>
public sealed class ManagerSoundMoreProject
{
    public List<SoundClip> AllMuiscandEffect { get; set; } = [];
}

/// <summary>Plays a clip of the library when a button asks for it. Taps that come too quickly don't pile up.</summary>
public sealed class ManagerSoundAllProject : Component
{
    /// <summary>Louder than the others, so it is turned down.</summary>
    private const int LoudClip = 7;

    private const int Welcome = 2;

    public AudioSource? playSound;

    [NotInScene]
    public int currentTrackIndex { get; private set; }

    [NotInScene]
    public bool spamClick { get; private set; }

    public ManagerSoundMoreProject ManagerSoundMoreProject { get; set; } = new();

    public void playSoundInProject(int index)
    {
        var clips = ManagerSoundMoreProject.AllMuiscandEffect;
        if (spamClick || playSound is null || index < 0 || index >= clips.Count)
        {
            return;
        }
        currentTrackIndex = index;
        Run(Play(playSound, clips[index]));
    }

    protected override void OnStart()
    {
        if (Scenes.Active.Name == "Menu" && Store.Has("setsofa") && !Store.Has("LoginZuDavu"))
        {
            playSoundInProject(Welcome);
            Store.Set("LoginZuDavu", "1");
        }
    }

    protected override void OnDisable() => spamClick = false;

    private IEnumerator<Wait> Play(AudioSource source, SoundClip clip)
    {
        spamClick = true;
        var volume = source.Volume;
        source.Volume = currentTrackIndex == LoudClip ? 0.5f : volume;
        source.Play(clip);
        yield return Wait.Until(() => !source.Exists() || !source.IsPlaying);
        source.Volume = volume;
        spamClick = false;
    }
}
