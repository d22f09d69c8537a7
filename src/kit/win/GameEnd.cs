using Velundra.App;

namespace Velundra.Kit;

/// <summary>The last steps that all won games share.</summary>
internal static class GameEnd
{
    /// <summary>From here on the way leads over the celebration, and no hint disturbs it.</summary>
    public static void HideExits()
    {
        if (Find.Named("ExitePrefabs") is { } exits)
        {
            exits.ActiveSelf = false;
        }
        else
        {
            Log.Warn("The scene has no ExitePrefabs to hide");
        }
        Find.Named<HandTutorial>("HandTutorial")?.PauseTutorial();
    }

    /// <summary>The win is marked for the hub; then the child chooses, or goes back where nothing is offered.</summary>
    public static void ShowWhatIsNext()
    {
        ReturnProtocol.MarkWon();
        if (Find.First<GameSuggestionList>(inactive: true) is { } overlay)
        {
            overlay.Object.ActiveSelf = true;
        }
        else
        {
            ReturnProtocol.LoadSavedScene();
        }
    }
}
