namespace Velundra.Games.Science.Maze;

/// <summary>
/// One maze as it is written: <c>#</c> wall, <c>.</c> road, <c>~</c> foam, <c>S</c> where Zumi comes in, <c>X</c> the gate,
/// <c>L</c> a place for a sight. When its object is switched on, it makes the ground, the walls and the places below it.
/// </summary>
public sealed class MazeLayout : Component
{
    public const char Wall = '#';
    private const char Lane = '.';
    private const char Foam = '~';

    private static readonly Cell[] Around = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    /// <summary>The upper row first, parted by blanks.</summary>
    public string rows = "";

    /// <summary>The same maze for another day.</summary>
    [NotInScene]
    public bool mirrored, upsideDown;

    private string[] cells = [];

    [NotInScene]
    public TileMap Ground { get; private set; } = null!;

    public int Width => cells[0].Length;

    public int Height => cells.Length;

    public Cell Start => CellsOf('S')[0];

    public Cell Exit => CellsOf('X')[0];

    public IReadOnlyList<Cell> Places => CellsOf('L');

    public IReadOnlyList<Cell> FoamCells => CellsOf(Foam);

    public IReadOnlyList<Cell> Walls => CellsOf(Wall);

    /// <summary>Where nothing is but road.</summary>
    public IReadOnlyList<Cell> Lanes => CellsOf(Lane);

    /// <summary>Where one can go.</summary>
    public IEnumerable<Cell> Roads => Lanes.Concat(FoamCells);

    /// <summary>Half of the height that a view needs to show all of it.</summary>
    public float WholeView => Math.Max((Height + 1.2f) / 2, (Width + 1.2f) / 2 * Screen.Height / Screen.Width);

    public char this[Cell cell] => cell.X < 0 || cell.X >= Width || cell.Y < 0 || cell.Y >= Height ? Lane : cells[Height - 1 - cell.Y][cell.X];

    public bool IsFoam(Vector2 place) => this[Ground.CellAt(place)] == Foam;

    /// <summary>The way out of the maze from a cell at its rim.</summary>
    public Vector2 Outwards(Cell rim) => new(rim.X == 0 ? -1 : rim.X == Width - 1 ? 1 : 0, rim.Y == 0 ? -1 : rim.Y == Height - 1 ? 1 : 0);

    /// <summary>
    /// What is due today: each maze once, then old ones mirrored, and from the fifth play on the great one, too. The sea has a
    /// tide: from the third play on its mazes stand upside down.
    /// </summary>
    public static SceneObject Deal(IReadOnlyList<SceneObject> mazes, bool hasTide)
    {
        var play = Plays.Number;
        var known = Math.Min(mazes.Count, play < 5 ? 3 : 4);
        var maze = mazes[play <= known && play != 4 ? play - 1 : play == 5 ? known - 1 : Deck.Draw($"{Scenes.Active.Name}.mazes", known)];
        var layout = maze.Need<MazeLayout>();
        layout.mirrored = play == 4 || (play > 5 && Deck.Draw($"{Scenes.Active.Name}.mirrored", 2) == 0);
        layout.upsideDown = hasTide && Plays.Bring(3);
        return maze;
    }

    /// <summary>Which of the sixteen walls this one is: neighbours above count 1, on the right 2, below 4, on the left 8.</summary>
    public int WallsAround(Cell cell)
    {
        var kind = 0;
        for (var i = 0; i < Around.Length; i++)
        {
            kind += this[cell + Around[i]] == Wall ? 1 << i : 0;
        }
        return kind;
    }

    protected override void OnCreate()
    {
        cells = rows.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (mirrored)
        {
            cells = [.. cells.Select(row => new string([.. row.Reverse()]))];
        }
        if (upsideDown)
        {
            Array.Reverse(cells);
        }
        Ground = MapOf("Ground", letter => letter != Wall);
        MapOf("Walls", letter => letter == Wall);
        for (var i = 0; i < Places.Count; i++)
        {
            new SceneObject($"P_Point{i + 1}", Object) { Position = Ground.CenterOf(Places[i]) };
        }
    }

    private TileMap MapOf(string name, Func<char, bool> isThere)
    {
        var map = new SceneObject(name, Object).Add<TileMap>();
        map.Visible = false;
        map.Rows = string.Join(' ', cells.Select(row => string.Concat(row.Select(letter => isThere(letter) ? 'o' : TileMap.Empty))));
        return map;
    }

    private List<Cell> CellsOf(char letter)
    {
        var found = new List<Cell>();
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                if (this[new Cell(x, y)] == letter)
                {
                    found.Add(new Cell(x, y));
                }
            }
        }
        return found;
    }
}
