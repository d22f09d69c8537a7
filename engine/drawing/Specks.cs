using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// Draws hundreds of little pictures that fly and turn, without a graphics card: each from a copy of itself that is hardly
/// larger than it is shown. The drawing library takes ten times as long.
/// </summary>
internal static unsafe class Specks
{
    /// <summary>Sides of the squares on which they are drawn.</summary>
    private const int Smallest = 16, Largest = 512;

    /// <summary>Bytes of all squares that are needed at once.</summary>
    private const int Most = 8 << 20;

    /// <summary>Clear pixels around a copy.</summary>
    private const int Rim = 1;

    private static readonly Dictionary<(SKImage Picture, int Halved), SKBitmap> Copies = [];
    private static readonly List<Square>[] Squares = [[], [], [], [], [], []];
    private static readonly int[] Taken = new int[Squares.Length];
    private static long takenAt;

    /// <summary>Whether so many of that size, in pixels of the window, can be drawn.</summary>
    public static bool Suit(int count, float size)
    {
        // However they are turned.
        var side = (int)(size * 1.42f) + 2;
        return side <= Largest && 4L * count * side * side < Most;
    }

    /// <param name="places">From the picture's pixels to the space that the canvas stands in.</param>
    /// <param name="colours">Multiplied with the picture.</param>
    public static void Draw(Painter painter, SKImage picture, ReadOnlySpan<SKRotationScaleMatrix> places, ReadOnlySpan<SKColor> colours)
    {
        var (canvas, paint) = (painter.Canvas, painter.Paint);
        var (world, seen) = (Painter.FromSkia(canvas.TotalMatrix), canvas.DeviceClipBounds);
        if (takenAt != Clock.Frame)
        {
            takenAt = Clock.Frame;
            Array.Clear(Taken);
        }
        canvas.Save();
        canvas.ResetMatrix();
        paint.IsAntialias = false;
        for (var i = 0; i < places.Length; i++)
        {
            var (own, colour) = (places[i], colours[i]);
            var place = new Matrix3x2(own.SCos, own.SSin, -own.SSin, own.SCos, own.TX, own.TY) * world;
            var area = SKRectI.Ceiling(Painter.ToSkia(place).MapRect(SKRect.Create(picture.Width, picture.Height)), outwards: true);
            if (colour.Alpha > 0 && area.IntersectsWith(seen) && Print(picture, place, area, colour) is { } square)
            {
                paint.Color = SKColors.White.WithAlpha(colour.Alpha);
                canvas.DrawImage(square.Image, area.Left, area.Top, SKSamplingOptions.Default, paint);
            }
        }
        paint.IsAntialias = true;
        painter.ClearTint();
        canvas.Restore();
    }

    /// <summary>Another scene has other pictures.</summary>
    public static void DropAll()
    {
        foreach (var copy in Copies.Values)
        {
            copy.Dispose();
        }
        Copies.Clear();
        foreach (var squares in Squares)
        {
            squares.ForEach(static square => square.Free());
            squares.Clear();
        }
    }

    private static Square? Print(SKImage picture, in Matrix3x2 place, SKRectI area, SKColor colour)
    {
        // Who is just being born has no size yet.
        if (Math.Max(area.Width, area.Height) is < 1 or > Largest)
        {
            return null;
        }
        var halved = 0;
        for (var size = MathF.Sqrt(MathF.Abs(place.GetDeterminant())); size is > 0 and <= 0.5f; size *= 2)
        {
            halved++;
        }
        var copy = CopyOf(picture, halved);
        var square = Take(Math.Max(area.Width, area.Height));
        var (width, height) = (copy.Width - 2 * Rim, copy.Height - 2 * Rim);
        var fromCopy = Matrix3x2.CreateTranslation(-Rim, -Rim) * Matrix3x2.CreateScale((float)picture.Width / width, (float)picture.Height / height) * place;
        var target = new PixelSource(square.Memory, square.Side * 4);
        Warp.Draw(new PixelSource(copy.GetPixels(), copy.RowBytes), SKRect.Create(Rim, Rim, width, height), fromCopy, target, SKRectI.Create(area.Left, area.Top, square.Side, square.Side));
        Warp.Colour(target, new SKSizeI(square.Side, area.Height), colour);
        return square;
    }

    private static SKBitmap CopyOf(SKImage picture, int halved)
    {
        if (!Copies.TryGetValue((picture, halved), out var copy))
        {
            var (width, height) = (Math.Max(1, picture.Width >> halved), Math.Max(1, picture.Height >> halved));
            Copies[(picture, halved)] = copy = new SKBitmap(new SKImageInfo(width + 2 * Rim, height + 2 * Rim));
            using var canvas = new SKCanvas(copy);
            canvas.Clear();
            canvas.DrawImage(picture, SKRect.Create(Rim, Rim, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return copy;
    }

    private static Square Take(int side)
    {
        var kind = Math.Max(0, BitOperations.Log2((uint)Math.Max(2, side) - 1) + 1 - BitOperations.Log2(Smallest));
        // What is only written down, for several cores to draw it, needs a square of its own until then.
        var at = Pictures.Undecoded is null ? 0 : Taken[kind]++;
        while (Squares[kind].Count <= at)
        {
            Squares[kind].Add(new Square(Smallest << kind));
        }
        return Squares[kind][at];
    }

    private sealed class Square
    {
        public Square(int side)
        {
            (Side, Memory) = (side, (nint)NativeMemory.Alloc((nuint)(side * side * 4)));
            Image = SKImage.FromPixels(new SKImageInfo(side, side), Memory, side * 4);
        }

        public int Side { get; }

        public nint Memory { get; }

        public SKImage Image { get; }

        public void Free()
        {
            Image.Dispose();
            NativeMemory.Free((void*)Memory);
        }
    }
}
