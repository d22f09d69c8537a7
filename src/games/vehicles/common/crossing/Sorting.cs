namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// Stacks to be sorted until each holds three alike. Anything can be drawn out of a stack, and lands on top of another. This knows
/// how many moves are left, and one that leads on from wherever a child has got to.
/// </summary>
public static class Sorting
{
    public const int Alike = 3;

    /// <summary>What is drawn out where, and the stack it goes to.</summary>
    public readonly record struct Move(int From, int Row, int To);

    public static int MovesLeft(IReadOnlyList<IReadOnlyList<int>> stacks) => Plan(stacks).Strangers;

    /// <param name="stacks">Kinds from the lowest up.</param>
    /// <param name="rows">As high as a stack can be.</param>
    /// <returns>Null when all is sorted.</returns>
    public static Move? Next(IReadOnlyList<IReadOnlyList<int>> stacks, int rows)
    {
        var (plan, left) = Plan(stacks);
        if (left == 0)
        {
            return null;
        }
        var strangers = Strangers(stacks, plan);
        Move? best = null;
        var most = int.MinValue;
        foreach (var (from, row) in strangers)
        {
            var kind = stacks[from][row];
            for (var to = 0; to < stacks.Count; to++)
            {
                if (to == from || plan[to] != kind || stacks[to].Count >= rows || Count(stacks[to], kind) >= Alike)
                {
                    continue;
                }
                // What completes a stack is the best reward; what lies on top is easiest to see.
                var completes = stacks[to].Count == Alike - 1 && Count(stacks[to], kind) == Alike - 1;
                var worth = (completes ? 100 : 0) + (row == stacks[from].Count - 1 ? 20 : 0) + row - Math.Abs(to - from);
                if (worth > most)
                {
                    (best, most) = (new Move(from, row, to), worth);
                }
            }
        }
        return best ?? MakeRoom(stacks, plan, strangers);
    }

    /// <summary>All that still fits nowhere waits for a full stack: something that doesn't belong there steps aside.</summary>
    private static Move? MakeRoom(IReadOnlyList<IReadOnlyList<int>> stacks, int[] plan, List<(int From, int Row)> strangers)
    {
        foreach (var (from, row) in strangers)
        {
            var wanted = Array.IndexOf(plan, stacks[from][row]);
            var inTheWay = strangers.FindLast(other => other.From == wanted);
            var aside = -1;
            for (var to = 0; to < stacks.Count; to++)
            {
                if (to != wanted && !IsSorted(stacks[to]) && (aside < 0 || stacks[to].Count < stacks[aside].Count))
                {
                    aside = to;
                }
            }
            if (wanted >= 0 && aside >= 0 && strangers.Contains(inTheWay) && inTheWay.From == wanted)
            {
                return new Move(wanted, inTheWay.Row, aside);
            }
        }
        return null;
    }

    /// <summary>How they lie after a move; the stacks themselves stay.</summary>
    public static List<int>[] After(IReadOnlyList<IReadOnlyList<int>> stacks, Move move)
    {
        List<int>[] after = [.. stacks.Select(stack => stack.ToList())];
        after[move.From].RemoveAt(move.Row);
        after[move.To].Add(stacks[move.From][move.Row]);
        return after;
    }

    public static bool IsSorted(IReadOnlyList<int> stack) => stack.Count == Alike && Count(stack, stack[0]) == Alike;

    /// <summary>Which kind belongs where, so that as little as possible has to be moved.</summary>
    private static (int[] Kinds, int Strangers) Plan(IReadOnlyList<IReadOnlyList<int>> stacks)
    {
        var all = stacks.SelectMany(stack => stack).ToList();
        var kinds = all.GroupBy(kind => kind).SelectMany(kind => Enumerable.Repeat(kind.Key, (kind.Count() + Alike - 1) / Alike)).Order().ToList();
        var (best, most) = (new int[stacks.Count], -1);
        var now = new int[stacks.Count];
        Choose(0, 0);
        return (best, all.Count - most);

        void Choose(int stack, int stay)
        {
            if (stack == stacks.Count)
            {
                if (stay > most)
                {
                    most = stay;
                    now.CopyTo(best, 0);
                }
                return;
            }
            var before = int.MinValue;
            for (var i = 0; i < kinds.Count; i++)
            {
                var kind = kinds[i];
                if (kind == before)
                {
                    continue;
                }
                before = kind;
                kinds.RemoveAt(i);
                now[stack] = kind;
                Choose(stack + 1, stay + Math.Min(Alike, Count(stacks[stack], kind)));
                kinds.Insert(i, kind);
            }
            if (kinds.Count < stacks.Count - stack)
            {
                now[stack] = -1;
                Choose(stack + 1, stay);
            }
        }
    }

    /// <summary>All that has to leave its stack; of too many alike, the upper ones.</summary>
    private static List<(int From, int Row)> Strangers(IReadOnlyList<IReadOnlyList<int>> stacks, int[] plan)
    {
        var found = new List<(int, int)>();
        for (var from = 0; from < stacks.Count; from++)
        {
            var stay = 0;
            for (var row = 0; row < stacks[from].Count; row++)
            {
                if (stacks[from][row] != plan[from] || ++stay > Alike)
                {
                    found.Add((from, row));
                }
            }
        }
        return found;
    }

    private static int Count(IReadOnlyList<int> stack, int kind)
    {
        var count = 0;
        foreach (var one in stack)
        {
            count += one == kind ? 1 : 0;
        }
        return count;
    }
}
