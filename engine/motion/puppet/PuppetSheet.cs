namespace Velundra.Engine;

/// <summary>
/// All pictures of one view on one sheet, about as large as they are shown: the graphics card then draws a whole figure
/// in one go.
/// </summary>
internal sealed class PuppetSheet
{
    private const int Gap = 2;
    private const int KeptFrames = 1800;
    private static readonly Dictionary<Key, Task<PuppetSheet>> Known = [];
    private static readonly float[] Sizes = [0.25f, 0.35f, 0.5f, 0.71f, 1];
    private readonly Dictionary<PuppetCut, SKRect> places = [];
    private long shownAt = Clock.Frame;

    private PuppetSheet(PuppetCut[] pictures, float size)
    {
        var sorted = pictures.Distinct().OrderByDescending(picture => picture.Height).ToArray();
        var width = (int)MathF.Sqrt(sorted.Sum(picture => picture.Width * picture.Height) * size * size * 1.2f) + 64;
        var (x, y, row) = (Gap, Gap, 0);
        foreach (var picture in sorted)
        {
            var (across, down) = ((int)MathF.Ceiling(picture.Width * size), (int)MathF.Ceiling(picture.Height * size));
            if (x + across + Gap > width && x > Gap)
            {
                (x, y, row) = (Gap, y + row + Gap, 0);
            }
            places[picture] = SKRect.Create(x, y, across, down);
            (x, row) = (x + across + Gap, Math.Max(row, down));
        }
        width = Math.Max(width, (int)places.Values.Max(place => place.Right) + Gap);
        using var surface = SKSurface.Create(new SKImageInfo(width, y + row + Gap));
        foreach (var (picture, place) in places)
        {
            var image = picture.Picture.Image;
            var from = picture.From ?? SKRect.Create(image.Width, image.Height);
            surface.Canvas.DrawImage(image, from, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        Image = surface.Snapshot();
    }

    public SKImage Image { get; }

    public static void Begin() => Known.Clear();

    /// <param name="name">The same for the same pictures.</param>
    /// <param name="shown">How large a pixel of the pictures is on the screen.</param>
    /// <param name="pieces">What is on it.</param>
    /// <param name="mayLack">Whether nothing will do for the moment.</param>
    /// <param name="isFinal">False while the right one is being made: another size stands in for it.</param>
    public static PuppetSheet? Of(string name, float shown, List<PuppetPiece> pieces, bool mayLack, out bool isFinal)
    {
        var made = Prepare(name, shown, pieces);
        isFinal = made.IsCompleted || !Pictures.AreShown;
        var sheet = isFinal ? null : OfAnySize(name);
        if (sheet is null && (isFinal || !mayLack))
        {
            (sheet, isFinal) = (made.GetAwaiter().GetResult(), true);
        }
        sheet?.shownAt = Clock.Frame;
        return sheet;
    }

    /// <summary>Makes it on a worker thread.</summary>
    public static Task<PuppetSheet> Prepare(string name, float shown, List<PuppetPiece> pieces)
    {
        var size = 0;
        while (size < Sizes.Length - 1 && Sizes[size] < shown * 0.95f)
        {
            size++;
        }
        if (!Known.TryGetValue(new Key(name, size), out var sheet))
        {
            if (Known.Count > 0)
            {
                ForgetOld();
            }
            PuppetCut[] pictures = [.. pieces.Select(piece => piece.Cut)];
            Known[new Key(name, size)] = sheet = Task.Run(() => new PuppetSheet(pictures, Sizes[size]));
        }
        return sheet;
    }

    private static PuppetSheet? OfAnySize(string name)
    {
        for (var size = Sizes.Length - 1; size >= 0; size--)
        {
            if (Known.TryGetValue(new Key(name, size), out var made) && made.IsCompletedSuccessfully)
            {
                return made.Result;
            }
        }
        return null;
    }

    /// <summary>Who tries on a whole wardrobe leaves most of it behind.</summary>
    private static void ForgetOld()
    {
        foreach (var (key, sheet) in Known)
        {
            if (sheet.IsCompletedSuccessfully && Clock.Frame - sheet.Result.shownAt > KeptFrames)
            {
                Known.Remove(key);
                sheet.Result.Image.Dispose();
            }
        }
    }

    public SKRect PlaceOf(PuppetCut picture) => places[picture];

    private readonly record struct Key(string Parts, int Size);
}
