namespace Velundra.Engine;

/// <summary>Finds a large rectangle of a picture that nothing shines through.</summary>
internal static class OpaquePart
{
    public static SKRectI Of(SKImage image)
    {
        using var alpha = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        image.ReadPixels(alpha.Info, alpha.GetPixels(), alpha.RowBytes, 0, 0, SKImageCachingHint.Disallow);
        return In(alpha.GetPixelSpan(), alpha.RowBytes, new SKRectI(0, 0, image.Width, image.Height));
    }

    /// <summary>Gives up the side that is most see-through, until none is.</summary>
    private static SKRectI In(ReadOnlySpan<byte> alpha, int row, SKRectI part)
    {
        while (part is { Width: > 0, Height: > 0 })
        {
            var (left, right) = (ClearIn(alpha, row, part, part.Left, isRow: false), ClearIn(alpha, row, part, part.Right - 1, isRow: false));
            var (top, bottom) = (ClearIn(alpha, row, part, part.Top, isRow: true), ClearIn(alpha, row, part, part.Bottom - 1, isRow: true));
            var most = Math.Max(Math.Max(left, right), Math.Max(top, bottom));
            if (most == 0)
            {
                return part;
            }
            part = most == left ? part with { Left = part.Left + 1 }
                : most == right ? part with { Right = part.Right - 1 }
                : most == top ? part with { Top = part.Top + 1 }
                : part with { Bottom = part.Bottom - 1 };
        }
        return SKRectI.Empty;
    }

    /// <summary>The share of a row or column that isn't quite opaque.</summary>
    private static float ClearIn(ReadOnlySpan<byte> alpha, int row, SKRectI part, int at, bool isRow)
    {
        var (first, step, length) = isRow ? (at * row + part.Left, 1, part.Width) : (part.Top * row + at, row, part.Height);
        var clear = 0;
        for (var i = 0; i < length; i++)
        {
            clear += alpha[first + i * step] < byte.MaxValue ? 1 : 0;
        }
        return (float)clear / length;
    }
}
