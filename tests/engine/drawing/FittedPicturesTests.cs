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
}
