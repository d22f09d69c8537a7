using System.Globalization;

namespace Velundra.Map;

/// <summary>Gives the child one task at a time; after the last one the first comes again. It lives on while games are played.</summary>
public sealed class TaskManager : Component
{
    private const string GiftCooldown = "RewardGiftCooldownEndTime_";
    private const string EarnedGift = "RewardGiftEarned_";
    private static readonly TimeSpan GiftWait = TimeSpan.FromHours(8);

    private readonly Dictionary<string, TaskDefinition> tasksById = [];
    private readonly List<string> completedTaskIds = [];
    private readonly List<string> unlockedLocationIds = [];
    private TaskDefinition? startingTask;
    private bool isCompletingTask;

    [NotInScene]
    public static TaskManager? Instance { get => Only<TaskManager>.Here; private set => Only<TaskManager>.Here = value; }

    /// <summary>Raised every time the active task is set, also to the same one.</summary>
    public event Action<TaskDefinition?>? ActiveTaskChanged;

    public event Action<int>? LoopCycleIncremented;

    [NotInScene]
    public TaskDefinition? ActiveTask { get; private set; }

    /// <summary>Earned, but not yet shown in the town.</summary>
    [NotInScene]
    public TaskDefinition? PendingReward { get; private set; }

    /// <summary>How often the tasks have begun anew.</summary>
    [NotInScene]
    public int CurrentLoopCount { get; private set; }

    public TaskDefinition? GetActiveTask() => ActiveTask;

    public bool IsTaskActive(string taskId) => taskId.Length > 0 && ActiveTask?.TaskId == taskId;

    public bool IsTaskCompleted(string taskId) => taskId.Length > 0 && completedTaskIds.Contains(taskId);

    public bool IsLocationUnlocked(string locationId) => locationId.Length > 0 && unlockedLocationIds.Contains(locationId);

    public void CompleteTask(string taskId)
    {
        if (IsTaskActive(taskId))
        {
            CompleteActiveTask();
        }
    }

    /// <summary>The reward is the child's from this moment on; the town only shows how it arrives.</summary>
    public void CompleteActiveTask()
    {
        if (isCompletingTask || ActiveTask is not { } task)
        {
            return;
        }
        isCompletingTask = true;
        Add(completedTaskIds, task.TaskId);
        Add(unlockedLocationIds, task.UnlocksLocationId);
        PendingReward = task;
        PlayerDataManager.Instance?.BookReward(task.StarsReward, task.HeartHappinessReward);
        if (task.NextTask is { } next)
        {
            SetActiveTask(next);
        }
        else
        {
            StartNextLoopCycle();
        }
        Save();
        isCompletingTask = false;
    }

    public void StartNextLoopCycle()
    {
        CurrentLoopCount++;
        completedTaskIds.Clear();
        LoopCycleIncremented?.Invoke(CurrentLoopCount);
        SetActiveTask(startingTask);
    }

    public void ResetProgress()
    {
        completedTaskIds.Clear();
        unlockedLocationIds.Clear();
        CurrentLoopCount = 0;
        SetActiveTask(startingTask);
        Save();
    }

    /// <summary>Lets the town show the reward; where it can't, the reward waits for the next visit.</summary>
    public void TriggerPendingRewardsIfAny()
    {
        if (PendingReward is { } task && RewardFlowManager.Instance?.ProcessTaskRewards(task) == true)
        {
            PendingReward = null;
        }
    }

    /// <summary>Whether this room has given its gift a short time ago. Nobody waits for a day to which only a wrong clock had come.</summary>
    public bool IsRewardGiftOnCooldown(string room) =>
        long.TryParse(Store.Text(GiftCooldown + room), NumberStyles.None, CultureInfo.InvariantCulture, out var until)
        && until - Clock.Time.ToUniversalTime().Ticks is > 0 and var left && left <= GiftWait.Ticks;

    /// <summary>A gift was earned here and not opened yet: it waits, over nights as well.</summary>
    public bool HasGift(string room) => Store.Has(EarnedGift + room);

    /// <summary>A task was won: its room has a gift, unless it has given one a short time ago.</summary>
    public void KeepGift(string room)
    {
        if (!IsRewardGiftOnCooldown(room))
        {
            Store.Set(EarnedGift + room, 1);
        }
    }

    /// <summary>What was earned for one room waits in another.</summary>
    public void MoveGift(string from, string to)
    {
        if (HasGift(from))
        {
            Store.Set(EarnedGift + to, 1);
            Store.Delete(EarnedGift + from);
        }
    }

    /// <summary>The child has its gift.</summary>
    public void StartRewardGiftCooldown(string room)
    {
        Store.Delete(EarnedGift + room);
        if (!IsRewardGiftOnCooldown(room))
        {
            Store.Set(GiftCooldown + room, (Clock.Time.ToUniversalTime() + GiftWait).Ticks.ToString(CultureInfo.InvariantCulture));
        }
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
        startingTask = TaskChain.Build(Catalogue.Games);
        for (var task = startingTask; task is not null && tasksById.TryAdd(task.TaskId, task); task = task.NextTask)
        {
        }
        Load();
    }

    protected override void OnStart() => ActiveTaskChanged?.Invoke(ActiveTask);

    private static void Add(List<string> ids, string id)
    {
        if (id.Length > 0 && !ids.Contains(id))
        {
            ids.Add(id);
        }
    }

    private void SetActiveTask(TaskDefinition? task)
    {
        ActiveTask = task;
        ActiveTaskChanged?.Invoke(task);
    }

    private void Load()
    {
        if (TaskProgressStorage.Load() is not { } data)
        {
            SetActiveTask(startingTask);
            Save();
            return;
        }
        CurrentLoopCount = data.CurrentLoopCount;
        foreach (var id in data.CompletedTaskIds)
        {
            Add(completedTaskIds, id);
        }
        foreach (var id in data.UnlockedLocationIds)
        {
            Add(unlockedLocationIds, id);
        }
        // Where nobody is sent to its game any more, the way goes on behind the last task that was done.
        var last = completedTaskIds.FindLast(tasksById.ContainsKey);
        SetActiveTask(tasksById.GetValueOrDefault(data.ActiveTaskId) ?? (last is null ? null : tasksById[last].NextTask) ?? startingTask);
    }

    private void Save() =>
        TaskProgressStorage.Save(new TaskProgressData(ActiveTask?.TaskId ?? "", completedTaskIds, unlockedLocationIds, CurrentLoopCount));
}
