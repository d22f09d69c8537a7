namespace Velundra.Games.Science.Maze;

/// <summary>
/// The track that Zumi leaves, cell by cell. Who goes back over it wipes it away behind him, so that in the end it is a way from
/// the beginning to where he is, without a detour.
/// </summary>
public sealed class TilemapTrail : Component
{
    public SceneObject? player;
    public StagePathGrid? grid;
    public Picture? tileStraight;

    /// <summary>A quarter of a turn.</summary>
    public Picture? tileTurn;
    public float fadeDuration = 0.4f;

    private readonly List<Cell> trailStack = [];
    private readonly Dictionary<Cell, SpriteRenderer> marks = [];
    private Cell currentCell;
    private Cell lastDir;

    [NotInScene]
    public static TilemapTrail? Instance => Find.First<TilemapTrail>();

    [NotInScene]
    public int currentStage = 1;

    /// <summary>The way from the beginning to here, through the middles of its cells.</summary>
    public IReadOnlyList<Vector2> Way => [.. trailStack.Select(grid!.CellToWorld)];

    protected override void OnFrame()
    {
        if (!player.Exists() || grid?.ground is null)
        {
            return;
        }
        var cell = grid.WorldToCell(player.Position);
        if (!grid.ground.Contains(cell) || (trailStack.Count > 0 && cell == currentCell))
        {
            return;
        }
        var known = trailStack.IndexOf(cell);
        if (known >= 0)
        {
            GoBackTo(known);
        }
        else
        {
            GoOnTo(cell);
        }
        currentCell = cell;
    }

    private void GoOnTo(Cell cell)
    {
        if (trailStack.Count > 0)
        {
            var step = new Cell(cell.X - currentCell.X, cell.Y - currentCell.Y);
            if (trailStack.Count > 1)
            {
                Mark(currentCell, lastDir, step);
            }
            lastDir = step;
        }
        trailStack.Add(cell);
    }

    private void GoBackTo(int known)
    {
        for (var i = trailStack.Count - 1; i >= known; i--)
        {
            Wipe(trailStack[i]);
        }
        trailStack.RemoveRange(known + 1, trailStack.Count - known - 1);
        lastDir = known == 0 ? default : new Cell(trailStack[known].X - trailStack[known - 1].X, trailStack[known].Y - trailStack[known - 1].Y);
    }

    private void Mark(Cell cell, Cell from, Cell to)
    {
        Wipe(cell);
        var mark = new SceneObject("Mark", Object) { Position = grid!.CellToWorld(cell) }.Add<SpriteRenderer>();
        (mark.Picture, mark.Object.Angle) = from == to ? (tileStraight, from.Y != 0 ? 0 : 90) : (tileTurn, TurnOf(from, to));
        (mark.SortingLayer, mark.Order, mark.Alpha) = ("Background", 20, 0);
        mark.Object.LocalScale = new Vector2(Screen.PixelsPerUnit / (mark.Picture?.Width ?? Screen.PixelsPerUnit));
        mark.FadeTo(currentStage == 3 ? 1 : 0.8f, fadeDuration);
        marks[cell] = mark;
    }

    private void Wipe(Cell cell)
    {
        if (marks.Remove(cell, out var mark))
        {
            mark.FadeTo(0, fadeDuration).Then(() => mark.Object.Destroy());
        }
    }

    /// <summary>The picture leads from below to the left, as who comes upwards and turns left.</summary>
    private static float TurnOf(Cell from, Cell to) => (from, to) switch
    {
        ((0, 1), (-1, 0)) or ((1, 0), (0, -1)) => 0,
        ((0, 1), (1, 0)) or ((-1, 0), (0, -1)) => 90,
        ((0, -1), (1, 0)) or ((-1, 0), (0, 1)) => 180,
        _ => 270,
    };
}
