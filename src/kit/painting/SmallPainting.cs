namespace Velundra.Kit;

/// <summary>
/// Shows in its sprite what was painted under a name, small, as it was left the last time: on a shelf, on a string. It is
/// read on a worker thread, so that many may stand side by side. Until then the sprite is what the scene says.
/// </summary>
[InBundles]
public sealed class SmallPainting : Component
{
    /// <summary>The name under which the <see cref="PaintSurface"/> keeps it.</summary>
    public string keep = "";

    public Picture? lines;

    /// <summary>In design pixels, whatever the painting's own size.</summary>
    public int width = 400;

    /// <summary>How much finer it is, for what grows.</summary>
    public int fineness = 1;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private Task<(PaintingPrint Paint, Picture? Lines)?>? reading;

    /// <summary>What else lies on it comes between its paint and its lines; told with the name under which it is kept.</summary>
    public event Action<PaintingPrint, string>? Printing;

    /// <summary>Something was painted under that name.</summary>
    public bool IsThere => PaintSurface.IsKept(keep);

    public void Show(Picture painting)
    {
        Need<SpriteRenderer>().Picture = painting;
        Object.LocalScale = new Vector2((float)width / painting.Width);
    }

    protected override void OnEnable() => reading = IsThere ? Read() : null;

    protected override void OnFrame()
    {
        if (reading is { IsCompleted: true })
        {
            if (reading.Result is { } small)
            {
                using var print = small.Paint;
                Printing?.Invoke(print, keep);
                Show(print.Add(small.Lines).ToPicture(keep));
            }
            reading = null;
        }
    }

    /// <summary>Both are large, and no frame has time to make them small.</summary>
    private Task<(PaintingPrint Paint, Picture? Lines)?> Read()
    {
        var (over, size) = (lines, width * fineness);
        return PaintSurface.ReadKept(keep).ContinueWith<(PaintingPrint, Picture?)?>(
            read =>
            {
                using var painted = read.Result;
                if (painted is null)
                {
                    return null;
                }
                var print = new PaintingPrint(new Vector2(painted.Width, painted.Height), size).Add(Content.MakePicture(painted));
                return (print, over is null ? null : Small(over, print.Pixels.Info));
            },
            TaskScheduler.Default);
    }

    private static Picture Small(Picture picture, SKImageInfo size)
    {
        using var pixels = new SKBitmap(size);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.DrawImage(picture.Image, SKRect.Create(size.Width, size.Height), Smooth);
        return Content.MakePicture(pixels);
    }
}
