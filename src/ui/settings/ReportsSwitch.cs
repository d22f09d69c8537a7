namespace Velundra.Ui;

/// <summary>Shows a family what the app tells its makers, line by line, and lets it say no.</summary>
public sealed class ReportsSwitch : Component
{
    public Animator? switchAnimator;

    /// <summary>One line of the list; the others are made like it.</summary>
    public Label? line;

    /// <summary>The list with its switch, and what stands there in an edition that sends none.</summary>
    public SceneObject? told;
    public SceneObject? none;

    public void Toggle()
    {
        Reports.AreAllowed = !Reports.AreAllowed;
        Show();
    }

    protected override void OnStart()
    {
        told.Switch(Reports.HaveAddress);
        none.Switch(!Reports.HaveAddress);
        Show();
        if (line is null)
        {
            return;
        }
        foreach (var text in Reports.List)
        {
            var copy = line.Object.Copy(line.Object.Parent);
            copy.Need<Label>().Text = text;
            copy.ActiveSelf = true;
        }
    }

    private void Show() => switchAnimator?.Trigger(Reports.AreAllowed ? "ON" : "OFF");
}
