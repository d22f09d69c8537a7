using System.Net;
using Velundra.Ui;

namespace Velundra.Tests.Ui;

/// <summary>Pictures and lists that lie with the makers.</summary>
public sealed class FarPictureTests : IDisposable
{
    private readonly TestHome home = new();
    private readonly Play play = new();

    public void Dispose()
    {
        play.Dispose();
        home.Dispose();
    }

    [Fact]
    public void A_picture_that_came_once_shows_without_a_net_as_well()
    {
        var server = new HttpListener();
        var address = server.StartOnFreePort() + "story.png";
        using var bitmap = new SKBitmap(20, 10);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var served = server.GetContextAsync().ContinueWith(
            one =>
            {
                one.Result.Response.OutputStream.Write(png.AsSpan());
                one.Result.Response.Close();
            },
            TaskScheduler.Default);
        Assert.Equal(20, Shown(address, "")?.Width);
        Assert.True(served.IsCompleted);
        server.Close();

        Assert.Equal(20, Shown(address, "")?.Width);
        // Another one is not there, and the app has its own.
        Assert.Same(Content.Picture("look/star"), Shown(address + "2", "look/star"));
        Assert.Null(Shown(address + "2", ""));
    }

    [Fact]
    public void A_list_keeps_the_places_of_what_it_lacks()
    {
        var records = PipeRecordList.Read("a|1;;b|;c");
        Assert.Equal([["a", "1"], null, ["b", ""], null], records);
        Assert.Equal(("1", ""), (records[0]!.At(1), records[0]!.At(4)));
    }

    private Picture? Shown(string address, string own)
    {
        var thing = new SceneObject("Far");
        var far = thing.Add<FarPicture>();
        far.view = thing.Add<ImageView>();
        var isDone = false;
        far.Shown += _ => isDone = true;
        far.Show(address, own);
        play.Await(() => isDone, "The picture");
        return far.view.Picture;
    }
}
