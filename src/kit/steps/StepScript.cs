namespace Velundra.Kit;

/// <summary>What happens in one step of a game: each is a class of its own, with the things that it needs.</summary>
public abstract class StepScript : Component
{
    /// <summary>A child may take the photo in the very last moment; nothing covers the dish before that is done.</summary>
    private const float PhotoTime = 12;

    public float sequenceStartDelay;
    public float sequenceEndDelay;

    /// <summary>Things can be picked up only while this is on.</summary>
    public bool canDrag = true;

    public ParticleSystem? starParticle_1;
    public ParticleSystem? starParticle_2;
    public Animator? zumiAnim;
    public SceneObject? cameraBtn;

    /// <summary>A thing is being named.</summary>
    [NotInScene]
    public bool coroutineIsRunning;

    private HandTutorial? hand;
    private double endsAt = double.MaxValue;

    /// <summary>Which step of the game it is, from 0.</summary>
    [NotInScene]
    public int sequenceNumber { get; set; }

    [NotInScene]
    public bool gameIsFinished { get; private set; }

    /// <summary>The child has pressed the camera.</summary>
    protected bool hasTakenPhoto { get; private set; }

    /// <summary>The step from its beginning to its end.</summary>
    protected abstract IEnumerator<Wait> ProgressSequence();

    /// <summary>For the camera button.</summary>
    public void TakeScreenshot()
    {
        hasTakenPhoto = true;
        EndHint();
        Get<GalleryScreenshot>()?.TakeScreenshot();
    }

    /// <summary>The end after so many seconds. It comes once; whoever asks again can only make it come sooner.</summary>
    public void GameIsFinished(float screenShotDelay)
    {
        endsAt = Math.Min(endsAt, Clock.Now + screenShotDelay);
        if (!gameIsFinished)
        {
            gameIsFinished = true;
            Run(LoadScene());
        }
    }

    /// <summary>The star, the celebration, and the question what comes next.</summary>
    public virtual void LoadSavedScene() => Win(Wait.Seconds(0));

    /// <param name="finale">The game's own surprise, after which the party begins; the star is safe before it.</param>
    protected void Win(Wait finale)
    {
        Get<GalleryScreenshot>()?.HideReward();
        // A photo would show half the party, and bring the way out back into its midst.
        cameraBtn.Switch(false);
        Find.Named<WinHandler>("WinManager")?.OnWin(finale);
    }

    protected override void OnStart() => Run(ProgressSequence());

    protected Tween MoveToPos(SceneObject thing, Vector2 place, float duration, float delay = 0) =>
        thing.MoveTo(place, duration).Ease(Ease.OutCubic).After(delay);

    protected Tween LerpAlpha(IFadable image, float from, float to, float duration)
    {
        image.Alpha = from;
        return image.FadeTo(to, duration).Ease(Ease.Linear);
    }

    /// <summary>Grows and comes back, to say "look here".</summary>
    protected Tween TimerStandOut(SceneObject thing, float scaleMultiplier, float duration) =>
        thing.ScaleTo(thing.LocalScale * scaleMultiplier, duration / 2).Ease(Ease.InOutSine).BackAndForth(2);

    protected Tween CameraSmoothScaleUp(float duration, Vector2 scale)
    {
        cameraBtn!.ActiveSelf = true;
        cameraBtn.LocalScale = Vector2.Zero;
        return cameraBtn.ScaleTo(scale, duration).Ease(Ease.OutCubic);
    }

    /// <summary>The hand shows the next move now, and again whenever the child rests for a while.</summary>
    /// <param name="kind">"drag" or "click".</param>
    /// <param name="from">What is taken or tapped.</param>
    /// <param name="to">Where it goes.</param>
    /// <param name="line">What is said for it; without it, the line that asked last.</param>
    protected void ShowHint(string kind, SceneObject? from, SceneObject? to = null, string? line = null)
    {
        hand ??= HandTutorial.Here;
        hand?.ResetValues();
        AimHint(from, to, line);
        hand?.SetTutorial(kind);
    }

    /// <summary>Another next move, for when the child rests.</summary>
    protected void AimHint(SceneObject? from, SceneObject? to, string? line = null) =>
        hand?.GetObject(from, to, line is null ? null : () => VoiceLineBank.Instance?.Clip(line));

    /// <summary>From now to the end of the step the child may go on as it likes: the hand waits for who rests.</summary>
    protected void LetChoose() => HandTutorial.Here?.IsFree = true;

    /// <summary>The child got on by itself; the hand needs not help yet.</summary>
    protected void ProgressHint() => hand?.Succeed();

    /// <summary>What was to do is done: nobody shows it or asks for it any more.</summary>
    protected void EndHint()
    {
        hand?.PauseTutorial();
        hand?.IsFree = false;
        Find.First<Reminder>()?.Forget();
    }

    private IEnumerator<Wait> LoadScene()
    {
        yield return Wait.Until(() => Clock.Now >= endsAt);
        yield return Wait.Until(() => Get<GalleryScreenshot>() is not { IsTaking: true }, PhotoTime, "the photo");
        LoadSavedScene();
    }
}
