namespace Velundra.Analytics;

/// <summary>What the app's makers learn about games. No service is set up yet, so nothing leaves the machine.</summary>
public static class AnalyticsManager
{
    public static void TrackGameExit(string gameName, int gameIndex, float progressPercent, float timeSpentSeconds) =>
        Log.Info($"Left {gameName} {gameIndex} at {progressPercent:0} % after {timeSpentSeconds:0} s");
}
