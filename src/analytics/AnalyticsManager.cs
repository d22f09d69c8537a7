namespace Velundra.Analytics;

/// <summary>What the app's makers learn about games. No service is set up yet, so nothing leaves the machine.</summary>
public static class AnalyticsManager
{
    public static void TrackGameExit(string gameName, int gameIndex, float progressPercent, float timeSpentSeconds) =>
        Log.Info($"Left {gameName} {gameIndex} at {progressPercent:0} % after {timeSpentSeconds:0} s");

    public static void TrackGameStarted(string gameName, int gameIndex) => Log.Info($"Started {gameName} {gameIndex}");

    public static void TrackGameFinished(string gameName, int gameIndex, float timeSpentSeconds) =>
        Log.Info($"Finished {gameName} {gameIndex} after {timeSpentSeconds:0} s");

    public static void TrackAppClosed(
        string gameName = "", int? gameIndex = null, float? progressPercent = null, float? timeSpentSeconds = null) =>
        Log.Info($"Closed during {gameName} {gameIndex} at {progressPercent:0} % after {timeSpentSeconds:0} s");
}
