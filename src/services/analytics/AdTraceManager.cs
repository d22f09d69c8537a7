namespace Velundra.Services;

/// <summary>Tells the service that knows where guests came from what they did: each deed has a token.</summary>
public static class AdTraceManager
{
    internal static EventQueue Queue { get; } = new("attribution_queue", "attribution");

    public static void TrackEvent(string eventToken)
    {
        if (eventToken == "")
        {
            Log.Warn("AdTrace Event Token is empty!");
        }
        else if (Queue.IsOn)
        {
            Queue.Add(EventJson.Write(new OrderedDictionary<string, object?>
            {
                ["app_token"] = Settings.Text("attribution.key"),
                ["user_id"] = UserIdentityService.UserId,
                ["event_token"] = eventToken,
            }));
        }
    }
}
