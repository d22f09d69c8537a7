namespace Velundra.Games.Art.Drawing;

/// <summary>Zumi's camera looks in now and then and offers to take a picture; a tap takes it.</summary>
public sealed class ScreenshotPromptButton : Component
{
    public ToolPanel panel = null!;
    public Art_ScreenShot camera = null!;
    public VoiceManager_Art voice = null!;
    public float firstDelay = 5;
    public float repeatDelayMin = 12;
    public float repeatDelayMax = 20;
    public float visibleTime = 4;

    private Routine? routine;

    /// <summary>From now on it comes, as soon as there is something to take a picture of.</summary>
    public void StartPrompt(Func<bool> isWorthIt)
    {
        StopPrompt();
        routine = Run(PromptRoutine(isWorthIt));
    }

    public void StopPrompt()
    {
        Stop(routine);
        panel.Hide();
    }

    protected override void OnClick(Touch touch)
    {
        if (panel.isVisible)
        {
            panel.Hide();
            camera.TakeScreenshot();
        }
    }

    private IEnumerator<Wait> PromptRoutine(Func<bool> isWorthIt)
    {
        yield return Wait.Seconds(firstDelay);
        while (true)
        {
            yield return Wait.Until(isWorthIt);
            panel.Show();
            voice.PlayScreenshotDialog();
            var end = Clock.Now + visibleTime;
            yield return Wait.Until(() => Clock.Now >= end || !panel.isVisible);
            panel.Hide();
            yield return Wait.Seconds(Chance.Range(repeatDelayMin, repeatDelayMax));
        }
    }
}
