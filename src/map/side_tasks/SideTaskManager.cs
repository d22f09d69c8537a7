namespace Velundra.Map;

/// <summary>Owns the one side task that runs, from the offer to its hearts. It lives on while the game is played.</summary>
public sealed class SideTaskManager : Component
{
    public const string LastCompletedSideTaskID = "LastCompletedSideTaskID";
    private const string ActiveSideTaskID = "ActiveSideTaskID";

    public string nameMap = "Map";

    [NotInScene]
    public static SideTaskManager? Instance { get => Only<SideTaskManager>.Here; private set => Only<SideTaskManager>.Here = value; }

    [NotInScene]
    public SideTaskDefinition? ActiveSideTask { get; private set; }

    /// <summary>Earned, but not yet shown in the town.</summary>
    [NotInScene]
    public SideTaskDefinition? PendingReward { get; private set; }

    public bool IsInSideTaskFlow => ActiveSideTask is not null;

    public string TargetMapScene => SceneFlowManager.Instance?.MapSceneName ?? nameMap;

    public void StartSideTask(SideTaskDefinition? task)
    {
        if (task is null || ActiveSideTask is not null)
        {
            Log.Warn(task is null ? "[SideTask] There is no side task to start" : $"[SideTask] {ActiveSideTask!.taskId} is still running");
            return;
        }
        (ActiveSideTask, PendingReward) = (task, null);
        TownFlow.Instance?.PrepareSideTaskFlow();
        Store.Set(ActiveSideTaskID, task.taskId);
        MapPlayerReturnState.Instance?.Capture(Find.Tagged("Player"));
        if (Find.First<CategorizedGameSuggestionManager>(inactive: true) is not { } games)
        {
            Log.Error("[SideTask] Nobody can offer games here");
            CancelSideTaskOnManualExit();
            return;
        }
        games.Object.ActiveSelf = true;
        games.SelectAllGames();
    }

    /// <summary>The game is won: the hearts belong to the child, and fly when the town is there again.</summary>
    public void CompleteSideTask(SideTaskDefinition? task)
    {
        if (task is null || ActiveSideTask?.taskId != task.taskId)
        {
            Log.Warn($"[SideTask] {task?.taskId ?? "None"} was not the one that runs, which is {ActiveSideTask?.taskId ?? "none"}");
            return;
        }
        PendingReward = task;
        PlayerDataManager.Instance?.BookReward(0, task.heartHappiness_Reward);
        Store.Set(LastCompletedSideTaskID, task.taskId);
        ClearActiveSideTask();
    }

    public void FailSideTask()
    {
        if (ActiveSideTask is null)
        {
            Log.Warn("[SideTask] None was running that could fail");
            return;
        }
        PendingReward = null;
        ClearActiveSideTask();
        Scenes.Load(TargetMapScene);
    }

    /// <summary>The child has left the game or chosen none. May be called at any time.</summary>
    public void CancelSideTaskOnManualExit()
    {
        if (ActiveSideTask is not null)
        {
            PendingReward = null;
            ClearActiveSideTask();
        }
    }

    public void ClearActiveSideTask()
    {
        ActiveSideTask = null;
        Store.Delete(ActiveSideTaskID);
    }

    public void TriggerPendingRewards()
    {
        if (PendingReward is { } task)
        {
            PendingReward = null;
            Run(GiveHearts(task));
        }
    }

    protected override void OnCreate()
    {
        if (Instance is null)
        {
            Instance = this;
            Scenes.Keep(Object);
        }
    }

    private static IEnumerator<Wait> GiveHearts(SideTaskDefinition task)
    {
        yield return Wait.Seconds(1);
        if (Find.Tagged("Player") is { } player && RewardFlyToUIManager.Instance is { } hearts)
        {
            yield return hearts.Run(hearts.PlayHeartFlyEffect(player, task.heartHappiness_Reward));
        }
        else
        {
            PlayerDataManager.Instance?.ShowAll();
        }
    }
}

/// <summary>In the town: the hearts of a side task that was just won.</summary>
public sealed class SideTaskRewardTrigger : Component
{
    protected override void OnStart() => SideTaskManager.Instance?.TriggerPendingRewards();
}
