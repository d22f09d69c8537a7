namespace Velundra.Games.Science.Maze;

/// <summary>A gate in the maze's rim. While it is shut there is no road under it. What sits on it comes with it.</summary>
public sealed class Gate : Component
{
    public Picture? shut;
    public Picture? open;

    private MazeLayout? layout;
    private Cell cell;

    [NotInScene]
    public bool IsOpen { get; private set; } = true;

    /// <summary>Stands there from now on.</summary>
    public void PutInto(MazeLayout maze, Cell place)
    {
        (layout, cell) = (maze, place);
        Position = maze.Ground.CenterOf(place);
    }

    public void Close() => Set(false);

    public void Open() => Set(true);

    private void Set(bool isOpen)
    {
        IsOpen = isOpen;
        Need<SpriteRenderer>().Picture = isOpen ? open : shut;
        Object.Hop(isOpen ? 0.25f : 0.12f);
        foreach (var passenger in Object.Children)
        {
            passenger.ActiveSelf = true;
        }
        layout?.Ground[cell] = isOpen ? 'o' : TileMap.Empty;
    }
}
