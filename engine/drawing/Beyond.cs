namespace Velundra.Engine;

/// <summary>
/// Where a scene has no <see cref="Surround"/> and the window another shape than its view, the colours at the edges
/// of what lies farthest back go on around it.
/// </summary>
internal static class Beyond
{
    /// <summary>So few pixels across the whole view that nothing in them has an edge.</summary>
    private const int Across = 40;

    private static readonly SKColor Dusk = SKColor.Parse("#3B2A5E").WithAlpha(70);

    public static int CountFar(ReadOnlySpan<Renderer> renderers)
    {
        var count = 0;
        while (count < renderers.Length && renderers[count].LayerIndex == 0)
        {
            count++;
        }
        return count;
    }

    /// <param name="far">The window with nothing but the background in its view.</param>
    public static void Draw(SKCanvas canvas, SKSurface far, SKRectI view)
    {
        var scale = (float)Across / view.Width;
        var small = new SKImageInfo(Across, (int)MathF.Ceiling(view.Height * scale), SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var whole = far.Snapshot(view);
        using var sheet = SKSurface.Create(small);
        sheet.Canvas.DrawImage(whole, new SKRect(0, 0, small.Width, small.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var soft = sheet.Snapshot();
        var place = SKMatrix.CreateScaleTranslation(1 / scale, (float)view.Height / small.Height, view.Left, view.Top);
        using var around = soft.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKCubicResampler.Mitchell), place);
        using var paint = new SKPaint { Shader = around };
        canvas.DrawPaint(paint);
        canvas.DrawColor(Dusk, SKBlendMode.SrcOver);
        Surround.DrawShadow(canvas, view);
    }
}
