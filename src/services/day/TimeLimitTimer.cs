namespace Velundra.Services;

/// <summary>A natural stop within a game: there a child is told at once that the day's play time is over.</summary>
public interface INaturalStop;

/// <summary>
/// Counts the day's play time, which <see cref="PlayTime"/> keeps, and says when it is used up: at once where nothing is
/// broken off by it, in a game at its end. It lives on while scenes come and go.
/// </summary>
public sealed class TimeLimitTimer : Component
{
    /// <summary>Covers everything once the time is used up; copied into the scene that needs it.</summary>
    public SceneObject? timeUpPrefab;

    /// <summary>A program that is killed loses at most so many seconds.</summary>
    public float saveInterval = 5;

    /// <summary>Here nobody plays.</summary>
    public List<string> excludedScenes = ["New Scene", "Loading", "Parents", "ParentsMenu", "LoadinCutScene"];

    /// <summary>Here nothing is broken off.</summary>
    public List<string> forcedTimeUpScenes = ["Category", "_CategoryORS", "Map", "Map_Home", "Gym", "HomeLibrery 1", "cinama", "MapPolice"];

    private SceneObject? spawnedPanel;
    private string currentScene = "";
    private DateOnly today;
    private float saveTimer;

    [NotInScene]
    public static TimeLimitTimer? Instance
    {
        get => field.Exists() ? field : null;
        private set;
    }

    /// <summary>Seconds played today.</summary>
    [NotInScene]
    public float playTimeToday { get; private set; }

    /// <summary>Seconds; 0 is no limit.</summary>
    [NotInScene]
    public float dailyLimit { get; private set; }

    public bool isTimeOver => PlayTime.IsOver;

    /// <summary>It counts.</summary>
    [NotInScene]
    public bool isActive { get; private set; }

    public static float IndexToSeconds(int index) => PlayTime.SecondsOf(index);

    public void ShowTimeUpPanel()
    {
        if (timeUpPrefab is null)
        {
            Log.Warn("There is no panel that says that the time is up");
            return;
        }
        spawnedPanel = spawnedPanel.Exists() ? spawnedPanel : timeUpPrefab.Copy();
        spawnedPanel!.ActiveSelf = true;
    }

    public void DisableLimit() => PlayTime.Choose(0);

    /// <summary>Another choice holds, or the same for a new day: counting begins anew.</summary>
    public void ResetAndStartTimer()
    {
        today = Clock.Today;
        (dailyLimit, playTimeToday) = (PlayTime.Limit, PlayTime.Used);
        isActive = dailyLimit > 0 && !isTimeOver && !IsExcludedScene(currentScene);
        if (!isTimeOver && spawnedPanel.Exists())
        {
            spawnedPanel!.Destroy();
        }
        else if (isTimeOver && IsForcedScene(currentScene))
        {
            ShowTimeUpPanel();
        }
    }

    protected override void OnCreate()
    {
        if (Instance is not null && Instance != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
        Scenes.ActiveChanged += SavePlayTime;
        Scenes.Loaded += Arrive;
    }

    protected override void OnStart() => Arrive(Scenes.Active);

    protected override void OnFrame()
    {
        if (Clock.Today != today)
        {
            ResetAndStartTimer();
        }
        if (!isActive)
        {
            return;
        }
        playTimeToday += Clock.Delta;
        saveTimer += Clock.Delta;
        if (playTimeToday >= dailyLimit)
        {
            OnTimeUp();
        }
        else if (saveTimer >= saveInterval)
        {
            SavePlayTime(Scenes.Active);
        }
    }

    protected override void OnQuit() => SavePlayTime(Scenes.Active);

    protected override void OnDestroy()
    {
        Scenes.ActiveChanged -= SavePlayTime;
        Scenes.Loaded -= Arrive;
    }

    private bool IsForcedScene(string scene) => forcedTimeUpScenes.Contains(scene);

    private bool IsExcludedScene(string scene) => excludedScenes.Contains(scene);

    private void Arrive(Scene scene)
    {
        currentScene = scene.Name;
        ResetAndStartTimer();
    }

    private void SavePlayTime(Scene scene)
    {
        saveTimer = 0;
        // What was played before midnight is yesterday's.
        if (isActive && Clock.Today == today)
        {
            PlayTime.Used = playTimeToday;
        }
    }

    private void OnTimeUp()
    {
        SavePlayTime(Scenes.Active);
        PlayTime.IsOver = true;
        isActive = false;
        if (IsForcedScene(currentScene) || Find.First<INaturalStop>() is not null)
        {
            ShowTimeUpPanel();
        }
    }
}
