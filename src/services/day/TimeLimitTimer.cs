namespace Velundra.Services;

/// <summary>
/// A place, or a moment within a game, from which the way leads home as soon as the day's play time is over. What was begun
/// there comes to its end first.
/// </summary>
public interface INaturalStop
{
    /// <summary>A film is on, a gift is being chosen, a star flies to its place.</summary>
    bool IsUnderWay => false;
}

/// <summary>
/// Counts the day's play time, which <see cref="PlayTime"/> keeps, and sees the child off when it is used up. Nothing is broken
/// off: a game, a film or a gift comes to its end, then the way leads home, and there the child is told. It lives on while
/// scenes come and go.
/// </summary>
public sealed class TimeLimitTimer : Component
{
    private const string Home = "Category";

    /// <summary>No game takes longer. Who still plays then, or paints without end, hears that the day ends.</summary>
    private const float LongestGame = 180;

    /// <summary>So long it may go on after that.</summary>
    private const float LastMinute = 60;

    /// <summary>Nobody is led away in the middle of a stroke or a word, but a hand may rest on the glass.</summary>
    private const float LongestStroke = 20;

    /// <summary>A closed gift or a held film may wait so long for a touch. What was earned is there in the morning, too.</summary>
    private const float LongestPause = 40;

    /// <summary>Until the evening has come over the scene.</summary>
    private const float Dusk = 0.5f;

    /// <summary>Covers everything once the time is used up; copied into the scene that needs it.</summary>
    public SceneObject? timeUpPrefab;

    /// <summary>Said to whoever plays on and on.</summary>
    public SoundClip? soon;

    /// <summary>A program that is killed loses at most so many seconds.</summary>
    public float saveInterval = 5;

    /// <summary>Here nobody plays.</summary>
    public List<string> excludedScenes = ["New Scene", "Loading", "Parents", "ParentsMenu", "LoadinCutScene"];

    private SceneObject? spawnedPanel;
    private string currentScene = "";
    private DateOnly today;
    private float saveTimer;
    private float sinceOver;
    private float pause;
    private bool hasSaidSoon;
    private bool isLeaving;

    [NotInScene]
    public static TimeLimitTimer? Instance { get => Only<TimeLimitTimer>.Here; private set => Only<TimeLimitTimer>.Here = value; }

    /// <summary>Seconds played today.</summary>
    [NotInScene]
    public float playTimeToday { get; private set; }

    /// <summary>Seconds; 0 is no limit.</summary>
    [NotInScene]
    public float dailyLimit { get; private set; }

    [NotInScene]
    public bool isTimeOver { get; private set; }

    /// <summary>It counts.</summary>
    [NotInScene]
    public bool isActive { get; private set; }

    /// <summary>Games lead back here: this is where the child is told.</summary>
    private bool IsAtHome => ReturnProtocol.IsHub(currentScene);

    public static float IndexToSeconds(int index) => PlayTime.SecondsOf(index);

    public void ShowTimeUpPanel()
    {
        if (timeUpPrefab is null)
        {
            Log.Warn("There is no panel that says that the time is up");
            return;
        }
        if (!spawnedPanel.Exists())
        {
            spawnedPanel = timeUpPrefab.Copy();
            CallLater(LetSleep, Dusk);
        }
        spawnedPanel!.ActiveSelf = true;
    }

    public void DisableLimit() => PlayTime.Choose(0);

    /// <summary>Another choice holds, or the same for a new day: counting begins anew.</summary>
    public void ResetAndStartTimer()
    {
        var wasOver = isTimeOver;
        today = Clock.Today;
        (dailyLimit, playTimeToday, isTimeOver) = (PlayTime.Limit, PlayTime.Used, PlayTime.IsOver);
        isActive = dailyLimit > 0 && !isTimeOver && !IsExcludedScene(currentScene);
        if (wasOver && !isTimeOver)
        {
            (sinceOver, hasSaidSoon) = (0, false);
            if (spawnedPanel.Exists())
            {
                // The evening has covered everything: the new day begins at home. Who still plays after midnight plays on.
                Scenes.Load(Home);
            }
        }
    }

    /// <summary>Something new was about to begin, and the child is told instead: here, or at home.</summary>
    /// <returns>False among grown-ups, who may open what they like.</returns>
    internal bool EndDay()
    {
        if (IsExcludedScene(currentScene))
        {
            return false;
        }
        if (IsAtHome)
        {
            ShowTimeUpPanel();
        }
        else if (!isLeaving)
        {
            isLeaving = true;
            ReturnProtocol.LoadDefaultCategoryScene();
        }
        return true;
    }

    /// <summary>The game is won: it may celebrate, and then leads home by itself. Where play goes on after a star, that gives no more time.</summary>
    internal void LetCelebrate() => sinceOver = 0;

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
        if (isActive)
        {
            Count();
        }
        else if (isTimeOver && !isLeaving && !spawnedPanel.Exists() && !IsExcludedScene(currentScene))
        {
            SeeOff();
        }
    }

    protected override void OnQuit() => SavePlayTime(Scenes.Active);

    protected override void OnDestroy()
    {
        Scenes.ActiveChanged -= SavePlayTime;
        Scenes.Loaded -= Arrive;
    }

    private static bool IsUnderWay => Find.All<INaturalStop>().Any(stop => stop.IsUnderWay);

    private bool IsExcludedScene(string scene) => excludedScenes.Contains(scene);

    private void Arrive(Scene scene)
    {
        (currentScene, isLeaving, pause) = (scene.Name, false, 0);
        ResetAndStartTimer();
        if (isTimeOver && IsAtHome && !IsUnderWay)
        {
            // Before anybody here says hello and asks what to play.
            ShowTimeUpPanel();
            LetSleep();
        }
    }

    private void Count()
    {
        playTimeToday += Clock.Delta;
        saveTimer += Clock.Delta;
        if (playTimeToday >= dailyLimit)
        {
            SavePlayTime(Scenes.Active);
            PlayTime.IsOver = isTimeOver = true;
            isActive = false;
        }
        else if (saveTimer >= saveInterval)
        {
            SavePlayTime(Scenes.Active);
        }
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

    /// <summary>The time is over, and the child is still about something.</summary>
    private void SeeOff()
    {
        sinceOver += Clock.Delta;
        pause = Touches.AreAtRest && !Find.All<FilmPlayer>().Any(film => film.IsPlaying) ? pause + Clock.Delta : 0;
        var isStop = IsAtHome || Find.First<INaturalStop>() is not null;
        var isQuiet = Sounds.Said is null;
        var isLate = sinceOver > LongestGame + LastMinute && (isStop || Catalogue.Has(currentScene));
        if ((isStop && isQuiet && (!IsUnderWay || pause > LongestPause))
            || (isLate && ((isQuiet && Touches.AreAtRest) || sinceOver > LongestGame + LastMinute + LongestStroke)))
        {
            EndDay();
        }
        else if (sinceOver > LongestGame && isQuiet && !hasSaidSoon && !isStop)
        {
            hasSaidSoon = true;
            (Get<AudioSource>() ?? Object.Add<AudioSource>()).Play(soon);
        }
    }

    /// <summary>Under the evening everything sleeps: no film goes on, and nobody calls to play.</summary>
    private void LetSleep()
    {
        if (!spawnedPanel.Exists())
        {
            return;
        }
        Desktop.KeepAwake = false;
        foreach (var thing in Scenes.Active.Roots)
        {
            if (thing != spawnedPanel && !thing.GetBelow<Camera>().Any())
            {
                thing.ActiveSelf = false;
            }
        }
    }
}
