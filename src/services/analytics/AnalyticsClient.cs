namespace Velundra.Services;

/// <summary>Reports the steps of the family's first questions, to a project of their own. A scene that asks holds one.</summary>
public sealed class AnalyticsClient : Component
{
    /// <summary>These projects know the machine by a number of its own.</summary>
    private const string UserIdKey = "analytics_user_id";
    private static readonly string[] Keys = ["events.first-steps-key", "events.key", "events.third-key"];

    /// <summary>0 for the first steps, 1 for the app's common project, 2 for a third.</summary>
    public int activeProject;

    public static AnalyticsClient? Instance { get => Only<AnalyticsClient>.Here; private set => Only<AnalyticsClient>.Here = value; }

    /// <summary>Pictures of the screen are large.</summary>
    internal static EventQueue Queue { get; } = new("analytics_queue", "events", "/capture/", 1_000_000, pace: 5);

    private string ApiKey
    {
        get
        {
            if (activeProject < 0 || activeProject >= Keys.Length)
            {
                Log.Warn("Invalid project index! Defaulting to 0.");
                activeProject = 0;
            }
            return Settings.Text(Keys[activeProject]);
        }
    }

    public static void TrackEvent(string eventName, params (string Key, object? Value)[] properties)
    {
        if (Instance.Exists() && Queue.IsOn)
        {
            var all = new OrderedDictionary<string, object?>
            {
                ["distinct_id"] = UserIdentityService.Kept(UserIdKey),
                ["platform"] = "cafebazar",
                ["app_version"] = Edition.Version,
            };
            foreach (var (key, value) in properties)
            {
                all[key] = value;
            }
            Queue.Add(EventJson.Write(new OrderedDictionary<string, object?> { ["api_key"] = Instance!.ApiKey, ["event"] = eventName, ["properties"] = all }));
        }
    }

    protected override void OnCreate() => Instance = this;
}
