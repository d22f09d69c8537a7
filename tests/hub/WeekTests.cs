using Velundra.Hub;
using Velundra.Kit;

namespace Velundra.Tests.Hub;

/// <summary>A week in a child's life, by touch: from the hub into games and back, through nights and holidays.</summary>
public sealed class WeekTests : IDisposable
{
    private readonly TestContent content = MadeUpGames.Open();
    private readonly Play play = new();
    private DateTime now = new(2026, 3, 7, 9, 30, 0);

    public WeekTests() => Clock.WallClock = () => now;

    public void Dispose()
    {
        play.Dispose();
        content.Dispose();
    }

    private static HubManager Home => Find.First<HubManager>()!;

    /// <summary>After a game, the child may be in either hub.</summary>
    private static bool IsHome => Scenes.Active.Name is "Category" or "_CategoryORS";

    [Fact]
    public void Stars_days_and_gifts_are_right_on_every_day()
    {
        // Saturday: the first visit, a game won, another one left early.
        ComeHome();
        EnterGame();
        Win();
        Assert.Equal((1, 1), (Day.Stars, Store.Int("Coins")));
        Assert.True(Post().IsWon);
        EnterGame();
        play.Run(3);
        Leave();
        Assert.Equal(1, Day.Stars);

        // The app is closed in the middle of a game, and opened again.
        EnterGame();
        play.Run(3);
        Restart();
        Assert.Equal(1, Day.Stars);

        // Won after midnight: the first star of Sunday, on another day's path.
        now = now.Date.AddHours(23.95);
        EnterGame();
        now = now.AddMinutes(10);
        Win();
        Assert.Equal((1, 1, 2), (Day.Stars, Day.List, Store.Int("Coins")));

        // Two days away: a new beginning, but the wallet keeps its stars.
        now = now.AddDays(2);
        Restart();
        Assert.Equal((0, 2, 2), (Day.Stars, Day.List, Store.Int("Coins")));
        Assert.False(Post().IsWon);

        // Before five stars the gift leads to the wardrobe.
        play.Run(1);
        play.Tap(Find.Named("DayGift")!);
        play.RunUntil(() => Scenes.Active.Name == "Prow", "the wardrobe", 5);
        play.Run(1);
        play.Tap(Find.Named("Leave")!);
        play.RunUntil(() => IsHome, "the way home", 3);

        for (var star = 1; star <= 5; star++)
        {
            EnterGame();
            Win();
            Assert.Equal(star, Day.Stars);
        }

        // Closed while the gift is open: nothing is lost.
        play.Run(4);
        OpenGift();
        Restart();
        Assert.Equal(5, Day.Stars);
        play.Run(3);
        OpenGift();
        play.Tap(Find.Named("Shirt2")!);
        play.RunUntil(() => Scenes.Active.Name == "Prow", "the wardrobe where it hangs");
        play.Run(1);
        var shirt = Store.Text("ShirtsCollected");
        Assert.Single(shirt);
        Assert.Equal((0, true, 7), (Day.Stars, Day.HasCollectedStarGiftToday, Store.Int("Coins")));
        var outfit = Find.Named("Zumi")!.Need<Puppet>().Outfit;
        Assert.NotEqual("", outfit);

        // The next morning he still wears it.
        now = now.AddDays(1);
        Restart();
        Assert.Equal((shirt, outfit), (Store.Text("ShirtsCollected"), Find.Named("Zumi")!.Need<Puppet>().Outfit));
        Assert.False(Day.HasCollectedStarGiftToday);
    }

    [Fact]
    public void A_home_that_lay_open_over_night_shows_the_new_day_by_itself()
    {
        ComeHome();
        Day.Stars = 4;
        // The first greeting isn't cut short.
        play.Run(14);
        now = now.AddDays(1);
        play.Run(2);
        Assert.Equal((0, 1), (Day.Stars, Day.List));
        Assert.True(IsHome);
    }

    [Fact]
    public void Tapping_wildly_opens_one_game()
    {
        ComeHome();
        play.Run(1);
        for (var i = 0; i < 6; i++)
        {
            play.Tap(Home.createdButtons[i % Home.createdButtons.Count]);
        }
        play.RunUntil(() => Scenes.Active.Name != "Category", "a game", 5);
        Assert.Equal(Scenes.Active.Name, Store.Text("LastPlayedScene"));
        Assert.Equal("Category", Store.Text("SavedScene"));
    }

    /// <summary>The first of the day's path.</summary>
    private static Signpost Post() => Home.createdButtons[0].Need<Signpost>();

    private void ComeHome() => play.Open("Category");

    /// <summary>As if the window was closed: what counts is what is stored.</summary>
    private void Restart()
    {
        Game.End();
        Game.Begin(new GameSetup { Assemblies = [typeof(Day).Assembly], FirstScene = "Category" });
        play.Run(0.1f);
    }

    private void EnterGame()
    {
        play.Run(2);
        play.Tap(Post().Object);
        play.RunUntil(() => !IsHome, "the game", 5);
        play.Run(0.1f);
    }

    private void Leave()
    {
        play.Press(Find.First<HoldButton>()!.Position);
        play.RunUntil(() => IsHome, "the way home", 3);
        play.Run(0.1f);
    }

    private void Win()
    {
        play.Win();
        play.RunUntil(() => IsHome || Find.Named("GoHome") is not null, "the question what to play next");
        // The fifth star leads there by itself.
        if (!IsHome)
        {
            play.Run(1);
            play.Tap(Find.Named("GoHome")!);
            play.RunUntil(() => IsHome, "the way home", 3);
        }
        play.Run(0.1f);
    }

    private void OpenGift()
    {
        play.Tap(Find.Named("DayGift")!);
        play.Run(2);
        play.Tap(Find.Named("GiftBox")!);
        play.Run(4.5f);
    }
}
