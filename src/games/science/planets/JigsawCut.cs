namespace Velundra.Games.Science.Planets;

/// <summary>Cuts a picture into pieces that hold on to each other.</summary>
/// <param name="whole">What is cut.</param>
/// <param name="columns">Pieces side by side.</param>
/// <param name="rows">Pieces one below the other.</param>
public sealed class JigsawCut(Picture whole, int columns, int rows)
{
    private const int Round = 14;

    private readonly Vector2 cell = new((float)whole.Width / columns, (float)whole.Height / rows);

    /// <summary>A piece's picture, and its middle from that of the whole, in units.</summary>
    public (Picture Picture, Vector2 Middle) Piece(int column, int row)
    {
        var outline = Outline(column, row);
        var (low, high) = (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));
        using var pixels = new SKBitmap((int)MathF.Ceiling(high.X - low.X), (int)MathF.Ceiling(high.Y - low.Y));
        using var canvas = new SKCanvas(pixels);
        canvas.Translate(-low.X, -low.Y);
        using var way = new SKPathBuilder();
        way.AddPoly([.. outline.Select(corner => new SKPoint(corner.X, corner.Y))], close: true);
        using var path = way.Detach();
        canvas.ClipPath(path, antialias: true);
        canvas.DrawImage(whole.Image, 0, 0, SKSamplingOptions.Default);
        // A light edge, only where something of the planet is.
        using var edge = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 7, Color = new SKColor(255, 255, 255, 150), IsAntialias = true, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPath(path, edge);
        var middle = low + new Vector2(pixels.Width, pixels.Height) / 2 - new Vector2(whole.Width, whole.Height) / 2;
        return (Content.MakePicture(pixels, "piece"), new Vector2(middle.X, -middle.Y) / Screen.PixelsPerUnit);
    }

    private List<Vector2> Outline(int column, int row)
    {
        var (left, top) = (column * cell.X, row * cell.Y);
        var (right, bottom) = (left + cell.X, top + cell.Y);
        var outline = new List<Vector2>();
        AddEdge(outline, new Vector2(left, top), new Vector2(right, top), row == 0 ? 0 : Side(column, row));
        AddEdge(outline, new Vector2(right, top), new Vector2(right, bottom), column == columns - 1 ? 0 : Side(column + 1, row + 1));
        AddEdge(outline, new Vector2(right, bottom), new Vector2(left, bottom), row == rows - 1 ? 0 : -Side(column, row + 1));
        AddEdge(outline, new Vector2(left, bottom), new Vector2(left, top), column == 0 ? 0 : -Side(column, row + 1));
        return outline;
    }

    /// <summary>To which side the knob of an edge looks.</summary>
    private static int Side(int column, int row) => (column + row) % 2 == 0 ? 1 : -1;

    private void AddEdge(List<Vector2> outline, Vector2 from, Vector2 to, int side)
    {
        outline.Add(from);
        if (side == 0)
        {
            return;
        }
        var along = Vector2.Normalize(to - from);
        var across = new Vector2(along.Y, -along.X) * side;
        var radius = Math.Min(cell.X, cell.Y) * 0.13f;
        var middle = Vector2.Lerp(from, to, 0.5f) + across * radius * 0.7f;
        for (var i = 0; i <= Round; i++)
        {
            // Round the knob, from neck to neck.
            var (sin, cos) = MathF.SinCos(MathF.PI * (1.25f - 1.5f * i / Round));
            outline.Add(middle + along * (cos * radius) + across * (sin * radius));
        }
    }
}
