namespace Velundra.Engine;

/// <summary>
/// What <see cref="FittedPictures"/> keeps: a picture in the size and colour in which a window shows it. Nobody keeps its clear
/// margins, nor draws them.
/// </summary>
internal sealed class FittedCopy : IDisposable
{
    /// <summary>
    /// From so many pixels on, a copy is made only of what moves in the window: most ground below tall windows is never seen, and a
    /// sky that goes with the camera is soon part of the backdrop.
    /// </summary>
    public const float Vast = 4e6f;

    /// <summary>Pixels of a copy along which nothing changes: a speck that makes a whole sky is laid side by side with itself.</summary>
    private const int Band = 256;

    /// <summary>How many times its own length a picture is drawn out for that.</summary>
    private const int Long = 4;

    /// <summary>A packed picture is never quite even.</summary>
    private const int Even = 10;

    /// <summary>Clear pixels that stay around what shows: drawn a little larger, that is mixed with them.</summary>
    private const int Rim = 1;

    /// <summary>So far within it, in pixels, each one has neighbours to be mixed with.</summary>
    private const float Inside = 0.6f;

    private static readonly SKSamplingOptions Fine = new(SKCubicResampler.Mitchell);
    private static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKSamplingOptions Zoomed = new(SKFilterMode.Linear);

    private readonly SKSizeI size;
    private readonly bool isBand;

    /// <summary>Of the whole; null where nothing of it shows.</summary>
    private readonly SKImage? part;
    private readonly SKRectI place;
    private PixelSource pixels;

    private FittedCopy(SKImage whole, SKSizeI size)
    {
        (this.size, isBand, part, place) = (size, whole.Width < size.Width || whole.Height < size.Height, whole, SKRectI.Create(size));
        if (isBand || whole.AlphaType == SKAlphaType.Opaque)
        {
            return;
        }
        using var pixels = whole.PeekPixels();
        var seen = VisiblePart.Of(pixels.GetPixelSpan<uint>(), size.Width, place);
        if (!seen.IsEmpty)
        {
            seen.Inflate(Rim, Rim);
            seen.Intersect(place);
        }
        if (seen != place)
        {
            (part, place) = (seen.IsEmpty ? null : whole.Subset(seen), seen);
            whole.Dispose();
        }
    }

    private FittedCopy(FittedCopy white, SKImage part) => (size, isBand, place, this.part) = (white.size, white.isBand, white.place, part);

    /// <summary>Where in the whole anything shows, from 0 to 1; null where that is all of it.</summary>
    public SKRect? Ink => place.Size == size ? null : VisiblePart.Within(SKRect.Create(1, 1), place, size);

    /// <summary>So much longer than it was drawn that it may be a sky of nothing but rows.</summary>
    public static bool IsLong(float shown, int drawn) => shown > Long * drawn;

    /// <summary>Null for what is drawn out so far that it would take much memory and look no sharper.</summary>
    public static FittedCopy? Make(Picture picture, SKSizeI size) => Sized(picture, size) is { } whole ? new FittedCopy(whole, size) : null;

    public FittedCopy Tinted(SKColor colour)
    {
        if (part is null)
        {
            return this;
        }
        using var surface = SKSurface.Create(part.Info);
        using var tint = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = tint, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(part, 0, 0, SKSamplingOptions.Default, paint);
        return new FittedCopy(this, surface.Snapshot());
    }

    /// <summary>Draws it larger or smaller, with the shared paint. The canvas stands in the window's pixels.</summary>
    /// <param name="whole">Where the whole picture lies.</param>
    public void DrawZoomed(Painter painter, Print print, SKRect whole)
    {
        if (part is null)
        {
            return;
        }
        var shown = VisiblePart.Within(whole, place, size);
        if (!DrawPrint(painter, print, shown))
        {
            painter.Canvas.DrawImage(part, shown, Zoomed, painter.Paint);
        }
    }

    /// <summary>In half the time that the drawing library takes.</summary>
    private bool DrawPrint(Painter painter, Print print, SKRect shown)
    {
        if (painter.PrintArea.IsEmpty || painter.Paint.ColorFilter is not null || isBand || part!.AlphaType == SKAlphaType.Opaque)
        {
            return false;
        }
        if (pixels.First == 0)
        {
            using var all = part.PeekPixels();
            pixels = new PixelSource(all.GetPixels(), all.RowBytes);
        }
        var inside = new SKRect(Inside, Inside, part.Width - Inside, part.Height - Inside);
        var place = Matrix3x2.CreateScale(shown.Width / part.Width, shown.Height / part.Height) * Matrix3x2.CreateTranslation(shown.Left, shown.Top)
            * Painter.FromSkia(painter.Canvas.TotalMatrix);
        painter.Canvas.Save();
        painter.Canvas.ResetMatrix();
        var isDrawn = print.Draw(painter, this, pixels, inside, place, SKColors.White);
        painter.Canvas.Restore();
        return isDrawn;
    }

    /// <summary>Draws it as large as it is. The canvas stands in the window's pixels.</summary>
    /// <param name="whole">Where the whole picture lies, on whole pixels.</param>
    public void Draw(SKCanvas canvas, SKRect whole, SKPaint paint)
    {
        if (part is null)
        {
            return;
        }
        if (isBand)
        {
            DrawBands(canvas, part, whole, paint);
        }
        else
        {
            canvas.DrawImage(part, whole.Left + place.Left, whole.Top + place.Top, SKSamplingOptions.Default, paint);
        }
    }

    /// <summary>Writes its pixels into memory that is clear.</summary>
    public void Read(SKImageInfo format, nint pixels, int row) => part?.ReadPixels(format, pixels, row, -place.Left, -place.Top, SKImageCachingHint.Disallow);

    public void Dispose() => part?.Dispose();

    private static void DrawBands(SKCanvas canvas, SKImage band, SKRect shown, SKPaint paint)
    {
        canvas.ClipRect(shown);
        var seen = canvas.LocalClipBounds;
        var (first, top) = (MathF.Floor((seen.Left - shown.Left) / band.Width), MathF.Floor((seen.Top - shown.Top) / band.Height));
        for (var y = shown.Top + Math.Max(0, top) * band.Height; y < Math.Min(seen.Bottom, shown.Bottom); y += band.Height)
        {
            for (var x = shown.Left + Math.Max(0, first) * band.Width; x < Math.Min(seen.Right, shown.Right); x += band.Width)
            {
                canvas.DrawImage(band, x, y, SKSamplingOptions.Default, paint);
            }
        }
    }

    private static SKImage? Sized(Picture picture, SKSizeI size)
    {
        var image = picture.Unmarked;
        var (isSameAcross, isSameDown) = SameIn(image, size);
        if (!isSameAcross && !isSameDown && (float)size.Width * size.Height > Vast && IsLong(size.Width, image.Width) && IsLong(size.Height, image.Height))
        {
            return null;
        }
        var format = new SKImageInfo(isSameAcross ? Band : size.Width, isSameDown ? Band : size.Height, Sheet.Format, image.AlphaType == SKAlphaType.Opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        if (picture.DecodeIn(format) is { } small)
        {
            return small;
        }
        // Drawn as it is, its own pixels would stay in the drawing library's memory.
        using var own = picture.DecodeIn(format.WithSize(image.Width, image.Height));
        using var surface = SKSurface.Create(format);
        surface.Canvas.DrawImage(own ?? image, SKRect.Create(format.Width, format.Height), format.Width * 2 < image.Width ? Shrunk : Fine);
        return surface.Snapshot();
    }

    /// <summary>Whether all columns of a picture that is stretched wide are alike, and all rows of one that is stretched high.</summary>
    private static (bool Across, bool Down) SameIn(SKImage image, SKSizeI size)
    {
        var (isWide, isHigh) = (size.Width > Band && IsLong(size.Width, image.Width), size.Height > Band && IsLong(size.Height, image.Height));
        if (!isWide && !isHigh)
        {
            return (false, false);
        }
        using var bitmap = new SKBitmap(image.Width, image.Height);
        image.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0, SKImageCachingHint.Disallow);
        var pixels = bitmap.Pixels;
        for (var i = 0; i < pixels.Length && (isWide || isHigh); i++)
        {
            isWide &= AreAlike(pixels[i], pixels[i - i % image.Width]);
            isHigh &= AreAlike(pixels[i], pixels[i % image.Width]);
        }
        return (isWide, isHigh);
    }

    private static bool AreAlike(SKColor one, SKColor other) =>
        Math.Abs(one.Red - other.Red) < Even && Math.Abs(one.Green - other.Green) < Even && Math.Abs(one.Blue - other.Blue) < Even && Math.Abs(one.Alpha - other.Alpha) < Even;
}
