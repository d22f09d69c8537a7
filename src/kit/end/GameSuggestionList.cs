using Velundra.App;
using Velundra.Parents.Limit;

namespace Velundra.Kit;

/// <summary>
/// After a won game Zumi asks what to play next: two other games, or the same again. Whoever can't decide gets one of
/// the two after a while. Its object is switched off until then.
/// </summary>
public sealed class GameSuggestionList : Component
{
    /// <summary>None: the catalogue's games of the same section, and others where those are few.</summary>
    public List<GamePurchaseData> gamesToSuggestVelundra = [];

    public SceneObject? game1;
    public SceneObject? game2;
    public SceneObject? gameAgain;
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

    /// <summary>Says in place of the cards that the day's play time is over, where nobody else does.</summary>
    public SceneObject? timeUp;

    /// <summary>Hidden when there is nothing to choose.</summary>
    public SceneObject? choices;

    private readonly List<SuggestionCard> cards = [];
    private Routine? autoSelect;
    private bool hasStarted;

    /// <summary>A game has been chosen, or something else is to be seen: who asks and cheers listens to it.</summary>
    public event Action<EndMoment>? Came;

    [NotInScene]
    public List<GamePurchaseData> activeGameList { get; private set; } = [];

    [NotInScene]
    public bool IsProcessingClick { get; private set; }

    /// <summary>Scenes of one game have names of their own; the catalogue knows the first.</summary>
    public static string ResolveSceneName(string scene) => scene switch
    {
        "HealthcareExit" => "Healthcare",
        "CarPlatformer" => "CarSelectWorkshop",
        _ when scene.EndsWith("Exit", StringComparison.Ordinal) => scene[..^4],
        _ => scene,
    };

    /// <summary>The button that leads home.</summary>
    public void loadscene() => ReturnProtocol.LoadDefaultCategoryScene();

    protected override void OnEnable()
    {
        if (hasStarted)
        {
            CheckTimeLimitAndHandle();
        }
    }

    protected override void OnStart()
    {
        hasStarted = true;
        if (CheckTimeLimitAndHandle())
        {
            return;
        }
        activeGameList = gamesToSuggestVelundra.Count > 0 ? gamesToSuggestVelundra : FromCatalogue();
        SuggestionClickLog.CheckDailyReset();
        SetupSuggestions();
    }

    private static List<GamePurchaseData> FromCatalogue()
    {
        var games = Catalogue.All.Where(game => game.section is not ("film" or "book")).ToList();
        var own = Catalogue.Of(ResolveSceneName(Scenes.Active.Name))?.section;
        var alike = games.Where(game => game.section == own).ToList();
        return alike.Count > 3 ? alike : games;
    }

    private bool CheckTimeLimitAndHandle()
    {
        if (!TimeLimitTimer.IsOver)
        {
            return false;
        }
        StopAll();
        if (TimeLimitTimer.Instance.Exists())
        {
            TimeLimitTimer.Instance!.ShowTimeUpPanel();
            Object.ActiveSelf = false;
        }
        else
        {
            Run(SayGoodbye());
        }
        return true;
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        choices.Switch(false);
        timeUp.Switch(true);
        Came?.Invoke(EndMoment.TimeUp);
        // Until he has said it and fallen asleep.
        yield return Wait.Seconds(10);
        ReturnProtocol.LoadDefaultCategoryScene();
    }

    private void SetupSuggestions()
    {
        var current = ResolveSceneName(Scenes.Active.Name);
        var replay = activeGameList.Find(game => game?.nameScene == current);
        gameAgain.Switch(replay is not null);
        var others = activeGameList.Where(game => game is not null && !ReferenceEquals(game, replay)).ToList();
        var clicked = SuggestionClickLog.Read();
        var candidates = others.Where(game => !clicked.Contains(game.nameScene)).ToList();
        if (candidates.Count <= 1)
        {
            candidates = others;
        }
        candidates.Shuffle();
        SetupSlot(game1, startPos1, 0, candidates.ElementAtOrDefault(0));
        SetupSlot(game2, startPos2, 1, candidates.ElementAtOrDefault(1));
        SetupSlot(gameAgain, startPos3, 2, replay);
        if (cards.Count == 0)
        {
            Log.Error("Active game list خالی است!");
            loadscene();
            return;
        }
        Came?.Invoke(EndMoment.Asked);
        autoSelect = Run(AutoSelectAfterDelay());
    }

    private void SetupSlot(SceneObject? thing, SceneObject? start, int slot, GamePurchaseData? game)
    {
        if (thing is null)
        {
            return;
        }
        // An empty card would be a promise that nothing keeps.
        thing.Switch(game is not null);
        if (game is not null)
        {
            var card = new SuggestionCard(thing, start, slot, this);
            cards.Add(card);
            card.Fill(game, () => HandleSelection(card));
        }
    }

    private IEnumerator<Wait> AutoSelectAfterDelay()
    {
        var warning = Math.Min(3, autoSelectDelay);
        yield return Wait.Seconds(autoSelectDelay - warning);
        Came?.Invoke(EndMoment.Waited);
        yield return Wait.Seconds(warning);
        var open = cards.FindAll(card => card.Object != gameAgain && card.Object.IsActive && card.Button is { IsUsable: true });
        if (!TimeLimitTimer.IsOver && !IsProcessingClick && open.Count > 0)
        {
            Chance.Pick(open).Button!.Push();
        }
    }

    private void HandleSelection(SuggestionCard chosen)
    {
        if (IsProcessingClick)
        {
            return;
        }
        Stop(autoSelect);
        IsProcessingClick = true;
        foreach (var card in cards)
        {
            card.Button!.Interactable = false;
            if (card != chosen)
            {
                card.FlyOut();
            }
        }
        Came?.Invoke(chosen.Object == gameAgain ? EndMoment.ChoseAgain : EndMoment.Chose);
        Run(Select(chosen));
    }

    private IEnumerator<Wait> Select(SuggestionCard chosen)
    {
        chosen.Object.SiblingIndex = int.MaxValue;
        yield return Run(chosen.Choose(centerTarget));
        SuggestionClickLog.Register(chosen.Game!.nameScene);
        LoadSceneWithDownloadCheck(chosen.Game);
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
        yield return Wait.Until(() => launcher is { downloadAlert.ActiveSelf: false, noInternetPanel.ActiveSelf: false });
        panelDownloadManager.Switch(false);
        IsProcessingClick = false;
        foreach (var card in cards)
        {
            card.Come();
        }
        Came?.Invoke(EndMoment.Asked);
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
    TimeUp,
}
