namespace Velundra.Engine;

public enum FillMethod
{
    None,
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>Shows a picture in an element: whole, stretched between its corners, or only in part.</summary>
[InBundles]
public class ImageView : Graphic, IContent
{
    // Keeps light and shade, takes the colour: what is switched off looks like pale clay.
    private static readonly SKColorFilter Pale = SKColorFilter.CreateColorMatrix(
    [
        0.13f, 0.30f, 0.05f, 0, 0.60f,
        0.13f, 0.30f, 0.05f, 0, 0.57f,
        0.13f, 0.30f, 0.05f, 0, 0.57f,
        0, 0, 0, 1, 0,
    ]);

    private SKPath? sector;
    private Print? print;
    private (float Fill, float Start, bool Clockwise, SKRect Rect) sectorOf;

    /// <summary>Without one, the element is a plain rectangle in its colour.</summary>
    public Picture? Picture
    {
        get;
        set
        {
            Change(ref field, value);
            ContentChanged();
        }
    }

    /// <summary>
    /// Keeps the corners as drawn and stretches only between them: the picture's edges, in its own pixels, as one
    /// number, "x y", or "left top right bottom".
    /// </summary>
    public float[] Slices { get; set => Change(ref field, value); } = [];

    /// <summary>How far the picture reaches beyond the element on every side, with its shadow for example.</summary>
    public float Bleed
    {
        get;
        set
        {
            Change(ref field, value);
            ContentChanged();
        }
    }

    /// <summary>Fits the picture into the element instead of stretching it.</summary>
    public bool PreserveShape { get; set => Change(ref field, value); }

    public FillMethod Fill { get; set => Change(ref field, value); }

    /// <summary>How much of it shows, 0 to 1.</summary>
    public float FillAmount { get; set => Change(ref field, value); } = 1;

    /// <summary>Fills from the right, from the top, or against the clock.</summary>
    public bool FillBackwards { get; set => Change(ref field, value); }

    /// <summary>Where a radial fill begins, in degrees clockwise from the top.</summary>
    public float FillStart { get; set => Change(ref field, value); }

    /// <summary>The point around which a radial fill turns, in shares of the element from its upper left.</summary>
    public Vector2 FillPivot { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>Drawn as something that can't be used now.</summary>
    [NotInScene]
    public bool IsOff { get; set => Change(ref field, value); }

    int IContent.Weight => 1;

    /// <summary>A plain colour over all that is seen.</summary>
    private bool IsVeil => Picture is null && Element.Rect is var rect && rect.Width > Screen.Width - 1 && rect.Height > Screen.Height - 1;

    /// <summary>How far a pressed button has come down, in pixels: its foot stays and gives way.</summary>
    internal float Sunk { get; set => Change(ref field, value); }

    float IContent.WantedSize(int axis) => Picture is null ? 100 : (axis == 0 ? Picture.Width : Picture.Height) - 2 * Bleed;

    protected internal override SKRect? Bounds
    {
        get
        {
            var rect = Element.Rect;
            rect.Inflate(Bleed, Bleed);
            return IsVeil ? Around(rect) : rect;
        }
    }

    protected internal override int? Look => HashCode.Combine(Changes, Picture?.Look);

    protected override bool CoversAll => IsVeil && Beside != Beside.GoesOn;

    public override void Draw(Painter painter)
    {
        var rect = Bounds!.Value;
        if (rect.Width <= 0 || rect.Height <= 0 || Color.Alpha * painter.Alpha <= 0 || (Fill != FillMethod.None && FillAmount <= 0))
        {
            return;
        }
        var canvas = painter.Canvas;
        // From here on y goes down, as pictures are made.
        canvas.Scale(1, -1);
        rect = new SKRect(rect.Left, -rect.Bottom, rect.Right, -rect.Top);
        if (PreserveShape && Picture is { Width: > 0, Height: > 0 })
        {
            rect = Fitted(rect, Picture.Width, Picture.Height);
        }
        var isPart = Fill != FillMethod.None && FillAmount < 1;
        if (isPart && Slices.Length > 0 && Fill != FillMethod.Radial)
        {
            // A bar keeps both of its round ends, however short it is.
            rect = Filled(rect);
            isPart = false;
        }
        if (isPart)
        {
            canvas.Save();
            ClipToFill(canvas, rect);
        }
        // What goes on around the view has no edge there.
        painter.Paint.IsAntialias = Beside != Beside.GoesOn;
        if (Picture is null)
        {
            canvas.DrawRect(rect, painter.Filled(Color));
        }
        else if (Picture.Image is { } image)
        {
            DrawImage(painter, image, rect);
        }
        painter.Paint.IsAntialias = true;
        if (isPart)
        {
            canvas.Restore();
        }
    }

    protected internal override void Expect(float fineness)
    {
        // In other scenes all that they name is decoded anyhow.
        if (Scenes.Active.IsSpread)
        {
            Picture?.DecodeAhead();
        }
    }

    internal override bool Summon() => Picture?.Summon() == true;

    internal override void Enter()
    {
        base.Enter();
        if (Object.GetAbove<RectMask>() is null)
        {
            // Of a long list most is out of sight.
            Picture?.Expect();
        }
    }

    private static SKRect Fitted(SKRect rect, float width, float height)
    {
        var scale = Math.Min(rect.Width / width, rect.Height / height);
        var (x, y) = (width * scale / 2, height * scale / 2);
        return new SKRect(rect.MidX - x, rect.MidY - y, rect.MidX + x, rect.MidY + y);
    }

    private void DrawImage(Painter painter, SKImage image, SKRect rect)
    {
        var canvas = painter.Canvas;
        painter.SetTint(Color);
        if (IsOff)
        {
            painter.Paint.ColorFilter = Pale;
        }
        // Softened edges would let the background shine through between the pieces. What isn't a full rectangle, as a
        // photo is, ends softly by itself.
        painter.Paint.IsAntialias &= Slices.Length == 0 && Sunk == 0 && image.AlphaType == SKAlphaType.Opaque;
        if (Slices.Length > 0)
        {
            DrawSliced(painter, image, rect);
        }
        else if (Sunk != 0)
        {
            DrawSunk(painter, image, rect);
        }
        else if (image.AlphaType == SKAlphaType.Opaque || !DrawPrint(painter, rect, SKRectI.Empty))
        {
            canvas.DrawImage(image, rect, painter.Sampling(image, rect), painter.Paint);
        }
        painter.ClearTint();
    }

    /// <param name="middle">See <see cref="Slices"/>; empty for a picture without.</param>
    private bool DrawPrint(Painter painter, SKRect rect, SKRectI middle)
    {
        if (painter.PrintArea.IsEmpty || IsOff)
        {
            return false;
        }
        // A print has its colour already.
        painter.ClearTint();
        painter.SetTint(new Color(1, 1, 1, Color.Alpha));
        painter.Canvas.Save();
        print ??= new Print();
        var isDrawn = middle.IsEmpty ? print.Draw(painter, Picture!, rect, Color) : print.Draw(painter, Picture!, middle, rect, Color);
        painter.Canvas.Restore();
        painter.SetTint(Color);
        return isDrawn;
    }

    private void DrawSliced(Painter painter, SKImage image, SKRect rect)
    {
        var edges = new Edges(Slices);
        var (left, right) = Middle(edges.Left, image.Width - edges.Right);
        var (top, bottom) = Middle(edges.Top, image.Height - edges.Bottom);
        rect.Bottom -= Sunk;
        var middle = new SKRectI(left, top, right, bottom);
        if (!DrawPrint(painter, rect, middle))
        {
            painter.Canvas.DrawImageNinePatch(image, middle, rect, SKFilterMode.Linear, painter.Paint);
        }
    }

    // Edges that meet in the picture still leave a line to stretch.
    private static (int Start, int End) Middle(float start, float end) =>
        end - start >= 1 ? ((int)start, (int)end) : ((int)(start + end) / 2, (int)(start + end) / 2 + 1);

    /// <summary>Only the lowest third gives way: the edge below the face gets thin.</summary>
    private void DrawSunk(Painter painter, SKImage image, SKRect rect)
    {
        const float face = 0.66f;
        var (canvas, sampling) = (painter.Canvas, painter.Sampling(image, rect));
        var (cut, seam) = (image.Height * face, rect.Top + rect.Height * face);
        canvas.DrawImage(image, new SKRect(0, 0, image.Width, cut), new SKRect(rect.Left, rect.Top, rect.Right, seam), sampling, painter.Paint);
        canvas.DrawImage(image, new SKRect(0, cut, image.Width, image.Height), new SKRect(rect.Left, seam, rect.Right, rect.Bottom - Sunk), sampling, painter.Paint);
    }

    private void ClipToFill(SKCanvas canvas, SKRect rect)
    {
        if (Fill == FillMethod.Radial)
        {
            canvas.ClipPath(Sector(rect), antialias: true);
        }
        else
        {
            canvas.ClipRect(Filled(rect));
        }
    }

    private SKRect Filled(SKRect rect)
    {
        var cut = 1 - FillAmount;
        switch (Fill, FillBackwards)
        {
            case (FillMethod.Horizontal, true):
                rect.Left += rect.Width * cut;
                break;
            case (FillMethod.Horizontal, false):
                rect.Right -= rect.Width * cut;
                break;
            case (FillMethod.Vertical, true):
                rect.Bottom -= rect.Height * cut;
                break;
            case (FillMethod.Vertical, false):
                rect.Top += rect.Height * cut;
                break;
        }
        return rect;
    }

    private SKPath Sector(SKRect rect)
    {
        var wanted = (FillAmount, FillStart, !FillBackwards, rect);
        if (sector is null || sectorOf != wanted)
        {
            sectorOf = wanted;
            sector?.Dispose();
            var reach = rect.Width + rect.Height;
            var (x, y) = (rect.Left + rect.Width * FillPivot.X, rect.Top + rect.Height * FillPivot.Y);
            var circle = new SKRect(x - reach, y - reach, x + reach, y + reach);
            using var builder = new SKPathBuilder();
            builder.MoveTo(x, y);
            builder.ArcTo(circle, FillStart - 90, (FillBackwards ? -360 : 360) * FillAmount, false);
            builder.Close();
            sector = builder.Detach();
        }
        return sector;
    }
}
