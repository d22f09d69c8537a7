namespace Velundra.Services;

/// <summary>
/// Leads from the town into games and back; it lives on while they are played. Games and their frame know only this
/// much of it: the town brings the one that knows its tasks.
/// </summary>
public class SceneFlowManager : Component
{
    public string mapSceneName = "Map";

    /// <summary>The one that lives; null where no town was visited.</summary>
    [NotInScene]
    public static SceneFlowManager? Instance { get => Only<SceneFlowManager>.Here; private set => Only<SceneFlowManager>.Here = value; }

    public string MapSceneName => mapSceneName;

    /// <summary>A game that was opened from the map is running: whoever leaves it goes back there.</summary>
    public virtual bool shouldReturnToMapOnManualExit => false;

    /// <summary>A game that was opened for a task or in a house of the town is running.</summary>
    public virtual bool IsInMapMiniGameFlow => false;

    /// <summary>The town has sent the child into the running game, and that is won: in the town its reward waits, however long play goes on here.</summary>
    public virtual bool IsAwaited => false;

    /// <summary>The child left a game before it was won: no task is done.</summary>
    public virtual void NotifyMiniGameExit()
    {
    }

    public void ReturnToMapAfterManualMiniGameExit()
    {
        if (!shouldReturnToMapOnManualExit)
        {
            Log.Warn("No game of the map is running");
            return;
        }
        NotifyMiniGameExit();
        LoadMap();
    }

    /// <summary>The running game is won. Told by the game's end, the moment it happens.</summary>
    public virtual void GameWon()
    {
    }

    /// <summary>The running game has ended without a win.</summary>
    public virtual void GameLost()
    {
    }

    /// <summary>A game is over and the way leads on: takes the child back to the town if it came from there.</summary>
    /// <returns>False where the way leads to the hubs.</returns>
    public virtual bool LeadBack() => false;

    protected virtual void LoadMap() => Scenes.Load(mapSceneName);

    protected override void OnCreate()
    {
        if (Instance is not null && Instance != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
    }
}
