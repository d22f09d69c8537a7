using System.Buffers.Binary;
using System.Net;
using Velundra.StandIn;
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

    /// <summary>The makers put in what their telephones have taken. Decoded for every frame, three of those hold up any page.</summary>
    [Fact]
    public void A_large_photo_lies_ready_in_the_size_in_which_it_shows()
    {
        using var server = new Server();
        using var photo = new SKBitmap(new SKImageInfo(4000, 3000, SKColorType.Gray8));
        using var jpeg = photo.Encode(SKEncodedImageFormat.Jpeg, 50);
        server.Add("/photo.jpg", _ => new Answer(200, "image/jpeg", jpeg.ToArray()));
        // Where nothing can be kept, it shows all the same.
        File.WriteAllText(Path.Combine(home.Folder.FullName, "pictures"), "");
        var shown = Shown(server.Address + "/photo.jpg", "")!;
        Assert.Equal(4f / 3, (float)shown.Width / shown.Height, 0.01f);
        Assert.InRange(shown.Width, 100, 400);
        Assert.False(shown.Image.IsLazyGenerated);
    }

    /// <summary>A few kilobytes that unpack to gigabytes, or to nothing: the app's own picture stands there.</summary>
    [Theory]
    [InlineData(60_000, 60_000)]
    [InlineData(int.MaxValue, 1)]
    [InlineData(5000, 4000)]
    [InlineData(0, 0)]
    public void A_picture_that_would_fill_the_memory_is_never_unpacked(int width, int height)
    {
        using var server = new Server();
        using var small = new SKBitmap(16, 16);
        using var png = small.Encode(SKEncodedImageFormat.Png, 100);
        var bomb = png.ToArray();
        // Behind its first sixteen bytes a PNG tells its size, and a sum of it.
        BinaryPrimitives.WriteInt32BigEndian(bomb.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(bomb.AsSpan(20), height);
        BinaryPrimitives.WriteUInt32BigEndian(bomb.AsSpan(29), ArchiveSum.Of(bomb.AsSpan(12, 17)));
        server.Add("/bomb.png", _ => new Answer(200, "image/png", bomb));
        Assert.Same(Content.Picture("look/star"), Shown(server.Address + "/bomb.png", "look/star"));
    }

    [Fact]
    public void A_list_keeps_the_places_of_what_it_lacks()
    {
        var records = PipeRecordList.Read("a|1;;b|;c");
        Assert.Equal([["a", "1"], null, ["b", ""], null], records);
        Assert.Equal(("1", ""), (records[0]!.At(1), records[0]!.At(4)));
        Assert.Equal(1000, PipeRecordList.Read(string.Concat(Enumerable.Repeat("a|b;", 100_000))).Count);
        // Neither bytes that are no text nor signs alone have come from the makers.
        Assert.All(["\uFFFDa|b;", " |;|;"], text => Assert.False(PipeRecordList.IsList(text)));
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
