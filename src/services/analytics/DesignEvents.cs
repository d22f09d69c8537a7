namespace Velundra.Services;

/// <summary>A second service counts how often something happens. All it gets is names, their parts joined by colons.</summary>
public static class DesignEvents
{
    internal static EventQueue Queue { get; } = new("design_event_queue", "design-events");

    public static void Send(string name)
    {
        if (Queue.IsOn)
        {
            Queue.Add(EventJson.Write(new OrderedDictionary<string, object?>
            {
                ["key"] = Settings.Text("design-events.key"),
                ["user_id"] = UserIdentityService.UserId,
                ["build"] = Edition.Version,
                ["event"] = name,
            }));
        }
    }
}
