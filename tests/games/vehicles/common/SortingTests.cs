/*
 * Checks that following the hints of Sorting.Next sorts the stacks within a bounded number of
 * moves. Dealer makes the stacks, FollowHints asks for a move, checks it against the rules and
 * lets Do carry it out, until no hint is left. Do changes the lists in place, so stacks can't be
 * used again as the deal they were.
 */
using Velundra.Games.Vehicles.Common;

namespace Velundra.Tests.Games.Vehicles.Common;

public class SortingTests
{
    /// <summary>
    /// How many cars a stack holds; only one with fewer may take another.
    /// </summary>
    private const int Rows = 5;

    /// <summary>A thousand deals of each width, each sorted by the moves that the hand shows, in a number that a child of four can manage.</summary>
    [Theory]
    [InlineData(2, 4)]
    [InlineData(3, 6)]
    [InlineData(4, 8)]
    [InlineData(5, 10)]
    public void EveryDealCanBeSorted(int columns, int most)
    {
        Chance.Seed(columns);
        for (var deal = 0; deal < 1000; deal++)
        {
            var stacks = Dealer.Mixed([.. Enumerable.Range(0, columns)], Rows);
            Assert.DoesNotContain(stacks, stack => Sorting.IsSorted(stack));
            // At least 1, so a deal that comes out sorted already fails.
            Assert.InRange(FollowHints(stacks), 1, most);
            Assert.InRange(FollowHints(Dealer.Alike(3, columns)), 1, 4);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstLessonTakesOneMove(bool isMirrored)
    {
        Assert.Equal(1, FollowHints(Dealer.Lesson(0, 1, isMirrored)));
        Assert.Equal(1, FollowHints(Dealer.Lesson(2, 2, isMirrored)));
    }

    /// <summary>However a child has muddled it, each shown move is one that it needs.</summary>
    [Fact]
    public void WhoIsLostIsShownTheWayOut()
    {
        Chance.Seed(7);
        for (var play = 0; play < 1000; play++)
        {
            var stacks = Dealer.Mixed([0, 1, 2, 3, 4], Rows);
            for (var muddle = 0; muddle < 30; muddle++)
            {
                // Both may be the same stack; the car then moves to its end.
                var from = Chance.Range(0, stacks.Length);
                var to = Chance.Range(0, stacks.Length);
                // What is sorted can't be touched any more.
                if (stacks[from].Count > 0 && stacks[to].Count < Rows && !Sorting.IsSorted(stacks[from]) && !Sorting.IsSorted(stacks[to]))
                {
                    Do(stacks, new Sorting.Move(from, Chance.Range(0, stacks[from].Count), to));
                }
            }
            // 0 is allowed, as the random moves may have sorted it by themselves.
            Assert.InRange(FollowHints(stacks), 0, 15);
        }
    }

    private static int FollowHints(List<int>[] stacks)
    {
        var moves = 0;
        while (Sorting.Next(stacks, Rows) is { } move)
        {
            Assert.True(stacks[move.To].Count < Rows && !Sorting.IsSorted(stacks[move.To]) && !Sorting.IsSorted(stacks[move.From]), $"{move} is forbidden");
            Do(stacks, move);
            // Without this limit, hints that undo each other would never end the loop; 39 moves
            // pass, the 40th fails.
            Assert.True(++moves < 40, "The hints lead in circles");
        }
        // Having no hint left isn't enough: it must also mean that the stacks are sorted.
        Assert.All(stacks, stack => Assert.True(Sorting.IsSorted(stack)));
        return moves;
    }

    private static void Do(List<int>[] stacks, Sorting.Move move)
    {
        // Taking row 1 from [3, 0, 2] leaves [3, 2], and 0 goes to the end of the other list.
        var car = stacks[move.From][move.Row];
        stacks[move.From].RemoveAt(move.Row);
        stacks[move.To].Add(car);
    }
}
