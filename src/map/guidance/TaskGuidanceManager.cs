/*
 * Chooses one house and leads the child to it, by voice and by handlers that point from the screen
 * or light up the road. SetupGuidanceSystem chooses from a static list of registered houses and
 * then asks for activation, which is held back until the scene has started, the greeting is over
 * and no reward plays. Once the handlers are activated, OnFrame runs them with the child and the
 * house. A new task, pick or guidance type goes through SetupGuidanceSystem again, which takes the
 * old guidance down first.
 */
using System.Globalization;

namespace Velundra.Map;

public enum GuidanceType
{
    None,
    ScreenPointer,
    LineRender,

    /// <summary>The house's picture on the screen and the way on the ground.</summary>
    Both,
}

/// <summary>Shows the child the way to a house.</summary>
public interface ITaskGuideHandler
{
    void Activate(SceneObject target);

    /// <summary>
    /// Must bear being called without an Activate before it, or twice in a row: Hide calls it on
    /// the chosen handlers even while they still wait for the greeting.
    /// </summary>
    void Deactivate();

    void Execute(SceneObject player, SceneObject target, Camera camera);
}

/// <summary>
/// There is always one clear next thing: the way to the house of the child's task is said and shown, or to the one that the
/// child has picked itself.
/// </summary>
public sealed class TaskGuidanceManager : Component, INaturalStop
{
    /// <summary>
    /// Static, so houses can register before there is an Instance; OnStart then chooses from what
    /// is already here.
    /// </summary>
    private static readonly List<StructureTarget> ActiveTargetsInScene = [];

    public GuidanceType guidanceType = GuidanceType.ScreenPointer;
    public SceneObject? playerTransform;
    public UIScreenPointerGuide? screenPointerHandler;
    public LinePathGuideHandler? linePathGuideHandler;
    public MapEntryGreeting? mapEntryGreeting;

    private readonly List<ITaskGuideHandler> activeHandlers = [];
    private TaskDefinition? currentTask;
    private StructureTarget? currentTarget;
    /// <summary>
    /// Goes along with the next spoken hint and falls back to Default once used, so a pick or a
    /// return from a task marks one hint only.
    /// </summary>
    private GuidanceContext currentGuidanceContext;
    private bool isGuidanceVisible;
    private bool isWaitingForGreeting;

    [NotInScene]
    public static TaskGuidanceManager? Instance { get => Only<TaskGuidanceManager>.Here; private set => Only<TaskGuidanceManager>.Here = value; }

    /// <summary>Seconds in the town.</summary>
    [NotInScene]
    public float timer { get; private set; }

    /// <summary>The house that the child picked.</summary>
    public string OverrideLocationId { get; private set; } = "";

    public bool IsBlockedByReward { get; private set; }

    /// <summary>A reward flies to its place, or a box is being opened.</summary>
    public bool IsUnderWay => IsBlockedByReward;

    public static IReadOnlyList<StructureTarget> Targets => ActiveTargetsInScene;

    /// <summary>The house that the way leads to.</summary>
    public StructureTarget? CurrentTarget => currentTarget;

    public static void RegisterTarget(StructureTarget target)
    {
        if (!ActiveTargetsInScene.Contains(target))
        {
            // The list outlives the objects in it, so houses that no longer exist are dropped
            // here; otherwise Find could hand out a dead one with the same LocationId.
            ActiveTargetsInScene.RemoveAll(known => !known.Exists());
            ActiveTargetsInScene.Add(target);
            if (Instance is { hasStarted: true })
            {
                Instance.SetupGuidanceSystem();
            }
        }
    }

    public static void UnregisterTarget(StructureTarget target)
    {
        // Taken out first, or the new choice could land on the same house again.
        ActiveTargetsInScene.Remove(target);
        if (Instance?.currentTarget == target)
        {
            Instance.SetupGuidanceSystem();
        }
    }

    private bool hasStarted;

    public void SetOverrideTarget(string locationId)
    {
        OverrideLocationId = locationId;
        // While a reward plays, the setup below returns at once; the pick and its context are kept
        // and take effect when SetRewardBlocking(false) chooses anew.
        currentGuidanceContext = GuidanceContext.ManualOverride;
        SetupGuidanceSystem();
    }

    public void ClearOverrideTarget()
    {
        OverrideLocationId = "";
        SetupGuidanceSystem();
    }

    /// <summary>Hides the way while a reward plays.</summary>
    public void SetRewardBlocking(bool blocked)
    {
        // A repeated call must stop here: a second false would start the guidance and its voice
        // all over again.
        if (blocked == IsBlockedByReward)
        {
            return;
        }
        IsBlockedByReward = blocked;
        if (blocked)
        {
            StopWaiting();
            VoiceManager_Map.Instance?.StopGuidance();
            Hide();
        }
        else
        {
            SetupGuidanceSystem();
        }
    }

    public void ChangeGuidanceType(GuidanceType newType)
    {
        guidanceType = newType;
        SetupGuidanceSystem();
    }

    public string GetCurrentTaskId() => currentTask?.TaskId ?? "";

    public void RefreshGuidance() => SetupGuidanceSystem();

    public void SetupGuidanceSystem()
    {
        if (IsBlockedByReward)
        {
            return;
        }
        // Must come before activeHandlers is cleared: Hide reaches only the handlers in that list,
        // and one dropped without Deactivate could stay visible.
        Hide();
        currentTask = TaskManager.Instance?.ActiveTask;
        // What was earned and not fetched yet comes before new tasks.
        var gift = ActiveTargetsInScene.Find(target => TownFlow.Instance?.HasGift(target.LocationId) == true);
        // The child's pick wins, then a gift, then the task. With a gift at "bakery" and a task at
        // "school" the way leads to "bakery"; a pick of "park" beats both. There is no falling
        // back: if the chosen house is not registered, currentTarget is null and nothing is shown.
        // RegisterTarget runs the choice again when the house comes.
        var location = OverrideLocationId.Length > 0 ? OverrideLocationId : gift?.LocationId ?? currentTask?.TargetLocationId ?? "";
        currentTarget = location.Length == 0 ? null : ActiveTargetsInScene.Find(target => target.LocationId == location);
        activeHandlers.Clear();
        // The "or" belongs to the pattern, so the null check holds for both types. With None the
        // list stays empty, and RequestActivation then starts no voice either.
        if (screenPointerHandler is not null && guidanceType is GuidanceType.ScreenPointer or GuidanceType.Both)
        {
            activeHandlers.Add(screenPointerHandler!);
        }
        if (linePathGuideHandler is not null && guidanceType is GuidanceType.LineRender or GuidanceType.Both)
        {
            activeHandlers.Add(linePathGuideHandler!);
        }
        RequestActivation();
    }

    public void SendPostHogEvent(string status, string buildingName = "")
    {
        if (status == "Exit_Map")
        {
            PostHogClient.Track("map_closed", ("time_spent", timer));
        }
        else if (status == "Entered_Building")
        {
            PostHogClient.Track("map_entered_building", ("building_name", buildingName));
        }
    }

    protected override void OnCreate()
    {
        Instance = this;
        mapEntryGreeting ??= Find.First<MapEntryGreeting>();
    }

    protected override void OnEnable() => TaskManager.Instance?.ActiveTaskChanged += TaskChanged;

    /// <summary>While the child looks at the whole town, it is shown no way.</summary>
    protected override void OnDisable()
    {
        // Target and handlers stay chosen, so once enabled again OnFrame finds the guidance
        // invisible and asks for it anew.
        StopWaiting();
        Hide();
        TaskManager.Instance?.ActiveTaskChanged -= TaskChanged;
    }

    protected override void OnStart()
    {
        hasStarted = true;
        if (TownFlow.Instance is { LastResult.Success: true })
        {
            currentGuidanceContext = GuidanceContext.PostTaskReturn;
        }
        var happiness = PlayerDataManager.Instance?.GetCurrentHappiness() ?? 50;
        PostHogClient.Track("map_opened", ("score", happiness.ToString(CultureInfo.InvariantCulture)));
        SetupGuidanceSystem();
    }

    protected override void OnFrame()
    {
        timer += Clock.Delta;
        if (IsBlockedByReward || playerTransform is null || currentTarget is null)
        {
            return;
        }
        // Catches up on a request that was turned down before. The handlers run from the next
        // frame on, since Execute has to follow Activate.
        if (!isGuidanceVisible)
        {
            RequestActivation();
            return;
        }
        foreach (var handler in activeHandlers)
        {
            handler.Execute(playerTransform, currentTarget.Object, Camera.Main);
        }
    }

    private void TaskChanged(TaskDefinition? task) => SetupGuidanceSystem();

    private void RequestActivation()
    {
        if (!Enabled || IsBlockedByReward || activeHandlers.Count == 0 || currentTarget is null || !hasStarted)
        {
            return;
        }
        if (mapEntryGreeting is { IsGreetingCompleted: false })
        {
            // OnFrame asks again frame after frame until the guidance is visible; without this
            // flag GreetingCompleted would be attached many times over.
            if (!isWaitingForGreeting)
            {
                isWaitingForGreeting = true;
                mapEntryGreeting.OnGreetingCompleted += GreetingCompleted;
            }
            return;
        }
        ActivateCurrentGuidance();
    }

    private void GreetingCompleted()
    {
        StopWaiting();
        RequestActivation();
    }

    private void StopWaiting()
    {
        if (isWaitingForGreeting)
        {
            isWaitingForGreeting = false;
            mapEntryGreeting!.OnGreetingCompleted -= GreetingCompleted;
        }
    }

    private void ActivateCurrentGuidance()
    {
        // Relies on RequestActivation having checked that currentTarget is not null, so call this
        // method only from there.
        VoiceManager_Map.Instance?.PlayGuidanceVoice(currentTarget!.LocationId, currentGuidanceContext);
        foreach (var handler in activeHandlers)
        {
            handler.Activate(currentTarget!.Object);
        }
        isGuidanceVisible = true;
        currentGuidanceContext = GuidanceContext.Default;
    }

    private void Hide()
    {
        foreach (var handler in activeHandlers)
        {
            handler.Deactivate();
        }
        isGuidanceVisible = false;
    }
}
