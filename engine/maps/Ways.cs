namespace Velundra.Engine;

/// <summary>
/// Finds ways on a <see cref="TileMap"/>. What is open is the caller's to say, and may change between two questions:
/// <c>new Ways(map, cell => map[cell] != 'w')</c>.
/// </summary>
public sealed class Ways(TileMap map, Func<Cell, bool> isOpen)
{
    // Two walls that meet at a corner leave no gap to slip through.
    private const float Slim = 0.15f;

    private static readonly Cell[] Sideways = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];
    private static readonly Cell[] Slanting = [new(1, 1), new(-1, 1), new(1, -1), new(-1, -1)];

    private readonly Queue<Cell> queue = new();
    private readonly PriorityQueue<Cell, float> nearest = new();
    private (int Search, int From, float Walked)[] reached = [];
    private int search;

    public bool IsOpen(Cell cell) => map.Contains(cell) && isOpen(cell);

    /// <summary>
    /// The open cell next to a place, at most so many rings around it; within a ring columns count from the left, then
    /// rows from below. Null where there is none.
    /// </summary>
    public Cell? OpenCellNear(Vector2 place, int rings)
    {
        var middle = map.CellAt(place);
        for (var ring = 0; ring <= rings; ring++)
        {
            for (var x = -ring; x <= ring; x++)
            {
                // Between the two outer columns only the ring's lowest and highest cells are new.
                for (var y = -ring; y <= ring; y += ring == 0 || Math.Abs(x) == ring ? 1 : 2 * ring)
                {
                    if (IsOpen(middle + new Cell(x, y)))
                    {
                        return middle + new Cell(x, y);
                    }
                }
            }
        }
        return null;
    }

    /// <summary>The shortest way along roads, from cell to neighbouring cell, with both ends. Null where none leads there.</summary>
    public List<Cell>? Along(Cell from, Cell to)
    {
        Begin();
        queue.Clear();
        queue.Enqueue(from);
        Reach(from, from, 0);
        while (queue.TryDequeue(out var cell))
        {
            if (cell == to)
            {
                return WayTo(to);
            }
            foreach (var step in Sideways)
            {
                var next = cell + step;
                if (IsOpen(next) && reached[IndexOf(next)].Search != search)
                {
                    Reach(next, cell, 0);
                    queue.Enqueue(next);
                }
            }
        }
        return null;
    }

    /// <summary>
    /// The points to walk to, one straight after the other, over open ground and around what is closed. Where the goal
    /// can't be reached, the way ends as near to it as one can get.
    /// </summary>
    public List<Vector2> Across(Vector2 from, Vector2 to)
    {
        var (start, goal) = (map.ToCells(from), map.ToCells(to));
        if (IsClear(start, goal))
        {
            return [to];
        }
        if (OpenCellNear(from, Math.Max(map.Width, map.Height)) is not { } first)
        {
            return [];
        }
        var last = Search(first, goal);
        var isThere = last == Cell.At(goal);
        var cells = WayTo(last);
        var way = new List<Vector2>();
        var here = start;
        // From each point straight to the last one that can be seen from there.
        for (var i = 0; i < cells.Count;)
        {
            var seen = cells.Count - 1;
            while (seen > i && !IsClear(here, PointOf(seen)))
            {
                seen--;
            }
            here = PointOf(seen);
            way.Add(map.FromCells(here));
            i = seen + 1;
        }
        return way;

        Vector2 PointOf(int i) => i == cells.Count - 1 && isThere ? goal : cells[i].Center;
    }

    /// <summary>Whether one can walk straight from one place to another.</summary>
    public bool IsStraight(Vector2 from, Vector2 to) => IsClear(map.ToCells(from), map.ToCells(to));

    /// <summary>Finds the reachable cell nearest to the goal: the goal's own, if a way leads there.</summary>
    private Cell Search(Cell from, Vector2 goal)
    {
        Begin();
        nearest.Clear();
        nearest.Enqueue(from, 0);
        Reach(from, from, 0);
        var (best, left) = (from, Vector2.Distance(from.Center, goal));
        while (nearest.TryDequeue(out var cell, out _))
        {
            if (cell == Cell.At(goal))
            {
                return cell;
            }
            if (Vector2.Distance(cell.Center, goal) < left)
            {
                (best, left) = (cell, Vector2.Distance(cell.Center, goal));
            }
            foreach (var step in Sideways)
            {
                Try(cell, step, 1);
            }
            foreach (var step in Slanting)
            {
                if (IsOpen(cell + step with { X = 0 }) && IsOpen(cell + step with { Y = 0 }))
                {
                    Try(cell, step, 1.4142f);
                }
            }
        }
        return best;

        void Try(Cell cell, Cell step, float length)
        {
            var next = cell + step;
            if (!IsOpen(next))
            {
                return;
            }
            var walked = reached[IndexOf(cell)].Walked + length;
            var known = reached[IndexOf(next)];
            if (known.Search != search || walked < known.Walked - 0.001f)
            {
                Reach(next, cell, walked);
                nearest.Enqueue(next, walked + Vector2.Distance(next.Center, goal));
            }
        }
    }

    /// <summary>Whether all cells that a body on its way between two points would touch are open.</summary>
    private bool IsClear(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var side = way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new Vector2(-way.Y, way.X)) * Slim;
        return IsFree(from + side, to + side) && IsFree(from - side, to - side);
    }

    /// <summary>Goes through every cell that the line crosses.</summary>
    private bool IsFree(Vector2 from, Vector2 to)
    {
        var (cell, last) = (Cell.At(from), Cell.At(to));
        var way = to - from;
        var (stepX, stepY) = (Math.Sign(way.X), Math.Sign(way.Y));
        // The shares of the way at which the next column and row begin, and from one to the next.
        var nextX = stepX == 0 ? float.MaxValue : (cell.X + Math.Max(stepX, 0) - from.X) / way.X;
        var nextY = stepY == 0 ? float.MaxValue : (cell.Y + Math.Max(stepY, 0) - from.Y) / way.Y;
        for (var left = Math.Abs(last.X - cell.X) + Math.Abs(last.Y - cell.Y); ; left--)
        {
            if (!IsOpen(cell))
            {
                return false;
            }
            if (left <= 0)
            {
                return true;
            }
            if (nextX < nextY)
            {
                cell = cell with { X = cell.X + stepX };
                nextX += stepX / way.X;
            }
            else
            {
                cell = cell with { Y = cell.Y + stepY };
                nextY += stepY / way.Y;
            }
        }
    }

    private void Begin()
    {
        if (reached.Length != map.Width * map.Height)
        {
            reached = new (int, int, float)[map.Width * map.Height];
        }
        search++;
    }

    private int IndexOf(Cell cell) => cell.Y * map.Width + cell.X;

    private void Reach(Cell cell, Cell from, float walked)
    {
        if (map.Contains(cell))
        {
            reached[IndexOf(cell)] = (search, IndexOf(from), walked);
        }
    }

    private List<Cell> WayTo(Cell cell)
    {
        var way = new List<Cell>();
        var index = IndexOf(cell);
        while (true)
        {
            way.Add(new Cell(index % map.Width, index / map.Width));
            if (reached[index].From == index)
            {
                way.Reverse();
                return way;
            }
            index = reached[index].From;
        }
    }
}
