namespace Velundra.Games.Science.Maze;

/// <summary>
/// Finds a way through the maze. It always goes on from the cell that is nearest to the goal as the crow flies, so that its way
/// isn't always the shortest: it guesses, as a traveller does, and arrives.
/// </summary>
public sealed class StagePathfinder : Component
{
    private static readonly Cell[] Directions = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    public StagePathGrid grid = null!;

    public static int Heuristic(Cell a, Cell b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    public void AssignStage(TileMap? ground, List<TileMap> walls) => (grid.ground, grid.walls) = (ground, walls);

    /// <summary>The middles of the cells to go through, the goal's included. Empty for who is there, null where no way leads.</summary>
    /// <param name="startWorld">From here.</param>
    /// <param name="targetWorld">To there.</param>
    /// <param name="isShortest">For whoever shows the way: one guess may lead back to where the last one came from, for ever.</param>
    public List<Vector2>? FindPath(Vector2 startWorld, Vector2 targetWorld, bool isShortest = false)
    {
        var (start, target) = (grid.WorldToCell(startWorld), grid.WorldToCell(targetWorld));
        var open = new List<Cell> { start };
        var cameFrom = new Dictionary<Cell, Cell>();
        var cost = new Dictionary<Cell, int> { [start] = 0 };
        while (open.Count > 0)
        {
            // Of equally near cells the one that came first.
            var current = open.MinBy(cell => isShortest ? cost[cell] : Heuristic(cell, target));
            if (current == target)
            {
                return BuildPath(cameFrom, current);
            }
            open.Remove(current);
            foreach (var direction in Directions)
            {
                var neighbour = current + direction;
                var steps = cost[current] + 1;
                if (!grid.IsWalkable(neighbour) || (cost.TryGetValue(neighbour, out var known) && steps >= known))
                {
                    continue;
                }
                (cost[neighbour], cameFrom[neighbour]) = (steps, current);
                if (!open.Contains(neighbour))
                {
                    open.Add(neighbour);
                }
            }
        }
        return null;
    }

    private List<Vector2> BuildPath(Dictionary<Cell, Cell> cameFrom, Cell end)
    {
        var path = new List<Vector2>();
        for (var cell = end; cameFrom.TryGetValue(cell, out var before); cell = before)
        {
            path.Add(grid.CellToWorld(cell));
        }
        path.Reverse();
        return path;
    }
}
