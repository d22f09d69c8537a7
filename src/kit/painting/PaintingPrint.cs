namespace Velundra.Kit;

/// <summary>
/// A painting as a picture of its own, in any size and in its own proportions: paper, paint, lines and stickers are laid over
/// each other. <code>using var print = new PaintingPrint(surface.Size, 800).Add(surface.Copy()).Add(lines);</code>
/// </summary>
public sealed class PaintingPrint : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private readonly SKCanvas canvas;

    /// <param name="sheet">Its size, in which places on it are given.</param>
    /// <param name="width">Of the picture, in pixels.</param>
    public PaintingPrint(Vector2 sheet, int width)
    {
        Sheet = sheet;
        Pixels = new SKBitmap(new SKImageInfo(width, (int)MathF.Round(width * sheet.Y / sheet.X), SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new SKCanvas(Pixels);
        canvas.Clear(SKColors.White);
        canvas.Scale(Pixels.Width / sheet.X, Pixels.Height / sheet.Y);
    }

    /// <summary>Its size, in which places on it are given.</summary>
    public Vector2 Sheet { get; }

    /// <summary>Not to be used after this is disposed, unless it was taken over.</summary>
    public SKBitmap Pixels { get; }

    /// <summary>Something as large as the sheet.</summary>
    public PaintingPrint Add(Picture? layer) => layer is null ? this : Add(layer, Sheet / 2, Sheet);

    /// <param name="layer">A sticker, a watermark.</param>
    /// <param name="at">Its middle, from the sheet's lower left.</param>
    /// <param name="size">On the sheet.</param>
    /// <param name="strength">How much it covers.</param>
    public PaintingPrint Add(Picture layer, Vector2 at, Vector2 size, float strength = 1)
    {
        using var paint = new SKPaint { ColorF = new Color(0, 0, 0, strength) };
        canvas.DrawImage(layer.Image, SKRect.Create(at.X - size.X / 2, Sheet.Y - at.Y - size.Y / 2, size.X, size.Y), Smooth, paint);
        return this;
    }

    /// <summary>Takes away what doesn't belong to the thing that is drawn: a kite flies without the paper around it.</summary>
    public PaintingPrint Without(PaintArea? around)
    {
        around?.CutFrom(canvas);
        return this;
    }

    public Picture ToPicture(string name = "painting") => Content.MakePicture(Pixels, name);

    public void Dispose()
    {
        canvas.Dispose();
        Pixels.Dispose();
    }
}
