namespace Velundra.Map;

/// <summary>Shows in the town what a task has earned: hearts and stars fly from the mascot to their places. The way to the next house waits.</summary>
public sealed class RewardFlowManager : Component
{
    public SceneObject? playerTransform;
    public string playerTag = "Player";
    public float delayBetweenStars = 0.1f;
    public float delayAfterStars = 0.8f;
    public float delayBeforeGuidance = 0.4f;

    [NotInScene]
    public static RewardFlowManager? Instance { get => Only<RewardFlowManager>.Here; private set => Only<RewardFlowManager>.Here = value; }

    public bool IsRewardActive { get; private set; }

    /// <returns>False where it can't be shown here.</returns>
    public bool ProcessTaskRewards(TaskDefinition? task)
    {
        if (task is null)
        {
            return false;
        }
        playerTransform ??= Find.Tagged(playerTag);
        if (playerTransform is null)
        {
            Log.Warn("[RewardFlowManager] Cannot process rewards. Player transform is missing in this scene!");
            return false;
        }
        TaskGuidanceManager.Instance?.SetRewardBlocking(true);
        Run(Reward(task, playerTransform));
        return true;
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnStart() => Run(Deliver());

    private static IEnumerator<Wait> Deliver()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (TaskManager.Instance is { } tasks)
        {
            tasks.TriggerPendingRewardsIfAny();
        }
    }

    private IEnumerator<Wait> Reward(TaskDefinition task, SceneObject player)
    {
        IsRewardActive = true;
        yield return Wait.Seconds(0.5f);
        var hearts = task.HeartHappinessReward > 0 && RewardFlyToUIManager.Instance is { } flight
            ? Run(flight.PlayHeartFlyEffect(player, (int)task.HeartHappinessReward))
            : null;
        var stars = task.StarsReward > 0 ? Run(SendStars(player, task.StarsReward)) : null;
        yield return Wait.On(hearts);
        yield return Wait.On(stars);
        // Whatever could not fly is there all the same.
        PlayerDataManager.Instance?.ShowAll();
        yield return Wait.Seconds(delayBeforeGuidance);
        // Zumi ends his praise before he speaks of the next house.
        yield return Wait.Until(() => VoiceManager_Map.Instance is not { IsPlaying: true }, 6, "the end of the praise");
        IsRewardActive = false;
        if (RewardFlyToUIManager.Instance?.heartBarUI is not { HasBox: true })
        {
            TaskGuidanceManager.Instance?.SetRewardBlocking(false);
        }
    }

    private IEnumerator<Wait> SendStars(SceneObject player, int count)
    {
        for (var i = 0; i < count && player.Exists(); i++)
        {
            StarSpawnManager.Instance?.SpawnStarAndSendToJar(player.Position);
            yield return Wait.Seconds(delayBetweenStars);
        }
        // They appear a second after they were asked for.
        yield return Wait.Seconds(1 + delayAfterStars);
    }
}
