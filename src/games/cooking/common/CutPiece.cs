namespace Velundra.Games.Cooking.Common;

/// <summary>A piece of something that a knife has cut: what of the whole picture it shows, and where it lay in it.</summary>
public sealed class CutPiece
{
    private const int Corners = 48;

    private readonly SKImage whole;

    private CutPiece(SKImage whole, Vector2[] outline)
    {
        (this.whole, Outline) = (whole, outline);
    }

    /// <summary>In units from the whole's middle, y up.</summary>
    public Vector2[] Outline { get; }

    /// <summary>What somebody has bitten out of it: where, in units from the whole's middle, and how wide.</summary>
    public List<(Vector2 At, float Radius)> Bites { get; } = [];

    /// <summary>The middle of its picture, from that of the whole.</summary>
    public Vector2 Middle => Around(Outline) is var (low, high) ? (low + high) / 2 : default;

    /// <summary>Where it is heaviest.</summary>
    public Vector2 Heart => Outline.Aggregate(Vector2.Zero, (sum, corner) => sum + corner) / Outline.Length;

    public float Area
    {
        get
        {
            var sum = 0f;
            for (var i = 0; i < Outline.Length; i++)
            {
                var (a, b) = (Outline[i], Outline[(i + 1) % Outline.Length]);
                sum += a.X * b.Y - b.X * a.Y;
            }
            return Math.Abs(sum) / 2;
        }
    }

    /// <summary>A round or long thing, uncut.</summary>
    /// <param name="whole">How it looks, whole.</param>
    /// <param name="size">Width and height of what can be cut, in units about the middle.</param>
    public static CutPiece Whole(SKImage whole, Vector2 size)
    {
        var outline = new Vector2[Corners];
        for (var i = 0; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * i / Corners);
            outline[i] = new Vector2(cos, sin) * size / 2;
        }
        return new CutPiece(whole, outline);
    }

    /// <summary>Left and right of a straight cut; null where it has none of the piece.</summary>
    public (CutPiece? Left, CutPiece? Right) Cut(Vector2 through, Vector2 along)
    {
        var across = new Vector2(-along.Y, along.X);
        return (Side(through, across), Side(through, -across));
    }

    public Picture Draw()
    {
        var (low, high) = Around(Outline);
        var (unit, half) = (Screen.PixelsPerUnit, new Vector2(whole.Width, whole.Height) / 2);
        using var pixels = new SKBitmap((int)MathF.Ceiling((high.X - low.X) * unit) + 2, (int)MathF.Ceiling((high.Y - low.Y) * unit) + 2);
        using var canvas = new SKCanvas(pixels);
        canvas.Translate(pixels.Width / 2f - Middle.X * unit, pixels.Height / 2f + Middle.Y * unit);
        using var way = new SKPathBuilder();
        way.AddPoly([.. Outline.Select(corner => new SKPoint(corner.X * unit, -corner.Y * unit))], close: true);
        using var path = way.Detach();
        canvas.ClipPath(path, antialias: true);
        foreach (var (at, radius) in Bites)
        {
            using var bite = new SKPathBuilder();
            bite.AddCircle(at.X * unit, -at.Y * unit, radius * unit);
            using var hole = bite.Detach();
            canvas.ClipPath(hole, SKClipOperation.Difference, antialias: true);
        }
        canvas.DrawImage(whole, -half.X, -half.Y, SKSamplingOptions.Default);
        return Content.MakePicture(pixels, "piece");
    }

    private static (Vector2 Low, Vector2 High) Around(Vector2[] outline) =>
        (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));

    private CutPiece? Side(Vector2 through, Vector2 inwards)
    {
        var kept = new List<Vector2>();
        for (var i = 0; i < Outline.Length; i++)
        {
            var (a, b) = (Outline[i], Outline[(i + 1) % Outline.Length]);
            var (inA, inB) = (Vector2.Dot(a - through, inwards), Vector2.Dot(b - through, inwards));
            if (inA >= 0)
            {
                kept.Add(a);
            }
            if (inA * inB < 0)
            {
                kept.Add(Vector2.Lerp(a, b, inA / (inA - inB)));
            }
        }
        return kept.Count < 3 ? null : new CutPiece(whole, [.. kept]);
    }
}
