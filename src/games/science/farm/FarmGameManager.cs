namespace Velundra.Games.Science.Farm;

/// <summary>
/// A carrot field on a cold morning: the child waters the carrots and pulls them, puts big and small ones into their boxes, and
/// lays a bridge of carrots over a ditch. Rabbits cross it, and eat it up behind them.
/// </summary>
public sealed class FarmGameManager : StageGame, IKeepsScore
{
    public SceneObject Step1 = null!;
    public SceneObject Step2 = null!;
    public SceneObject Step3 = null!;
    public WateringStep watering = null!;
    public SortingStep2Manager sorting = null!;
    public Step3Manager bridge = null!;
    public Rabbits rabbits = null!;

    private int done;
    private bool hasTold;

    [NotInScene]
    public bool isTransitioning { get; private set; }

    public void CompleteStep1() => GoToStep(1);

    public void CompleteStep2() => GoToStep(2);

    public void CompleteStep3()
    {
        if (done == 2)
        {
            done = 3;
            Run(WinRoutine());
        }
    }

    /// <summary>A carrot is out of the earth, and all of it is seen: what are its root and its leaves good for? One of them a play.</summary>
    public void TellOfCarrots()
    {
        if (!hasTold)
        {
            hasTold = true;
            GameSounds.Narrator.SayWhenQuiet(Deck.Draw([Line("root-fact"), Line("leaves-fact")]), () => done > 0);
        }
    }

    /// <summary>He pulls along, and sits down in the field.</summary>
    public void FallOver()
    {
        zumi!.Wonder();
        zumi.Object.StopTweens();
        zumi.Object.TurnTo(52, 0.22f).Ease(Ease.OutQuad).Then(() => zumi.Object.TurnTo(0, 0.5f).After(0.35f).Ease(Ease.OutBack));
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        ApplyStepState(1);
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw([Line("water1"), Line("water2")]), () => watering.isHarvestPhase);
        Hint?.SetTutorial("drag");
    }

    protected override void OnFrame() => PointHint();

    protected override (SceneObject? Thing, SceneObject? Place) NextMove => isTransitioning ? (zumi?.Object, null) : Step1.ActiveSelf ? watering.Next : Step2.ActiveSelf ? sorting.Next : bridge.Next;

    protected override void OnWon()
    {
        SkillRecords.KeepScore(MathF.Round(100f * sorting.rounds / (sorting.rounds + sorting.Mistakes)));
        SkillRecords.CountPlay();
    }

    protected override float Finale()
    {
        zumi?.Cheer();
        ZumiVoice.SayWhenQuiet(Deck.Draw([Line("win1"), Line("win2")]));
        rabbits.Cross(bridge.Planks);
        return rabbits.Length(bridge.Planks.Count);
    }

    private static SoundClip Line(string name) => Content.Sound($"farm/{name}");

    private void GoToStep(int finishedStep)
    {
        if (!isTransitioning && done == finishedStep - 1)
        {
            isTransitioning = true;
            done = finishedStep;
            Run(Change(finishedStep));
        }
    }

    private IEnumerator<Wait> Change(int finishedStep)
    {
        PraiseStage(finishedStep - 1);
        // A touch brings the next field.
        var child = new Impatience();
        yield return child.Seconds(0.6f);
        yield return child.Quiet(3);
        yield return Run(TransitionManager.Instance!.PlayTransitionRoutine(() => ApplyStepState(finishedStep + 1)));
        isTransitioning = false;
        GameSounds.Narrator.SayWhenQuiet(finishedStep == 1 ? Line("sort1") : Line("lay1"));
        Hint?.ResetValues();
    }

    private void ApplyStepState(int step) => (Step1.ActiveSelf, Step2.ActiveSelf, Step3.ActiveSelf) = (step == 1, step == 2, step == 3);

    private IEnumerator<Wait> WinRoutine()
    {
        PraiseStage(2);
        yield return Wait.Seconds(1);
        Win();
    }

    private SoundClip? Task() => isTransitioning || done == 3 ? null
        : Step1.ActiveSelf ? Line(watering.Task)
        : Step2.ActiveSelf ? sorting.Ask : Line(bridge.IsNearlyDone ? "lay-again" : "lay1");
}
