using System.Globalization;

namespace Velundra.Services;

/// <summary>What happens in the app, told to its makers: every screen, game and service reports here.</summary>
public static class PostHogClient
{
    /// <summary>The service knows the machine by a number of its own.</summary>
    private const string UserIdKey = "ph_distinct_id";

    internal static EventQueue Queue { get; } = new("ph_event_queue", "events", "/capture/");

    public static string DistinctId => UserIdentityService.Kept(UserIdKey);

    /// <summary>Costs a moment: the report is sent when its turn has come.</summary>
    public static void Track(string eventName, params (string Key, object? Value)[] properties)
    {
        if (!Queue.IsOn)
        {
            return;
        }
        var all = new OrderedDictionary<string, object?>
        {
            ["distinct_id"] = DistinctId,
            ["$timestamp"] = Clock.Time.ToUniversalTime().ToString("yyyy-MM-dd'T'HH:mm:ss.fffffff'Z'", CultureInfo.InvariantCulture),
            ["platform"] = Edition.Platform,
            ["app_version"] = Edition.Version,
            ["gateway"] = Settings.Text("events.gateway"),
        };
        foreach (var (key, value) in properties)
        {
            all[key] = value;
        }
        Queue.Add(EventJson.Write(new OrderedDictionary<string, object?>
        {
            ["api_key"] = Settings.Text("events.key"),
            ["event"] = eventName,
            ["properties"] = all,
        }));
    }
}
