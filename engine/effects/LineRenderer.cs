using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// A line through points, round at its corners and ends: a rope, a path, a finger's stroke. Widths and Colors are spread
/// over its length; a picture is laid along it, again and again when <see cref="PictureLength"/> says how long one is.
/// </summary>
[InBundles]
public sealed class LineRenderer : Renderer
{
    // A pixel of soft edge, since the graphics card draws triangles with steps.
    private const float Soft = 1 / Screen.PixelsPerUnit;
    private const float CornerStep = 0.3f;

    private readonly List<Vector2> points = [];

    // Where the window shows them.
    private readonly List<Vector2> shown = [];
    private bool haveMoved;
    private readonly TriangleSheet sheet = new();
    private SKPath? path;
    private int built = -1;
    private float length;

    public Vector2[] Points
    {
        get => [.. points];
        set
        {
            points.Clear();
            points.AddRange(value);
            haveMoved = true;
        }
    }

    public float Width { get; set => Change(ref field, value); } = 0.1f;

    /// <summary>Shares of <see cref="Width"/>: "1 0.2" grows thin towards the end.</summary>
    public float[] Widths { get; set => Change(ref field, value); } = [1];

    public Color[] Colors { get; set => Change(ref field, value); } = [];

    public Picture? Picture { get; set => Change(ref field, value); }

    /// <summary>Units that one picture covers; 0 stretches one over the whole line.</summary>
    public float PictureLength { get; set => Change(ref field, value); }

    /// <summary>Moves the picture along the line, in its own lengths.</summary>
    public float PictureOffset { get; set => Change(ref field, value); }

    /// <summary>The last point is joined to the first.</summary>
    public bool Closed { get; set => Change(ref field, value); }

    /// <summary>The points are places of the world, wherever the object stands.</summary>
    public bool InWorld { get; set; }

    public int Count => points.Count;

    public Vector2 this[int index]
    {
        get => points[index];
        set
        {
            haveMoved |= points[index] != value;
            points[index] = value;
        }
    }

    public void Add(Vector2 point)
    {
        points.Add(point);
        haveMoved = true;
    }

    public void Clear()
    {
        points.Clear();
        haveMoved = true;
    }

    protected internal override bool IsInWorldSpace => InWorld;

    protected internal override SKRect? Bounds
    {
        get
        {
            if (shown.Count == 0)
            {
                TakeOver();
            }
            if (shown.Count == 0)
            {
                return SKRect.Empty;
            }
            var half = Soft + Width * (Widths.Length == 0 ? 1 : Widths.Max()) / 2;
            return Engine.Bounds.Around(CollectionsMarshal.AsSpan(shown)).Grown(half).ToRect();
        }
    }

    protected internal override int? Look => HashCode.Combine(Changes, Picture?.Look);

    public override void Draw(Painter painter)
    {
        if (FittedPictures.Shown?.DrawShape(painter, this) == true)
        {
            return;
        }
        if (built != Changes)
        {
            built = Changes;
            path?.Dispose();
            path = null;
            sheet.Clear();
        }
        // A photo is drawn without the card that draws the window.
        if (Picture is null && Widths.Length == 1 && Colors.Length <= 1 && painter.Canvas.Context is null)
        {
            DrawPath(painter);
            return;
        }
        if (sheet.PointCount == 0)
        {
            Build();
        }
        var alpha = Thickest * painter.Alpha;
        if (alpha >= 1)
        {
            sheet.Draw(painter, Picture, repeats: true, new Color(1, 1, 1));
            return;
        }
        // A corner covers itself, which would show in a thin colour: so it is drawn full, and thinned as a whole.
        painter.Paint.ColorF = new Color(0, 0, 0, alpha);
        painter.Canvas.SaveLayer(painter.Paint);
        sheet.Draw(painter, Picture, repeats: true, new Color(1, 1, 1, 1 / painter.Alpha));
        painter.Canvas.Restore();
    }

    protected internal override void OnDestroy()
    {
        sheet.Free();
        path?.Dispose();
    }

    /// <summary>A rope that hardly sways isn't drawn anew.</summary>
    internal override void Follow(float pixels, in Matrix3x2 view)
    {
        if (haveMoved && (points.Count != shown.Count || FarthestWay() > pixels / Painter.ScaleOf(this, view)))
        {
            TakeOver();
        }
    }

    /// <summary>In one colour and width, without a graphics card: so many triangles would take ten times as long.</summary>
    private void DrawPath(Painter painter)
    {
        var paint = painter.Filled(Curves.At(Colors, 0));
        (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, Width * Widths[0], SKStrokeCap.Round, SKStrokeJoin.Round);
        painter.Canvas.DrawPath(path ??= PathOf(Way()), paint);
        paint.Style = SKPaintStyle.Fill;
    }

    private SKPath PathOf(List<Vector2> way)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < way.Count; i++)
        {
            if (i == 0)
            {
                builder.MoveTo(way[i].X, way[i].Y);
            }
            // A single point is a dot.
            builder.LineTo(way[i].X, way[i].Y);
        }
        if (Closed)
        {
            builder.Close();
        }
        return builder.Detach();
    }

    private float FarthestWay()
    {
        var farthest = 0f;
        for (var i = 0; i < points.Count; i++)
        {
            farthest = Math.Max(farthest, Vector2.DistanceSquared(points[i], shown[i]));
        }
        return MathF.Sqrt(farthest);
    }

    private void TakeOver()
    {
        if (haveMoved)
        {
            shown.Clear();
            shown.AddRange(points);
            haveMoved = false;
            Changes++;
        }
    }

    /// <summary>The highest alpha on the line.</summary>
    private float Thickest
    {
        get
        {
            var most = Colors.Length == 0 ? 1 : 0.001f;
            foreach (var color in Colors)
            {
                most = Math.Max(most, color.Alpha);
            }
            return most;
        }
    }

    private void Build()
    {
        var way = Way();
        length = 0;
        for (var i = 1; i < way.Count; i++)
        {
            length += Vector2.Distance(way[i - 1], way[i]);
        }
        if (way.Count == 0)
        {
            return;
        }
        var before = way.Count > 1 ? Vector2.Normalize(way[1] - way[0]) : Vector2.UnitX;
        var first = Closed && way.Count > 2 ? Vector2.Normalize(way[^1] - way[^2]) : before;
        var done = 0f;
        if (Closed && way.Count > 2)
        {
            Cut(way[0], first, Half(0), 0);
        }
        else
        {
            End(way[0], before, 0, -1);
        }
        before = first;
        for (var i = 1; i < way.Count; i++)
        {
            var ahead = Vector2.Normalize(way[i] - way[i - 1]);
            Corner(way[i - 1], before, ahead, done);
            done += Vector2.Distance(way[i - 1], way[i]);
            Cut(way[i], ahead, Half(done), done);
            before = ahead;
        }
        if (!Closed || way.Count < 3)
        {
            End(way[^1], before, length, 1);
        }
    }

    /// <summary>The points without those that stand still.</summary>
    private List<Vector2> Way()
    {
        var way = new List<Vector2>(points.Count + 1);
        foreach (var point in shown)
        {
            if (way.Count == 0 || Vector2.DistanceSquared(way[^1], point) > 1e-8f)
            {
                way.Add(point);
            }
        }
        if (Closed && way.Count > 2 && Vector2.DistanceSquared(way[^1], way[0]) > 1e-8f)
        {
            way.Add(way[0]);
        }
        return way;
    }

    private float Half(float done) => Width * Curves.At(Widths, length == 0 ? 0 : done / length) / 2;

    private void Corner(Vector2 point, Vector2 before, Vector2 ahead, float done)
    {
        var turn = MathF.Atan2((before.X * ahead.Y) - (before.Y * ahead.X), Vector2.Dot(before, ahead));
        var steps = (int)(Math.Abs(turn) / CornerStep) + 1;
        for (var i = 1; i <= steps; i++)
        {
            var direction = Vector2.TransformNormal(before, Matrix3x2.CreateRotation(turn * i / steps));
            Cut(point, direction, Half(done), done);
        }
    }

    /// <summary>A half disc, cut into slices across the line.</summary>
    private void End(Vector2 point, Vector2 direction, float done, int side)
    {
        const int slices = 6;
        var half = Half(done);
        for (var i = 0; i <= slices; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * (side < 0 ? i : slices - i) / slices);
            Cut(point + (direction * half * cos * side), direction, half * sin, done + (half * cos * side));
        }
    }

    /// <summary>Adds the next cut across the line and joins it to the one before: soft edge, middle, soft edge.</summary>
    private void Cut(Vector2 point, Vector2 direction, float half, float done)
    {
        if (sheet.PointCount > ushort.MaxValue - 8)
        {
            return;
        }
        var part = length == 0 ? 0 : done / length;
        var color = Curves.At(Colors, part);
        color = color.WithAlpha(color.Alpha / Thickest);
        var clear = color.WithAlpha(0);
        var across = new Vector2(-direction.Y, direction.X);
        var inner = Math.Max(0, half - (Soft / 2));
        var along = PictureLength > 0 ? done / PictureLength : part;
        var column = (along - PictureOffset) * (Picture?.Width ?? 0);
        var height = Picture?.Height ?? 0;
        var a = sheet.Add(point + (across * (inner + Soft)), new Vector2(column, 0.5f), clear);
        sheet.Add(point + (across * inner), new Vector2(column, 0.5f), color);
        sheet.Add(point - (across * inner), new Vector2(column, height - 0.5f), color);
        sheet.Add(point - (across * (inner + Soft)), new Vector2(column, height - 0.5f), clear);
        for (var row = a; a > 0 && row < a + 3; row++)
        {
            sheet.Triangle(row - 4, row - 3, row);
            sheet.Triangle(row - 3, row + 1, row);
        }
    }
}
