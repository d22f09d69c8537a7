using Velundra.Tests.Kit.Launch;

namespace Velundra.Tests.Kit.End;

/// <summary>A won game that offers others by chance. One of them lies on a server.</summary>
public sealed class NextGameScreenTests : IDisposable
{
    private static readonly byte[] Packed;

    private readonly TestContent content = new(
        ["kit"],
        ("games/skill/one/catalogue.tsv", "One\tskill\tیک\t1\nTwo\tskill\tدو\t2\nKeysGame\tcooking\tکلید\t3\tversion=1\n"),
        ("games/skill/one/One.xml", "<Scene name='One'><Use template='GameFrame' next='NextByChance' /></Scene>"),
        ("games/skill/one/Two.xml", "<Scene name='Two'><Use template='GameFrame' next='NextOfTwoKinds' /></Scene>"));

    private readonly ContentServer server = new(Packed);
    private readonly Play play;

    static NextGameScreenTests() => Packed = ContentServer.KeysGame;

    public NextGameScreenTests()
    {
        Settings.Set("games.address", server.Address);
        play = new Play();
        Store.Set("SavedScene", "Home");
    }

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
        content.Dispose();
    }

    [Fact]
    public void Two_others_and_the_same_again_are_offered_and_a_refused_one_leaves_the_child_with_the_rest()
    {
        Win("One");
        Assert.Equal(["کلید", "دو", "یک"], Titles());
        Web.IsConnected = false;
        play.Tap(Find.Named("NextCard1")!);
        play.Run(0.3f);
        Assert.NotNull(Find.Named("NextMissing"));
        play.Run(5);
        Assert.Null(Find.Named("NextMissing"));

        play.Tap(Find.Named("NextCard3")!);
        play.RunUntil(() => Find.Named("NextGame") is null, "the same game again", 2);
        Win("One");
        play.Tap(Find.Named("NextCard2")!);
        play.RunUntil(() => Scenes.Active.Name == "Two", "the other game", 2);
        Assert.Equal("Home", Store.Text("SavedScene"));
    }

    [Fact]
    public void What_is_fetched_on_its_card_opens_by_itself()
    {
        Win("Two");
        Assert.Equal(["یک", "دو", "کلید"], Titles());
        Web.IsConnected = true;
        play.Tap(Find.Named("NextCard3")!);
        play.Await(() => Scenes.Active.Name == "KeysGame", "The game");
        Assert.Equal((1, 3), (server.Downloads, new BundleCacheEntry("KeysGame").Version));
    }

    private static string[] Titles() =>
        [.. new[] { "NextCard1", "NextCard2", "NextCard3" }.Select(card => Find.Named(card)!.Child("titlegame/Text")!.Need<Label>().Text)];

    private void Win(string game)
    {
        play.Open(game);
        play.Win();
        play.RunUntil(() => Find.Named("NextGame") is not null, "the question what comes next", 15);
        play.Run(0.5f);
    }
}
