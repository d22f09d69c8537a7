/*
 * Checks that Strips, which shares the drawing of a part among several cores, gives what a plain
 * clipped canvas gives. Paint draws the same scene on both, and the whole windows are compared, so
 * a stroke outside of the part would be noticed too.
 */
namespace Velundra.Tests.Engine.Drawing;

public sealed class StripsTests
{
    private static readonly SKImageInfo Window = new(800, 600, SKColorType.Bgra8888, SKAlphaType.Opaque);
    private static readonly SKRectI Part = new(30, 41, 790, 577);

    [Fact]
    public void Several_cores_draw_what_one_does_and_nothing_outside_of_the_part()
    {
        using var one = SKSurface.Create(Window);
        using var several = SKSurface.Create(Window);
        using var strips = new Strips();
        one.Canvas.Clear(SKColors.White);
        several.Canvas.Clear(SKColors.White);
        // On a machine with several cores an area of 760 × 536 has to be found worth sharing.
        Assert.True(Strips.Suit(several.Canvas, (long)Part.Width * Part.Height, Window.Size) || Environment.ProcessorCount == 1);

        one.Canvas.Save();
        one.Canvas.ClipRect(Part);
        Paint(one.Canvas);
        one.Canvas.Restore();
        // Begin hands out the canvas to paint on; the picture reaches the window only with End,
        // for the same part.
        Paint(strips.Begin(Part));
        strips.End(several.Canvas, Part);

        using var expected = one.PeekPixels();
        using var drawn = several.PeekPixels();
        var unlike = expected.GetPixelSpan().ToArray().Zip(drawn.GetPixelSpan().ToArray(), (a, b) => Math.Abs(a - b)).Max();
        // The soft edge of a curve depends a little on where the drawing begins; nobody sees it.
        Assert.InRange(unlike, 0, 40);
    }

    private static void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Teal.WithAlpha(150) };
        canvas.DrawColor(SKColors.Bisque);
        for (var i = 0; i < 12; i++)
        {
            // The circles are translucent and overlap, so a place painted twice or left out shows
            // in the colour.
            canvas.DrawCircle(i * 70, i * 50, 90, paint);
        }
    }
}
