namespace Velundra.Services;

/// <summary>Counts which games are chosen, played to their end and left early.</summary>
public static class StarloomAnalytics
{
    private const string Completed = "game_completed";
    private const string Exited = "game_exited";

    public static void TrackGameClick(string gameId) => DesignEvents.Send($"game_click:{gameId}");

    public static void TrackClickSection(string section) => DesignEvents.Send($"section_click:{section}");

    public static void TrackGameCompleted() => Count(Completed);

    public static void TrackGameExited() => Count(Exited);

    public static void TrackGameCompletedAndMarkResult()
    {
        TrackGameCompleted();
        ReturnProtocol.MarkWon();
    }

    /// <summary>Which share of its plays came to an end, from 0 to 1. Without a name the present scene is meant.</summary>
    public static float GetCompletionRatio(string sceneName = "")
    {
        var scene = sceneName == "" ? Scenes.Active.Name : sceneName;
        float completed = Store.Int($"{Completed}_{scene}");
        var all = completed + Store.Int($"{Exited}_{scene}");
        return all == 0 ? 0 : completed / all;
    }

    public static void IncrementPrefixedCount(string prefix, string sceneName) =>
        Store.Set(prefix + sceneName, Store.Int(prefix + sceneName) + 1);

    private static void Count(string what)
    {
        DesignEvents.Send($"{what}:{Scenes.Active.Name}");
        IncrementPrefixedCount(what + "_", Scenes.Active.Name);
    }
}
