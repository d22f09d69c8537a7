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
