using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;

namespace Velundra.Engine;

/// <summary>Turns and sizes pictures without a graphics card, in a quarter of the time that the drawing library takes for what is turned.</summary>
internal static unsafe class Warp
{
    // Between two pixels lie so many steps: more than any eye tells apart, and few enough that products fit into 16 bits.
    private const int Steps = 64;

    /// <summary>Of the window.</summary>
    private const int Ahead = 4;
    private const int PixelsInLine = 16;
    private const int One = 1 << 16;

    /// <summary>How much each of two neighbours gives, for eight channels at once: first for those side by side, then for the one below.</summary>
    private static readonly byte* Shares = MakeShares();
    private const int Below = Steps * 16;

    /// <summary>Other processors do without it.</summary>
    public static bool IsPossible => Ssse3.IsSupported;

    /// <param name="source">Four channels a pixel, whose colours are multiplied with their opacity.</param>
    /// <param name="from">The part of the source that shows. One pixel more on each side has to be there, too.</param>
    /// <param name="place">From pixels of the source to those of the window.</param>
    /// <param name="target">Gets the picture; what it doesn't cover becomes clear.</param>
    /// <param name="area">Where the target lies in the window.</param>
    public static void Draw(in PixelSource source, SKRect from, in Matrix3x2 place, in PixelSource target, SKRectI area)
    {
        if (!Matrix3x2.Invert(place, out var back))
        {
            // Without any size it covers nothing.
            (from, back) = (SKRect.Empty, default);
        }
        var way = new Way(source.First, source.RowBytes, (nint)MathF.Round(back.M11 * One), (nint)MathF.Round(back.M12 * One));
        var (perRight, perDown) = (1 / back.M11, 1 / back.M12);
        for (var y = 0; y < area.Height; y++)
        {
            // From the middle of a pixel to the middle of a pixel.
            var first = Vector2.Transform(new Vector2(area.Left + 0.5f, area.Top + y + 0.5f), back);
            var (begin, end) = (0, area.Width);
            Narrow(first.X, perRight, from.Left, from.Right, ref begin, ref end);
            Narrow(first.Y, perDown, from.Top, from.Bottom, ref begin, ref end);
            var row = (uint*)(target.First + (nint)y * target.RowBytes);
            if (begin >= end)
            {
                new Span<uint>(row, area.Width).Clear();
                continue;
            }
            new Span<uint>(row, begin).Clear();
            new Span<uint>(row + end, area.Width - end).Clear();
            var (u, v) = ((nint)((first.X - 0.5f) * One) + begin * way.Right, (nint)((first.Y - 0.5f) * One) + begin * way.Down);
            Fetch(way, end - begin, u + (nint)(back.M21 * Ahead * One), v + (nint)(back.M22 * Ahead * One) + One);
            DrawSpan(way, row + begin, end - begin, u, v);
        }
    }

    /// <summary>Has the processor read what a later row will need: to wait for it takes longer than to draw it.</summary>
    private static void Fetch(in Way way, int count, nint u, nint v)
    {
        for (var i = 0; i < count; i += PixelsInLine)
        {
            Sse.Prefetch0((void*)(way.Source + (v >> 16) * way.Stride + (u >> 16) * 4));
            (u, v) = (u + PixelsInLine * way.Right, v + PixelsInLine * way.Down);
        }
    }

    /// <summary>Draws a triangle that shows another one of a picture, over what is there.</summary>
    /// <param name="size">Of the picture, around which there is one pixel more.</param>
    /// <param name="area">Where the target lies in the window.</param>
    public static void DrawTriangle(in PixelSource source, SKSizeI size, in PixelSource target, SKRectI area, in Triangle from, Triangle to)
    {
        if (!Matrix3x2.Invert(to.FromUnit, out var unit))
        {
            return;
        }
        var back = unit * from.FromUnit;
        var way = new Way(source.First, source.RowBytes, (nint)MathF.Round(back.M11 * One), (nint)MathF.Round(back.M12 * One));
        to = to.FromTop;
        var last = Math.Min(area.Bottom, (int)MathF.Ceiling(to.C.Y - 0.5f));
        for (var y = Math.Max(area.Top, (int)MathF.Ceiling(to.A.Y - 0.5f)); y < last; y++)
        {
            var middle = y + 0.5f;
            var (one, other) = (Triangle.Across(to.A, to.C, middle), middle < to.B.Y ? Triangle.Across(to.A, to.B, middle) : Triangle.Across(to.B, to.C, middle));
            var begin = Math.Max(area.Left, (int)MathF.Ceiling(Math.Min(one, other) - 0.5f));
            var count = Math.Min(area.Right, (int)MathF.Ceiling(Math.Max(one, other) - 0.5f)) - begin;
            if (count <= 0)
            {
                continue;
            }
            var first = Vector2.Transform(new Vector2(begin + 0.5f, middle), back) - new Vector2(0.5f);
            var (u, v) = ((nint)(first.X * One), (nint)(first.Y * One));
            var row = (uint*)(target.First + (nint)(y - area.Top) * target.RowBytes) + (begin - area.Left);
            if (IsIn(u, size.Width) && IsIn(v, size.Height) && IsIn(u + (count - 1) * way.Right, size.Width) && IsIn(v + (count - 1) * way.Down, size.Height))
            {
                DrawOver(way, row, count, u, v);
            }
            else
            {
                // A sliver, whose numbers are hardly exact.
                DrawOver(way with { Right = 0, Down = 0 }, row, count, Math.Clamp(u, 0, (nint)(size.Width - 1) * One), Math.Clamp(v, 0, (nint)(size.Height - 1) * One));
            }
        }

        static bool IsIn(nint place, int size) => place >= -One && place < (nint)size * One;
    }

    /// <summary>Multiplies all colours with one.</summary>
    public static void Colour(in PixelSource target, SKSizeI size, SKColor colour)
    {
        if (colour.WithAlpha(byte.MaxValue) == SKColors.White)
        {
            return;
        }
        var shares = Vector128.Create(ShareOf(colour.Blue), ShareOf(colour.Green), ShareOf(colour.Red), 256, ShareOf(colour.Blue), ShareOf(colour.Green), ShareOf(colour.Red), 256);
        for (var y = 0; y < size.Height; y++)
        {
            var pixel = (uint*)(target.First + (nint)y * target.RowBytes);
            var end = pixel + size.Width;
            for (; pixel + 4 <= end; pixel += 4)
            {
                var four = Vector128.Load(pixel).AsByte();
                if (four != Vector128<byte>.Zero)
                {
                    var (one, other) = Vector128.Widen(four);
                    Vector128.Narrow(one * shares >> 8, other * shares >> 8).AsUInt32().Store(pixel);
                }
            }
            for (; pixel < end; pixel++)
            {
                var channels = Vector128.WidenLower(Vector128.CreateScalarUnsafe(*pixel).AsByte()) * shares >> 8;
                *pixel = Vector128.Narrow(channels, channels).AsUInt32().ToScalar();
            }
        }

        static ushort ShareOf(byte channel) => (ushort)(channel + (channel >> 7));
    }

    /// <summary>Where something is already, the new pixels lie over it.</summary>
    private static void DrawOver(in Way way, uint* row, int count, nint u, nint v)
    {
        if (!new Span<uint>(row, count).ContainsAnyExcept(0u))
        {
            DrawSpan(way, row, count, u, v);
            return;
        }
        const int Most = 256;
        var above = stackalloc uint[Most];
        for (var done = 0; done < count; done += Most)
        {
            var piece = Math.Min(Most, count - done);
            DrawSpan(way, above, piece, u + done * way.Right, v + done * way.Down);
            for (var i = 0; i < piece; i++)
            {
                var shown = 256 - (above[i] >> 24) - (above[i] >> 31);
                var below = row[done + i];
                row[done + i] = above[i] + (((below & 0xFF00FF) * shown >> 8) & 0xFF00FF) + (((below >> 8) & 0xFF00FF) * shown & 0xFF00FF00);
            }
        }
    }

    /// <param name="u">Where in the source the first pixel lies, in 65536ths.</param>
    private static void DrawSpan(in Way way, uint* pixel, int count, nint u, nint v)
    {
        var pairs = count & ~1;
        DrawPairs(way, pixel, pixel + pairs, u, v);
        if (pairs < count)
        {
            var last = 0ul;
            DrawPairs(way with { Right = 0, Down = 0 }, (uint*)&last, (uint*)(&last + 1), u + pairs * way.Right, v + pairs * way.Down);
            pixel[pairs] = (uint)last;
        }
    }

    /// <param name="pixel">The first of an even number.</param>
    /// <param name="u">Where in the source it lies, in 65536ths.</param>
    private static void DrawPairs(in Way way, uint* pixel, uint* end, nint u, nint v)
    {
        var (source, stride, right, down, shares) = (way.Source, way.Stride, way.Right, way.Down, (nint)Shares);
        var half = Vector128.Create((short)(Steps / 2));
        var beside = Vector128.Create((byte)0, 4, 1, 5, 2, 6, 3, 7, 8, 12, 9, 13, 10, 14, 11, 15);
        for (; pixel < end; pixel += 2)
        {
            var near = source + (v >> 16) * stride + (u >> 16) * 4;
            var one = Vector128.Create(*(ulong*)near, *(ulong*)(near + stride)).AsByte();
            var (nextU, nextV) = (u + right, v + down);
            near = source + (nextV >> 16) * stride + (nextU >> 16) * 4;
            var two = Vector128.Create(*(ulong*)near, *(ulong*)(near + stride)).AsByte();
            if ((one | two) == Vector128<byte>.Zero)
            {
                *(ulong*)pixel = 0;
            }
            else
            {
                // Across first, above and below at once; then both pixels from above to below.
                var a = (Ssse3.MultiplyAddAdjacent(Ssse3.Shuffle(one, beside), *(Vector128<sbyte>*)(shares + At(u))) + half >> 6).AsUInt64();
                var b = (Ssse3.MultiplyAddAdjacent(Ssse3.Shuffle(two, beside), *(Vector128<sbyte>*)(shares + At(nextU))) + half >> 6).AsUInt64();
                var (upper, lower) = (Sse2.UnpackLow(a, b).AsInt16(), Sse2.UnpackHigh(a, b).AsInt16());
                var share = Sse2.UnpackLow(*(Vector128<ulong>*)(shares + Below + At(v)), *(Vector128<ulong>*)(shares + Below + At(nextV))).AsInt16();
                var both = upper + ((lower - upper) * share + half >> 6);
                *(ulong*)pixel = Sse2.PackUnsignedSaturate(both, both).AsUInt64().ToScalar();
            }
            (u, v) = (nextU + right, nextV + down);
        }
    }

    /// <summary>Where among the shares those for a place between two pixels are.</summary>
    private static nint At(nint place) => place >> 6 & (Steps - 1) * 16;

    /// <summary>Leaves only those steps of a row that lie between two edges.</summary>
    /// <param name="perStep">Steps for one pixel; endless where the row runs along the edges.</param>
    private static void Narrow(float first, float perStep, float least, float most, ref int begin, ref int end)
    {
        if (!(MathF.Abs(perStep) < 1e5f))
        {
            end = first >= least && first < most ? end : begin;
            return;
        }
        var (a, b) = ((least - first) * perStep, (most - first) * perStep);
        (begin, end) = (Math.Clamp(Ceiling(Math.Min(a, b)), begin, end), Math.Clamp(Ceiling(Math.Max(a, b)), begin, end));
    }

    /// <summary>For what fits into a whole number. The usual way asks a library, for each row anew.</summary>
    private static int Ceiling(float number)
    {
        var whole = float.ConvertToIntegerNative<int>(number);
        return whole < number ? whole + 1 : whole;
    }

    private static byte* MakeShares()
    {
        var shares = (byte*)NativeMemory.AlignedAlloc(2 * Below, 64);
        for (var i = 0; i < Below; i++)
        {
            var share = i / 16;
            shares[i] = (byte)(i % 2 == 0 ? Steps - share : share);
            shares[Below + i] = (byte)(i % 2 == 0 ? share : 0);
        }
        return shares;
    }

    /// <param name="Right">From one pixel of the window to the next, in 65536ths of one of the source.</param>
    private readonly record struct Way(nint Source, nint Stride, nint Right, nint Down);
}

/// <summary>A triangle of a picture, or of the window that shows it.</summary>
internal readonly record struct Triangle(Vector2 A, Vector2 B, Vector2 C)
{
    /// <summary>Puts the corners 0 0, 1 0 and 0 1 there.</summary>
    public Matrix3x2 FromUnit => new(B.X - A.X, B.Y - A.Y, C.X - A.X, C.Y - A.Y, A.X, A.Y);

    public Triangle FromTop
    {
        get
        {
            var (a, b, c) = (A, B, C);
            (a, b) = IsBelow(a, b) ? (b, a) : (a, b);
            (b, c) = IsBelow(b, c) ? (c, b) : (b, c);
            (a, b) = IsBelow(a, b) ? (b, a) : (a, b);
            return new Triangle(a, b, c);
        }
    }

    /// <summary>Where an edge crosses a row; the same for both triangles that share it.</summary>
    public static float Across(Vector2 upper, Vector2 lower, float y) =>
        lower.Y > upper.Y ? upper.X + (y - upper.Y) * (lower.X - upper.X) / (lower.Y - upper.Y) : upper.X;

    private static bool IsBelow(Vector2 one, Vector2 other) => one.Y > other.Y || (one.Y == other.Y && one.X > other.X);
}

/// <summary>Pixels in memory.</summary>
internal readonly record struct PixelSource(nint First, int RowBytes);
