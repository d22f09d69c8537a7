/*
 * Checks two ways of getting a picture without a window: an OffScreenCamera framed on one object,
 * and Screen.Capture for the whole view. Sprite puts plain rectangles of 216 × 108 pixels, which
 * are 2 × 1 units, into the scene, and single pixels then tell what was drawn.
 */
namespace Velundra.Tests.Engine.Drawing;

public sealed class OffScreenCameraTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void It_frames_a_thing_and_leaves_out_other_layers()
    {
        var cake = Sprite(SKColors.Red, new Vector2(30, -4), 8);
        cake.LocalAngle = 90;
        // In the same place but on layer 0 and not turned: 2 wide, it would fill pixel 180, 120 if
        // the camera drew it.
        Sprite(SKColors.Blue, new Vector2(30, -4), 0);
        var camera = new SceneObject("Eye").Add<OffScreenCamera>();
        camera.Sees = Layers.Mask(8);
        camera.Frame(cake);

        // Lying on its side, it is 1 wide and 2 high.
        Assert.Equal((new Vector2(30, -4), 1.2f), (camera.Position, MathF.Round(camera.Size, 3)));
        using var pixels = camera.Shoot(240, 240);
        // 240 pixels show 2 * 1.2 = 2.4 units, so 100 make one: 90 up is 0.9 and inside, 110 up is
        // 1.1 and outside.
        Assert.Equal(SKColors.Red, pixels.GetPixel(120, 30));
        Assert.Equal(SKColors.Red, pixels.GetPixel(165, 120));
        Assert.Equal(0, pixels.GetPixel(180, 120).Alpha);
        Assert.Equal(0, pixels.GetPixel(120, 10).Alpha);
    }

    [Fact]
    public void A_photo_shows_all_that_the_view_shows()
    {
        Sprite(SKColors.Red, new Vector2(-8.3f, 4.7f), 3);
        using var photo = Screen.Capture();
        Assert.Equal((1920, 1080), (photo.Width, photo.Height));
        Assert.Equal(SKColors.Red, photo.GetPixel(2, 2));
        Assert.Equal((SKColor)Camera.Main.Background.WithAlpha(1), photo.GetPixel(960, 540));
    }

    private static SceneObject Sprite(SKColor color, Vector2 place, int layer)
    {
        using var surface = SKSurface.Create(new SKImageInfo(216, 108));
        surface.Canvas.Clear(color);
        var thing = new SceneObject("Thing") { Position = place, Layer = layer };
        thing.Add<SpriteRenderer>().Picture = Content.MakePicture(surface.Snapshot());
        return thing;
    }
}
