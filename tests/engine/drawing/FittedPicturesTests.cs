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

    [Theory]
    [InlineData(1, 1, false, false)]
    [InlineData(-1, 1, false, false)]
    [InlineData(1, -1, false, false)]
    [InlineData(-1, 1, true, false)]
    [InlineData(-1, -1, false, true)]
    public void WhatIsTurnedOverLooksTheSameAsACopy(int x, int y, bool flipX, bool flipY)
    {
        // All but the corner is clear, and isn't kept.
        using var corner = new SKBitmap(400, 400);
        corner.Erase(SKColors.Transparent);
        corner.Erase(SKColors.Red, new SKRectI(0, 0, 200, 200));
        var thing = Show(corner);
        (thing.Object.LocalScale, thing.FlipX, thing.FlipY) = (new Vector2(x, y), flipX, flipY);
        SKColor[] Seen() => [window.GetPixel(86, 44), window.GetPixel(106, 44), window.GetPixel(86, 64), window.GetPixel(106, 64)];
        Camera.Main.Roams = false;
        Draw(isFitted: false);
        var usual = Seen();
        Assert.Single(usual, SKColors.Red);
        Camera.Main.Roams = true;
        for (var i = 0; i < 5; i++)
        {
            // Drawn anew.
            thing.Object.Position += new Vector2(0.01f, 0);
            Draw();
        }
        Assert.Equal(usual, Seen());
    }

    [Fact]
    public void GroundLooksTheSameWhileItsTilesAreMadeAFewInEachFrame()
    {
        var ground = new SceneObject("Ground").Add<MeshRenderer>();
        ground.Vertices = [new(-200, 3), new(200, 3), new(-200, -60), new(200, -60)];
        ground.Parts = [new MeshPart { Triangles = [0, 1, 2, 1, 2, 3], Tint = new Color(1, 0, 0) }];
        ground.Changed();
        using var large = new SKBitmap(1920, 1080);
        using var sheet = new SKCanvas(large);
        for (var i = 0; i < 12; i++)
        {
            Camera.Main.Position += new Vector2(0.5f, 0);
            Game.Frame();
            Game.Draw(sheet, large.Width, large.Height);
            Assert.All([0, 127, 128, 900, 1919], x => Assert.Equal((SKColors.Red, SKColors.Red), (large.GetPixel(x, 230), large.GetPixel(x, 1079))));
            Assert.All([0, 127, 128, 900, 1919], x => Assert.NotEqual(SKColors.Red, large.GetPixel(x, 200)));
        }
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

    [Fact]
    public void WhatWaitsInColouredLightBesideTheViewLeavesNoPlainCopy()
    {
        using var white = new SKBitmap(300, 300);
        white.Erase(SKColors.White);
        var hill = Show(white);
        (hill.Tint, hill.Object.Position) = (new Color(1, 0, 0), new Vector2(50, 0));
        for (var frame = 0; frame < 10; frame++)
        {
            Draw();
        }
        Assert.Equal(1, Scenes.Active.Fitted!.Count);
    }

    [Fact]
    public void WhoMovesSpoilsOnlyWhatItCovers()
    {
        using var spot = new SKBitmap(600, 600);
        spot.Erase(SKColors.Transparent);
        spot.Erase(SKColors.Red, new SKRectI(250, 250, 350, 350));
        var mover = Show(spot);
        for (var frame = 0; frame < 10; frame++)
        {
            mover.Object.Position += new Vector2(0.2f, 0);
            Draw();
        }
        // It shows 10 × 10 pixels in the middle of 60 × 60, and has left as many.
        Assert.InRange(DrawOrder.Changes.Sum(area => area.Width * area.Height), 10 * 10, 30 * 20);
    }

    private static SpriteRenderer Show(SKBitmap picture)
    {
        var thing = new SceneObject("Thing").Add<SpriteRenderer>();
        thing.Picture = new Picture("thing", SKImage.FromBitmap(picture));
        return thing;
    }

    private void Draw(bool isFitted = true)
    {
        Game.Frame();
        Game.Draw(canvas, window.Width, window.Height);
        Eventually.True(() => !isFitted || Scenes.Active.Fitted is { AreReady: true });
    }
}
