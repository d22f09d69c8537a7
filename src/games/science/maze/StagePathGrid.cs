namespace Velundra.Games.Science.Maze;

/// <summary>The roads of a maze: a cell is one where there is ground and no wall.</summary>
public sealed class StagePathGrid : Component
{
    public TileMap? ground;
    public List<TileMap> walls = [];

    public Cell WorldToCell(Vector2 place) => ground!.CellAt(place);

    /// <summary>The middle of a cell.</summary>
    public Vector2 CellToWorld(Cell cell) => ground!.CenterOf(cell);

    public bool IsWalkable(Cell cell)
    {
        if (ground?.Has(cell) != true)
        {
            return false;
        }
        foreach (var wall in walls)
        {
            if (wall.Has(cell))
            {
                return false;
            }
        }
        return true;
    }
}
