namespace Velundra.Tests.Engine.Drawing;

public sealed class FittedPicturesTests
{
    [Fact]
    public void ASpeckThatMakesAWholeSkyShowsItsRowsFromEdgeToEdge()
    {
        using var play = new Play();
        using var window = new SKBitmap(192, 108);
        using var canvas = new SKCanvas(window);
        using var speck = new SKBitmap(16, 16);
        speck.Erase(SKColors.Red);
        speck.Erase(SKColors.Blue, new SKRectI(0, 8, 16, 16));
        Game.Draw(canvas, window.Width, window.Height);
        var ground = window.GetPixel(190, 20);
        var sky = new SceneObject("Sky") { LocalScale = new Vector2(240, 60), Position = new Vector2(-12, 0) }.Add<SpriteRenderer>();
        sky.Picture = new Picture("speck", SKImage.FromBitmap(speck));
        (Pictures.AreShown, Camera.Main.Roams) = (true, true);
        try
        {
            for (var i = 0; i < 4; i++)
            {
                Game.Frame();
                Game.Draw(canvas, window.Width, window.Height);
                Assert.True(SpinWait.SpinUntil(() => Scenes.Active.Fitted is { AreReady: true }, 5000));
            }
            Game.Draw(canvas, window.Width, window.Height);
            Assert.All([1, 60, 130, 150], x => Assert.Equal((SKColors.Red, SKColors.Blue), (window.GetPixel(x, 20), window.GetPixel(x, 90))));
            Assert.Equal(ground, window.GetPixel(185, 20));
        }
        finally
        {
            Pictures.AreShown = false;
        }
    }

    [Fact]
    public void ASunriseLeavesNoCopyForEachOfItsColours()
    {
        using var play = new Play();
        using var window = new SKBitmap(192, 108);
        using var canvas = new SKCanvas(window);
        using var speck = new SKBitmap(300, 300);
        speck.Erase(SKColors.White);
        var hill = new SceneObject("Hill").Add<SpriteRenderer>();
        hill.Picture = new Picture("hill", SKImage.FromBitmap(speck));
        (Pictures.AreShown, Camera.Main.Roams) = (true, true);
        try
        {
            for (var light = 0; light <= 255; light += 5)
            {
                hill.Tint = new Color(light / 255f, 0, 0);
                Game.Frame();
                Game.Draw(canvas, window.Width, window.Height);
                Assert.Equal(new SKColor((byte)light, 0, 0), window.GetPixel(96, 54));
                Assert.True(SpinWait.SpinUntil(() => Scenes.Active.Fitted is { AreReady: true }, 5000));
                Assert.InRange(Scenes.Active.Fitted!.Count, 1, 2);
            }
        }
        finally
        {
            Pictures.AreShown = false;
        }
    }
}
