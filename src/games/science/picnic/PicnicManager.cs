namespace Velundra.Games.Science.Picnic;

/// <summary>
/// A Friday on a meadow: the child mows the tall grass, chooses what comes along, rolls out the mat and lays it, takes a photo,
/// and sorts what is left over. All of it is one and the same place: what was chosen stays where it was put, and what was
/// sorted rightly comes back as something new and stays as well.
/// </summary>
public sealed class PicnicManager : StageGame, IKeepsScore
{
    /// <summary>What each of these plays brings.</summary>
    private const int SomebodyMoves = 2, MoreLitter = 3, Shower = 5;

    private const float CameraTime = 0.8f;

    /// <summary>Where the camera looks from, and how much it sees.</summary>
    private static readonly (Vector2 Place, float Size) Whole = (Vector2.Zero, 5), AtMat = (new Vector2(0, -1.6f), 4.5f), AtLitter = (new Vector2(0, 1.1f), 5.6f);

    public SceneObject step1MowerRoot = null!;
    public SceneObject step2Root = null!;
    public SceneObject step4Root = null!;

    public MowerTouchController touchController = null!;
    public GrassCutController grassCutController = null!;
    public GrassCutProgressChecker progressChecker = null!;
    public PicnicCustomizer customizer = null!;
    public MatUnrollController matUnrollController = null!;
    public Step3PlacementController placementController = null!;
    public Step4RecycleManager recycling = null!;
    public Sparrows sparrows = null!;
    public Rain rain = null!;
    public SceneObject hedgehog = null!;

    public SceneObject mowerSpawnPoint = null!;
    public SceneObject mowerTargetPoint = null!;
    public float mowerIntroDuration = 0.8f;
    public float mowerOutroDuration = 0.9f;
    public float delayBeforePlacementStart = 0.5f;

    /// <summary>Flying grass, and stars for the meadow that is done.</summary>
    public ParticleSystem? firstParticle;
    public ParticleSystem? secondParticle;
    public ParticleSystem? pa;

    public SceneObject btnNext = null!;
    public SceneObject btnScreen = null!;
    public PicnicScreenshot photo = null!;

    private bool isStep1Finished;
    private bool hasPhoto;
    private bool wantsOn;

    public void OnBtnNextClicked() => wantsOn = true;

    public void TakeScreenshot()
    {
        if (!photo.IsCapturing)
        {
            hasPhoto = true;
            photo.TakeScreenshot();
        }
    }

    /// <summary>Enough grass is cut.</summary>
    public void CompleteStep1() => isStep1Finished = true;

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        (step1MowerRoot.ActiveSelf, step2Root.ActiveSelf, step4Root.ActiveSelf) = (true, false, false);
        (btnNext.ActiveSelf, btnScreen.ActiveSelf) = (false, false);
        // A shower takes its time, too.
        recycling.Choose(Plays.Bring(MoreLitter) && !Plays.Bring(Shower) ? 3 : 2);
        hedgehog.ActiveSelf = Plays.Bring(SomebodyMoves);
        Run(Play());
    }

    protected override void OnFrame() => PointHint();

    protected override void OnWon()
    {
        SkillRecords.KeepScore(recycling.Score);
        SkillRecords.CountPlay();
    }

    /// <summary>The bins go, sparrows clap, and the meadow lies there as the child has made it.</summary>
    protected override float Finale()
    {
        Run(recycling.ShowOff());
        Run(sparrows.Clap(4));
        Look(Whole);
        zumi?.Cheer();
        ZumiVoice.SayWhenQuiet(Line("clean1"));
        ZumiVoice.SayWhenQuiet(Line("win2"));
        secondParticle?.Play();
        return 6.5f;
    }

    private static SoundClip Line(string name) => Content.Sound($"picnic/{name}");

    private static IEnumerator<Wait> Curtain(Action swap) => TransitionManager.Instance!.PlayTransitionRoutine(swap);

    private static void Frame((Vector2 Place, float Size) view) => (Camera.Main.Position, Camera.Main.Size) = view;

    private static void Look((Vector2 Place, float Size) view)
    {
        Camera.Main.SizeTo(view.Size, CameraTime).Ease(Ease.InOutSine);
        Camera.Main.Object.MoveTo(view.Place, CameraTime).Ease(Ease.InOutSine);
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        touchController.Enabled ? (touchController.Object, progressChecker.next)
        : customizer.NextTap is { } tap ? (tap, null)
        : matUnrollController.CanUnroll ? (matUnrollController.rollTransform, matUnrollController.end)
        : placementController.Next is { } food ? (food, placementController.Place)
        : rain.IsFalling ? (rain.shade, null)
        : btnNext.ActiveSelf ? (photo.IsCapturing ? null : hasPhoto ? btnNext : btnScreen, null)
        : recycling.Next;

    private IEnumerator<Wait> Play()
    {
        yield return Run(Mow());
        yield return Run(Curtain(() => (step1MowerRoot.ActiveSelf, step2Root.ActiveSelf) = (false, true)));
        yield return Run(customizer.StartCustomization());
        PraiseStage(1);
        yield return Run(Curtain(() =>
        {
            step2Root.ActiveSelf = false;
            Frame(AtMat);
        }));
        yield return Run(Lay());
        yield return Run(Curtain(() =>
        {
            placementController.EatUp();
            step4Root.ActiveSelf = true;
            Frame(AtLitter);
        }));
        yield return Run(recycling.Sort(placementController.Eaten));
        PraiseStage(3);
        yield return Wait.Seconds(1);
        Win();
    }

    private IEnumerator<Wait> Mow()
    {
        SetMowerGameplayActive(false);
        var mower = touchController.Object;
        mower.Position = mowerSpawnPoint.Position;
        GameSounds.Narrator.SayWhenQuiet(Line("mow1"));
        yield return mower.MoveTo(mowerTargetPoint.Position, mowerIntroDuration).Ease(Ease.OutQuad);
        SetMowerGameplayActive(true);
        Hint?.SetTutorial("drag");
        yield return Wait.Until(() => isStep1Finished);
        SetMowerGameplayActive(false);
        firstParticle?.Play();
        grassCutController.CutTheRest();
        PraiseStage(0);
        yield return mower.MoveTo(mowerSpawnPoint.Position, mowerOutroDuration).Ease(Ease.InBack);
        secondParticle?.Play();
        yield return Wait.Seconds(0.5f);
    }

    private void SetMowerGameplayActive(bool active)
    {
        touchController.StopDraggingInstantly();
        (touchController.Enabled, grassCutController.Enabled, progressChecker.Enabled) = (active, active, active);
    }

    /// <summary>The mat, what is eaten on it, and the photo.</summary>
    private IEnumerator<Wait> Lay()
    {
        GameSounds.Narrator.SayWhenQuiet(Line("unroll"), () => matUnrollController.IsCompleted);
        yield return Run(matUnrollController.Unroll(customizer.Chosen("mat")));
        ZumiVoice.SayWhenQuiet(Line("unrolled"));
        yield return Wait.Seconds(delayBeforePlacementStart);
        yield return Run(placementController.BeginPlacement());
        pa?.Play();
        PraiseStage(2);
        yield return Wait.Seconds(0.5f);
        Look(Whole);
        yield return Wait.Seconds(CameraTime);
        if (Plays.Bring(Shower))
        {
            yield return Run(rain.Fall());
        }
        ZumiVoice.SayWhenQuiet(Line("photo"), () => hasPhoto || wantsOn);
        foreach (var button in new[] { btnScreen, btnNext })
        {
            button.ActiveSelf = true;
            button.ScaleTo(1, 0.3f).From(Vector2.Zero).Ease(Ease.OutBack);
        }
        yield return Wait.Until(() => wantsOn && !photo.IsCapturing);
        btnScreen.ScaleTo(0, 0.2f).Ease(Ease.InBack);
        yield return btnNext.ScaleTo(0, 0.2f).Ease(Ease.InBack);
        (btnNext.ActiveSelf, btnScreen.ActiveSelf) = (false, false);
    }

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() => touchController.Enabled ? Line("mow-again")
        : customizer.NextTap is not null ? Line(customizer.HasChoice ? "go-on" : "choose-again")
        : matUnrollController.CanUnroll ? Line("unroll-again")
        : placementController.Next is not null ? placementController.Ask
        : rain.IsFalling ? Line("rain")
        : btnNext.ActiveSelf ? Line(hasPhoto ? "go-on" : "photo")
        : recycling.Ask;
}
