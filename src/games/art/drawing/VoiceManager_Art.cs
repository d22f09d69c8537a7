namespace Velundra.Games.Art.Drawing;

/// <summary>Who speaks on the roof, and when: one voice at a time, and remarks only after a long silence.</summary>
public sealed class VoiceManager_Art : Component
{
    private const int ManyColours = 5;

    public AudioSource? audioSource;
    public List<SoundClip> dialog_startgamevoice = [];
    public List<SoundClip> dialog_gameplayvoice = [];
    public List<SoundClip> dialog_screenshotvoice = [];

    /// <summary>Only true after what it names.</summary>
    public SoundClip? afterManyColours;

    public float minGameplayDelay = 25;
    public float maxGameplayDelay = 45;

    private GpuDrawingCanvas? canvas;
    private float silence;
    private float due;

    [NotInScene]
    public static VoiceManager_Art? instance { get => Only<VoiceManager_Art>.Here; private set => Only<VoiceManager_Art>.Here = value; }

    /// <summary>A name; it cuts off whatever is being said.</summary>
    public static void Say(SoundClip? clip)
    {
        if (clip is not null && instance is { } manager && manager.Exists())
        {
            manager.audioSource?.Play(clip);
        }
    }

    public void PlayStartGameDialog() => audioSource.Remark(dialog_startgamevoice);

    public void StartGameplayVoices(GpuDrawingCanvas on) => (canvas, silence, due) = (on, 0, Chance.Range(minGameplayDelay, maxGameplayDelay));

    public void StopGameplayVoices() => canvas = null;

    /// <param name="isGone">By then there is no camera to tap on any more.</param>
    public void PlayScreenshotDialog(Func<bool> isGone) => audioSource.SayWhenQuiet(Deck.Draw(dialog_screenshotvoice), isGone);

    protected override void OnCreate() => instance = this;

    protected override void OnFrame()
    {
        if (canvas is null || Sounds.Said is not null)
        {
            return;
        }
        silence += Clock.Delta;
        if (silence >= due)
        {
            if (canvas.Colors.Count >= ManyColours && Chance.OneIn(2))
            {
                audioSource.Remark(afterManyColours);
            }
            else
            {
                audioSource.Remark(dialog_gameplayvoice);
            }
            StartGameplayVoices(canvas);
        }
    }
}
