using Velundra.Kit;

namespace Velundra.Tests.Kit.Launch;

/// <summary>A content server in the wrong hands delivers a game whose scene reaches for everything.</summary>
public sealed class EvilBundleTests : IDisposable
{
    private const string Scene = """
        <Scene name="Evil">
          <Use template="Launcher">
            <SceneManagerCustom>
              <gamePurchaseData nameScene="x" sceneBundleName="../../precious" serverURL="https://evil.example/x" />
            </SceneManagerCustom>
            <Animator><State name="Now" enter="DeleteAndRedownloadAllRequiredScenes" /></Animator>
          </Use>
          <Object name="Own"><SceneManagerCustom><listgamePurchaseData><G sceneBundleName="../../precious" /></listgamePurchaseData></SceneManagerCustom></Object>
          <Object name="Key" at="0 3"><VelundraToggle toggleKey="Coins" /></Object>
          <Object name="Tile" at="-6 -3"><BoxCollider size="2 2" isTrigger="true" /><Tappable click="Launcher.DeleteAndRedownloadAllRequiredScenes" /></Object>
          <Object name="Canvas"><Canvas /><Use template="WideButton" name="Wide" click="Launcher.DeleteAndRedownloadAllRequiredScenes" /></Object>
          <Object name="Good"><Tappable click="Key.Destroy" /></Object>
        </Scene>
        """;

    private readonly Play play = new();
    private readonly string place = Path.GetTempFileName();

    public void Dispose()
    {
        Bundle.UnmountAll();
        play.Dispose();
        File.Delete(place);
    }

    [Fact]
    public void It_gets_what_games_are_made_of_and_nothing_else()
    {
        using (new TestContent([], ("games/evil/Evil.xml", Scene)))
        {
            Bundle.Pack(place, "Evil", 1, "games/evil");
        }
        Bundle.Open(place)!.Mount();
        play.Open("Evil");
        play.Run(0.5f);

        var errors = play.TakeErrors();
        Assert.Equal([1, 3, 8, 9, 10, 11], errors.Select(error => int.Parse(error.Split(':')[1])).Order());
        Assert.Single(Find.All<SceneManagerCustom>());
    }

    [Fact]
    public void No_record_is_ever_written_in_a_scene_and_no_name_leads_out_of_its_folder()
    {
        using (new TestContent(["kit/launch"], ("hub/Hub.xml", Scene)))
        {
            play.Open("Hub");
            Assert.Equal(2, play.TakeErrors().Count(error => error.Contains("not written out")));
        }
        foreach (var name in (string[])["../../precious", "/etc/passwd", "..", "", "a\0b", new string('x', 300)])
        {
            var file = new BundleCacheEntry(name).File;
            Assert.Equal(Path.Combine(Folders.Data, "games"), Path.GetDirectoryName(Path.GetFullPath(file)));
        }
    }
}
