using Velundra.Parents.Feed.Older;
using Velundra.StandIn;

namespace Velundra.Tests.Parents;

/// <summary>The older banners, whose pictures come in the text itself.</summary>
public sealed class OlderBannerTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();
    private readonly string hello;

    public OlderBannerTests()
    {
        using var drawn = SKSurface.Create(new SKImageInfo(40, 20));
        drawn.Canvas.Clear(SKColors.Orange);
        using var picture = drawn.Snapshot().Encode(SKEncodedImageFormat.Png, 100);
        hello = Convert.ToBase64String(picture.ToArray());
        Settings.Set("parents.banner-row", server.Address + "/row");
        Settings.Set("parents.banner", server.Address + "/one");
        server.Add("/one", _ => Answer.Text($"{hello}|KeysGame;{hello}|Map;"));
    }

    private static BanerUpdated Row => Find.First<BanerUpdated>()!;

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Pictures_and_scenes_stay_together_over_bad_records_swipes_and_a_lost_net()
    {
        Store.Set("CutSceneHasPlayed", 1);
        server.Add("/row", _ => Answer.Text($"{new string('A', 400)}|Gym;x|Map;|;{hello}|KeysGame;{hello}|Gallery;{hello}|Map;"));
        play.Open("BannersOld");
        play.Await(() => Row.isLoaded);
        Assert.Equal(1, Row.currentBannerIndex);
        Row.LoadScene();
        play.Run(0.5f);
        Assert.Equal("BannersOld", Scenes.Active.Name);
        var middle = Row.Object.Position;
        play.Drag(middle, middle + new Vector2(3, 0));
        Assert.Equal(2, Row.currentBannerIndex);
        play.Drag(middle, middle + new Vector2(3, 0));
        Assert.Equal(0, Row.currentBannerIndex);
        play.Drag(middle, middle - new Vector2(1, 0), 1.5f);
        Assert.Equal(2, Row.currentBannerIndex);

        Web.IsConnected = false;
        play.Run(0.1f);
        Web.IsConnected = true;
        var asked = server.Requests;
        play.Await(() => server.Requests > asked && Find.Named("BannerRowWaits") is null);
        Assert.Equal(0, Row.currentBannerIndex);
        play.Tap(Row.Object);
        play.RunUntil(() => Scenes.Active.Name == "KeysGame", "The first banner's game", 8);
    }

    [Theory]
    [InlineData(true, "Map")]
    [InlineData(false, "Category")]
    public void The_single_banner_is_the_last_of_its_list_and_leads_to_the_games_before_the_first_flight(bool hasFlown, string scene)
    {
        if (hasFlown)
        {
            Store.Set("CutSceneHasPlayed", 1);
        }
        play.Open("BannersOld");
        play.Await(() => server.Taken.Any(one => one.Path == "/one") && Find.Named("OneBannerWaits") is null);
        play.Tap(Find.Named("OneBanner")!);
        play.RunUntil(() => global::Velundra.Kit.LoadinManagerParentC.sceneToLoadFamily == scene, scene, 3);
    }
}
