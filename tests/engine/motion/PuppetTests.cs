/*
 * Checks a puppet by the places of its parts and by its drawn pixels. Seen lets one frame pass and
 * draws the game into a small bitmap, whose bytes are compared as a whole. Dispose puts back the
 * static switch for showing pictures, which one test turns on.
 */
namespace Velundra.Tests.Engine.Motion;

public sealed class PuppetTests : IDisposable
{
    private readonly Play play = new();
    private readonly SKBitmap picture = new(192, 108);
    private readonly Puppet zumi;

    public PuppetTests()
    {
        zumi = new SceneObject("Zumi") { Position = new Vector2(0, -4) }.Add<Puppet>();
        (zumi.Figure, zumi.Height, zumi.Loose) = ("zumi", 800, "");
    }

    public void Dispose()
    {
        Pictures.AreShown = false;
        picture.Dispose();
        play.Dispose();
    }

    [Fact]
    public void AChestThatBreathesLeavesTheHeadWhereItIs()
    {
        play.Run(1 / 60f);
        var (head, chest) = (zumi.PlaceOf("head"), zumi.PlaceOf("body"));

        // The chest grows by a tenth in height. Its own place moves up, while the head must stay
        // exactly where it was.
        zumi.Joint("body").Swell = new Vector2(1, 1.1f);
        play.Run(1 / 60f);

        Assert.Equal(head, zumi.PlaceOf("head"));
        Assert.True(zumi.PlaceOf("body").Y > chest.Y);
    }

    [Fact]
    public void WhoTurnsIsWholeInEveryFrame()
    {
        var front = Seen();
        zumi.View = "side";
        var side = Seen();
        zumi.View = "front";
        Assert.Equal(front, Seen());

        // The pictures of its side have to be made again, which takes some frames.
        PuppetSheet.Begin();
        Pictures.AreShown = true;
        Assert.Equal(front, Seen());
        zumi.View = "side";
        byte[] seen = [];
        // Until the side is ready the old front must stay, so each picture has to equal one of the
        // two. The loop also ends after 1000 tries, which is why the last picture is checked once
        // more.
        for (var i = 0; i < 1000 && !seen.SequenceEqual(side); i++)
        {
            seen = Seen();
            Assert.True(seen.SequenceEqual(front) || seen.SequenceEqual(side), $"picture {i} shows neither side");
            Thread.Sleep(5);
        }
        Assert.Equal(side, seen);
    }

    private byte[] Seen()
    {
        Game.Frame();
        using var canvas = new SKCanvas(picture);
        Game.Draw(canvas, picture.Width, picture.Height);
        return picture.Bytes;
    }
}
