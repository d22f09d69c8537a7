namespace Velundra.Spare;

/// <summary>Waits for the first game whose end is not the common one: tells the town how a game that it sent the child to has ended.</summary>
[InBundles]
public sealed class MiniGameCompletionReporter : Component
{
    private bool hasCompletedSuccessfully;

    public void CompleteSuccess()
    {
        if (!hasCompletedSuccessfully && Town is { } town)
        {
            hasCompletedSuccessfully = true;
            town.GameWon();
            LeadBack();
        }
    }

    public void CompleteFail()
    {
        if (Town is { } town)
        {
            town.GameLost();
            LeadBack();
        }
    }

    private static SceneFlowManager? Town => SceneFlowManager.Instance is { shouldReturnToMapOnManualExit: true } flow ? flow : null;

    /// <summary>To the town; home, where the day's play is over.</summary>
    private static void LeadBack() => ReturnProtocol.LoadSavedScene();
}
