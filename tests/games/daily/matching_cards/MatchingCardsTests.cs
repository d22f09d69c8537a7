/*
 * Plays the MatchingCards scene, in which windows are opened two at a time and equal matchingIndex
 * values make a pair. Tests wait until selectIsForbidden is false, tap windows picked by their
 * index, and read IsOpen, isCorrect and the manager's selection to see what came of it.
 * FollowHints clears a street once the part under test is done, and hasWon marks the end after
 * three streets.
 */
using Velundra.Games.Daily.MatchingCards;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.MatchingCards;

public class MatchingCardsTests
{
    private const string Scene = "MatchingCards";

    private static MatchingGameManager Game => Find.First<MatchingGameManager>()!;

    /// <summary>
    /// Built anew from the active cards at each access, so its count is the size of the present
    /// street, and an index may mean another card once the street changes.
    /// </summary>
    private static List<MatchingCard> Windows => [.. Game.allCards.Where(card => card.Object.IsActive)];

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene);
        Children.Listens(Scene);
        Children.Listens(Scene, number: 5);
    }

    /// <summary>Three wrong pairs keep the next street small; two don't.</summary>
    [Theory]
    [InlineData(2, 8, 12)]
    [InlineData(3, 6, 8)]
    public void StreetsGrowWithWhoeverFindsThePairs(int wrongPairs, int second, int third)
    {
        using var play = new Play(Scene);
        // Two wrong pairs in each street give 6, 8 and 12 windows; three give 6, 6 and 8, so
        // growth is held back once and then goes on from the smaller size.
        foreach (var expected in new[] { 6, second, third })
        {
            play.RunUntil(() => Windows.Count == expected && !Game.selectIsForbidden, $"a street of {expected} windows");
            for (var wrong = 0; wrong < wrongPairs; wrong++)
            {
                var (one, other) = (Windows[0], Windows.Find(card => card.matchingIndex != Windows[0].matchingIndex)!);
                play.Tap(one.Object);
                play.Tap(other.Object);
                // Both have to be shut before the same two are tapped again, or the next tap would
                // meet a window that is still open.
                play.RunUntil(() => !one.IsOpen && !other.IsOpen, "both to shut", 2);
            }
            Children.FollowHints(play, () => Windows.TrueForAll(card => card.isCorrect));
        }
        play.RunUntil(() => Game.hasWon, "the star");
        Assert.Equal(Store.Text("Memory"), Store.Text("Attention"));
        Assert.Equal(Scene + "|", Store.Text("PuzzleExpert"));
    }

    /// <summary>Who is quick needn't wait: a third window shuts the wrong pair and is the first of a new one.</summary>
    [Fact]
    public void AThirdWindowShutsAWrongPairAtOnce()
    {
        using var play = new Play(Scene);
        play.RunUntil(() => !Game.selectIsForbidden, "the first move");
        var first = Windows[0];
        var others = Windows.FindAll(card => card.matchingIndex != first.matchingIndex);
        play.Tap(first.Object);
        play.Tap(first.Object);
        // The second tap on an open window neither counts as a partner nor shuts it.
        Assert.Equal(1, Game.selectedCards);
        play.Tap(others[0].Object);
        play.Tap(others[1].Object);
        // No time has run since the third tap, so the wrong pair must shut within the tap itself;
        // the new window gets a second to open.
        Assert.False(first.IsOpen || others[0].IsOpen);
        Assert.Equal(others[1], Game.selectedCard);
        play.Run(1);
        Assert.True(others[1].IsOpen);
    }

    /// <summary>Who opens the same two again and again sees where the partner is.</summary>
    [Fact]
    public void AfterTwoWrongPairsThePartnerGivesASign()
    {
        using var play = new Play(Scene);
        play.RunUntil(() => !Game.selectIsForbidden, "the first move");
        var first = Windows[0];
        // The search for the partner runs from the end because the first match from the front
        // would be the first window itself.
        var (partner, other) = (Windows.FindLast(card => card.matchingIndex == first.matchingIndex)!, Windows.Find(card => card.matchingIndex != first.matchingIndex)!);
        // Each entry is what opening the first window shows in that round, checked before the
        // second is tapped. After two wrong pairs the partner's scale changes, and after four the
        // hand shows as well.
        foreach (var (hops, isShown) in new[] { (false, false), (false, false), (true, false), (true, false), (true, true) })
        {
            play.Tap(first.Object);
            Assert.Equal((hops, isShown), (partner.Object.LocalScale != Vector2.One, HandTutorial.Here!.IsShowing));
            play.Tap(other.Object);
            play.RunUntil(() => !first.IsOpen && !other.IsOpen, "both to shut", 2);
        }
    }

    /// <summary>From the last pair of a street to the first of the next one nobody has to look on for ten seconds.</summary>
    [Fact]
    public void WhoHasSeenEnoughOfANewStreetPlaysOn()
    {
        using var play = new Play(Scene);
        for (var street = 0; street < 3; street++)
        {
            var since = Clock.Now;
            while (Game.selectedCard is null)
            {
                play.Tap(Windows[0].Object);
                play.Run(0.3f);
            }
            // The lower bound makes sure that impatient taps don't skip the look at the new street
            // altogether. It also fails if a selection was left over from the street before, as
            // the loop would then end at zero seconds.
            Assert.InRange(Clock.Now - since, 1, 5);
            Assert.Equal(Windows[0], Windows.Single(card => card.IsOpen));
            Children.FollowHints(play, () => Windows.TrueForAll(card => card.isCorrect));
        }
        play.RunUntil(() => Game.hasWon, "the star");
    }
}
