namespace Velundra.Kit;

/// <summary>
/// Three games on offer as cards that fly in and breathe. The chosen one comes to the middle and opens; whoever can't
/// decide gets one after a while.
/// </summary>
public abstract class GameCards : Component
{
    public SceneObject? startPos1;
    public SceneObject? startPos2;
    public SceneObject? startPos3;
    public SceneObject? centerTarget;

    public float introDuration = 0.7f;
    public float exitDuration = 0.45f;
    public float focusDuration = 0.55f;
    public float pressDuration = 0.12f;
    public float selectedScaleMultiplier = 1.35f;
    public float idleScaleAmount = 0.03f;
    public float idleRotateAmount = 2;
    public float autoSelectDelay = 10;

    /// <summary>Covers the screen while the chosen game is prepared.</summary>
    public SceneObject? panelDownloadManager;

    /// <summary>Seconds after a touch in which a child may still be there. Games don't open one another before an empty chair.</summary>
    private const float StillThere = 60;

    private Routine? autoSelect;

    /// <summary>A game has been chosen, or something else is to be seen: who asks and cheers listens to it.</summary>
    public event Action<EndMoment>? Came;

    [NotInScene]
    public bool isProcessingClick { get; protected set; }

    internal List<SuggestionCard> Cards { get; } = [];

    /// <summary>The cards on offer, without the one that was just played.</summary>
    internal IEnumerable<SceneObject> New => Cards.Select(card => card.Object).Where(card => card.IsActive && !IsAgain(card));

    protected void Tell(EndMoment moment) => Came?.Invoke(moment);

    /// <summary>All are there: from now on the child has time to choose.</summary>
    protected void Ask()
    {
        Tell(EndMoment.Asked);
        Stop(autoSelect);
        autoSelect = Run(AutoSelectAfterDelay());
    }

    internal void HandleSelection(SuggestionCard chosen)
    {
        if (isProcessingClick)
        {
            return;
        }
        Stop(autoSelect);
        isProcessingClick = true;
        foreach (var card in Cards)
        {
            card.Button!.Interactable = false;
            if (card != chosen)
            {
                card.FlyOutToStart();
            }
        }
        Tell(IsAgain(chosen.Object) ? EndMoment.ChoseAgain : EndMoment.Chose);
        Run(OpenChosen(chosen));
    }

    /// <summary>The card that offers what was just played: nobody takes it for a child that can't decide.</summary>
    protected virtual bool IsAgain(SceneObject card) => false;

    protected virtual bool MayChooseAlone => true;

    /// <summary>The child has decided, and the game is about to open.</summary>
    protected virtual void Opening(GamePurchaseData game) => SuggestionClickLog.Register(game.nameScene);

    private IEnumerator<Wait> AutoSelectAfterDelay()
    {
        var warning = Math.Min(3, autoSelectDelay);
        do
        {
            yield return Wait.Seconds(autoSelectDelay - warning);
        }
        while (Touches.Idle > StillThere);
        Tell(EndMoment.Waited);
        yield return Wait.Seconds(warning);
        var open = Cards.FindAll(card => !IsAgain(card.Object) && card.Object.IsActive && card.Button is { IsUsable: true });
        if (MayChooseAlone && !isProcessingClick && open.Count > 0)
        {
            Chance.Pick(open).Button!.Push();
        }
    }

    private IEnumerator<Wait> OpenChosen(SuggestionCard chosen)
    {
        chosen.Object.SiblingIndex = int.MaxValue;
        yield return Run(chosen.PressAnimation());
        yield return Run(chosen.MoveAndScale(centerTarget));
        Opening(chosen.Game!);
        LoadSceneWithDownloadCheck(chosen.Game!);
    }

    private void LoadSceneWithDownloadCheck(GamePurchaseData game)
    {
        panelDownloadManager.Switch(true);
        if (Find.First<SceneManagerCustom>() is { } launcher)
        {
            launcher.gamePurchaseData = game;
            launcher.ManageScenePurchase_category();
            Run(ComeBackFrom(launcher));
        }
        else if (game.nameScene != "")
        {
            Scenes.Load(game.nameScene);
        }
    }

    /// <summary>A game that could not be fetched, or was not waited for, leaves the child with the others.</summary>
    private IEnumerator<Wait> ComeBackFrom(SceneManagerCustom launcher)
    {
        yield return Wait.Until(() => launcher is { IsOpening: false, IsCovered: false });
        panelDownloadManager.Switch(false);
        isProcessingClick = false;
        foreach (var card in Cards)
        {
            card.Come();
        }
        Tell(EndMoment.Asked);
    }
}

/// <summary>What Zumi has something to say to.</summary>
public enum EndMoment
{
    Asked,

    /// <summary>The child has not chosen yet, and soon one is chosen for it.</summary>
    Waited,
    Chose,
    ChoseAgain,
}
