namespace Velundra.Engine;

/// <summary>Draws what a brush leaves on a canvas: one smooth line, soft dabs along a bend, or prints of its tip.</summary>
/// <param name="canvas">That of a surface.</param>
/// <param name="height">Of the surface, whose places count from below.</param>
internal sealed class BrushWork(SKCanvas canvas, int height) : IDisposable
{
    private readonly BrushTips tips = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKPaint layer = new();

    /// <param name="area">All that the stroke can reach.</param>
    /// <param name="from">Where it begins.</param>
    /// <param name="middle">It leaves and arrives in this direction.</param>
    /// <param name="to">Where it ends.</param>
    /// <param name="brush">With which it is drawn.</param>
    /// <param name="ground">What an erasing brush leaves.</param>
    /// <param name="pace">That of a longer stroke, of which this is one step.</param>
    public void Stroke(SKRectI area, Vector2 from, Vector2 middle, Vector2 to, PaintBrush brush, Color ground, PaintPace? pace)
    {
        Begin(area, brush, ground);
        if (brush is { Softness: 0, Strength: 1, Tip: null })
        {
            DrawLine(from, middle, to, brush.Size, InkOf(brush, ground));
        }
        else
        {
            DrawDabs(new PaintBend(from, middle, to), brush with { Within = null, Color = InkOf(brush, ground) }, pace);
        }
        End(brush);
    }

    public void Print(SKRectI area, ReadOnlySpan<PaintMark> marks, PaintBrush brush, Color ground)
    {
        Begin(area, brush, ground);
        var (form, ink) = (tips.FormOf(brush.Tip), InkOf(brush, ground));
        paint.IsAntialias = false;
        foreach (var mark in marks)
        {
            paint.ColorF = ink.WithAlpha(mark.Strength * brush.Strength);
            Put(form, mark.At, mark.Size, mark.Angle);
        }
        (paint.IsAntialias, paint.ColorF) = (true, new Color(0, 0, 0));
        End(brush);
    }

    /// <summary>A picture about its middle.</summary>
    public void Put(SKImage picture, Vector2 at, Vector2 size, float angle)
    {
        canvas.Save();
        canvas.Translate(at.X, height - at.Y);
        canvas.RotateDegrees(-angle);
        canvas.DrawImage(picture, SKRect.Create(size.X / -2, size.Y / -2, size.X, size.Y), Painter.Smooth, paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        tips.Dispose();
        paint.Dispose();
        layer.Dispose();
    }

    private void Begin(SKRectI area, PaintBrush brush, Color ground)
    {
        var blend = brush.Erases && ground.Alpha < 1 ? SKBlendMode.DstOut : SKBlendMode.SrcOver;
        if (brush.Within is { } within)
        {
            // The dabs go on a sheet of their own first, which the area then cuts.
            canvas.Save();
            canvas.ClipRect(SKRectI.Intersect(area, within.Bounds));
            layer.BlendMode = blend;
            canvas.SaveLayer(area, layer);
            blend = SKBlendMode.SrcOver;
        }
        paint.BlendMode = blend;
    }

    private void End(PaintBrush brush)
    {
        if (brush.Within is { } part)
        {
            paint.BlendMode = SKBlendMode.DstIn;
            canvas.DrawBitmap(part.Cover, part.Bounds.Left, part.Bounds.Top, SKSamplingOptions.Default, paint);
            canvas.Restore();
            canvas.Restore();
        }
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    private static Color InkOf(PaintBrush brush, Color ground) => !brush.Erases ? brush.Color : ground.Alpha < 1 ? new Color(0, 0, 0) : ground;

    /// <summary>A brush with a sharp edge leaves no single dabs: its whole way is one smooth form.</summary>
    private void DrawLine(Vector2 from, Vector2 middle, Vector2 to, float size, Color color)
    {
        paint.ColorF = color;
        if (from == to && from == middle)
        {
            canvas.DrawCircle(from.X, height - from.Y, size / 2, paint);
        }
        else
        {
            (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (true, size, SKStrokeCap.Round, SKStrokeJoin.Round);
            using var way = new SKPathBuilder();
            way.MoveTo(from.X, height - from.Y);
            way.QuadTo(middle.X, height - middle.Y, to.X, height - to.Y);
            using var path = way.Detach();
            canvas.DrawPath(path, paint);
            paint.IsStroke = false;
        }
        paint.ColorF = new Color(0, 0, 0);
    }

    private void DrawDabs(in PaintBend bend, PaintBrush brush, PaintPace? pace)
    {
        var tip = tips.Of(brush);
        foreach (var t in bend.Each(Math.Max(1, brush.Size * brush.Spacing), pace))
        {
            var at = bend.At(t);
            var (x, y) = (at.X - tip.Width / 2f, height - at.Y - tip.Height / 2f);
            if (brush.Size > 16)
            {
                // Nobody sees half a pixel on a broad soft brush, but a plain copy is several times faster.
                (x, y) = (MathF.Round(x), MathF.Round(y));
            }
            canvas.DrawImage(tip, x, y, brush.Size > 16 ? SKSamplingOptions.Default : Painter.Smooth, paint);
        }
    }
}
