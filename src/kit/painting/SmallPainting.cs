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

    private Task<SKBitmap?>? reading;

    /// <summary>What else lies on it comes between its paint and its lines; told with the name under which it is kept.</summary>
    public event Action<PaintingPrint, string>? Printing;

    /// <summary>Something was painted under that name.</summary>
    public bool IsThere => PaintSurface.IsKept(keep);

    public void Show(Picture painting)
    {
        Need<SpriteRenderer>().Picture = painting;
        Object.LocalScale = new Vector2((float)width / painting.Width);
    }

    protected override void OnEnable() => reading = IsThere ? PaintSurface.ReadKept(keep) : null;

    protected override void OnFrame()
    {
        if (reading is { IsCompleted: true })
        {
            if (reading.Result is { } painted)
            {
                using var print = new PaintingPrint(new Vector2(painted.Width, painted.Height), width * fineness).Add(Content.MakePicture(painted));
                Printing?.Invoke(print, keep);
                Show(print.Add(lines).ToPicture(keep));
                painted.Dispose();
            }
            reading = null;
        }
    }
}
