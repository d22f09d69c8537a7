namespace Velundra.Kit;

/// <summary>The last steps that all won games share.</summary>
internal static class GameEnd
{
    /// <summary>The star is paid. From here on the way leads over the celebration, and no hint disturbs it.</summary>
    public static void Begin()
    {
        TimeLimitTimer.Instance?.LetCelebrate();
        if (Find.Named("ExitePrefabs") is { } exits)
        {
            exits.ActiveSelf = false;
        }
        else
        {
            Log.Warn("The scene has no ExitePrefabs to hide");
        }
        Find.First<StageStars>()?.Leave();
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        Speech.Celebrate();
    }

    /// <summary>The child chooses, or goes back where nothing is offered. Whom the town has sent is awaited there with a reward.</summary>
    public static void ShowWhatIsNext()
    {
        if (SceneFlowManager.Instance?.LeadBack() == true)
        {
            return;
        }
        if (Day.IsRowJustFilled || PlayTime.IsOver)
        {
            // Who only ever chose the next game would never learn of the gift. And nothing new begins when the day's play is over.
            ReturnProtocol.LoadDefaultCategoryScene();
            return;
        }
        if ((Find.First<GameSuggestionList>(inactive: true) ?? (Component?)Find.First<NextGameScreen>(inactive: true)) is { } overlay)
        {
            Open(overlay.Object);
        }
        else
        {
            ReturnProtocol.LoadSavedScene();
        }
    }

    /// <summary>The game has its own shape, what comes after it that of the window: behind the curtain one becomes the other.</summary>
    private static void Open(SceneObject overlay)
    {
        if (Screen.FitsWindow || Find.First<SceneManagerCustom>()?.curtain is not { } curtain)
        {
            overlay.ActiveSelf = true;
            return;
        }
        curtain.Close(null, () =>
        {
            Screen.FitWindow();
            overlay.ActiveSelf = true;
            // It need not come softly, and the party has not this shape.
            overlay.Get<Group>()?.StopTweens();
            overlay.Get<Group>()?.Alpha = 1;
            return false;
        });
    }
}
