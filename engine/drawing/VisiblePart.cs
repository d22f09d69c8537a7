namespace Velundra.Engine;

/// <summary>Finds what lies between the clear margins of a picture.</summary>
internal static class VisiblePart
{
    /// <summary>Where it lies when the whole picture fills a place.</summary>
    /// <param name="part">In pixels of the picture.</param>
    public static SKRect Within(SKRect place, SKRect part, SKSizeI whole)
    {
        var (across, down) = (place.Width / whole.Width, place.Height / whole.Height);
        return SKRect.Create(place.Left + part.Left * across, place.Top + part.Top * down, part.Width * across, part.Height * down);
    }

    /// <param name="pixels">0 where it is clear.</param>
    /// <param name="width">Of a whole row.</param>
    /// <param name="area">Only there it looks.</param>
    public static SKRectI Of<T>(ReadOnlySpan<T> pixels, int width, SKRectI area) where T : unmanaged, IEquatable<T>
    {
        var found = SKRectI.Empty;
        for (var y = area.Top; y < area.Bottom; y++)
        {
            var row = pixels.Slice(y * width + area.Left, area.Width);
            var first = row.IndexOfAnyExcept(default(T));
            if (first >= 0)
            {
                var seen = new SKRectI(area.Left + first, y, area.Left + row.LastIndexOfAnyExcept(default(T)) + 1, y + 1);
                found = found.IsEmpty ? seen : SKRectI.Union(found, seen);
            }
        }
        return found;
    }
}
