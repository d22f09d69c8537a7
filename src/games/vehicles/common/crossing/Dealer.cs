namespace Velundra.Games.Vehicles.Common;

/// <summary>Deals the cars of a crossing into stacks: always so that they can be sorted, and never sorted already.</summary>
public static class Dealer
{
    /// <summary>So often the cars are dealt anew before the best of these deals is taken.</summary>
    private const int Deals = 30;

    /// <summary>Heights of the stacks where all cars are alike: none holds three.</summary>
    private static readonly Dictionary<int, int[][]> Heights = new()
    {
        [2] = [[4, 2], [5, 1]],
        [3] = [[4, 4, 1], [5, 4, 0], [5, 2, 2]],
        [4] = [[4, 4, 4, 0], [5, 4, 2, 1], [5, 5, 1, 1]],
        [5] = [[4, 4, 4, 2, 1], [5, 4, 2, 2, 2], [5, 5, 2, 2, 1]],
    };

    /// <summary>The first lesson: one car lies on the wrong stack, and one move finishes both.</summary>
    /// <param name="below">Kind of the long stack.</param>
    /// <param name="other">Kind of the short stack and of the one that belongs there.</param>
    /// <param name="isMirrored">The long stack stands on the right.</param>
    public static List<int>[] Lesson(int below, int other, bool isMirrored)
    {
        List<int>[] stacks = [[below, below, other, below], [other, other]];
        if (isMirrored)
        {
            Array.Reverse(stacks);
        }
        return stacks;
    }

    /// <summary>All alike, and too many on some stacks.</summary>
    public static List<int>[] Alike(int kind, int columns) =>
        [.. Chance.Pick(Heights[Math.Clamp(columns, 2, 5)]).Select(height => Enumerable.Repeat(kind, height).ToList())];

    /// <summary>Three of each kind, mixed. As many moves as stacks, or a few more, are enough to sort them.</summary>
    /// <param name="kinds">One for each stack.</param>
    /// <param name="rows">As high as a stack can be.</param>
    public static List<int>[] Mixed(IReadOnlyList<int> kinds, int rows)
    {
        var (best, farthest) = (Deal(kinds, rows), int.MaxValue);
        for (var (now, deal) = (best, 0); deal < Deals; (now, deal) = (Deal(kinds, rows), deal + 1))
        {
            var (moves, done) = (Sorting.MovesLeft(now), now.Count(stack => Sorting.IsSorted(stack)));
            var off = (done * 100) + Math.Max(0, kinds.Count - moves) * 10 + Math.Max(0, moves - kinds.Count - 2);
            if (off < farthest)
            {
                (best, farthest) = (now, off);
            }
            if (off == 0)
            {
                break;
            }
        }
        return best;
    }

    private static List<int>[] Deal(IReadOnlyList<int> kinds, int rows)
    {
        var left = kinds.ToDictionary(kind => kind, _ => Sorting.Alike);
        var stacks = kinds.Select(_ => new List<int>()).ToArray();
        while (left.Count > 0)
        {
            var stack = Chance.Pick([.. stacks.Where(stack => stack.Count < rows)]);
            // Two alike on top of each other are enough.
            var repeated = stack.Count >= 2 && stack[^1] == stack[^2] ? stack[^1] : -1;
            var fitting = left.Keys.Where(kind => kind != repeated).ToList();
            var kind = Chance.Pick(fitting.Count > 0 ? fitting : [.. left.Keys]);
            stack.Add(kind);
            if (--left[kind] == 0)
            {
                left.Remove(kind);
            }
        }
        return stacks;
    }
}
