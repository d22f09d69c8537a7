using Velundra.Kit;
using Velundra.StandIn;

namespace Velundra.Tests.Services;

public sealed class DownloadsTests
{
    /// <summary>A version in its line, and nothing else: the game lies on the server, and whoever has the app without it gets it there.</summary>
    [Fact]
    public void A_version_in_the_catalogue_makes_a_game_a_download()
    {
        var place = Directory.CreateTempSubdirectory("downloads").FullName;
        (string, string) line = ("games/skill/far/catalogue.tsv", "FarGame\tskill\tدور\t1\tversion=4\n");
        using (new TestContent([], line, ("games/skill/far/FarGame.xml", "<Scene name=\"FarGame\"><Object name=\"Far\" /></Scene>")))
        {
            Assert.Equal(0, Downloads.Pack(place));
        }
        using var server = new Server { Games = place };
        using var content = new TestContent(["kit"], line, ("hub/Category.xml", "<Scene name=\"Category\"><Use template=\"Launcher\" /></Scene>"));
        Settings.Set("games.address", server.Address + "/games");
        using var play = new Play("Category");
        Web.IsConnected = true;
        Find.First<SceneManagerCustom>()!.OnPurchaseButtonClick(GamePurchaseData.Parse("FarGame"));
        play.Await(() => Scenes.Active.Name == "FarGame", "The game");
        Assert.Equal(4, new BundleCacheEntry("FarGame").Version);
        Directory.Delete(place, recursive: true);
    }
}
