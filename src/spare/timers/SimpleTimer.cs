namespace Velundra.Spare;

/// <summary>Shows some things and hides others when the countdown is over.</summary>
public sealed class SimpleTimer : StoredCountdown
{
    public Label? timerText;
    public SceneObject[] objectsToShowAfterTimer = [];
    public SceneObject[] objectsToHideAfterTimer = [];

    public void ShowObjectsAfterTimer()
    {
        foreach (var thing in objectsToShowAfterTimer)
        {
            thing.Switch(true);
        }
        foreach (var thing in objectsToHideAfterTimer)
        {
            thing.Switch(false);
        }
    }

    public void SetTimerText(string text)
    {
        if (timerText.Exists())
        {
            timerText.Text = text;
        }
    }

    protected override void ShowTime(string text) => SetTimerText(text);

    protected override void ShowEnd() => ShowObjectsAfterTimer();
}
