namespace Velundra.Ui;

/// <summary>Shows one thing while the child waits, and a surprise out of several when the countdown is over.</summary>
public sealed class TimerManager : StoredCountdown
{
    public SceneObject? beforeTimerObject;
    public SceneObject[] afterTimerObjects = [];
    public Label? uiText;
    public Label? tmpText;

    public void ShowBeforeTimerObject()
    {
        Show(beforeTimerObject, true);
        HidePrizes();
    }

    public void ShowRandomAfterTimerObject()
    {
        Show(beforeTimerObject, false);
        HidePrizes();
        if (afterTimerObjects.Length > 0)
        {
            Show(Chance.Pick(afterTimerObjects), true);
        }
    }

    public void SetText(string text)
    {
        foreach (var label in new[] { uiText, tmpText })
        {
            if (label.Exists())
            {
                label.Text = text;
            }
        }
    }

    protected override void ShowTime(string text) => SetText(text);

    protected override void ShowEnd() => ShowRandomAfterTimerObject();

    protected override void ShowWaiting() => ShowBeforeTimerObject();

    private void HidePrizes()
    {
        foreach (var prize in afterTimerObjects)
        {
            Show(prize, false);
        }
    }
}
