namespace Velundra.Analytics;

/// <summary>Counts what is chosen in the hubs, by names built of fixed parts. No service is set up yet, so nothing leaves the machine.</summary>
public static class GameAnalytics
{
    public static void NewDesignEvent(string id) => Log.Info(id);
}
