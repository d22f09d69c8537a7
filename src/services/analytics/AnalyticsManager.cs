/*
 * Stamps what happens in games with the current session and passes it to PostHogClient, which
 * queues it. The session and the last game, screen and activity are static, so callers need no
 * reference to the component. The component itself starts the delivery of five queues and turns
 * pause, return and quit into ends and starts of sessions. Begin has to run first, or reports
 * about games are dropped.
 */
namespace Velundra.Services;

/// <summary>
/// Games tell here how they are played, and the app when somebody sits down to it and leaves. Lives as long as the app;
/// without it, as in a test, games report nothing.
/// </summary>
public sealed class AnalyticsManager : Component
{
    /// <summary>
    /// In UTC, so a change of time zone or to summer time doesn't alter a session's length.
    /// </summary>
    private DateTime sessionStartTime;

    public static AnalyticsManager? Instance { get; private set; }

    public static string CurrentSessionId { get; private set; } = "";

    public static string? LastGameName { get; private set; }

    /// <summary>
    /// Stays -1 until a game has reported.
    /// </summary>
    public static int LastGameIndex { get; private set; } = -1;

    public static string LastScreen { get; private set; } = "";

    public static string LastActivity { get; private set; } = "";

    private static bool IsThere => Instance.Exists();

    /// <summary>Called once, when the app's window is there.</summary>
    public static void Begin()
    {
        var reports = new SceneObject("Reports");
        Scenes.Keep(reports);
        reports.Add<AnalyticsManager>();
        reports.Add<SceneStayTracker>();
        reports.Add<UserDataSender>();
        reports.Add<Notification_Manager>();
    }

    public static void TrackGameStarted(string gameName, int gameIndex) => Track("game_started", gameName, gameIndex);

    public static void TrackGameFinished(string gameName, int gameIndex, float timeSpentSeconds) =>
        Track("game_finished", gameName, gameIndex,
            ("completed", true), ("time_spent", Whole(timeSpentSeconds)), ("progress_percent", 100));

    /// <summary>The child held the way out.</summary>
    public static void TrackGameExit(string gameName, int gameIndex, float progressPercent, float timeSpentSeconds) =>
        Track("game_exit_button", gameName, gameIndex,
            ("progress_percent", Whole(progressPercent)), ("time_spent", Whole(timeSpentSeconds)), ("exit_reason", "button"));

    /// <summary>The window was closed or put away in the middle of a game.</summary>
    public static void TrackAppClosed(
        string gameName = "", int? gameIndex = null, float? progressPercent = null, float? timeSpentSeconds = null)
    {
        if (IsThere)
        {
            (string, object? Value)[] known =
            [
                ("game_name", gameName == "" ? null : gameName), ("game_index", gameIndex),
                ("progress_percent", Whole(progressPercent)), ("time_spent", Whole(timeSpentSeconds)),
            ];
            // What is unknown is left out, not sent as null: with only a progress of 41.6, the
            // report holds the session, the reason and a progress_percent of 42.
            PostHogClient.Track("app_closed",
                [("session_id", CurrentSessionId), ("exit_reason", "app_closed"), .. known.Where(one => one.Value is not null)]);
        }
    }

    /// <summary>
    /// Doesn't ask for the component: before Begin the session is empty and the last game null.
    /// </summary>
    public static void TrackParentPanelViewed() => PostHogClient.Track("parent_panel_viewed",
        ("last_game", LastGameName), ("last_screen", LastScreen), ("last_activity", LastActivity),
        ("session_id", CurrentSessionId));

    public static void SetActivity(string activity) => LastActivity = activity;

    public static void SetLastScreen(string screen) => LastScreen = screen;

    protected override void OnCreate()
    {
        // Static values outlast a component, so a new one clears what an earlier one left.
        Instance = this;
        (LastGameName, LastGameIndex, LastScreen, LastActivity) = (null, -1, "", "");
        StartNewSession();
        // Each queue has a loop of its own, so a service in trouble slows only its own reports.
        // Without these loops reports would just pile up until the oldest are dropped.
        Run(PostHogClient.Queue.Deliver());
        Run(DesignEvents.Queue.Deliver());
        Run(AdTraceManager.Queue.Deliver());
        Run(AnalyticsClient.Queue.Deliver());
        Run(DataServer.Queue.Deliver());
    }

    /// <summary>
    /// Coming back opens a session with a new id, while the last game, screen and activity stay.
    /// </summary>
    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            TrackSessionEnd();
        }
        else
        {
            StartNewSession();
        }
    }

    /// <summary>
    /// Both reports are only queued here; what isn't delivered before the end waits in the reports'
    /// file.
    /// </summary>
    protected override void OnQuit()
    {
        TrackSessionEnd();
        DesignEvents.Send("game_exit_app");
    }

    private static void Track(string eventName, string gameName, int gameIndex, params (string, object?)[] properties)
    {
        if (IsThere)
        {
            (LastGameName, LastGameIndex) = (gameName, gameIndex);
            PostHogClient.Track(eventName,
                [("session_id", CurrentSessionId), ("game_name", gameName), ("game_index", gameIndex), .. properties]);
        }
    }

    /// <summary>Halves go to the even neighbour.</summary>
    private static int? Whole(double? value) => value is { } number ? (int)Math.Round(number) : null;

    /// <summary>
    /// The id changes before the report is made, since session_start already carries the new one.
    /// An unknown age goes as 0.
    /// </summary>
    private void StartNewSession()
    {
        CurrentSessionId = Guid.NewGuid().ToString();
        sessionStartTime = Clock.Time.ToUniversalTime();
        PostHogClient.Track("session_start",
            ("session_id", CurrentSessionId), ("device_type", ""), ("age", ChildProfile.AgeGroup ?? 0));
    }

    /// <summary>
    /// A clock that was set back gives 0, not a negative length; 90.5 seconds become 90.
    /// </summary>
    private void TrackSessionEnd() => PostHogClient.Track("session_end",
        ("session_id", CurrentSessionId), ("session_length", Whole(Math.Max(0, (Clock.Time.ToUniversalTime() - sessionStartTime).TotalSeconds))));
}
