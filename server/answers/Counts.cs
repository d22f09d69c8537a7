namespace Velundra.StandIn;

/// <summary>What only is counted: events, where guests came from, the app's own log.</summary>
internal static class Counts
{
    public static void AddTo(Server server)
    {
        foreach (var path in (string[])["/capture/", "/design-events", "/attribution"])
        {
            server.Add(path, _ => Answer.Json(new { status = 1 }));
        }
        server.Add("/game_analytics/logEvent.php", _ => Answer.Text("ok"));
    }
}
