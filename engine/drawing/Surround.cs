namespace Velundra.Engine;

/// <summary>
/// What a window shows beside an upright view: a calm picture that covers it, whatever its shape, and the view's soft
/// shadow on it. For scenes without one see <see cref="Beyond"/>.
/// </summary>
[InBundles]
public sealed class Surround : Component
{
    /// <summary>In shares of the view's height.</summary>
    private const float ShadowWidth = 0.022f;

    private static readonly SKColor Shadow = SKColor.Parse("#3B2A5E").WithAlpha(150);
    private static readonly SKColor Plain = SKColor.Parse("#3B2A5E");
    private static Surround? shown;

    public Picture? Picture { get; set; }

    /// <summary>Off where the view goes on beyond its edges. Only in very wide windows the two don't meet.</summary>
    public bool HasShadow { get; set; } = true;

    internal static Picture? Shown => shown?.Picture;

    internal static void Draw(SKCanvas canvas, SKSizeI window, SKRectI view)
    {
        if (view.Size == window)
        {
            // All of it is about to be drawn.
            return;
        }
        canvas.Clear(Plain);
        if (Shown is { } picture)
        {
            // Not on the graphics card, which would keep the whole picture for the sake of one drawing.
            using var sheet = SKSurface.Create(new SKImageInfo(window.Width, window.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
            Paint(sheet.Canvas, picture, window, view);
            using var ready = sheet.Snapshot();
            canvas.DrawImage(ready, 0, 0, SKSamplingOptions.Default);
        }
    }

    internal override void Enter() => shown = this;

    internal override void Leave() => shown = shown == this ? null : shown;

    private static void Paint(SKCanvas canvas, Picture picture, SKSizeI window, SKRect view)
    {
        var scale = Math.Max((float)window.Width / picture.Width, (float)window.Height / picture.Height);
        var (wide, high) = (picture.Width * scale, picture.Height * scale);
        var place = SKRect.Create((window.Width - wide) / 2, (window.Height - high) / 2, wide, high);
        canvas.DrawImage(picture.Image, place, new SKSamplingOptions(SKFilterMode.Linear));
        if (shown is { HasShadow: false } && high <= view.Height + 1)
        {
            return;
        }
        DrawShadow(canvas, view);
    }

    internal static void DrawShadow(SKCanvas canvas, SKRect view)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, view.Height * ShadowWidth);
        using var paint = new SKPaint { IsAntialias = true, Color = Shadow, MaskFilter = blur };
        canvas.DrawRect(view, paint);
    }
}
