namespace Velundra.Services;

/// <summary>For games whose end is not the common one: tells the town how a game that it sent the child to has ended.</summary>
public sealed class MiniGameCompletionReporter : Component
{
    private bool hasCompletedSuccessfully;

    public void CompleteSuccess()
    {
        if (!hasCompletedSuccessfully)
        {
            hasCompletedSuccessfully = true;
            SceneFlowManager.Instance?.GameWon();
            SceneFlowManager.Instance?.LeadBack();
        }
    }

    public void CompleteFail() => SceneFlowManager.Instance?.GameLost();
}
