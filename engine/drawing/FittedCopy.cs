namespace Velundra.Engine;

/// <summary>Makes what <see cref="FittedPictures"/> keeps: a picture in the size and colour in which a window shows it.</summary>
internal static class FittedCopy
{
    /// <summary>Pixels of a copy along which nothing changes: a speck that makes a whole sky is laid side by side with itself.</summary>
    private const int Band = 256;

    /// <summary>How many times its own length a picture is drawn out for that.</summary>
    private const int Long = 4;

    /// <summary>A packed picture is never quite even.</summary>
    private const int Even = 10;

    private static readonly SKSamplingOptions Fine = new(SKCubicResampler.Mitchell);
    private static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>So much longer than it was drawn that it may be a sky of nothing but rows.</summary>
    public static bool IsLong(float shown, int drawn) => shown > Long * drawn;

    public static SKImage Tinted(SKImage white, SKColor colour)
    {
        using var surface = SKSurface.Create(white.Info);
        using var tint = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = tint, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(white, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }

    public static SKImage Make(Picture picture, SKSizeI size)
    {
        var image = picture.Unmarked;
        var (isSameAcross, isSameDown) = SameIn(image, size);
        var format = new SKImageInfo(isSameAcross ? Band : size.Width, isSameDown ? Band : size.Height, Sheet.Format, image.AlphaType == SKAlphaType.Opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        if (picture.DecodeIn(format) is { } small)
        {
            return small;
        }
        using var surface = SKSurface.Create(format);
        surface.Canvas.DrawImage(image, SKRect.Create(format.Width, format.Height), format.Width * 2 < image.Width ? Shrunk : Fine);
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
