namespace Velundra.Engine;

/// <summary>
/// What a window shows beside an upright view: a calm picture that covers it, whatever its shape, and the view's soft
/// shadow on it. Scenes without one have plain bars.
/// </summary>
public sealed class Surround : Component
{
    /// <summary>In shares of the view's height.</summary>
    private const float ShadowWidth = 0.045f;

    private static readonly SKColor Shadow = SKColor.Parse("#3B2A5E");
    private static Surround? shown;

    public Picture? Picture { get; set; }

    internal static void Draw(SKCanvas canvas, int width, int height, SKRect view)
    {
        if (shown?.Picture is not { } picture)
        {
            return;
        }
        var scale = Math.Max((float)width / picture.Width, (float)height / picture.Height);
        var (wide, high) = (picture.Width * scale, picture.Height * scale);
        canvas.DrawImage(
            picture.Image,
            SKRect.Create((width - wide) / 2, (height - high) / 2, wide, high),
            new SKSamplingOptions(SKFilterMode.Linear));
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Color = Shadow.WithAlpha(150);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, view.Height * ShadowWidth / 2);
        paint.MaskFilter = blur;
        canvas.DrawRect(view, paint);
    }

    internal override void Enter() => shown = this;

    internal override void Leave() => shown = shown == this ? null : shown;
}
