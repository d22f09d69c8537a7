/*
 * Checks how won plays enrich a game: Win ends a play, Plays.Number and Plays.Bring are read, and
 * Open starts the next, so the loops keep to that order.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public class PlaysTests
{
    /// <summary>What a game has brought once is there to its end, and stays in the next play; later two of three take turns.</summary>
    [Fact]
    public void Each_won_play_makes_the_next_one_richer()
    {
        using var scenes = new TestScenes("Tried=<Use template=\"GameFrame\" />");
        using var play = new Play("Tried");
        play.Open("Tried");
        // One row for each of the first five plays: nothing in the first, 2 from the second, 3
        // from the third, 5 from the fifth.
        int[][] expected = [[], [2], [2, 3], [2, 3], [2, 3, 5]];
        for (var number = 1; number <= expected.Length; number++)
        {
            play.Win();
            Assert.Equal(number, Plays.Number);
            Assert.Equal(expected[number - 1], Here());
            play.Open("Tried");
        }
        var later = new HashSet<int>();
        for (var number = 6; number <= 8; number++)
        {
            Assert.Equal(2, Here().Length);
            // Asking again within one play must not move the turns on.
            Assert.Equal(Here(), Here());
            later.UnionWith(Here());
            play.Win();
            play.Open("Tried");
        }
        Assert.Equal(3, later.Count);
        Assert.Equal(8, Plays.Won("Tried"));
    }

    [Theory]
    [InlineData(-7)]
    [InlineData(int.MaxValue)]
    public void A_count_that_makes_no_sense_is_counted_on_from(int stored)
    {
        using var play = new Play();
        // One more than int.MaxValue would overflow to a negative number, hence the lower bound of
        // 1.
        Store.Set(Plays.Key(Scenes.Active.Name), stored);
        Assert.InRange(Plays.Number, 1, int.MaxValue);
    }

    private static int[] Here() => [.. new[] { 2, 3, 5 }.Where(Plays.Bring)];
}
