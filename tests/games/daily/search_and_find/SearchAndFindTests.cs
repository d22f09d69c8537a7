/*
 * Checks that each hidden thing can be uncovered and touched, and that wrong taps and early taps
 * do no harm. The window test sets the global window size, opens one play after another and hands
 * three things to Take in each. Take makes one thing the only target, lifts its covers and then
 * touches it. All tests wait for inAnimation to end, as taps do not count before that.
 */
using Velundra.Games.Daily.SearchAndFind;

namespace Velundra.Tests.Games.Daily.SearchAndFind;

public class SearchAndFindTests
{
    private const string Scene = "SearchAndFind";

    private static SearchAndFindManager Game => Find.First<SearchAndFindManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene, number: 3);
        Children.Listens(Scene, number: 5);
        Children.Guesses(Scene);
    }

    /// <summary>Cover after cover, then the thing itself: nothing lies before them, neither another thing nor the interface.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(900, 1400)]
    [InlineData(2100, 900)]
    [InlineData(1024, 768)]
    public void EveryHiddenThingCanBeTouchedInWindowsOfAnyShape(int width, int height)
    {
        Screen.Window = new SKSizeI(width, height);
        try
        {
            // The fourth find would end the game, so that each play takes three.
            for (var first = 0; first < 40; first += 3)
            {
                // The starts 0, 3 and so on to 39 make fourteen plays, which together reach the
                // first 42 things. With exactly 40 things, the last play takes one.
                using var play = new Play(Scene);
                play.RunUntil(() => !Game.inAnimation, "the child's turn", 8);
                var things = Find.All<SearchAndFindItem>();
                Assert.True(things.Count >= 40);
                foreach (var thing in things.Skip(first).Take(3))
                {
                    Take(play, thing);
                }
            }
        }
        finally
        {
            // The window size is shared by all tests, so it is reset even when an assertion fails.
            Screen.Window = default;
        }
    }

    [Fact]
    public void AWrongThingMakesAMouseSneezeAndAllCoversFallShut()
    {
        using var play = new Play(Scene);
        var first = Find.All<SearchAndFindItem>().First(item => item.Covers == 0);
        // The opening still runs, so this tap must find nothing.
        play.Tap(first.Object);
        Assert.Equal(0, Game.foundedItems);
        play.RunUntil(() => !Game.inAnimation, "the child's turn", 8);
        var covered = Game.targetItems.Find(item => item.Covers == 2)!;
        play.Tap(covered.NextTouch);
        play.Run(0.5f);
        Assert.Equal(1, covered.CoversLeft);

        // A wrong thing closes what was already opened: the covered one goes from 1 back to 2, and
        // all four targets remain.
        play.Tap(Game.items.Find(item => item.Covers == 0)!.Object);
        Assert.Equal(2, covered.CoversLeft);
        Assert.Equal(4, Game.targetItems.Count);

        // Nothing can be taken while everybody sneezes, and a found thing is found once.
        var wanted = Game.targetItems[0];
        play.Tap(wanted.Object);
        Assert.False(wanted.selected);
        play.RunUntil(() => !Game.inAnimation, "the end of the sneeze", 3);
        play.Tap(wanted.Object);
        // The second tap on the same thing must not raise the count to 2.
        play.Tap(wanted.Object);
        Assert.Equal(1, Game.foundedItems);
    }

    /// <summary>
    /// Needs a game that is not in an animation, and waits for that again at its end, so that calls
    /// can follow one another.
    /// </summary>
    private static void Take(Play play, SearchAndFindItem thing)
    {
        // Otherwise the thing might not be among those asked for, and touching it would be a
        // mistake.
        Game.targetItems.Clear();
        Game.targetItems.Add(thing);
        for (var covers = thing.Covers; covers > 0; covers--)
        {
            // NextTouch is asked for anew each time, because another cover lies on top after each
            // tap.
            play.Tap(thing.NextTouch);
            play.Run(0.4f);
            Assert.Equal((thing.name, covers - 1), (thing.name, thing.CoversLeft));
        }
        play.Tap(thing.Object);
        // A thing in use by a mouse is not taken by the first tap: the mouse runs off with it. The
        // running animation proves that the tap was felt, and two escapes at most are allowed.
        for (var escapes = 0; escapes < 2 && thing.way == Hiding.Used; escapes++)
        {
            Assert.True(Game.inAnimation, $"the mouse with {thing.name} can't be touched");
            play.RunUntil(() => !Game.inAnimation, "the mouse in its refuge", 3);
            play.Tap(thing.Object);
        }
        Assert.True(thing.selected, $"{thing.name} can't be touched");
        play.RunUntil(() => !Game.inAnimation, "the next thing", 5);
    }
}
