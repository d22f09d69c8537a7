namespace Velundra.Games.Daily.Pipes;

/// <summary>Tries all ways that turning could open, and keeps the one with the fewest taps: for the hint hand.</summary>
internal sealed class FewestTaps(Jetties jetties, PipeTile goal)
{
    private readonly List<(PipeTile Tile, int Taps)> way = [];
    private List<(PipeTile Tile, int Taps)>? best;
    private int fewest = int.MaxValue;

    public List<(PipeTile Tile, int Taps)>? From(PipeTile start)
    {
        Go(start, null, 0);
        return best;
    }

    /// <param name="tile">Where the way has come to.</param>
    /// <param name="back">The side on which it came.</param>
    /// <param name="spent">Taps so far.</param>
    private void Go(PipeTile tile, Direction? back, int spent)
    {
        if (tile == goal)
        {
            if (Taps(tile, back, back) is { } last && spent + last < fewest)
            {
                (best, fewest) = ([.. way, (tile, last)], spent + last);
            }
            return;
        }
        foreach (var direction in Directions.All)
        {
            if (direction != back && Taps(tile, back, direction) is { } taps && spent + taps < fewest
                && jetties.GetNeighbor(tile, direction) is { } next && !way.Exists(passed => passed.Tile == next))
            {
                way.Add((tile, taps));
                Go(next, direction.Opposite(), spent + taps);
                way.RemoveAt(way.Count - 1);
            }
        }
    }

    /// <summary>Until it is open on both sides; null when it never is.</summary>
    private static int? Taps(PipeTile tile, Direction? one, Direction? other)
    {
        for (var taps = 0; taps < (tile.IsHeld ? 1 : 4); taps++)
        {
            var facing = tile.CurrentDirection.Turned(taps);
            if ((one is not { } a || tile.shape.IsOpen(facing, a)) && (other is not { } b || tile.shape.IsOpen(facing, b)))
            {
                return taps;
            }
        }
        return null;
    }
}
