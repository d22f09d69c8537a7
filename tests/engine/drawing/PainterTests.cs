/*
 * Checks that Painter draws a picture alike before and after its Ink is known. Shown paints the
 * renderer on a white window of its own and hands back the bytes, so that the two results can be
 * compared one by one.
 */
namespace Velundra.Tests.Engine.Drawing;

public sealed class PainterTests : IDisposable
{
    private static readonly SKImageInfo Window = new(300, 300, SKColorType.Bgra8888, SKAlphaType.Opaque);

    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    /// <summary>Of such a picture only the part that shows is drawn, which nobody may see.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1.7f, 20)]
    [InlineData(0.4f, -35)]
    [InlineData(0.13f, 0)]
    public void A_picture_with_wide_clear_margins_looks_the_same_once_they_are_known(float scale, float turn)
    {
        using var drawn = new SKBitmap(new SKImageInfo(300, 300));
        using (var canvas = new SKCanvas(drawn))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.DarkGreen })
        {
            canvas.DrawOval(190, 210, 60, 25, paint);
        }
        var thing = new SceneObject("Thing") { LocalScale = new Vector2(scale), LocalAngle = turn }.Add<SpriteRenderer>();
        thing.Picture = new Picture("thing", SKImage.FromBitmap(drawn));

        var before = Shown(thing);
        // The first drawing has to be made before this wait, or both would be drawn with Ink
        // known.
        Eventually.True(() => thing.Picture.Ink is not null);
        var after = Shown(thing);

        // Two empty windows would be alike too, so something dark must have been drawn on the
        // white.
        Assert.Contains(before, value => value < 200);
        // Between two pixels there are sixteen places to read from, and it may be the next one.
        Assert.InRange(before.Zip(after, (one, other) => Math.Abs(one - other)).Max(), 0, 255 / 16);
    }

    private static byte[] Shown(Renderer thing)
    {
        using var surface = SKSurface.Create(Window);
        surface.Canvas.Clear(SKColors.White);
        // A unit is 100 pixels, y points up and the origin is the middle of the window: (1, 1)
        // comes to (250, 50).
        new Painter().Draw(surface.Canvas, Matrix3x2.CreateScale(100, -100) * Matrix3x2.CreateTranslation(150, 150), [thing], SKRect.Create(300, 300));
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
