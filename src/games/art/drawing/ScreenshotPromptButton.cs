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

    /// <summary>From now on it comes whenever there is something new to take a picture of.</summary>
    public void StartPrompt(GpuDrawingCanvas board)
    {
        StopPrompt();
        routine = Run(PromptRoutine(board));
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

    private IEnumerator<Wait> PromptRoutine(GpuDrawingCanvas board)
    {
        yield return Wait.Seconds(firstDelay);
        var seen = 0;
        while (true)
        {
            yield return Wait.Until(() => board.Strokes > seen && !board.Fingers.IsPainting);
            seen = board.Strokes;
            if (camera.IsBlank(board))
            {
                continue;
            }
            panel.Show();
            voice.PlayScreenshotDialog(() => !panel.isVisible);
            // Whoever listens to the end still finds it there.
            for (var left = visibleTime; left > 0 && panel.isVisible; left -= Sounds.Said is null ? Clock.Delta : 0)
            {
                yield return Wait.Frame;
            }
            panel.Hide();
            yield return Wait.Seconds(Chance.Range(repeatDelayMin, repeatDelayMax));
        }
    }
}
