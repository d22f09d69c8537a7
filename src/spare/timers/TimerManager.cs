namespace Velundra.Spare;

/// <summary>Shows one thing while the child waits, and a surprise out of several when the countdown is over.</summary>
public sealed class TimerManager : StoredCountdown
{
    public SceneObject? beforeTimerObject;
    public SceneObject[] afterTimerObjects = [];
    public Label? uiText;
    public Label? tmpText;

    public void ShowBeforeTimerObject()
    {
        beforeTimerObject.Switch(true);
        HidePrizes();
    }

    public void ShowRandomAfterTimerObject()
    {
        beforeTimerObject.Switch(false);
        HidePrizes();
        if (afterTimerObjects.Length > 0)
        {
            Chance.Pick(afterTimerObjects).Switch(true);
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
            prize.Switch(false);
        }
    }
}
