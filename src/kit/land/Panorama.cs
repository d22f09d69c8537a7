namespace Velundra.Kit;

/// <summary>
/// A part of the land that never moves apart, merged into one picture as fine as the window: large layers would cost
/// the processor most of a frame if it had to scale and mix them each time.
/// </summary>
[InBundles]
public sealed class Panorama : Renderer
{
    private const float Width = 1920;
    private const float Height = 1080;

    /// <summary>Of a pixel: no more than numbers are rounded by.</summary>
    private const float Hair = 0.01f;

    // A child comes back from every game: what was merged once is still there, as long as hour and window are the same.
    private static readonly Dictionary<string, Task<SKImage>> Merged = [];
    private static (string Hour, float Scale) mergedFor;

    private readonly List<(Picture Picture, Vector2 Middle)> parts = [];
    private SKRect all;
    private SKRectI frame;
    private float frameFor;
    private Task<SKImage>? merged;

    /// <summary>It stays in the light in which it began: the scene of the next hour brings its own.</summary>
    private string hour = "";

    /// <summary>Each with its middle in the design drawing: "sky 960 380 | sun 232 236", from far to near.</summary>
    public string pieces = "";

    /// <summary>Goes on where it began.</summary>
    public bool endless;

    /// <summary>Covers everything behind it.</summary>
    public bool opaque;

    /// <summary>In design pixels to the right.</summary>
    [NotInScene]
    public float Shift { get; set => Change(ref field, value); }

    protected override SKRect? Bounds
    {
        get
        {
            var (left, right) = endless ? (0, Width) : (all.Left, all.Right);
            return new SKRect(
                (left - Width / 2) / Screen.PixelsPerUnit,
                (Height / 2 - all.Bottom) / Screen.PixelsPerUnit,
                (right - Width / 2) / Screen.PixelsPerUnit,
                (Height / 2 - all.Top) / Screen.PixelsPerUnit);
        }
    }

    protected override int? Look => Changes;

    public override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var matrix = canvas.TotalMatrix;
        var scale = matrix.ScaleX / Screen.PixelsPerUnit;
        if (scale <= 0 || parts.Count == 0)
        {
            return;
        }
        var image = ImageFor(scale).GetAwaiter().GetResult();
        using var beside = painter.IsBeside ? Merge(frame, scale, isBeside: true) : null;
        image = beside ?? image;
        // Whole pixels, or it would be scaled again.
        var left = MathF.Round(matrix.TransX - Width / 2 * scale) + frame.Left;
        var top = MathF.Round(matrix.TransY - Height / 2 * scale) + frame.Top;
        canvas.ResetMatrix();
        painter.Paint.BlendMode = opaque ? SKBlendMode.Src : SKBlendMode.SrcOver;
        painter.SetTint(new Color(1, 1, 1));
        if (endless)
        {
            var turn = MathF.Round(Width * FitAt(scale).X);
            var first = left + MathF.Round(Shift * scale) % turn;
            canvas.DrawImage(image, first, top, SKSamplingOptions.Default, painter.Paint);
            if (first != left)
            {
                canvas.DrawImage(image, first + (first > left ? -turn : turn), top, SKSamplingOptions.Default, painter.Paint);
            }
        }
        else
        {
            canvas.DrawImage(image, left, top, SKSamplingOptions.Default, painter.Paint);
        }
        painter.ClearTint();
        painter.Paint.BlendMode = SKBlendMode.SrcOver;
    }

    protected override void Expect(float fineness)
    {
        if (parts.Count == 0)
        {
            Collect();
        }
        if (fineness > 0 && parts.Count > 0)
        {
            _ = ImageFor(fineness / Screen.PixelsPerUnit);
        }
    }

    protected override void OnCreate() => Expect(Screen.Fineness);

    private void Collect()
    {
        hour = Landscape.Hour;
        foreach (var piece in pieces.Split('|', StringSplitOptions.TrimEntries))
        {
            var words = piece.Split(' ');
            if (Hour.Lit(words[0]) is { } picture)
            {
                var middle = new Vector2(Number(words[1]), Number(words[2]));
                var place = PlaceOf(picture, middle);
                all = parts.Count == 0 ? place : SKRect.Union(all, place);
                parts.Add((picture, middle));
            }
        }
    }

    private static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    private Task<SKImage> ImageFor(float scale)
    {
        // The same but for rounding.
        if (merged is not null && Math.Abs(scale - frameFor) < 0.0001f)
        {
            return merged;
        }
        scale = Math.Abs(scale - mergedFor.Scale) < 0.0001f ? mergedFor.Scale : scale;
        if (mergedFor != (hour, scale))
        {
            Merged.Clear();
            mergedFor = (hour, scale);
        }
        (frameFor, frame) = (scale, FrameAt(scale));
        if (!Merged.TryGetValue(pieces, out merged))
        {
            var place = frame;
            Merged[pieces] = merged = Task.Run(() => Merge(place, scale, isBeside: false));
        }
        return merged;
    }

    /// <summary>
    /// Many a screen is no multiple of the drawing, such as one of 1366 × 768: then all of it is a hair larger, so that it ends with a
    /// whole pixel, and none stays bare at its edge.
    /// </summary>
    private static Vector2 FitAt(float scale) => new(MathF.Ceiling(Width * scale - Hair) / Width, MathF.Ceiling(Height * scale - Hair) / Height);

    private SKRectI FrameAt(float scale)
    {
        var seen = SKRect.Intersect(all, new SKRect(0, 0, Width, Height));
        var fit = FitAt(scale);
        return SKRectI.Ceiling(new SKRect(seen.Left * fit.X - Hair, seen.Top * fit.Y - Hair, seen.Right * fit.X - Hair, seen.Bottom * fit.Y - Hair));
    }

    private SKImage Merge(SKRectI frame, float scale, bool isBeside)
    {
        var info = new SKImageInfo(frame.Width, frame.Height, SKImageInfo.PlatformColorType, opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Translate(-frame.Left, -frame.Top);
        var fit = FitAt(scale);
        surface.Canvas.Scale(fit.X, fit.Y);
        foreach (var (picture, middle) in parts)
        {
            surface.Canvas.DrawImage((isBeside ? picture.Beside : picture).Image, PlaceOf(picture, middle), new SKSamplingOptions(SKFilterMode.Linear));
        }
        return surface.Snapshot();
    }

    private static SKRect PlaceOf(Picture picture, Vector2 middle) =>
        SKRect.Create(middle.X - picture.Width / 2f, middle.Y - picture.Height / 2f, picture.Width, picture.Height);
}
