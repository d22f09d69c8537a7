namespace Velundra.Engine;

/// <summary>
/// Shows the pixels of a surface in tiles, each with a rim of its neighbours, so that no seam shows. Only a tile that has
/// changed goes to the graphics card again.
/// </summary>
internal sealed class PaintTiles(SKBitmap pixels, PaintHistory history) : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private readonly LentPixels lent = new(pixels.Dispose);
    private readonly (SKImage Image, SKShader Shader)?[] tiles = new (SKImage, SKShader)?[history.Across * history.Down];

    public void Change(SKRectI area)
    {
        area.Inflate(1, 1);
        for (var i = 0; i < tiles.Length; i++)
        {
            if (tiles[i] is not null && history.PlaceOf(i).IntersectsWith(area))
            {
                Drop(i);
            }
        }
    }

    /// <summary>The canvas stands in pixels of the surface, y down.</summary>
    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        paint.IsAntialias = false;
        for (var i = 0; i < tiles.Length; i++)
        {
            var place = (SKRect)history.PlaceOf(i);
            if (canvas.QuickReject(place))
            {
                continue;
            }
            paint.Shader = (tiles[i] ??= Make(history.PlaceOf(i))).Shader;
            canvas.DrawRect(place, paint);
        }
        paint.Shader = null;
        paint.IsAntialias = true;
    }

    /// <summary>The surface's pixels go with it.</summary>
    public void Dispose()
    {
        for (var i = 0; i < tiles.Length; i++)
        {
            Drop(i);
        }
        lent.Dispose();
    }

    private (SKImage Image, SKShader Shader) Make(SKRectI place)
    {
        place.Inflate(1, 1);
        place.Intersect(pixels.Info.Rect);
        using var part = pixels.PeekPixels().ExtractSubset(place)!;
        // The tile reads the surface's own pixels: no copy is made.
        var image = lent.Show(part);
        return (image, image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, SKMatrix.CreateTranslation(place.Left, place.Top)));
    }

    private void Drop(int tile)
    {
        if (tiles[tile] is { } old)
        {
            old.Shader.Dispose();
            old.Image.Dispose();
            tiles[tile] = null;
        }
    }
}
