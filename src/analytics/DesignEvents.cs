using Velundra.App;

namespace Velundra.Analytics;

/// <summary>A second service counts how often something happens. All it gets is names, their parts joined by colons.</summary>
public static class DesignEvents
{
    internal static EventQueue Queue { get; } = new("design_event_queue", "design-events");

    /// <summary>The family's id where there is one, else that of the installation.</summary>
    public static string UserId => Store.Text("user_id") is { Length: > 0 } id ? id : PostHogClient.DistinctId;

    public static void Send(string name)
    {
        if (Queue.IsOn)
        {
            Queue.Add(EventJson.Write(new OrderedDictionary<string, object?>
            {
                ["key"] = Settings.Text("design-events.key"),
                ["user_id"] = UserId,
                ["build"] = Edition.Version,
                ["event"] = name,
            }));
        }
    }
}
