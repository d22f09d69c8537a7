namespace Velundra.Ui;

/// <summary>From a child's scene to the grown-ups' side, past their gate. Until that side is there, it leads to what the family wants to hear.</summary>
[NotInBundles]
public sealed class GrownUpsDoor : Component
{
    public void Knock()
    {
        if (Scenes.Active.IsJustOpen)
        {
            return;
        }
        PostHogClient.Track("on_parents_panel_button_clicked");
        ParentGateController.Ask(ParentsSide.IsThere ? null : () => Run(ShowSettings()));
    }

    /// <summary>The app fills the screen, and no child shall close it by chance.</summary>
    public void CloseApp() => Game.Quit();

    protected override void OnDisable() => CafeBazaarReview.CanShowReview = false;

    /// <summary>Who has finished with them is still there, and may be asked something.</summary>
    private static IEnumerator<Wait> ShowSettings()
    {
        var settings = Scenes.Put("FamilySettings");
        yield return Wait.Until(() => !settings.Exists());
        CafeBazaarReview.CanShowReview = true;
        yield return Wait.Seconds(1);
        CafeBazaarReview.CanShowReview = false;
    }
}
