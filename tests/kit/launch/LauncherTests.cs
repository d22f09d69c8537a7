using System.Diagnostics;
using Velundra.Kit;

namespace Velundra.Tests.Kit.Launch;

/// <summary>
/// The app without the keys game, which lies packed on a server. A child taps its tile in the hub.
/// </summary>
public sealed class LauncherTests : IDisposable
{
    private const string Hub = """
        <Scene name="Category">
          <Use template="Launcher" />
          <Object name="Tile" at="-6 -3"><BoxCollider size="2 2" isTrigger="true" /><Tappable click="Launcher.OnPurchaseButtonClick(KeysGame)" /></Object>
        </Scene>
        """;

    private static readonly byte[] Packed;

    private readonly TestContent content = new(
        ["kit"],
        ("games/skill/keys/catalogue.tsv", "KeysGame\tskill\tکلید و صندوقچه\t\tversion=1\n"),
        ("hub/Category.xml", Hub));
    private readonly ContentServer server = new(Packed);
    private readonly BundleCacheEntry stored = new("KeysGame");
    private readonly Play play;

    // Packed from the whole content, before any test takes the game out.
    static LauncherTests() => Packed = ContentServer.KeysGame;

    public LauncherTests()
    {
        Settings.Set("games.address", server.Address);
        play = new Play("Category");
        Web.IsConnected = true;
    }

    private static string Status => Find.Named<Label>("Status")?.Text ?? "";

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
        content.Dispose();
    }

    [Fact]
    public void A_game_is_fetched_once_and_again_when_there_is_a_newer_one()
    {
        Assert.False(Scenes.CanLoad("KeysGame"));
        TapTile();
        Assert.Equal("کلید و صندوقچه", Find.Named<Label>("NameScene")?.Text);
        foreach (var tenths in (int[])[2, 5, 8])
        {
            // Whole bytes may be a little less than a tenth.
            string[] shares = [$"در حال دانلود: %{tenths * 10 - 1}", $"در حال دانلود: %{tenths * 10}"];
            server.MaySend = tenths;
            play.Await(() => shares.Contains(Status));
        }
        server.MaySend = 10;
        play.Await(() => IsPlaying);
        // From here to a next game the way back still leads to the hub.
        ReturnProtocol.SaveCurrentScene();
        Assert.Equal("Category", Store.Text("SavedScene"));
        Assert.Equal((true, 3, 1), (stored.IsDownloaded, stored.Version, server.Downloads));

        // The same version, then an older one: what is stored is played.
        foreach (var version in (int[])[3, 2])
        {
            server.Version = version;
            PlayAgain();
            Assert.Equal((3, 1), (stored.Version, server.Downloads));
        }
        server.Version = 4;
        PlayAgain();
        Assert.Equal((4, 2), (stored.Version, server.Downloads));
    }

    [Theory]
    [InlineData(Trouble.Leaves, false)]
    [InlineData(Trouble.Cuts, false)]
    [InlineData(Trouble.Alters, false)]
    [InlineData(Trouble.None, true)]
    public void A_failed_download_harms_nothing_and_can_be_tried_again(Trouble trouble, bool diskIsFull)
    {
        server.Trouble = trouble;
        if (diskIsFull)
        {
            FillDisk();
        }
        TapTile();
        play.Await(() => Find.Named("NoInternet") is not null);
        Assert.Equal(diskIsFull ? "حافظهٔ دستگاه پر است." : "بازی کامل نرسید.", Find.Named<Label>("Reason")?.Text);
        Assert.False(stored.IsDownloaded);
        Assert.DoesNotContain(stored.File, Directory.GetFiles(Path.GetDirectoryName(stored.File)!));

        server.Trouble = Trouble.None;
        EmptyDisk();
        play.Tap(Find.Named("Retry")!);
        play.Await(() => IsPlaying);

        // Now it is stored, and only its new version makes trouble.
        server.Version = 9;
        server.Trouble = trouble;
        if (diskIsFull)
        {
            FillDisk();
        }
        PlayAgain();
        Assert.Equal((3, 3), (stored.Version, server.Downloads));
        Assert.Equal(Packed, File.ReadAllBytes(stored.File));
        EmptyDisk();
    }

    [Fact]
    public void Impatient_fingers_open_a_game_once()
    {
        server.MaySend = 5;
        TapTile();
        TapTile();
        play.Await(() => Status.Contains('%'));
        TapTile();
        server.MaySend = 10;
        play.Await(() => IsPlaying);
        Assert.Equal((1, 1), (server.Questions, server.Downloads));
    }

    [Fact]
    public void Without_a_network_only_stored_games_open()
    {
        Web.IsConnected = false;
        TapTile();
        play.Await(() => Find.Named("NoInternet") is not null);
        Assert.True(Find.Named("Message")?.IsActive);
        play.Tap(Find.Named("Back")!);
        play.Run(0.2f);
        Assert.Null(Find.Named("NoInternet"));

        Web.IsConnected = true;
        TapTile();
        play.Await(() => IsPlaying);
        var asked = server.Questions;
        play.Open("Category");
        Web.IsConnected = false;
        TapTile();
        play.Await(() => IsPlaying);
        Assert.Equal((asked, 1), (server.Questions, server.Downloads));
    }

    [Fact]
    public void A_game_that_is_nowhere_is_not_offered_and_leads_home_if_it_is_tapped_all_the_same()
    {
        Assert.Single(Catalogue.All);
        Settings.Set("games.address", "");
        Assert.Empty(Catalogue.All);
        TapTile();
        play.Run(1);
        Assert.Equal("این بازی باز نمی‌شود.", Find.Named<Label>("Reason")?.Text);
        Assert.Null(Find.Named("Retry"));
        play.Run(6);
        Assert.Null(Find.Named("NoInternet"));
    }

    [Fact]
    public void A_stored_game_waits_for_no_slow_server()
    {
        File.WriteAllBytes(stored.File, Packed);
        stored.Mark(3);
        server.Version = -1;
        TapTile();
        Assert.Null(Find.Named("DownloadPanel"));
        var tapped = Clock.Now;
        play.Await(() => IsPlaying);
        Assert.InRange(Clock.Now - tapped, 0, 1.5f);
        Assert.Equal((1, 0), (server.Questions, server.Downloads));
    }

    /// <summary>It has said before that there is something newer, and now it takes the question and says nothing at all.</summary>
    [Fact]
    public void A_stored_game_opens_although_its_new_version_never_comes()
    {
        File.WriteAllBytes(stored.File, Packed);
        stored.Mark(3);
        Store.Set("AssetBundleOffered_KeysGame", 9);
        (server.Version, server.MaySend) = (-1, 0);
        TapTile();
        var tapped = Stopwatch.StartNew();
        play.Await(() => IsPlaying);
        server.MaySend = 10;
        Assert.Equal((3, 1), (stored.Version, server.Downloads));
        Assert.InRange(tapped.Elapsed.TotalSeconds, 0, 14);
    }

    [Fact]
    public void A_stored_game_that_went_bad_is_fetched_anew()
    {
        File.WriteAllBytes(stored.File, Packed[..1000]);
        stored.Mark(3);
        TapTile();
        play.Await(() => IsPlaying);
        Assert.Equal(1, server.Downloads);
        Assert.Equal(Packed, File.ReadAllBytes(stored.File));
    }

    [Fact]
    public void A_child_that_does_not_want_to_wait_stays_in_the_hub()
    {
        server.Version = -1;
        TapTile();
        play.Run(3.2f);
        play.Tap(Find.Named("Exit")!);
        play.Run(1);
        Assert.Null(Find.Named("DownloadPanel"));
        server.Version = 3;
        TapTile();
        play.Await(() => IsPlaying);
    }

    [Fact]
    public void For_a_journey_all_games_are_fetched_at_once_each_bundle_once()
    {
        var launcher = Find.First<SceneManagerCustom>()!;
        var keys = Catalogue.Of("KeysGame")!;
        launcher.listgamePurchaseData = [keys, keys with { sceneFileName = "AnotherOfIt" }, keys with { downloadAndLoad = false }];
        Assert.False(launcher.AreAllScenesDownloaded());
        launcher.DownloadAllRequiredScenes();
        play.Await(() => Status == "در حال دانلود: 1 از 1");
        play.Await(() => Find.Named("DownloadPanel") is null);
        Assert.True(launcher.AreAllScenesDownloaded());
        Assert.Equal((3, 1), (stored.Version, server.Downloads));

        server.Version = 5;
        launcher.DeleteAndRedownloadAllRequiredScenes();
        play.Await(() => Status == "عملیات با موفقیت انجام شد.");
        Assert.Equal((true, 5, 2), (stored.IsDownloaded, stored.Version, server.Downloads));
    }

    private static bool IsPlaying => Scenes.Active.Name == "KeysGame";

    /// <summary>Whatever part of the game is written next, the disk has no room for it.</summary>
    private void FillDisk()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(stored.File)!);
        for (var part = 0; part < 1000; part++)
        {
            File.CreateSymbolicLink($"{stored.File}.{part}.part", "/dev/full");
        }
    }

    private void EmptyDisk()
    {
        foreach (var part in Directory.GetFiles(Path.GetDirectoryName(stored.File)!, "*.part"))
        {
            File.Delete(part);
        }
    }

    private void TapTile() => play.Tap(new Vector2(-6, -3));

    private void PlayAgain()
    {
        play.Open("Category");
        // However busy this machine is: its server shall be heard.
        Find.First<SceneManagerCustom>()!.storedPatience = 60;
        TapTile();
        play.Await(() => IsPlaying);
    }
}
