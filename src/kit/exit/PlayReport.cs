namespace Velundra.Kit;

/// <summary>
/// How a play went, for the app's makers: begun, finished, or interrupted by putting the app away. A game adds it where it begins and keeps its
/// progress up to date; when the child holds the way out, that reports the rest.
/// </summary>
public sealed class PlayReport : Component
{
    private string gameName = "";
    private int gameIndex;
    private HoldButton? exit;
    private bool isFinished;
    private float secondsBefore;

    /// <summary>From 0 to 100.</summary>
    [NotInScene]
    public float Progress
    {
        get;
        set
        {
            field = value;
            exit?.progressPercent = value;
        }
    }

    private float Seconds => secondsBefore + TimeSpentManager.Seconds;

    public static PlayReport Begin(Component game, string gameName, int gameIndex, HoldButton? exit)
    {
        // Of several plays in a scene only the last can be interrupted.
        game.Object.Get<PlayReport>()?.Destroy();
        var report = game.Object.Add<PlayReport>();
        (report.gameName, report.gameIndex, report.exit) = (gameName, gameIndex, exit);
        if (exit is not null)
        {
            (exit.gameName, exit.gameIndex) = (gameName, gameIndex);
            // Whoever begins anew in the same scene needs it again: the star has hidden it.
            exit.Object.Parent.Switch(true);
        }
        AnalyticsManager.TrackGameStarted(gameName, gameIndex);
        return report;
    }

    /// <summary>For a game that takes it along into its next scene, where the time is counted from 0.</summary>
    public void GoOn() => secondsBefore = Seconds;

    /// <summary>Once for each play.</summary>
    public void Finish()
    {
        if (!isFinished)
        {
            isFinished = true;
            AnalyticsManager.TrackGameFinished(gameName, gameIndex, Seconds);
        }
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            TellInterrupted();
        }
    }

    protected override void OnQuit()
    {
        if (!Game.IsPaused)
        {
            TellInterrupted();
        }
    }

    private void TellInterrupted()
    {
        if (exit is not { isExitingGame: true })
        {
            AnalyticsManager.TrackAppClosed(gameName, gameIndex, Progress, Seconds);
        }
    }
}
