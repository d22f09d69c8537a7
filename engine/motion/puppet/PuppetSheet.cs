namespace Velundra.Engine;

/// <summary>
/// All pictures of one view on one sheet, about as large as they are shown: the graphics card then draws a whole figure
/// in one go.
/// </summary>
internal sealed class PuppetSheet
{
    private const int Gap = 2;
    private const int KeptFrames = 1800;
    private static readonly Dictionary<Key, Made> Known = [];
    private static readonly float[] Sizes = [0.25f, 0.35f, 0.5f, 0.71f, 1];
    private readonly Dictionary<PuppetCut, SKRect> places = [];

    private PuppetSheet(PuppetCut[] pictures, float size)
    {
        var sorted = pictures.Distinct().ToArray();
        Array.Sort(sorted, (one, other) => other.Height.CompareTo(one.Height));
        var room = 0f;
        foreach (var picture in sorted)
        {
            room += picture.Width * picture.Height;
        }
        var width = (int)MathF.Sqrt(room * size * size * 1.2f) + 64;
        var (x, y, row, widest) = (Gap, Gap, 0, 0);
        foreach (var picture in sorted)
        {
            var (across, down) = ((int)MathF.Ceiling(picture.Width * size), (int)MathF.Ceiling(picture.Height * size));
            if (x + across + Gap > width && x > Gap)
            {
                (x, y, row) = (Gap, y + row + Gap, 0);
            }
            places[picture] = SKRect.Create(x, y, across, down);
            widest = Math.Max(widest, x + across + Gap);
            (x, row) = (x + across + Gap, Math.Max(row, down));
        }
        width = Math.Max(width, widest);
        using var sheet = new SKBitmap(new SKImageInfo(width, y + row + Gap), SKBitmapAllocFlags.ZeroPixels);
        SystemMemory.Fetch(sheet.GetPixels(), sheet.Info.BytesSize64);
        using (var canvas = new SKCanvas(sheet))
        {
            foreach (var cuts in sorted.GroupBy(picture => picture.Picture))
            {
                Draw(canvas, cuts.Key, cuts, size);
            }
        }
        sheet.SetImmutable();
        Image = SKImage.FromBitmap(sheet);
        using var pixels = Image.PeekPixels();
        Pixels = new PixelSource(pixels.GetPixels(), pixels.RowBytes);
    }

    public SKImage Image { get; }

    public PixelSource Pixels { get; }

    /// <summary>Nobody needs the figure's own pictures again, which are many times as large: none of their pixels stay.</summary>
    private void Draw(SKCanvas canvas, Picture picture, IEnumerable<PuppetCut> cuts, float size)
    {
        var (width, height) = (picture.Width, picture.Height);
        using var small = picture.DecodeIn(new SKImageInfo((int)MathF.Ceiling(width * size), (int)MathF.Ceiling(height * size)));
        var image = small ?? picture.Unmarked;
        var (across, down) = ((float)image.Width / width, (float)image.Height / height);
        // Otherwise it has its size already.
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, small is null ? SKMipmapMode.Linear : SKMipmapMode.None);
        foreach (var cut in cuts)
        {
            var from = cut.From ?? SKRect.Create(width, height);
            from = new SKRect(from.Left * across, from.Top * down, from.Right * across, from.Bottom * down);
            canvas.DrawImage(image, from, places[cut], sampling);
        }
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
            Known[new Key(name, size)] = made = new Made(Pictures.AreShown ? MakeAhead(pictures, Sizes[size]) : Aside.Tasks.StartNew(() => new PuppetSheet(pictures, Sizes[size])));
        }
        made.Use();
        return made;
    }

    /// <summary>A scene waits for it as for its pictures: piece by piece, a figure takes many times as long.</summary>
    private static Task<PuppetSheet> MakeAhead(PuppetCut[] pictures, float size)
    {
        Pictures.CountAhead(1);
        return Aside.Tasks.StartNew(() =>
        {
            try
            {
                return new PuppetSheet(pictures, size);
            }
            finally
            {
                Pictures.CountAhead(-1);
            }
        });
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

    public SKRect PlaceOf(PuppetCut picture) => places[picture];

    /// <summary>A sheet, or one on its way, and when it was wanted last.</summary>
    internal sealed class Made(Task<PuppetSheet> sheet)
    {
        public Task<PuppetSheet> Sheet => sheet;

        public long ShownAt { get; private set; }

        public int Scene { get; private set; }

        public void Use() => (ShownAt, Scene) = (Clock.Frame, Math.Max(Scene, Pictures.Scene));
    }

    private readonly record struct Key(string Parts, int Size);
}
