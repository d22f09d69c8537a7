namespace Velundra.Map;

/// <summary>The scene of the room that belongs to a house.</summary>
public sealed class LocationRewardMapping
{
    public string locationId = "";
    public string rewardSceneName = "";
}

public sealed record MiniGameResultData(string TaskId, bool Success);

/// <summary>
/// Follows the child from the town into a game, from there to the reward and back. Games know nothing of the town: the
/// scenes that load and the win that a game reports tell where the child is.
/// </summary>
public sealed class TownFlow : SceneFlowManager
{
    private const string TargetCategoryType = "TargetCategoryType";

    /// <summary>Hubs to which a game leads when it is over.</summary>
    public List<string> miniGameCompletionCategoryScenes = ["_CategoryORS"];

    public string defaultRewardSceneName = "Map_Home";
    public List<LocationRewardMapping> locationRewards = [];

    /// <summary>What the house with the scene "ShotPlayer" opens.</summary>
    public GamePurchaseData? gamePurchaseData;

    private bool cameFromMap;
    private bool isReturningFromMiniGameFlow;
    private bool hasEnteredManagedMiniGame;
    private bool isTransitioning;
    private bool isMiniGameExitRequested;
    private bool isWon;
    private TaskDefinition? currentTask;
    private string? currentMiniGameSceneName;
    private string? currentRewardLocationId;
    private MiniGameResultData? pendingResult;
    private string previousSceneName = "";

    /// <summary>Raised in the town after the end of a game that it has sent the child to.</summary>
    public event Action<MiniGameResultData>? MiniGameReturnedToMap;

    [NotInScene]
    public static new TownFlow? Instance => SceneFlowManager.Instance as TownFlow;

    /// <summary>The room is visited without a gift to give.</summary>
    public bool WasDirectRewardVisit { get; private set; }

    /// <summary>The map was opened right after a hub.</summary>
    public bool CameFromCategory { get; private set; }

    public override bool IsInMapMiniGameFlow => IsFlowRunning && currentMiniGameSceneName is not null;

    /// <summary>A game came straight back to the town, and its flow still waits for its end.</summary>
    public bool IsBackFromGame => IsInMapMiniGameFlow;

    private bool IsFlowRunning => cameFromMap && isReturningFromMiniGameFlow;

    private static bool IsSideTask => SideTaskManager.Instance is { IsInSideTaskFlow: true, ActiveSideTask: not null };

    /// <summary>The child has walked into the house of its task.</summary>
    public void EnterMiniGameFromMap(TaskDefinition? task)
    {
        if (!isTransitioning && task is not null && !string.IsNullOrWhiteSpace(task.Methode))
        {
            BeginFlow(task, task.TargetLocationId);
            if (!Offer(panel => panel.Select(task.Methode.Trim(), task.Game)))
            {
                ClearMainTaskMiniGameFlow();
            }
        }
    }

    /// <summary>The child has walked into a house that offers games of its own.</summary>
    public void EnterMiniGameSuggestionByLocation(string locationId)
    {
        if (!isTransitioning && locationId.Length > 0)
        {
            BeginFlow(null, locationId);
            var games = locationId is "Home" or "Police" or "IceCream" or "Garage" ? $"Select{locationId}Games" : "SelectAllGames";
            if (!Offer(panel => panel.Select(games, null)))
            {
                ClearMainTaskMiniGameFlow();
            }
        }
    }

    /// <summary>The child has walked into any other house: its room, the films or the books. One without any offers games.</summary>
    public void EnterRewardLocationFromMap(string locationId)
    {
        var scene = MappedScene(locationId);
        if (scene is null || !(IsPartOfHub(scene) || scene == "ShotPlayer" || Scenes.CanLoad(scene)))
        {
            EnterMiniGameSuggestionByLocation(locationId);
            return;
        }
        MapPlayerReturnState.Instance?.Capture(Find.Tagged("Player"));
        (cameFromMap, isReturningFromMiniGameFlow, hasEnteredManagedMiniGame) = (false, false, false);
        (currentMiniGameSceneName, pendingResult) = (null, null);
        (isTransitioning, WasDirectRewardVisit) = (true, true);
        switch (scene)
        {
            case "ShotPlayer":
                // Where nothing can be opened the town goes on.
                (isTransitioning, WasDirectRewardVisit) = (false, false);
                if (gamePurchaseData is not null)
                {
                    Find.First<SceneManagerCustom>()?.OnPurchaseButtonClick(gamePurchaseData);
                }
                break;
            case "HomeLibrery 1":
                Run(OpenHub("Library"));
                break;
            case "cinama" or "Cinema":
                Run(OpenHub("Cinema"));
                break;
            default:
                Scenes.Load(scene);
                break;
        }
    }

    /// <summary>Whether the house at whose games the child is looking has a room of its own.</summary>
    public bool HasRoom => currentRewardLocationId is { } house && MappedScene(house) is { } scene && !IsPartOfHub(scene) && Scenes.CanLoad(scene);

    /// <summary>The child would rather see the room than play. Nothing was earned, so there is no gift.</summary>
    public void VisitRoom()
    {
        if (!isTransitioning && HasRoom)
        {
            var room = MappedScene(currentRewardLocationId!)!;
            ClearMainTaskMiniGameFlow();
            (isTransitioning, WasDirectRewardVisit) = (true, true);
            Scenes.Load(room);
        }
    }

    /// <summary>A side task begins: the next game belongs to it.</summary>
    public void PrepareSideTaskFlow()
    {
        currentMiniGameSceneName = null;
        (isMiniGameExitRequested, hasEnteredManagedMiniGame, isWon) = (false, false, false);
        shouldReturnToMapOnManualExit = true;
    }

    /// <summary>The room's button that leads back.</summary>
    public void ReturnToMap()
    {
        if (!isTransitioning)
        {
            isTransitioning = true;
            WasDirectRewardVisit = false;
            pendingResult ??= currentTask is { } task ? new MiniGameResultData(task.TaskId, true) : null;
            ClearMainTaskMiniGameFlow();
            LoadMap();
        }
    }

    /// <summary>The room of a house; houses without one of their own share that of the home.</summary>
    public string GetRewardSceneNameForLocationId(string locationId) =>
        MappedScene(locationId) is { } scene && !IsPartOfHub(scene) ? scene : defaultRewardSceneName;

    /// <summary>The games on offer were closed.</summary>
    public void ConsumePostTaskFlow() => ClearMainTaskMiniGameFlow();

    public void ClearMainTaskMiniGameFlow()
    {
        (cameFromMap, isReturningFromMiniGameFlow, hasEnteredManagedMiniGame, isMiniGameExitRequested) = (false, false, false, false);
        (shouldReturnToMapOnManualExit, isWon) = (false, false);
        (currentTask, currentMiniGameSceneName, currentRewardLocationId) = (null, null, null);
    }

    public override void NotifyMiniGameExit()
    {
        if (!shouldReturnToMapOnManualExit)
        {
            return;
        }
        Log.Info("The child left a game of the map");
        isMiniGameExitRequested = true;
        pendingResult = null;
        SideTaskManager.Instance?.CancelSideTaskOnManualExit();
    }

    /// <summary>The task is done and its reward booked at once: whatever comes now, a closed window or another game, takes nothing away.</summary>
    public override void GameWon()
    {
        if (isWon || !hasEnteredManagedMiniGame)
        {
            return;
        }
        if (IsSideTask)
        {
            isWon = true;
            SideTaskManager.Instance!.CompleteSideTask(SideTaskManager.Instance.ActiveSideTask);
        }
        else if (IsInMapMiniGameFlow)
        {
            isWon = true;
            if (currentTask is { } task && TaskManager.Instance?.IsTaskActive(task.TaskId) == true)
            {
                TaskManager.Instance.CompleteActiveTask();
                pendingResult = new MiniGameResultData(task.TaskId, true);
            }
        }
    }

    public override void GameLost()
    {
        if (IsSideTask)
        {
            SideTaskManager.Instance!.FailSideTask();
        }
        else if (IsInMapMiniGameFlow)
        {
            LeadBack();
        }
    }

    public override bool LeadBack()
    {
        if (!hasEnteredManagedMiniGame || isTransitioning || !(shouldReturnToMapOnManualExit || IsInMapMiniGameFlow))
        {
            return false;
        }
        if (TimeLimitTimer.IsOver)
        {
            // The day's play is over: the way leads home, as from every game.
            ClearMainTaskMiniGameFlow();
            return false;
        }
        isTransitioning = true;
        var wasSideTask = !cameFromMap;
        var room = isWon && !wasSideTask ? GetRewardSceneNameForLocationId(currentRewardLocationId ?? "") : "";
        if (!isWon)
        {
            SideTaskManager.Instance?.CancelSideTaskOnManualExit();
        }
        // Nothing was earned by a game that nobody had asked for, so the room has no gift.
        WasDirectRewardVisit = room.Length > 0 && currentTask is null;
        ClearMainTaskMiniGameFlow();
        if (room.Length > 0 && Scenes.CanLoad(room))
        {
            Scenes.Load(room);
        }
        else
        {
            WasDirectRewardVisit = false;
            LoadMap();
        }
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this)
        {
            Scenes.Loaded += SceneLoaded;
        }
    }

    protected override void OnDestroy() => Scenes.Loaded -= SceneLoaded;

    private static bool IsPartOfHub(string scene) => scene is "HomeLibrery 1" or "cinama" or "Cinema";

    private string? MappedScene(string locationId) =>
        locationRewards.Find(mapping => mapping.locationId == locationId)?.rewardSceneName is { Length: > 0 } scene ? scene : null;

    private static bool Offer(Func<CategorizedGameSuggestionManager, bool> select)
    {
        if (Find.First<CategorizedGameSuggestionManager>(inactive: true) is not { } panel)
        {
            return false;
        }
        panel.Object.ActiveSelf = true;
        if (select(panel))
        {
            return true;
        }
        panel.Object.ActiveSelf = false;
        return false;
    }

    private static IEnumerator<Wait> OpenHub(string section)
    {
        Store.Set(TargetCategoryType, section);
        yield return Wait.Seconds(1.5f);
        Scenes.Load("Category");
    }

    private void BeginFlow(TaskDefinition? task, string locationId)
    {
        MapPlayerReturnState.Instance?.Capture(Find.Tagged("Player"));
        ClearMainTaskMiniGameFlow();
        (cameFromMap, isReturningFromMiniGameFlow, shouldReturnToMapOnManualExit) = (true, true, true);
        WasDirectRewardVisit = false;
        (currentTask, currentRewardLocationId, pendingResult) = (task, locationId, null);
    }

    private void SceneLoaded(Scene scene)
    {
        isTransitioning = false;
        var isMap = scene.Name == mapSceneName;
        CameFromCategory = isMap && miniGameCompletionCategoryScenes.Contains(previousSceneName);
        previousSceneName = scene.Name;
        if (!isMap)
        {
            Watch(scene.Name);
            return;
        }
        if (WasDirectRewardVisit)
        {
            WasDirectRewardVisit = false;
            TaskGuidanceManager.Instance?.ClearOverrideTarget();
        }
        if (pendingResult is { } result)
        {
            pendingResult = null;
            MiniGameReturnedToMap?.Invoke(result);
        }
        if (isMiniGameExitRequested)
        {
            ClearMainTaskMiniGameFlow();
        }
        if (!cameFromMap)
        {
            shouldReturnToMapOnManualExit = false;
        }
    }

    /// <summary>The first scene after the map is the game; each further one, such as a next game, takes its place.</summary>
    private void Watch(string scene)
    {
        if (!IsFlowRunning && !IsSideTask)
        {
            // The reward's way back or a hub: no game of the town is running.
            hasEnteredManagedMiniGame = false;
            currentMiniGameSceneName = null;
        }
        else if (miniGameCompletionCategoryScenes.Contains(scene))
        {
            // Somebody went round the usual ways.
            if (hasEnteredManagedMiniGame)
            {
                LeadBack();
            }
        }
        else
        {
            (hasEnteredManagedMiniGame, currentMiniGameSceneName) = (true, scene);
        }
    }
}
