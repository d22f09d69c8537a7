namespace Velundra.Kit;

/// <summary>The road out of a game that was not won.</summary>
internal static class WayBack
{
    /// <param name="sceneToLoadKey">Where the store keeps the scene to go back to; none leads to the hub.</param>
    public static void Take(string? sceneToLoadKey)
    {
        if (SceneFlowManager.Instance is { shouldReturnToMapOnManualExit: true, IsAwaited: false } flow && flow.Exists() && !PlayTime.IsOver)
        {
            // The map has to know that its task was not done before any hub opens.
            flow.ReturnToMapAfterManualMiniGameExit();
        }
        else if (sceneToLoadKey is null)
        {
            ReturnProtocol.LoadDefaultCategoryScene();
        }
        else
        {
            ReturnProtocol.LoadSavedScene(sceneToLoadKey);
        }
    }
}
