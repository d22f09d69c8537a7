namespace Velundra.Tests.Engine.Drawing;

public sealed class DrawOrderTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Blue = new(0, 0, 1);

    private readonly Play play = new();
    private readonly SKBitmap picture = new(192, 108);

    public void Dispose()
    {
        picture.Dispose();
        play.Dispose();
    }

    [Fact]
    public void TheLayerCountsBeforeTheOrderTheDepthAndTheTree()
    {
        var (red, blue) = (Square(Red), Square(Blue));
        Assert.Equal(Blue, Seen(0));
        red.Object.SiblingIndex = 1;
        Assert.Equal(Red, Seen(0));
        blue.Object.Depth = -1;
        Assert.Equal(Blue, Seen(0));
        red.Order = 1;
        Assert.Equal(Red, Seen(0));
        blue.SortingLayer = "Front";
        Assert.Equal(Blue, Seen(0));
        blue.Object.LocalScale = new Vector2(1, 0);
        Assert.Equal(Red, Seen(0));
    }

    [Fact]
    public void AMaskShowsWhatLiesInsideOrOutside()
    {
        var square = Square(Red);
        var ground = Seen(3);
        var mask = new SceneObject("Mask") { LocalScale = new Vector2(0.05f) };
        mask.Add(new SpriteMask { Picture = Content.Picture("keys/workshop") });

        square.Masking = Masking.Inside;
        Assert.Equal((Red, ground), (Seen(0), Seen(0.9f)));
        square.Masking = Masking.Outside;
        Assert.Equal((ground, Red), (Seen(0), Seen(0.9f)));
    }

    [Fact]
    public void TheSoftEdgeOfAMaskIsSoft()
    {
        Square(Red).Masking = Masking.Inside;
        var ground = Seen(3);
        // Two units wide: opaque, then half of it, then nothing.
        using var form = new SKBitmap(216, 216);
        form.Erase(SKColors.White, new SKRectI(0, 0, 130, 216));
        form.Erase(new SKColor(255, 255, 255, 128), new SKRectI(130, 0, 180, 216));
        new SceneObject("Mask").Add(new SpriteMask { Picture = new Picture("form", SKImage.FromBitmap(form)) });
        var half = Seen(0.45f);
        Assert.Equal((Red, Red, ground), (Seen(-0.9f), Seen(0), Seen(0.85f)));
        Assert.Equal(((ground.Red + 1) / 2, ground.Blue / 2), (half.Red, half.Blue), (one, other) => Math.Abs(one.Item1 - other.Item1) + Math.Abs(one.Item2 - other.Item2) < 0.03f);
    }

    [Fact]
    public void APictureRepeatsWithinATriangleAndFromOneToTheNext()
    {
        using var halves = new SKBitmap(100, 10);
        halves.Erase(SKColors.Red);
        halves.Erase(SKColors.Blue, new SKRectI(50, 0, 100, 10));
        var mesh = new SceneObject("Road").Add<MeshRenderer>();
        // Some columns lie within one picture, others reach into the next.
        float[] columns = [-6, -5.8f, -5.2f, -3.7f, -3.1f, 0.2f, 0.9f, 1.1f, 6];
        mesh.Vertices = [.. columns.SelectMany(x => new Vector2[] { new(x, -1), new(x, 1) })];
        mesh.Uvs = [.. columns.SelectMany(x => new Vector2[] { new(x, 0), new(x, 1) })];
        int[] corners = [0, 1, 2, 1, 2, 3];
        mesh.Parts = [new MeshPart { Picture = new Picture("halves", SKImage.FromBitmap(halves)), Triangles = [.. Enumerable.Range(0, columns.Length - 1).SelectMany(i => corners.Select(c => i * 2 + c))] }];
        for (var x = -5.75f; x < 6; x += 0.5f)
        {
            Assert.Equal((x, x - MathF.Floor(x) < 0.5f ? Red : Blue), (x, Seen(x)));
        }
    }

    [Fact]
    public void GroundThatIsKeptMovesWithTheCameraAndChangesWithItsMesh()
    {
        var square = Square(Red);
        square.Vertices = [new(-6, -9), new(6, -9), new(6, 9), new(-6, 9)];
        var ground = Seen(7);
        (Pictures.AreShown, Camera.Main.Roams) = (true, true);
        try
        {
            for (var i = 0; i < 6; i++)
            {
                Game.Frame();
                Assert.Equal((Red, ground), (Seen(5), Seen(-7)));
            }
            Camera.Main.Object.Position += new Vector2(3.02f, 0);
            Game.Frame();
            Assert.Equal((Red, ground), (Seen(2), Seen(4)));
            square.Parts[0].Tint = Blue;
            Game.Frame();
            Assert.Equal(Blue, Seen(2));
        }
        finally
        {
            Pictures.AreShown = false;
        }
    }

    private static MeshRenderer Square(Color color)
    {
        var square = new SceneObject("Square").Add<MeshRenderer>();
        square.Vertices = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
        square.Parts = [new MeshPart { Triangles = [0, 1, 2, 0, 2, 3], Tint = color }];
        return square;
    }

    /// <summary>The colour at so many units from the middle.</summary>
    private Color Seen(float x)
    {
        using var canvas = new SKCanvas(picture);
        Game.Draw(canvas, picture.Width, picture.Height);
        return picture.GetPixel(picture.Width / 2 + (int)(x * 10.8f), picture.Height / 2);
    }
}
