namespace Velundra.Ui;

/// <summary>Whether the family wants to be reminded.</summary>
public sealed class RemindersSwitch : Component
{
    public Animator? switchAnimator;

    public void Toggle()
    {
        Notices.AreAllowed = !Notices.AreAllowed;
        Show();
    }

    protected override void OnStart() => Show();

    private void Show() => switchAnimator?.Trigger(Notices.AreAllowed ? "ON" : "OFF");
}
