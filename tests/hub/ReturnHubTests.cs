using Velundra.Hub;

namespace Velundra.Tests.Hub;

public class ReturnHubTests
{
    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 2)]
    public void A_game_of_the_path_brings_a_star_only_when_won(bool isWon, int stars)
    {
        using var play = new Play();
        Store.Set("MyGame_ClickScore", 2);
        Store.Set("ClickedToPlay", 1);
        Store.Set("LastPlayedIndex", 1);
        if (isWon)
        {
            ReturnProtocol.MarkWon();
        }
        play.Open("_CategoryORS");
        var lit = Find.Named("DayBar")!.Need<StarProgressUI>().stars.Take(5).ToArray();
        play.Run(3);
        Assert.Equal((stars, stars), (Day.Stars, lit.Count(star => star.ActiveSelf)));
        Assert.Equal((2, false), (Store.Int("MyGame_UnlockedIndex"), Store.Has("ClickedToPlay")));

        // The next game leads back here.
        play.Tap(Find.First<HubManager>()!.NextPost!.Object);
        play.RunUntil(() => Scenes.Active.Name != "_CategoryORS", "a game", 3);
        Assert.Equal("_CategoryORS", Store.Text("SavedScene"));
    }

    /// <summary>Once, also for who touches gift and door with two fingers and takes it behind that door.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_gift_is_one_touch_away(bool isTakenOnTheWay)
    {
        using var play = new Play();
        Store.Set("FirstCategoryEntered", 1);
        Store.Set("MyGame_ClickScore", 5);
        play.Open("_CategoryORS");
        play.Run(1);
        play.Tap(Find.Named("DayGift")!);
        if (isTakenOnTheWay)
        {
            play.Open("ShirtShop");
            Day.CollectGift();
            Day.Stars = 2;
            play.Open("Category");
            play.Run(3);
            Assert.Equal((2, true), (Day.Stars, Find.Named("GiftBox") is null));
            return;
        }
        play.RunUntil(() => Find.Named("GiftBox") is { IsActive: true }, "the gift", 3);
        Assert.Equal("Category", Scenes.Active.Name);
    }

    /// <summary>A child passes its home twenty times in an hour.</summary>
    [Fact]
    public void Zumi_says_hello_to_whoever_comes_and_not_again_to_whoever_was_next_door()
    {
        var now = new DateTime(2026, 3, 7, 11, 0, 0);
        using var play = new Play();
        Clock.WallClock = () => now;
        // Straight from a first game: nobody has missed this child yet.
        Assert.Equal("hub/welcome", FirstWords("_CategoryORS"));
        Assert.StartsWith("hub/next", FirstWords("Category"));
        now = now.AddMinutes(90);
        Assert.StartsWith("Audio/", FirstWords("Category"));
        now = now.AddMinutes(10);
        Assert.StartsWith("hub/next", FirstWords("_CategoryORS"));

        string FirstWords(string hub)
        {
            play.Open(hub);
            play.RunUntil(() => Sounds.Said is not null, "a word", 5);
            var words = Sounds.Said!.Name;
            play.RunUntil(() => Sounds.Said is null, "the end of it", 8);
            return words;
        }
    }

    [Fact]
    public void Under_the_gate_Zumi_calls_to_no_game_but_shows_the_way_back()
    {
        using var play = new Play();
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        play.Run(1);
        play.Tap(Find.Named("ToGrownUps")!);
        var heard = new HashSet<string>();
        for (var second = 0; second < 40; second++)
        {
            play.Run(1);
            heard.Add(Sounds.Said?.Name ?? "");
        }
        Assert.Equal(["", "gate/grown-ups"], heard.Order());
        play.Tap(Find.Named("CloseSheet")!);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("hub/next", StringComparison.Ordinal) == true, "the next game", 12);
    }
}
