/*
 * Checks in which order the hub does things when a child arrives: first the word about a star,
 * then the shelf or the greeting, then the hand. The tests write into the store, and mark a win,
 * before they open the hub, because the arrival is played from what is found there. CutLines then
 * shows whether one spoken line broke off another.
 */
using Velundra.Hub;
using Velundra.Kit;

namespace Velundra.Tests.Hub;

/// <summary>What a child sees and hears when it comes home: its star, the shelf for which it has come, the greeting.</summary>
public sealed class ComingHomeTests : IDisposable
{
    private readonly Play play = new();

    private static bool HasShelf => Find.Named("Shelf") is not null;

    private static bool IsUnderWay => Find.First<HubManager>()!.IsUnderWay;

    public void Dispose() => play.Dispose();

    /// <summary>The town's cinema leads to the shelf of films.</summary>
    [Theory]
    [InlineData("Category", 1)]
    [InlineData("Category", 5)]
    [InlineData("_CategoryORS", 1)]
    public void A_star_flies_before_the_shelf_opens_and_nothing_covers_the_gift(string home, int stars)
    {
        Store.Set("FirstCategoryEntered", 1);
        // One star fewer than wanted, because the win marked next brings the last one: 4 and the
        // win make 5.
        Day.Stars = stars - 1;
        ReturnProtocol.MarkWon();
        // The two hubs read the wished shelf from different entries, each with a value of its own.
        Store.Set(home == "Category" ? "TargetCategoryType" : "SavedSceneName_CategoryORS", home == "Category" ? "Cinema" : "bookPool");
        play.Open(home);
        play.RunUntil(() => Sounds.Said?.Name is "hub/five" or "hub/star1" or "hub/star2" or "hub/star3", "the word about the star", 3);
        Assert.False(HasShelf);
        // With the fifth star the shelf stays away even after twelve seconds, so this case ends
        // before the wait for the shelf.
        if (stars == 5)
        {
            play.Run(12);
            Assert.Equal((false, false), (HasShelf, IsUnderWay));
            return;
        }
        play.RunUntil(() => HasShelf, "the shelf", 4);
        // The evening's notice may come.
        Assert.False(IsUnderWay);
        Assert.DoesNotContain(play.CutLines, line => line.StartsWith("hub/star", StringComparison.Ordinal));
    }

    [Fact]
    public void Who_comes_for_a_film_on_the_first_visit_is_greeted_when_the_shelf_is_closed()
    {
        Store.Set("TargetCategoryType", "Cinema");
        play.Open("Category");
        play.Run(4);
        // The shelf must not use up the first visit: the entry is still 0, and the greeting can
        // follow once the shelf is closed.
        Assert.Equal((true, 0), (HasShelf, Store.Int("FirstCategoryEntered")));
        play.RunUntil(() => Sounds.Said is null, "the end of the question", 5);
        play.Tap(Find.Named("CloseShelf")!);
        play.RunUntil(() => Sounds.Said?.Name == "hub/welcome", "the greeting", 2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_greeting_comes_after_a_star_and_shows_what_to_touch(bool bringsStar)
    {
        if (bringsStar)
        {
            ReturnProtocol.MarkWon();
        }
        play.Open("Category");
        // Without a star the greeting has one second to begin; with one it may wait up to six, as
        // the star comes first.
        play.RunUntil(() => Sounds.Said?.Name == "hub/welcome", "the greeting", bringsStar ? 6 : 1);
        Assert.False(IsUnderWay);
        play.RunUntil(() => HandTutorial.Here is { IsShowing: true }, "the hand", 6);
        Assert.Equal(Find.First<HubManager>()!.NextPost!.Object, HandTutorial.Here!.NextMove?.Thing);
        // Long enough for lines that come after the greeting to show whether they break one off.
        play.Run(12);
        Assert.DoesNotContain(play.CutLines, line => line.StartsWith("hub/", StringComparison.Ordinal));
    }
}
