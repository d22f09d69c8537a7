namespace Velundra.Engine;

/// <summary>The tips of the brushes in use, coloured and in their size, so that a dab is nothing but a copy.</summary>
internal sealed class BrushTips : IDisposable
{
    private const int Most = 12;
    private readonly Dictionary<PaintBrush, SKImage> known = [];

    public SKImage Of(PaintBrush brush)
    {
        if (!known.TryGetValue(brush, out var tip))
        {
            if (known.Count == Most)
            {
                Dispose();
            }
            known[brush] = tip = Make(brush);
        }
        return tip;
    }

    public void Dispose()
    {
        foreach (var tip in known.Values)
        {
            tip.Dispose();
        }
        known.Clear();
    }

    private static SKImage Make(PaintBrush brush)
    {
        var side = (int)MathF.Ceiling(brush.Size) + 2;
        var (middle, radius) = (side / 2f, brush.Size / 2);
        using var surface = SKSurface.Create(new SKImageInfo(side, side, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var paint = new SKPaint { IsAntialias = true, ColorF = brush.Color.WithAlpha(brush.Color.Alpha * brush.Strength) };
        if (brush.Tip is { } form)
        {
            using var tint = SKColorFilter.CreateBlendMode((SKColor)brush.Color.WithAlpha(1), SKBlendMode.SrcIn);
            paint.ColorFilter = tint;
            surface.Canvas.DrawImage(form.Image, SKRect.Create(1, 1, brush.Size, brush.Size), Painter.Smooth, paint);
        }
        else if (brush.Softness > 0)
        {
            var color = (SKColor)brush.Color.WithAlpha(brush.Color.Alpha * brush.Strength);
            var hard = Math.Clamp(1 - brush.Softness, 0, 0.98f);
            using var fade = SKShader.CreateRadialGradient(
                new SKPoint(middle, middle), radius, [color, color, color.WithAlpha((byte)(color.Alpha * 0.4f)), color.WithAlpha(0)],
                [0, hard, hard + (1 - hard) * 0.5f, 1], SKShaderTileMode.Clamp);
            paint.Shader = fade;
            surface.Canvas.DrawCircle(middle, middle, radius, paint);
        }
        else
        {
            surface.Canvas.DrawCircle(middle, middle, radius, paint);
        }
        return surface.Snapshot();
    }
}
