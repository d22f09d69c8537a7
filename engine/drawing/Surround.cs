namespace Velundra.Engine;

/// <summary>
/// What a window shows beside an upright view: a calm picture that covers it, whatever its shape, and the view's soft
/// shadow on it. Scenes without one have plain bars.
/// </summary>
public sealed class Surround : Component
{
    /// <summary>In shares of the view's height.</summary>
    private const float ShadowWidth = 0.022f;

    private static readonly SKColor Shadow = SKColor.Parse("#3B2A5E").WithAlpha(150);
    private static Surround? shown;
    private static SKSurface? ready;
    private static (Picture? Picture, SKRectI Window) readyFor;

    public Picture? Picture { get; set; }

    internal static void Draw(SKCanvas canvas, int width, int height, SKRect view)
    {
        if (shown?.Picture is not { } picture)
        {
            return;
        }
        var window = SKRectI.Create(width, height);
        if (ready is null || readyFor != (picture, window))
        {
            Drop();
            var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            ready = canvas.Context is { } context ? SKSurface.Create(context, budgeted: true, format) : SKSurface.Create(format);
            readyFor = (picture, window);
            Paint(ready.Canvas, picture, window, view);
        }
        canvas.Save();
        // What the view covers is not drawn twice.
        canvas.ClipRect(SKRect.Inflate(view, -1, -1), SKClipOperation.Difference);
        ready.Draw(canvas, 0, 0, null);
        canvas.Restore();
    }

    /// <summary>Gives its picture back, before the window that it belongs to goes.</summary>
    internal static void Drop()
    {
        ready?.Dispose();
        ready = null;
    }

    internal override void Enter() => shown = this;

    internal override void Leave() => shown = shown == this ? null : shown;

    private static void Paint(SKCanvas canvas, Picture picture, SKRectI window, SKRect view)
    {
        var scale = Math.Max((float)window.Width / picture.Width, (float)window.Height / picture.Height);
        var (wide, high) = (picture.Width * scale, picture.Height * scale);
        var place = SKRect.Create((window.Width - wide) / 2, (window.Height - high) / 2, wide, high);
        canvas.DrawImage(picture.Image, place, new SKSamplingOptions(SKFilterMode.Linear));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, view.Height * ShadowWidth);
        using var paint = new SKPaint { IsAntialias = true, Color = Shadow, MaskFilter = blur };
        canvas.DrawRect(view, paint);
    }
}
