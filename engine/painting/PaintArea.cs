namespace Velundra.Engine;

/// <summary>A part of a surface, found by <see cref="PaintSurface.AreaAround"/>, within which a brush may be kept.</summary>
public sealed class PaintArea
{
    internal PaintArea(PaintRegion region, int width)
    {
        Bounds = region.Bounds;
        Cover = new SKBitmap(new SKImageInfo(Bounds.Width, Bounds.Height, SKColorType.Alpha8));
        var cover = Cover.GetPixelSpan();
        for (var y = 0; y < Bounds.Height; y++)
        {
            for (var x = 0; x < Bounds.Width; x++)
            {
                cover[y * Cover.RowBytes + x] = (byte)(region.Mask[(Bounds.Top + y) * width + Bounds.Left + x] == 0 ? 0 : 255);
            }
        }
    }

    internal SKRectI Bounds { get; }

    /// <summary>Opaque where the part is, as large as its bounds.</summary>
    internal SKBitmap Cover { get; }

    /// <summary>Takes it out of another picture, on a canvas that stands in the surface's own pixels, y down.</summary>
    public void CutFrom(SKCanvas canvas)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.DrawBitmap(Cover, Bounds.Left, Bounds.Top, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
