namespace Velundra.Engine;

/// <summary>
/// All pictures of one view on one sheet, about as large as they are shown: the graphics card then draws a whole figure
/// in one go.
/// </summary>
internal sealed class PuppetSheet
{
    private const int Gap = 2;

    /// <summary>Clear pixels that stay around what shows of a picture.</summary>
    private const int Rim = 2;
    private const int KeptFrames = 1800;
    private static readonly Dictionary<Key, Made> Known = [];
    private static readonly float[] Sizes = [0.25f, 0.35f, 0.5f, 0.71f, 1];
    private readonly Dictionary<PuppetCut, Place> places = [];

    private PuppetSheet(PuppetCut[] pictures, float size)
    {
        // Nobody needs the figure's own pictures again, which are many times as large: none of their pixels stay.
        var read = pictures.Select(cut => cut.Picture).Distinct().ToDictionary(picture => picture, picture => Read(picture, size));
        var sorted = pictures.Distinct().Select(cut => (Cut: cut, Ink: InkOf(cut, read[cut.Picture], size))).ToArray();
        Array.Sort(sorted, (one, other) => other.Ink.Height.CompareTo(one.Ink.Height));
        var room = 0f;
        foreach (var (_, ink) in sorted)
        {
            room += ink.Width * ink.Height;
        }
        var width = (int)MathF.Sqrt(room * 1.2f) + 64;
        var (x, y, row, widest) = (Gap, Gap, 0, 0);
        foreach (var (cut, ink) in sorted)
        {
            if (x + ink.Width + Gap > width && x > Gap)
            {
                (x, y, row) = (Gap, y + row + Gap, 0);
            }
            places[cut] = new Place(SKRectI.Create(x, y, ink.Width, ink.Height), ink, SizeOf(cut, size));
            widest = Math.Max(widest, x + ink.Width + Gap);
            (x, row) = (x + ink.Width + Gap, Math.Max(row, ink.Height));
        }
        width = Math.Max(width, widest);
        using var sheet = new SKBitmap(new SKImageInfo(width, y + row + Gap), SKBitmapAllocFlags.ZeroPixels);
        SystemMemory.Fetch(sheet.GetPixels(), sheet.Info.BytesSize64);
        using (var canvas = new SKCanvas(sheet))
        {
            foreach (var cut in places.Keys)
            {
                Draw(canvas, cut, read[cut.Picture]);
            }
        }
        foreach (var small in read.Values)
        {
            small?.Dispose();
        }
        sheet.SetImmutable();
        Image = SKImage.FromBitmap(sheet);
        using var pixels = Image.PeekPixels();
        Pixels = new PixelSource(pixels.GetPixels(), pixels.RowBytes);
    }

    public SKImage Image { get; }

    public PixelSource Pixels { get; }

    private static SKImage? Read(Picture picture, float size) =>
        picture.DecodeIn(new SKImageInfo((int)MathF.Ceiling(picture.Width * size), (int)MathF.Ceiling(picture.Height * size)));

    private static SKSizeI SizeOf(PuppetCut cut, float size) => new((int)MathF.Ceiling(cut.Width * size), (int)MathF.Ceiling(cut.Height * size));

    /// <summary>What shows of it, in pixels of the sheet: most parts are drawn on far larger ground.</summary>
    private static SKRectI InkOf(PuppetCut cut, SKImage? small, float size)
    {
        var (whole, shown) = (SizeOf(cut, size), SKRectI.Create(SizeOf(cut, size)));
        if (small is null)
        {
            return shown;
        }
        var from = PartOf(small, cut);
        using var pixels = small.PeekPixels();
        var ink = VisiblePart.Of(pixels.GetPixelSpan<uint>(), small.Width, SKRectI.Intersect(SKRectI.Ceiling(from, outwards: true), SKRectI.Create(small.Width, small.Height)));
        if (ink.IsEmpty)
        {
            return SKRectI.Empty;
        }
        var (across, down) = (whole.Width / from.Width, whole.Height / from.Height);
        var seen = SKRectI.Ceiling(new SKRect((ink.Left - from.Left) * across, (ink.Top - from.Top) * down, (ink.Right - from.Left) * across, (ink.Bottom - from.Top) * down), outwards: true);
        seen.Inflate(Rim, Rim);
        return SKRectI.Intersect(seen, shown);
    }

    /// <summary>Where it lies on its picture, or on a smaller copy of that.</summary>
    private static SKRect PartOf(SKImage image, PuppetCut cut)
    {
        var (across, down) = ((float)image.Width / cut.Picture.Width, (float)image.Height / cut.Picture.Height);
        var from = cut.From ?? SKRect.Create(cut.Picture.Width, cut.Picture.Height);
        return new SKRect(from.Left * across, from.Top * down, from.Right * across, from.Bottom * down);
    }

    private void Draw(SKCanvas canvas, PuppetCut cut, SKImage? small)
    {
        var (image, place) = (small ?? cut.Picture.Unmarked, places[cut]);
        canvas.Save();
        canvas.ClipRect(place.OnSheet);
        // A copy has its size already.
        canvas.DrawImage(
            image, PartOf(image, cut), SKRect.Create(place.OnSheet.Left - place.Ink.Left, place.OnSheet.Top - place.Ink.Top, place.Whole.Width, place.Whole.Height),
            new SKSamplingOptions(SKFilterMode.Linear, small is null ? SKMipmapMode.Linear : SKMipmapMode.None));
        canvas.Restore();
    }

    public static void Begin() => Known.Clear();

    /// <param name="name">The same for the same pictures.</param>
    /// <param name="shown">How large a pixel of the pictures is on the screen.</param>
    /// <param name="pieces">What is on it.</param>
    /// <param name="mayLack">Whether nothing will do for the moment.</param>
    /// <param name="coming">Until this is done another size stands in for the right one, or nothing; null where it is there.</param>
    public static PuppetSheet? Of(string name, float shown, List<PuppetPiece> pieces, bool mayLack, out Task? coming)
    {
        // A picture that nobody sees coming, such as one for a test, is whole at once.
        mayLack &= Pictures.AreShown;
        if (mayLack && Pictures.Undecoded is { Count: > 0 })
        {
            // What can't be lacking is about to be decoded, and needs all workers.
            coming = Task.CompletedTask;
            return null;
        }
        var wanted = Prepare(name, shown, pieces);
        coming = wanted.Sheet.IsCompleted || !Pictures.AreShown ? null : wanted.Sheet;
        var made = coming is null ? wanted : OfAnySize(name);
        if (made is null && !mayLack)
        {
            (made, coming) = (wanted, null);
        }
        made?.Use();
        return made?.Sheet.GetAwaiter().GetResult();
    }

    /// <summary>Makes it on a worker thread.</summary>
    public static Made Prepare(string name, float shown, List<PuppetPiece> pieces)
    {
        var size = 0;
        while (size < Sizes.Length - 1 && Sizes[size] < shown * 0.95f)
        {
            size++;
        }
        if (!Known.TryGetValue(new Key(name, size), out var made))
        {
            // Who tries on a whole wardrobe leaves most of it behind.
            Forget(old => Clock.Frame - old.ShownAt > KeptFrames);
            PuppetCut[] pictures = [.. pieces.Select(piece => piece.Cut)];
            Known[new Key(name, size)] = made = Begin(pictures, Sizes[size]);
        }
        made.Use();
        return made;
    }

    private static Made Begin(PuppetCut[] pictures, float size)
    {
        var over = new CancellationTokenSource();
        var sheet = Aside.Tasks.StartNew(() => new PuppetSheet(pictures, size), over.Token);
        if (Pictures.AreShown)
        {
            // A scene waits for it as for its pictures: piece by piece, a figure takes many times as long.
            Pictures.CountAhead(1);
            sheet.ContinueWith(static _ => Pictures.CountAhead(-1), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        }
        return new Made(sheet, over);
    }

    /// <summary>Another scene is there: nobody begins any more with what only those before have wanted.</summary>
    public static void GiveUpPast()
    {
        foreach (var (key, made) in Known)
        {
            if (made.Scene < Pictures.Scene && !made.Sheet.IsCompleted)
            {
                Known.Remove(key);
                made.GiveUp();
            }
        }
    }

    /// <summary>The scenes before are gone, and most who played there with them.</summary>
    public static void ForgetPast() => Forget(made => made.Scene < Pictures.Scene);

    private static Made? OfAnySize(string name)
    {
        for (var size = Sizes.Length - 1; size >= 0; size--)
        {
            if (Known.TryGetValue(new Key(name, size), out var made) && made.Sheet.IsCompletedSuccessfully)
            {
                return made;
            }
        }
        return null;
    }

    private static void Forget(Func<Made, bool> isOld)
    {
        foreach (var (key, made) in Known)
        {
            if (made.Sheet.IsCompletedSuccessfully && isOld(made))
            {
                Known.Remove(key);
                made.Sheet.Result.Image.Dispose();
            }
        }
    }

    /// <summary>Where it lies on the sheet, and which part of the box that it fills on the figure that is; both empty for what is all clear.</summary>
    public (SKRect From, SKRect To) PlaceOf(PuppetCut picture, SKRect box)
    {
        var (onSheet, ink, whole) = places[picture];
        return (onSheet, VisiblePart.Within(box, ink, whole));
    }

    /// <summary>A sheet, or one on its way, and when it was wanted last.</summary>
    internal sealed class Made(Task<PuppetSheet> sheet, CancellationTokenSource over)
    {
        public Task<PuppetSheet> Sheet => sheet;

        public long ShownAt { get; private set; }

        public int Scene { get; private set; }

        public void GiveUp() => over.Cancel();

        public void Use() => (ShownAt, Scene) = (Clock.Frame, Math.Max(Scene, Pictures.Scene));
    }

    /// <param name="Ink">The same on the whole picture.</param>
    /// <param name="Whole">As large as it would be here.</param>
    private readonly record struct Place(SKRectI OnSheet, SKRectI Ink, SKSizeI Whole);

    private readonly record struct Key(string Parts, int Size);
}
