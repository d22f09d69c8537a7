namespace Velundra.Engine;

/// <summary>
/// Ground made of equal cells, its middle on the object's place. <see cref="Rows"/> draws it in letters:
/// <code>
/// &lt;TileMap rows="ggggg
///                 gwwsg
///                 ggggg" kinds="gws" pictures="maze/grass maze/water maze/stone" pictureCells="4" /&gt;
/// </code>
/// Switched off or invisible it still answers what lies where. <see cref="Ways"/> finds ways on it.
/// </summary>
[InBundles]
public sealed class TileMap : Renderer
{
    public const char Empty = '.';

    // Cells of a block are drawn together; blocks out of sight are not.
    private const int BlockSize = 32;

    private char[] cells = [];
    private Block[] blocks = [];

    /// <summary>One letter for each cell, the farthest row first, parted by blanks; a dot is an empty cell.</summary>
    public string Rows
    {
        get => string.Join(' ', Enumerable.Range(1, Height).Select(row => new string(cells, (Height - row) * Width, Width)));
        set => Read(value.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
    }

    /// <summary>The letters that have a picture; others are there, but can't be seen.</summary>
    public string Kinds { get; set; } = "";

    /// <summary>What the ground looks like from straight above, in the order of <see cref="Kinds"/>.</summary>
    public List<Picture> Pictures { get; set; } = [];

    /// <summary>How many cells a picture covers each way before it begins again.</summary>
    public float PictureCells { get; set; } = 1;

    public Vector2 CellSize { get; set; } = Vector2.One;

    /// <summary>
    /// Seen from a corner: cells are diamonds as wide and high as <see cref="CellSize"/>, the first row goes from the top
    /// to the right, and the rows follow one another to the left.
    /// </summary>
    public bool Slanted { get; set; }

    public Color Tint { get; set => Change(ref field, value); } = new(1, 1, 1);

    [NotInScene]
    public int Width { get; private set; }

    [NotInScene]
    public int Height { get; private set; }

    /// <summary>The letter of a cell; beyond the edge everything is empty.</summary>
    public char this[Cell cell]
    {
        get => Contains(cell) ? cells[cell.Y * Width + cell.X] : Empty;
        set
        {
            if (Contains(cell) && this[cell] != value)
            {
                cells[cell.Y * Width + cell.X] = value;
                Changes++;
                if (blocks.Length > 0)
                {
                    blocks[cell.Y / BlockSize * BlocksAcross + cell.X / BlockSize].IsOld = true;
                }
            }
        }
    }

    public bool Contains(Cell cell) => cell.X >= 0 && cell.X < Width && cell.Y >= 0 && cell.Y < Height;

    public bool Has(Cell cell) => this[cell] != Empty;

    public Cell CellAt(Vector2 place) => Cell.At(ToCells(place));

    public Vector2 CenterOf(Cell cell) => FromCells(cell.Center);

    /// <summary>A place of the world in columns and rows from the map's first corner.</summary>
    public Vector2 ToCells(Vector2 place)
    {
        Matrix3x2.Invert(Grid, out var inverse);
        return Vector2.Transform(Object.ToLocal(place), inverse);
    }

    public Vector2 FromCells(Vector2 point) => Object.ToWorld(Vector2.Transform(point, Grid));

    protected internal override SKRect? Bounds => Width == 0 ? SKRect.Empty : AreaOf(0, 0, Width, Height);

    protected internal override int? Look
    {
        get
        {
            var look = new HashCode();
            look.Add(Changes);
            foreach (var picture in Pictures)
            {
                look.Add(picture.Look);
            }
            return look.ToHashCode();
        }
    }

    private int BlocksAcross => (Width + BlockSize - 1) / BlockSize;

    /// <summary>From columns and rows to the object's own space.</summary>
    private Matrix3x2 Grid
    {
        get
        {
            var (across, up) = Slanted
                ? (CellSize with { Y = -CellSize.Y } / 2, CellSize / 2)
                : (new Vector2(CellSize.X, 0), new Vector2(0, CellSize.Y));
            var corner = -(across * Width + up * Height) / 2;
            return new Matrix3x2(across.X, across.Y, up.X, up.Y, corner.X, corner.Y);
        }
    }

    public override void Draw(Painter painter)
    {
        if (!Slanted && PictureCells == 1 && painter.Canvas.Context is null)
        {
            DrawCells(painter);
            return;
        }
        if (blocks.Length == 0)
        {
            blocks = [.. Enumerable.Range(0, BlocksAcross * ((Height + BlockSize - 1) / BlockSize)).Select(_ => new Block())];
        }
        for (var i = 0; i < blocks.Length; i++)
        {
            var (left, bottom) = (i % BlocksAcross * BlockSize, i / BlocksAcross * BlockSize);
            var (right, top) = (Math.Min(left + BlockSize, Width), Math.Min(bottom + BlockSize, Height));
            if (painter.Canvas.QuickReject(AreaOf(left, bottom, right, top)))
            {
                continue;
            }
            if (blocks[i].IsOld)
            {
                Build(blocks[i], left, bottom, right, top);
            }
            foreach (var (kind, sheet) in blocks[i].Sheets)
            {
                sheet.Draw(painter, Pictures[kind], repeats: true, Tint);
            }
        }
    }

    /// <summary>Where each cell is a picture of its own, without a graphics card: triangles would take ten times as long.</summary>
    private void DrawCells(Painter painter)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            var kind = Kinds.IndexOf(cells[i]);
            var (x, y) = (i % Width, i / Width);
            if (kind >= 0 && kind < Pictures.Count && AreaOf(x, y, x + 1, y + 1) is var area && !painter.Canvas.QuickReject(area))
            {
                painter.DrawPicture(Pictures[kind], area, Tint);
            }
        }
    }

    protected internal override void OnDestroy() => Free();

    private void Read(string[] rows)
    {
        Free();
        (Width, Height) = (rows.Length == 0 ? 0 : rows.Max(row => row.Length), rows.Length);
        cells = string.Concat(rows.Reverse().Select(row => row.PadRight(Width, Empty))).ToCharArray();
        Changes++;
    }

    private void Free()
    {
        foreach (var block in blocks)
        {
            block.Clear();
        }
        blocks = [];
    }

    private SKRect AreaOf(int left, int bottom, int right, int top)
    {
        ReadOnlySpan<Vector2> corners = [new(left, bottom), new(right, bottom), new(right, top), new(left, top)];
        Span<Vector2> places = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
        {
            places[i] = Vector2.Transform(corners[i], Grid);
        }
        return Engine.Bounds.Around(places).ToRect();
    }

    /// <summary>Neighbours of one kind in a row become one long piece.</summary>
    private void Build(Block block, int left, int bottom, int right, int top)
    {
        block.Clear();
        for (var y = bottom; y < top; y++)
        {
            for (var x = left; x < right;)
            {
                var (letter, start) = (this[new Cell(x, y)], x);
                while (x < right && this[new Cell(x, y)] == letter)
                {
                    x++;
                }
                var kind = Kinds.IndexOf(letter);
                if (kind >= 0 && kind < Pictures.Count)
                {
                    AddPiece(block.SheetOf(kind), Pictures[kind], start, x, y);
                }
            }
        }
        block.IsOld = false;
    }

    private void AddPiece(TriangleSheet sheet, Picture picture, int left, int right, int bottom)
    {
        var size = new Vector2(picture.Width, picture.Height) / PictureCells;
        var first = sheet.PointCount;
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(left, bottom), new(right, bottom), new(right, bottom + 1), new(left, bottom + 1)])
        {
            var pixel = new Vector2(corner.X, Height - corner.Y) * size;
            sheet.Add(Vector2.Transform(corner, Grid), pixel, new Color(1, 1, 1));
        }
        sheet.Triangle(first, first + 1, first + 2);
        sheet.Triangle(first, first + 2, first + 3);
    }

    private sealed class Block
    {
        public bool IsOld { get; set; } = true;

        public List<(int Kind, TriangleSheet Sheet)> Sheets { get; } = [];

        public TriangleSheet SheetOf(int kind)
        {
            foreach (var known in Sheets)
            {
                if (known.Kind == kind)
                {
                    return known.Sheet;
                }
            }
            var sheet = new TriangleSheet();
            Sheets.Add((kind, sheet));
            return sheet;
        }

        public void Clear()
        {
            foreach (var (_, sheet) in Sheets)
            {
                sheet.Free();
            }
            Sheets.Clear();
        }
    }
}
