namespace Velundra.Map;

/// <summary>Finds the way along the roads.</summary>
public sealed class AStarPathfinding : Component
{
    private const int NearestRings = 5;

    public TileMap pathTilemap = null!;

    /// <summary>Added to the middle of every cell on the way.</summary>
    public Vector2 worldOffset = new(0, 0.18f);

    private Ways ways = null!;
    private (Cell From, Cell To) told;

    [NotInScene]
    public static AStarPathfinding? Instance { get => Only<AStarPathfinding>.Here; private set => Only<AStarPathfinding>.Here = value; }

    /// <summary>The road's cell at a place or next to it; the place's own where no road is near.</summary>
    public Cell FindNearestPathTile(Vector2 place, int maxRadius) => ways.OpenCellNear(place, maxRadius) ?? pathTilemap.CellAt(place);

    /// <summary>From one place to another with the cells of the road between them; null where no road leads there.</summary>
    public List<Vector2>? FindPath(Vector2 start, Vector2 end)
    {
        var (from, to) = (FindNearestPathTile(start, NearestRings), FindNearestPathTile(end, NearestRings));
        if (from == to)
        {
            return [start, end];
        }
        if (ways.Along(from, to) is not { } cells)
        {
            if (told != (from, to))
            {
                told = (from, to);
                Log.Warn($"No road leads from {from} to {to}");
            }
            return null;
        }
        return [start, .. cells.Skip(1).Select(cell => pathTilemap.CenterOf(cell) + worldOffset), end];
    }

    protected override void OnCreate()
    {
        Instance = this;
        ways = new Ways(pathTilemap, pathTilemap.Has);
    }
}
