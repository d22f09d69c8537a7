namespace Velundra.Spare;

/// <summary>
/// Mutes everything tagged "Music" or "Effect", in this scene and in all that follow. The latest stays, so that the
/// switches of the open scene always have a living one behind them.
/// </summary>
public sealed class ManagerSoundOFAllGame : Component
{
    public bool offAndMusic = true;
    public bool offAndEffect = true;
    public string musicKey = "offAndMusic";
    public string effectKey = "offAndEffect";

    [NotInScene]
    public static ManagerSoundOFAllGame? Instance { get; private set; }

    public IReadOnlyList<AudioSource> AudiosMusic => Tagged("Music");

    public IReadOnlyList<AudioSource> AudiosEffect => Tagged("Effect");

    public void ToggleMusic(bool state)
    {
        offAndMusic = state;
        Store.Set(musicKey, state ? 1 : 0);
        Apply();
        Log.Info($"Music toggled: {state}");
    }

    public void ToggleEffect(bool state)
    {
        offAndEffect = state;
        Store.Set(effectKey, state ? 1 : 0);
        Apply();
        Log.Info($"Effect toggled: {state}");
    }

    protected override void OnCreate()
    {
        offAndMusic = Store.Int(musicKey, offAndMusic ? 1 : 0) == 1;
        offAndEffect = Store.Int(effectKey, offAndEffect ? 1 : 0) == 1;
        if (Instance.Exists() && Instance != this)
        {
            Instance!.Object.Destroy();
        }
        Instance = this;
        Scenes.Keep(Object);
        Scenes.Loaded += Apply;
    }

    protected override void OnStart() => Apply();

    protected override void OnDestroy()
    {
        Scenes.Loaded -= Apply;
        if (Instance == this)
        {
            Instance = null;
        }
    }

    private static List<AudioSource> Tagged(string tag) => [.. Find.All<AudioSource>().Where(source => source.Object.Tag == tag)];

    private void Apply(Scene scene) => Apply();

    private void Apply()
    {
        foreach (var source in AudiosMusic)
        {
            source.Muted = !offAndMusic;
        }
        foreach (var source in AudiosEffect)
        {
            source.Muted = !offAndEffect;
        }
    }
}
