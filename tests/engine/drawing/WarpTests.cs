/*
 * Checks the project's own pixel routines, Warp and NineParts, against SkiaSharp or against each
 * other. Each test draws the same small disc from Drawn in two ways into bitmaps of equal size and
 * compares them byte by byte, with a limit for the largest difference and mostly one for the
 * average too. The routines work on bare memory through PixelSource, so the bitmaps have to live
 * until they are done.
 */
namespace Velundra.Tests.Engine.Drawing;

public sealed class WarpTests
{
    private const int Size = 60;

    /// <summary>What the drawing library paints in the same place, with the same soft edges, only slowly.</summary>
    [Theory]
    [InlineData(0, 1, 0.4f)]
    [InlineData(7, 0.8f, 0)]
    [InlineData(-135, 1.7f, 0.25f)]
    [InlineData(90, 0.6f, 0.5f)]
    public void A_turned_picture_is_that_of_the_drawing_library(float angle, float size, float aside)
    {
        using var drawn = Drawn();
        // Read from left to right: the picture's middle goes to the origin, is scaled and turned
        // there, and then moves to the middle of the target. "aside" shifts it by part of a pixel,
        // so that colours have to be mixed.
        var place = Matrix3x2.CreateTranslation(-Size / 2f, -Size / 2f) * Matrix3x2.CreateScale(size)
            * Matrix3x2.CreateRotation(angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(70 + aside, 65);
        using var expected = new SKBitmap(new SKImageInfo(141, 130));
        using var warped = new SKBitmap(expected.Info);
        using (var canvas = new SKCanvas(expected))
        using (var picture = SKImage.FromBitmap(drawn))
        {
            canvas.Clear();
            canvas.SetMatrix(Painter.ToSkia(place));
            canvas.DrawImage(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        }
        // What was there before has to go.
        warped.Erase(SKColors.Red);

        Warp.Draw(Pixels(drawn), SKRect.Create(1, 1, Size - 2, Size - 2), place, Pixels(warped), warped.Info.Rect);

        var unlike = expected.Bytes.Zip(warped.Bytes, (one, other) => Math.Abs(one - other)).ToArray();
        Assert.InRange(unlike.Max(), 0, 12);
        Assert.InRange(unlike.Average(), 0, 0.5);
    }

    [Fact]
    public void Two_triangles_with_a_common_edge_are_the_whole_picture()
    {
        using var drawn = Drawn();
        using var whole = new SKBitmap(new SKImageInfo(97, 91));
        using var halves = new SKBitmap(whole.Info);
        // Each triangle adds its half and leaves the rest alone, so the bitmap has to start out
        // clear.
        halves.Erase(SKColors.Empty);
        var place = Matrix3x2.CreateRotation(0.4f) * Matrix3x2.CreateTranslation(32, 6);
        // The common edge goes from (1, 59) to (59, 1), right through the disc. Pixels there that
        // were left out or painted twice would break the limit of 6.
        var (left, right) = (new Triangle(new(1, 1), new(1, Size - 1), new(Size - 1, 1)), new Triangle(new(Size - 1, Size - 1), new(1, Size - 1), new(Size - 1, 1)));

        Warp.Draw(Pixels(drawn), SKRect.Create(1, 1, Size - 2, Size - 2), place, Pixels(whole), whole.Info.Rect);
        foreach (var half in new[] { left, right })
        {
            var to = new Triangle(Vector2.Transform(half.A, place), Vector2.Transform(half.B, place), Vector2.Transform(half.C, place));
            Warp.DrawTriangle(Pixels(drawn), drawn.Info.Size, Pixels(halves), halves.Info.Rect, half, to);
        }

        Assert.InRange(whole.Bytes.Zip(halves.Bytes, (one, other) => Math.Abs(one - other)).Max(), 0, 6);
    }

    [Fact]
    public void A_picture_that_keeps_its_corners_is_that_of_the_drawing_library()
    {
        using var drawn = Drawn();
        // Of the 58 × 58 pixels the middle takes 9 × 4, which leaves 49 columns and 54 rows at the
        // sides. In the target of 127 × 91 the sides keep their size, and the middle is stretched
        // to 78 × 37.
        var (inner, middle, whole) = (SKRectI.Create(1, 1, Size - 2, Size - 2), new SKRectI(24, 26, 33, 30), new SKRect(3, 4, 130, 95));
        var place = Matrix3x2.CreateScale(0.9f) * Matrix3x2.CreateTranslation(5.3f, 2.6f);
        using var expected = new SKBitmap(new SKImageInfo(130, 100));
        using var printed = new SKBitmap(expected.Info);
        using (var canvas = new SKCanvas(expected))
        using (var picture = SKImage.FromBitmap(drawn))
        using (var part = picture.Subset(inner))
        {
            canvas.Clear();
            canvas.SetMatrix(Painter.ToSkia(place));
            canvas.DrawImageNinePatch(part, middle, whole, SKFilterMode.Linear, null);
        }
        printed.Erase(SKColors.Empty);

        // One row down and four bytes to the right is pixel (1, 1), where the library's subset
        // begins too. The row length stays that of the whole bitmap.
        NineParts.Draw(new PixelSource(drawn.GetPixels() + drawn.RowBytes + 4, drawn.RowBytes), inner.Size, middle, whole, place, Pixels(printed), printed.Info.Rect);

        var unlike = expected.Bytes.Zip(printed.Bytes, (one, other) => Math.Abs(one - other)).ToArray();
        // The library doesn't mix the pixels on both sides of a seam.
        Assert.InRange(unlike.Max(), 0, 40);
        Assert.InRange(unlike.Average(), 0, 0.5);
    }

    [Fact]
    public void A_coloured_picture_stays_as_opaque_as_it_was()
    {
        using var drawn = Drawn();
        // Read before the call, because Colour changes the bitmap in place.
        var middle = drawn.GetPixel(Size / 2, Size / 2);

        Warp.Colour(Pixels(drawn), drawn.Info.Size, new SKColor(255, 128, 0));

        // Each channel is multiplied by that of the colour: 255 keeps red, 128 halves green from
        // 80 to 40, and 0 takes all the blue. Clear pixels stay clear.
        Assert.Equal(new SKColor(middle.Red, (byte)(middle.Green / 2), 0, middle.Alpha), drawn.GetPixel(Size / 2, Size / 2));
        Assert.Equal(SKColors.Empty, drawn.GetPixel(1, 1));
    }

    /// <summary>A disc with a hole, in the middle of clear pixels.</summary>
    private static SKBitmap Drawn()
    {
        var drawn = new SKBitmap(new SKImageInfo(Size, Size));
        using var canvas = new SKCanvas(drawn);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Orange };
        canvas.Clear();
        // A radius of 26 leaves four clear pixels on each side, so the tests can leave out the
        // outermost row and column without losing anything of the disc.
        canvas.DrawCircle(Size / 2, Size / 2, Size / 2 - 4, paint);
        paint.Color = new SKColor(40, 80, 200);
        canvas.DrawCircle(Size / 2, Size / 2, Size / 5, paint);
        return drawn;
    }

    /// <summary>
    /// Passes on only an address and a row length, so the bitmap must not be disposed while the
    /// result is in use.
    /// </summary>
    private static PixelSource Pixels(SKBitmap bitmap) => new(bitmap.GetPixels(), bitmap.RowBytes);
}
