namespace Velundra.Spare;

/// <summary>The makers' own log of events, for whatever their other services do not count.</summary>
public sealed class VAVAnalytics : Component
{
    public void LogEvent(string eventName, IEnumerable<KeyValuePair<string, object?>> eventData) =>
        DataServer.Queue.Add(new Report("/game_analytics/logEvent.php", EventJson.Write(new OrderedDictionary<string, object?>
        {
            ["userId"] = UserIdentityService.UserId,
            ["eventName"] = eventName,
            ["eventData"] = eventData,
        })));
}

/// <summary>Logs one event as a sample, to see whether the log works.</summary>
public sealed class TestAnalytics : Component
{
    protected override void OnStart()
    {
        if (Find.First<VAVAnalytics>() is not { } log)
        {
            Log.Error("VAVAnalytics object not found in the scene!");
            return;
        }
        log.LogEvent("LevelCompleted", new OrderedDictionary<string, object?>
        {
            ["level"] = 10,
            ["score"] = 2500,
            ["timeTaken"] = 120,
            ["playerName"] = "PlayerOne",
        });
    }
}

/// <summary>Buttons that send one design event each, to see whether they arrive.</summary>
public sealed class Checkgame : Component
{
    public void NewEvenets(string text) => DesignEvents.Send(text);

    public void kidCutscene() => DesignEvents.Send("kidCutscene");

    public void familyCutscene() => DesignEvents.Send("familyCutscene");

    public void boyMembers() => DesignEvents.Send("boyuser");

    public void GirlsMembers() => DesignEvents.Send("Girlsuser");

    public void twoyears() => DesignEvents.Send("twoyears");

    public void Threetofouryears() => DesignEvents.Send("Threetofouryears");

    public void Fivetosixyears() => DesignEvents.Send("Fivetosixyears");

    public void AboveSevenyears() => DesignEvents.Send("AboveSevenyears");

    public void sda()
    {
        UserDataSender.Instance?.TrackHeatmapClick(1, "Level1");
        UserDataSender.Instance?.FlushHeatmap();
    }

    protected override void OnStart() => DesignEvents.Send("debug:force_custom_dimension");
}
