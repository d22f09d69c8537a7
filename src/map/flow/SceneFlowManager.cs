using Velundra.App;

namespace Velundra.Map.Flow;

/// <summary>Leads from the map into games and back; it lives on while they are played.</summary>
public sealed class SceneFlowManager : Component
{
    public string mapSceneName = "Map";

    [NotInScene]
    public static SceneFlowManager? Instance { get; private set; }

    /// <summary>A game that was opened from the map is running.</summary>
    [NotInScene]
    public bool shouldReturnToMapOnManualExit;

    /// <summary>The child left a game before it was won: no task is done.</summary>
    public void NotifyMiniGameExit()
    {
        Log.Info("The child left a game of the map");
        shouldReturnToMapOnManualExit = false;
    }

    public void ReturnToMapAfterManualMiniGameExit()
    {
        if (!shouldReturnToMapOnManualExit)
        {
            Log.Warn("No game of the map is running");
            return;
        }
        NotifyMiniGameExit();
        if (Scenes.CanLoad(mapSceneName))
        {
            Scenes.Load(mapSceneName);
        }
        else
        {
            ReturnProtocol.LoadDefaultCategoryScene();
        }
    }

    protected override void OnCreate()
    {
        if (Instance.Exists() && Instance != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
    }
}
