/*
 * Rides the train of games in the scene "MenuMiniGames": choosing a wagon, reading the cards for
 * grown-ups, and fetching a game from a server. The tests of the first two classes make their own
 * Play and dispose of it. The last class needs more around it, so its fields and constructor put
 * up the catalogue and a local server before the scene opens, and Dispose takes them down in the
 * opposite order.
 */
using Velundra.Hub;
using Velundra.Kit;
using Velundra.Tests.Kit.Launch;

namespace Velundra.Tests.Hub;

/// <summary>The train that brings games to choose from.</summary>
public sealed class MenuTests
{
    [Fact]
    public void A_touch_brings_a_wagon_to_the_middle_the_next_opens_it_and_the_way_back_leads_to_where_the_child_came_from()
    {
        using var play = new Play();
        // Where Leave must lead at the end. The game that is opened in between has its own way
        // back to the train, and that must not make this one forgotten.
        Store.Set("SavedScene", "Home");
        play.Open("MenuMiniGames");
        var train = Find.First<ManagerScrollPanel>()!;
        play.Run(1.2f);
        Assert.Equal((11, 0), (train.btnitemindex.Count, train.currentSelectedIndex));

        play.Drag(new Vector2(6, 2), new Vector2(-2, 2));
        play.Run(1.5f);
        Assert.True(train.currentSelectedIndex > 0);
        var next = train.currentSelectedIndex + 1;
        // The drag may end at any wagon, so the train is sent to a known place. If it stopped at
        // 3, next is 4, and wagon 3 is put in the middle with 4 beside it.
        train.ScrollToItem(next - 1);
        play.Run(1.5f);
        // Touches the next wagon 2 units left of its centre, on the side towards the middle of the
        // view. This first touch plays the wagon's note and fetches it; the second one opens the
        // game.
        play.Tap(train.btnitemindex[next].Position - new Vector2(2, 0));
        Assert.Equal($"menu/note{next}", train.playlistclicks!.Clip?.Name);
        play.Run(1.5f);
        Assert.Equal((next, 0), (train.currentSelectedIndex, MathF.Round(train.btnitemindex[next].Position.X)));

        var game = train.games.gamePurchaseDataList[next].nameScene;
        play.Tap(train.btnitemindex[next].Object);
        play.RunUntil(() => Scenes.Active.Name == game, game, 3);
        ReturnProtocol.LoadSavedScene();
        play.RunUntil(() => Scenes.Active.Name == "MenuMiniGames", "the train again", 2);
        play.Run(1.5f);
        play.Tap(Find.Named("Leave")!);
        play.RunUntil(() => Scenes.Active.Name == "Home", "the house", 2);
    }

    [Fact]
    public void A_child_from_the_tour_of_the_town_sees_once_how_the_train_is_drawn()
    {
        using var play = new Play();
        // With this entry the visit counts as part of the tour: the lesson is shown and the way on
        // leads to the town. Afterwards "disman" is stored, and a later visit has no lesson.
        Store.Set("towsetactive", "MenuMiniGames");
        play.Open("MenuMiniGames");
        Assert.NotNull(Find.Named("Tutorial"));
        play.Run(0.3f);
        play.Tap(Find.Named("GoOn")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the town", 6);
        Assert.True(Store.Has("disman"));
        play.Open("MenuMiniGames");
        Assert.Null(Find.Named("Tutorial"));
    }
}

/// <summary>What the menu tells grown-ups.</summary>
public sealed class GrownUpCardsTests
{
    [Fact]
    public void Each_card_and_each_letter_opens_and_closes_by_a_touch()
    {
        using var play = new Play("MenuMiniGames");
        play.Run(1.2f);
        play.Tap(Find.Named("ToGrownUps")!);
        play.Run(0.3f);
        play.Tap(Find.Named("Kind_art")!);
        play.Run(0.5f);
        Assert.Equal((true, false), (Find.Named("Text_art") is not null, Find.Named("Text_daily") is not null));
        play.Tap(Find.Named("Card")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("CardDark"));

        play.Tap(Find.Named("Letter2")!);
        play.Run(0.2f);
        Assert.NotEqual("", Find.Named("LetterWords")!.Need<Label>().Text);
        play.Tap(Find.Named("LetterDark")!);
        play.Run(0.2f);
        play.Tap(Find.Named("CardsClose")!);
        play.Run(0.2f);
        Assert.Null(Find.Named("GrownUps"));
    }

    [Fact]
    public void The_hand_that_shows_a_wagon_does_not_tap_on_them()
    {
        using var play = new Play("MenuMiniGames");
        // The hand must have been seen first, or its absence at the end would prove nothing.
        play.RunUntil(() => HandTutorial.Here!.IsShowing, "the hand", 15);
        play.Run(4);
        play.Tap(Find.Named("ToGrownUps")!);
        play.Run(7);
        Assert.False(HandTutorial.Here!.IsShowing);
    }
}

/// <summary>The train brings a game that still lies on a server.</summary>
public sealed class MenuDownloadTests : IDisposable
{
    private static readonly byte[] Packed;

    private readonly TestContent content = new(["kit", "hub"], ("games/skill/keys/catalogue.tsv", "KeysGame\tskill\tکلید و صندوقچه\t\tversion=1\n"));
    private readonly ContentServer server = new(Packed);
    private readonly Play play;

    /// <summary>
    /// Runs before the first instance is made, so Packed is ready when the field initializer of
    /// server reads it, and the game is packed once for all tests of the class.
    /// </summary>
    static MenuDownloadTests() => Packed = ContentServer.KeysGame;

    public MenuDownloadTests()
    {
        // Set before the scene opens, so that the menu asks the local server from the beginning.
        Settings.Set("games.address", server.Address);
        play = new Play("MenuMiniGames");
        play.Run(1.2f);
    }

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
        content.Dispose();
    }

    [Theory]
    [InlineData(false, Trouble.None)]
    [InlineData(true, Trouble.Leaves)]
    [InlineData(true, Trouble.Cuts)]
    public void What_does_not_come_is_told_kindly_and_can_be_had_later(bool hasNetwork, Trouble trouble)
    {
        Web.IsConnected = hasNetwork;
        server.Trouble = trouble;
        var wagon = Find.First<ManagerScrollPanel>()!.btnitemindex[0].Object;
        play.Tap(wagon);
        play.Await(() => Find.Named("InternetCheck") is not null);
        // Nobody touches the notice; it has to go away by itself within this time.
        play.Run(5.1f);
        Assert.Null(Find.Named("InternetCheck"));
        Assert.False(new BundleCacheEntry("KeysGame").IsDownloaded);

        Web.IsConnected = true;
        server.Trouble = Trouble.None;
        play.Tap(wagon);
        play.Await(() => new BundleCacheEntry("KeysGame").IsDownloaded);
        play.Run(0.2f);
        // The tap that fetched the game doesn't open it. It takes another one.
        Assert.Equal("MenuMiniGames", Scenes.Active.Name);
        play.Tap(wagon);
        play.Await(() => Scenes.Active.Name == "KeysGame");
        // Without a network the first try doesn't reach the server, so there is one download. With
        // a network the try that failed is counted too, which makes two.
        Assert.Equal(hasNetwork ? 2 : 1, server.Downloads);
    }

    [Fact]
    public void For_a_journey_a_game_is_fetched_first_and_played_without_a_network()
    {
        Web.IsConnected = true;
        play.Open("GameDownloads");
        play.Run(0.2f);
        play.Tap(Find.Named("Fetch")!);
        play.Await(() => Find.Named("Play") is not null);
        Assert.Null(Find.Named("Fetch"));
        // Cut off after fetching, so the game can open from what was stored and from nowhere else.
        Web.IsConnected = false;
        play.Run(0.5f);
        play.Tap(Find.Named("Play")!);
        play.Await(() => Scenes.Active.Name == "KeysGame");
    }
}
