namespace Velundra.Tests.Engine.Drawing;

public sealed class FittedPicturesTests : IDisposable
{
    private readonly Play play = new();
    private readonly SKBitmap window = new(192, 108);
    private readonly SKCanvas canvas;

    public FittedPicturesTests()
    {
        canvas = new SKCanvas(window);
        (Pictures.AreShown, Camera.Main.Roams) = (true, true);
    }

    public void Dispose()
    {
        Pictures.AreShown = false;
        canvas.Dispose();
        window.Dispose();
        play.Dispose();
    }

    [Fact]
    public void ASpeckThatMakesAWholeSkyShowsItsRowsFromEdgeToEdge()
    {
        using var speck = new SKBitmap(16, 16);
        speck.Erase(SKColors.Red);
        speck.Erase(SKColors.Blue, new SKRectI(0, 8, 16, 16));
        Draw();
        var ground = window.GetPixel(190, 20);
        var sky = Show(speck);
        (sky.Object.LocalScale, sky.Object.Position) = (new Vector2(240, 60), new Vector2(-12, 0));
        for (var i = 0; i < 5; i++)
        {
            Draw();
        }
        Assert.All([1, 60, 130, 150], x => Assert.Equal((SKColors.Red, SKColors.Blue), (window.GetPixel(x, 20), window.GetPixel(x, 90))));
        Assert.Equal(ground, window.GetPixel(185, 20));
    }

    [Fact]
    public void ASunriseLeavesNoCopyForEachOfItsColours()
    {
        using var white = new SKBitmap(300, 300);
        white.Erase(SKColors.White);
        var hill = Show(white);
        for (var light = 0; light <= 255; light += 5)
        {
            hill.Tint = new Color(light / 255f, 0, 0);
            Draw();
            Assert.Equal(new SKColor((byte)light, 0, 0), window.GetPixel(96, 54));
            Assert.InRange(Scenes.Active.Fitted!.Count, 1, 2);
        }
    }

    [Fact]
    public void WhoeverComesNearerLeavesNoCopyForEachOfTheirSizes()
    {
        using var white = new SKBitmap(300, 300);
        white.Erase(SKColors.White);
        var friend = Show(white);
        for (var frame = 0; frame < 320; frame++)
        {
            friend.Object.LocalScale = new Vector2(0.3f + frame * 0.01f);
            Draw();
            // A frame can draw them twice, for two parts of the window.
            Game.Draw(canvas, window.Width, window.Height);
            Assert.InRange(Scenes.Active.Fitted!.Count, 0, 1);
        }
        friend.Object.Destroy();
        for (var frame = 0; frame < 300; frame++)
        {
            Draw();
        }
        Assert.Equal(0, Scenes.Active.Fitted!.Count);
    }

    /// <summary>Else the plain one would be made anew for every picture of the window.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void APlainThingKeepsItsCopyBesideAColouredOne(params int[] reds)
    {
        using var white = new SKBitmap(300, 300);
        white.Erase(SKColors.White);
        var picture = new Picture("thing", SKImage.FromBitmap(white));
        foreach (var red in reds)
        {
            var thing = new SceneObject("Thing").Add<SpriteRenderer>();
            (thing.Picture, thing.Tint) = (picture, new Color(1, 1 - red, 1 - red));
        }
        for (var frame = 0; frame < 10; frame++)
        {
            Camera.Main.Position += new Vector2(0.1f, 0);
            Draw();
        }
        Assert.Equal(2, Scenes.Active.Fitted!.Count);
    }

    private static SpriteRenderer Show(SKBitmap picture)
    {
        var thing = new SceneObject("Thing").Add<SpriteRenderer>();
        thing.Picture = new Picture("thing", SKImage.FromBitmap(picture));
        return thing;
    }

    private void Draw()
    {
        Game.Frame();
        Game.Draw(canvas, window.Width, window.Height);
        Eventually.True(() => Scenes.Active.Fitted is { AreReady: true });
    }
}
