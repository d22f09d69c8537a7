namespace Velundra.Services;

/// <summary>For games whose end is not the common one: tells the town how a game that it sent the child to has ended.</summary>
[InBundles]
public sealed class MiniGameCompletionReporter : Component
{
    private bool hasCompletedSuccessfully;

    public void CompleteSuccess()
    {
        if (!hasCompletedSuccessfully)
        {
            hasCompletedSuccessfully = true;
            End(isWon: true);
        }
    }

    public void CompleteFail() => End(isWon: false);

    private static void End(bool isWon)
    {
        if (SceneFlowManager.Instance is not { shouldReturnToMapOnManualExit: true } flow)
        {
            return;
        }
        if (isWon)
        {
            flow.GameWon();
        }
        else
        {
            flow.GameLost();
        }
        // Home, where the day's play is over.
        ReturnProtocol.LoadSavedScene();
    }
}
