namespace Velundra.Games.Daily.Pipes;

/// <summary>All jetties of a lagoon, and the ways over them as they lie now.</summary>
public sealed class Jetties
{
    private readonly List<PipeTile> all = [];
    private readonly Dictionary<Cell, PipeTile> tileMap = [];

    public IReadOnlyList<PipeTile> All => all;

    public void Add(PipeTile tile)
    {
        all.Add(tile);
        tileMap[tile.gridPosition] = tile;
    }

    /// <summary>The neighbour on that side, if one can see it.</summary>
    public PipeTile? GetNeighbor(PipeTile tile, Direction direction) =>
        tileMap.GetValueOrDefault(tile.gridPosition + direction.GetOffset()) is { IsVisible: true } neighbour ? neighbour : null;

    /// <summary>The one under somebody who stands there.</summary>
    public PipeTile? Under(Vector2 place) => all.Where(tile => tile.IsVisible).MinBy(tile => Vector2.DistanceSquared(tile.Position, place));

    /// <summary>All that can be reached, nearest first, each with the jetty before it.</summary>
    public Dictionary<PipeTile, PipeTile?> Explore(PipeTile start, PipeTile? goal = null)
    {
        var cameFrom = new Dictionary<PipeTile, PipeTile?> { [start] = null };
        var queue = new Queue<PipeTile>([start]);
        while (queue.TryDequeue(out var tile) && tile != goal)
        {
            foreach (var direction in Directions.All)
            {
                if (tile.HasConnection(direction) && GetNeighbor(tile, direction) is { } next
                    && next.HasConnection(direction.Opposite()) && cameFrom.TryAdd(next, tile))
                {
                    queue.Enqueue(next);
                }
            }
        }
        return cameFrom;
    }

    /// <summary>The shortest open way; null when there is none.</summary>
    public List<PipeTile>? FindPath(PipeTile start, PipeTile goal)
    {
        var cameFrom = Explore(start, goal);
        if (!cameFrom.ContainsKey(goal))
        {
            return null;
        }
        var path = new List<PipeTile>();
        for (var tile = goal; tile is not null; tile = cameFrom[tile])
        {
            path.Insert(0, tile);
        }
        return path;
    }
}
