namespace Velundra.Analytics;

/// <summary>Counts which games are played to their end.</summary>
public static class StarloomAnalytics
{
    public static void TrackGameCompleted() => IncrementPrefixedCount("game_completed_", Scenes.Active.Name);

    private static void IncrementPrefixedCount(string prefix, string sceneName) =>
        Store.Set(prefix + sceneName, Store.Int(prefix + sceneName) + 1);
}
