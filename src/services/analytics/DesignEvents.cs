namespace Velundra.Services;

/// <summary>A second service counts how often something happens. All it gets is names, their parts joined by colons, and now and then a number.</summary>
public static class DesignEvents
{
    internal static EventQueue Queue { get; } = new("design_event_queue", "design-events");

    public static void Send(string name, int? value = null)
    {
        if (!Queue.IsOn)
        {
            return;
        }
        var told = new OrderedDictionary<string, object?>
        {
            ["key"] = Settings.Text("design-events.key"),
            ["user_id"] = UserIdentityService.UserId,
            ["build"] = Edition.Version,
            ["event"] = name,
        };
        if (value is not null)
        {
            told["value"] = value;
        }
        Queue.Add(EventJson.Write(told));
    }
}
