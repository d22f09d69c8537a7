namespace Velundra.Games.Art.Drawing;

/// <summary>
/// A picture for the family of what the child has painted, with its stickers and in its own proportions: it looks up from
/// below for a moment and lies in the computer's picture folder. The same, small, hangs on the string; and cut out, it flies.
/// </summary>
public sealed class Art_ScreenShot : Component
{
    private const int PreviewWidth = 800;

    public ScreenshotPreviewUI? previewUI;
    public PlacedLabelManager labelManager = null!;
    public ParticleSystem? screenshotParticle;
    public SoundClip? kept;
    public SoundClip? failed;

    /// <summary>In a corner of the saved picture.</summary>
    public Picture? watermarkTexture;

    /// <summary>How wide it is, as a share of the picture.</summary>
    public float widthPercent = 0.12f;
    public float watermarkOpacity = 0.8f;

    /// <summary>From the edges to the watermark, in pixels of the sheet.</summary>
    public int padding = 20;

    /// <summary>That of the board on the screen.</summary>
    [NotInScene]
    public GpuDrawingCanvas? drawingCanvas;

    private bool isTaking;

    public void TakeScreenshot()
    {
        if (!isTaking && drawingCanvas is not null)
        {
            Run(Capture(drawingCanvas));
        }
    }

    public bool IsBlank(GpuDrawingCanvas canvas) => canvas.Surface.IsBlank && !labelManager.IsOn(canvas);

    /// <summary>For the family; nothing of a sheet on which nothing is.</summary>
    public PaintingPrint? PrintWhole(GpuDrawingCanvas canvas) => IsBlank(canvas) ? null : Print(canvas, (int)canvas.Surface.Size.X);

    /// <summary>For the string.</summary>
    public Picture BuildPreviewTexture(GpuDrawingCanvas canvas)
    {
        using var print = Print(canvas, PreviewWidth, isMarked: false);
        return print.ToPicture();
    }

    /// <summary>For the sky: without the paper around it.</summary>
    public Picture BuildKite(GpuDrawingCanvas canvas)
    {
        using var print = Print(canvas, PreviewWidth, isMarked: false);
        return print.Without(canvas.outlineTexture is null ? null : canvas.Surface.AreaAround(new Vector2(3), 1)).ToPicture();
    }

    private PaintingPrint Print(GpuDrawingCanvas canvas, int width, bool isMarked = true)
    {
        var sheet = canvas.Surface.Size;
        var print = new PaintingPrint(sheet, width).Add(canvas.Surface.Copy());
        foreach (var label in labelManager.Labels)
        {
            if (label.canvas == canvas)
            {
                print.Add(label.texture, label.uv * sheet, label.sizeUV * sheet.Y);
            }
        }
        print.Add(canvas.outlineTexture);
        if (isMarked && watermarkTexture is { } mark)
        {
            var size = new Vector2(1, (float)mark.Height / mark.Width) * widthPercent * sheet.X;
            print.Add(mark, size / 2 + new Vector2(padding), size, watermarkOpacity);
        }
        return print;
    }

    private IEnumerator<Wait> Capture(GpuDrawingCanvas canvas)
    {
        isTaking = true;
        PaintingSFXManager.Play(SFXType.interact_camerasound);
        screenshotParticle?.Play();
        yield return Wait.EndOfFrame;
        var print = Print(canvas, (int)canvas.Surface.Size.X);
        previewUI?.Show(print.ToPicture());
        var saving = canvas.Need<FamilyCopy>().Take(print);
        yield return Wait.On(saving);
        saving.WarnIfItFails("The painting is not in the family's pictures");
        GameSounds.Narrator.SayNext(saving.IsSafe ? kept : failed);
        isTaking = false;
    }
}
