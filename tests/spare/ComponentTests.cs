using System.Net;
using System.Text;
using Velundra.Spare;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Spare;

public sealed class ComponentTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "TestFace=<Object name=\"Face\"><SmartMohoScaleFixer /><Object name=\"MouthOpen\" scale=\"0.8\" /><Object name=\"nose\" /></Object>",
        "Grow=<Object name=\"Grow\"><MaintainChildrenScale protectedChildren=\"Child\" /><Object name=\"Child\" /></Object>",
        "Press=<Object name=\"Ui\"><Canvas /><Object name=\"B\"><Element size=\"200 200\" /><Button />"
        + "<SetClickMapSave yourButton=\"B\" /><ScrollBarController targetObject=\"Shown\" /></Object>"
        + "<Object name=\"C\"><Element anchoredPosition=\"500 0\" /><Button click=\"Done.Destroy\" /><ClickMapSetSave checkButton=\"C\" /></Object></Object>"
        + "<Object name=\"Shown\" active=\"false\" /><Object name=\"Done\"><AccessManager /></Object>");

    private readonly Play play = new();

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Theory]
    [InlineData("MouthOpen", "0.005", 0f)]
    [InlineData("MouthOpen", "0.995", 1f)]
    [InlineData("MouthOpen", "0.5 0.6 0.7", 1f)]
    [InlineData("MouthOpen", "0.7 0.6 0.5", 0f)]
    [InlineData("MouthOpen", "0.5 0.5 0.5", 0.5f)]
    [InlineData("nose", "0.5 0.6 0.7", 0.7f)]
    public void A_swapped_mouth_is_there_or_not(string part, string scales, float expected)
    {
        play.Open("TestFace");
        var mouth = Find.Named(part)!;
        foreach (var scale in scales.Split(' '))
        {
            mouth.LocalScale = new Vector2(float.Parse(scale, System.Globalization.CultureInfo.InvariantCulture));
            Game.Frame();
        }
        Assert.Equal(expected, mouth.ActiveSelf ? mouth.LocalScale.X : 0, 0.001f);
    }

    [Fact]
    public void Protected_children_keep_their_size()
    {
        play.Open("Grow");
        Find.Named("Grow")!.LocalScale = new Vector2(2);
        play.Run(0.05f);
        Assert.Equal(new Vector2(0.5f), Find.Named("Child")!.LocalScale);
        Assert.Equal(Vector2.One, Find.Named("Child")!.Scale);
    }

    [Fact]
    public void A_press_waits_for_its_scene_and_comes_once()
    {
        play.Open("Press");
        var finger = play.Press(Vector2.Zero);
        Assert.NotNull(Find.Named("Shown"));
        play.Release(finger, Vector2.Zero);
        Assert.Null(Find.Named("Shown"));
        play.Tap(Vector2.Zero);
        play.Open("Press");
        Find.First<ClickMapSetSave>()!.CheckAndDeletePlayerPrefab();
        play.Run(0.05f);
        Assert.Null(Find.First<AccessManager>());
        play.Open("Press");
        Find.First<ClickMapSetSave>()!.CheckAndDeletePlayerPrefab();
        Assert.NotNull(Find.First<AccessManager>());
    }

    [Theory]
    [InlineData("{\"canChangeImage\":true}", true)]
    [InlineData("{\"canChangeImage\":false}", false)]
    [InlineData("{}", false)]
    [InlineData("<html>", false)]
    public void Only_the_server_can_change_the_picture(string answer, bool changes)
    {
        using var server = new PictureServer(answer);
        using var scene = new TestScenes(
            $"News=<Object name=\"Ui\"><Canvas /><Object name=\"News\"><ImageView picture=\"look/star\" /><LoadImageFromURL targetImage=\"News\" "
            + $"defaultSprite=\"look/star\" imageUrl=\"{server.Address}picture\" checkUrl=\"{server.Address}gate\" /></Object></Object>");
        Web.IsConnected = true;
        play.Open("News");
        var image = Find.Named<ImageView>("News")!;
        play.RunWithAnswers(0.3f);
        Assert.Equal(changes, image.Picture!.Name != "look/star");
    }

    /// <summary>Answers on this machine alone.</summary>
    private sealed class PictureServer : IDisposable
    {
        private readonly HttpListener listener = new();

        public PictureServer(string gate)
        {
            Address = listener.StartOnFreePort();
            _ = Task.Run(async () =>
            {
                while (listener.IsListening)
                {
                    var call = await listener.GetContextAsync();
                    var body = call.Request.Url!.AbsolutePath == "/gate" ? Encoding.UTF8.GetBytes(gate) : Dot();
                    await call.Response.OutputStream.WriteAsync(body);
                    call.Response.Close();
                }
            });
        }

        public string Address { get; }

        public void Dispose() => listener.Close();

        private static byte[] Dot()
        {
            using var bitmap = new SKBitmap(8, 4);
            return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }
    }
}
