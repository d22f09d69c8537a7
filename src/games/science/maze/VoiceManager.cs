namespace Velundra.Games.Science.Maze;

/// <summary>Two voices of a sight: what it is called, and what is told of it.</summary>
public sealed class PhotoVoiceEntry
{
    public string itemName = "";
    public SoundClip? titleVoice;
    public SoundClip? descriptionVoice;
}

/// <summary>
/// Says what there is to say on the journey, one line after the other. While something has to be heard, nobody remarks on the
/// wind.
/// </summary>
public sealed partial class VoiceManager : Component
{
    /// <summary>So long a line that has to be said lets another one finish.</summary>
    private const float Politeness = 4;

    public AudioSource voiceSource = null!;
    public AudioSource? nextStepSource;

    /// <summary>Notes that fly while he hums.</summary>
    public ParticleSystem? musicVoiceParticle;

    /// <summary>The task as it stands: for two sights, for one, for the gate.</summary>
    public List<SoundClip> idleVoices = [], idleVoicesForOne = [], idleVoicesForExit = [];
    public List<SoundClip> MusicVoices = [];
    public List<SoundClip> collectVoices = [], photoVoices = [], photoCaptureVoices = [];
    public List<SoundClip> stage1Voices = [], stage2Voices = [], stage3Voices = [];
    public List<SoundClip> tutorialVoices = [], nextStepVoices = [], fogOfWarVoices = [], startGameVoices = [], exitRevealVoices = [];
    public List<SoundClip> step1MovementVoices = [], step2MovementVoices = [];

    /// <summary>When he has run against something.</summary>
    public List<SoundClip> wallVoices = [];

    /// <summary>When somebody has led him up the garden path.</summary>
    public List<SoundClip> prankVoices = [];
    public SoundClip? stage3SpecialVoice;
    public List<PhotoVoiceEntry> photoVoiceEntries = [];
    public float idleDelay = 7;
    public float movementVoiceCheckInterval = 4;

    /// <summary>Of a hundred checks on the way, so many lead to a line.</summary>
    public int movementVoiceChance = 10;
    public float movementVoiceCooldown = 8;
    public bool movementVoiceLocked;

    private Patience patience = null!;
    private ClickToMove? playerMove;
    private PlayerController? player;
    private float movementCheckTimer;
    private double lastMovementVoiceTime = -100;
    private double lastWallVoiceTime = -100;
    private bool introFinished;
    private bool idleLocked;
    private bool importantVoicePlaying;
    private bool stopRequested;
    private bool playerMovedOnce;

    [NotInScene]
    public static VoiceManager? Instance => Find.First<VoiceManager>();

    [NotInScene]
    public int currentStage;

    /// <summary>As long as this is above 0, there are no remarks and no reminders.</summary>
    [NotInScene]
    public int globalIdleLock;

    [NotInScene]
    public bool startGameVoiceFinished { get; private set; }

    [NotInScene]
    public bool IsPhotoItemVoicePlaying { get; private set; }

    public bool IsVoicePlaying => voiceSource.IsPlaying;

    private static Maze_MusicBack? Music => Maze_MusicBack.Instance;

    public void PrepareForNewStage()
    {
        introFinished = false;
        voiceSource.Stop();
        StopMusicParticle();
    }

    public void UnlockIdleGlobal() => globalIdleLock = Math.Max(0, globalIdleLock - 1);

    public void LockIdleGlobal()
    {
        globalIdleLock++;
        StopMusicParticle();
    }

    public void StopMusicParticle() => musicVoiceParticle?.Stop();

    public void StopAllVoices()
    {
        StopMusicParticle();
        voiceSource.Stop();
        nextStepSource?.Stop();
        idleLocked = false;
    }

    /// <summary>For a tap while a sight is told of.</summary>
    public void StopVoice()
    {
        stopRequested = true;
        voiceSource.Stop();
        StopMusicParticle();
        idleLocked = false;
        Music?.SetDucked(false);
    }

    /// <summary>The task as it stands now; none as long as the first words are about to tell it.</summary>
    public SoundClip? Task() => !introFinished ? null : Deck.Draw(Find.First<MazeStageController>() switch
    {
        { currentState: StageState.ExitUnlocked } => idleVoicesForExit,
        { Sights.Count: 1 } => idleVoicesForOne,
        _ => idleVoices,
    });

    protected override void OnStart()
    {
        patience = new Patience(idleDelay);
        (playerMove, player) = (Find.First<ClickToMove>(), Find.First<PlayerController>());
        if (Find.First<Reminder>() is { } reminder)
        {
            // The hint hand lets it speak; when to remind, is decided here.
            reminder.Task = Task;
            reminder.Enabled = false;
        }
    }

    protected override void OnFrame()
    {
        var walks = player is { IsMoving: true } || playerMove is { IsMoving: true };
        Remind(walks);
        Remark(walks);
        // He drives into the maze by himself.
        playerMovedOnce |= walks && player is { CanBeSteered: true };
    }

    private void Remind(bool walks)
    {
        if (!patience.IsOver(walks || !introFinished || globalIdleLock > 0 || idleLocked || voiceSource.IsPlaying))
        {
            return;
        }
        // "Follow the arrow!"
        ObjectiveArrowController.Instance?.Come();
        var hums = Chance.OneIn(3) && MusicVoices.Count > 0;
        Run(hums ? Say(Deck.Draw(MusicVoices), musicVoiceParticle) : Say(Task()));
    }

    private void Remark(bool walks)
    {
        if (!introFinished || importantVoicePlaying || movementVoiceLocked || idleLocked || globalIdleLock > 0 || Sounds.Said is not null
            || Find.First<MazeStageController>() is not { currentState: StageState.Playing })
        {
            // On the last way he would be cut off at the gate.
            return;
        }
        movementCheckTimer = walks ? movementCheckTimer + Clock.Delta : 0;
        if (movementCheckTimer < movementVoiceCheckInterval)
        {
            return;
        }
        movementCheckTimer = 0;
        if (Clock.Now - lastMovementVoiceTime < movementVoiceCooldown || Chance.Range(0, 100) >= movementVoiceChance)
        {
            return;
        }
        var hums = Chance.OneIn(2) && MusicVoices.Count > 0;
        var lines = hums ? MusicVoices : currentStage == 1 ? step1MovementVoices : currentStage == 2 ? step2MovementVoices : [];
        if (lines.Count > 0)
        {
            lastMovementVoiceTime = Clock.Now;
            Run(Say(Deck.Draw(lines), hums ? musicVoiceParticle : null));
        }
    }

    private IEnumerator<Wait> Say(SoundClip? line, ParticleSystem? notes = null)
    {
        if (line is null)
        {
            yield break;
        }
        idleLocked = true;
        notes?.Play();
        voiceSource.Play(line);
        yield return Wait.Until(() => !voiceSource.IsPlaying || voiceSource.Clip != line);
        notes?.Stop();
        idleLocked = false;
    }
}
