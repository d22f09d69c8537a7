namespace Velundra.Ui;

/// <summary>From a child's scene to the grown-ups' side, past their gate. Who comes back from there is still at hand for a moment, and may be asked something.</summary>
public sealed class GrownUpsDoor : Component
{
    private const float StaysAtHand = 3;

    /// <summary>It stands on the notice that the day's play time is over.</summary>
    public bool isTimeLimitMode;

    public void Knock()
    {
        PostHogClient.Track("on_parents_panel_button_clicked");
        ParentGateController.Ask(null, isTimeLimitMode);
    }

    /// <summary>The app fills the screen, and no child shall close it by chance.</summary>
    public void CloseApp() => Game.Quit();

    protected override void OnStart() => CallLater(() => CafeBazaarReview.CanShowReview = false, StaysAtHand);

    protected override void OnDisable() => CafeBazaarReview.CanShowReview = false;
}
