namespace Velundra.Engine;

/// <summary>What renderers draw with. The canvas stands in the object's own space, y up.</summary>
public sealed class Painter
{
    // Between two sizes of a picture nobody sees a difference, but the processor would take twenty times as long.
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    private static readonly SKSamplingOptions AsItIs = new(SKFilterMode.Linear);

    /// <summary>A dusk alone goes through hundreds.</summary>
    private const int MostTints = 500;

    private readonly Dictionary<SKColor, SKColorFilter> tints = [];
    private readonly SKPaint layerPaint = new();
    private Matrix3x2 view;
    private SKRect window;

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Shared by all, for quick use; leave it as you found it.</summary>
    public SKPaint Paint { get; } = new() { IsAntialias = true };

    /// <summary>Set while it draws what goes on around the view.</summary>
    public bool IsBeside { get; set; }

    /// <summary>Set while it draws what goes on around a page: as if that had come already, however far it has faded in.</summary>
    internal bool IsPage { get; set; }

    /// <summary>Those in the window that it draws.</summary>
    internal Pages? Pages { get; set; }

    /// <summary>All of the window, where the processor draws it: see <see cref="Print"/>.</summary>
    internal SKRectI PrintArea { get; set; }

    /// <summary>Set while it draws what has changed: whoever stands beside that will soon be drawn again.</summary>
    internal bool KeepsPrints { get; set; }

    /// <summary>Nothing shows outside of these; null for no such parts.</summary>
    internal List<SKRectI>? Parts { get; set; }

    /// <summary>Set while it draws the window, where everything lies as its <see cref="Renderer.Trace"/> has it.</summary>
    internal bool IsTraced { get; private set; }

    /// <summary>Pixels of the window in a unit of the space that the canvas stands in.</summary>
    internal float Fineness => MathF.Sqrt(MathF.Abs(FromSkia(Canvas.TotalMatrix).GetDeterminant()));

    /// <summary>Inherited from the groups above; pictures and colours set here already take it in.</summary>
    public float Alpha { get; private set; } = 1;

    /// <summary>Draws a picture into a rectangle of the object's space, tinted by multiplying.</summary>
    public void DrawPicture(Picture picture, SKRect place, Color tint) => DrawPicture(picture, place, tint, null);

    /// <param name="print">Where it may be kept as it looks in the window.</param>
    internal void DrawPicture(Picture picture, SKRect place, Color tint, Print? print)
    {
        if (tint.Alpha * Alpha <= 0)
        {
            return;
        }
        Canvas.Save();
        Canvas.Scale(1, -1);
        var upright = new SKRect(place.Left, -Math.Max(place.Top, place.Bottom), place.Right, -Math.Min(place.Top, place.Bottom));
        // Pictures end softly by themselves; a second softening of their edges would cost every pixel between them.
        Paint.IsAntialias = false;
        SetTint(new Color(1, 1, 1, tint.Alpha));
        if (PrintArea.IsEmpty || print?.Draw(this, picture, upright, tint) != true)
        {
            var image = print is not null && Canvas.Context is null && IsBlownUp(picture, upright) ? print.Coloured(picture, (SKColor)tint.WithAlpha(1)) : picture.Image;
            if (image == picture.Image)
            {
                SetTint(tint);
            }
            var sampling = Sampling(image, upright);
            if (sampling == AsItIs && InkOf(picture) is { } ink)
            {
                Canvas.DrawImage(image, ink, VisiblePart.Within(upright, ink, new SKSizeI(picture.Width, picture.Height)), sampling, Paint);
            }
            else
            {
                Canvas.DrawImage(image, upright, sampling, Paint);
            }
        }
        Paint.IsAntialias = true;
        Canvas.Restore();
        ClearTint();
    }

    /// <summary>A few pixels that make a whole sky are coloured sooner than the sky.</summary>
    private bool IsBlownUp(Picture picture, SKRect place)
    {
        const int Many = 16;
        return Math.Abs(FromSkia(Canvas.TotalMatrix).GetDeterminant()) * place.Width * place.Height > Many * (float)picture.Width * picture.Height;
    }

    /// <summary>The part of a picture that is worth drawing, where most of it is clear.</summary>
    private static SKRect? InkOf(Picture picture)
    {
        if (picture.KnownInk is not { IsEmpty: false } ink || 2L * ink.Width * ink.Height > (long)picture.Width * picture.Height)
        {
            return null;
        }
        // Drawn larger or smaller, its last pixels are mixed with clear ones.
        ink.Inflate(4, 4);
        ink.Intersect(new SKRectI(0, 0, picture.Width, picture.Height));
        return ink;
    }

    /// <summary>
    /// How to read a picture that is drawn into this rectangle. Only far below its own size does it need the smaller
    /// copies of itself, which take the processor longer and blur what is hardly shrunk.
    /// </summary>
    public SKSamplingOptions Sampling(SKImage image, SKRect place)
    {
        var matrix = Canvas.TotalMatrix;
        var area = Math.Abs((matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY) * place.Width * place.Height);
        return area < 0.25f * image.Width * image.Height ? Smooth : AsItIs;
    }

    /// <summary>For what has many pieces: with so many edges to be cut at, even one of which nothing shows takes its time.</summary>
    internal bool Shows(SKRectI area)
    {
        if (Parts is null)
        {
            return true;
        }
        foreach (var part in Parts)
        {
            if (part.IntersectsWith(area))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>The shared paint in a colour, with the inherited alpha.</summary>
    public SKPaint Filled(Color color)
    {
        Paint.Style = SKPaintStyle.Fill;
        Paint.ColorF = color.WithAlpha(Math.Clamp(color.Alpha * Alpha, 0, 1));
        return Paint;
    }

    public void SetTint(Color tint)
    {
        Paint.ColorF = new Color(1, 1, 1, Math.Clamp(tint.Alpha * Alpha, 0, 1));
        var color = (SKColor)tint.WithAlpha(1);
        if (color != SKColors.White)
        {
            Paint.ColorFilter = TintFor(color);
        }
    }

    public void ClearTint()
    {
        Paint.ColorFilter = null;
        Paint.ColorF = new Color(0, 0, 0);
    }

    /// <param name="isTraced">Everything as its <see cref="Renderer.Trace"/> has it, which may lie a hair beside its present place.</param>
    internal void Draw(SKCanvas canvas, Matrix3x2 view, ReadOnlySpan<Renderer> renderers, SKRect window, bool isTraced = false)
    {
        (Canvas, this.view, this.window, IsTraced) = (canvas, view, window, isTraced);
        IClipping? clipping = null;
        IClipping? seenThrough = null;
        var area = window;
        var masking = Masking.None;
        canvas.Save();
        for (var i = 0; i < renderers.Length; i++)
        {
            var renderer = renderers[i];
            if (renderer.Place.Clipping != seenThrough)
            {
                seenThrough = renderer.Place.Clipping;
                area = seenThrough?.Area(view) ?? window;
                area = area.IntersectsWith(window) ? SKRect.Intersect(area, window) : SKRect.Empty;
            }
            if (!renderer.Visible || !IsSeen(renderer, area))
            {
                continue;
            }
            var outer = renderer.Masking == Masking.Outside ? Masking.Outside : Masking.None;
            if (renderer.Place.Clipping != clipping || outer != masking)
            {
                EndMask(masking);
                canvas.Restore();
                canvas.Save();
                (clipping, masking) = (renderer.Place.Clipping, outer);
                clipping?.Clip(canvas, view);
                BeginMask(masking);
            }
            if (renderer.Masking == Masking.Inside)
            {
                var run = RunOf(renderers[i..]);
                DrawInside(run, area);
                i += run.Length - 1;
                continue;
            }
            DrawOne(renderer);
        }
        EndMask(masking);
        canvas.Restore();
    }

    internal void DrawOne(Renderer renderer)
    {
        Alpha = IsPage ? 1 : IsTraced ? renderer.Trace.Alpha / renderer.OwnAlpha : renderer.Place.Fading?.TotalAlpha ?? 1;
        if (!(Alpha > 0))
        {
            return;
        }
        Canvas.SetMatrix(ToSkia(Place(renderer)));
        try
        {
            if (Stirs.AreWatched)
            {
                Stirs.Draw(renderer, this);
            }
            else if (IsTraced && !IsPage && Pages is not null)
            {
                Pages.Draw(this, renderer);
            }
            else
            {
                renderer.Draw(this);
            }
        }
        catch (Exception error)
        {
            renderer.Visible = false;
            Faults.Report(renderer, error);
        }
    }

    /// <summary>Draws one thing elsewhere, fully opaque, while others are being drawn here.</summary>
    internal void DrawApart(SKCanvas canvas, SKMatrix place, Renderer renderer)
    {
        var (here, alpha, printArea) = (Canvas, Alpha, PrintArea);
        (Canvas, Alpha, PrintArea) = (canvas, 1, SKRectI.Empty);
        Canvas.SetMatrix(place);
        renderer.Draw(this);
        (Canvas, Alpha, PrintArea) = (here, alpha, printArea);
    }

    internal static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    internal static Matrix3x2 FromSkia(in SKMatrix m) => new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);

    /// <summary>From the space it draws in to the window.</summary>
    internal static Matrix3x2 PlaceOf(Renderer renderer, Matrix3x2 view) =>
        renderer.IsInWorldSpace ? view : renderer.Object.World * view;

    /// <summary>Pixels in a unit of the space it draws in.</summary>
    internal static float ScaleOf(Renderer renderer, in Matrix3x2 view) => MathF.Sqrt(MathF.Abs(PlaceOf(renderer, view).GetDeterminant()));

    /// <summary>How far the farthest corner of a box goes when it is put elsewhere.</summary>
    internal static float WayBetween(in Matrix3x2 before, in Matrix3x2 now, SKRect box)
    {
        var change = now - before;
        var (across, down) = (new Vector2(change.M11, change.M12), new Vector2(change.M21, change.M22));
        var middle = across * box.MidX + down * box.MidY + change.Translation;
        (across, down) = (across * box.Width / 2, down * box.Height / 2);
        return MathF.Sqrt(Math.Max((middle + across + down).LengthSquared(), Math.Max((middle + across - down).LengthSquared(),
            Math.Max((middle - across + down).LengthSquared(), (middle - across - down).LengthSquared()))));
    }

    private Matrix3x2 Place(Renderer renderer) => IsTraced ? renderer.Trace.Place : PlaceOf(renderer, view);

    private bool IsSeen(Renderer renderer, SKRect area)
    {
        if (renderer.Bounds is not { } bounds)
        {
            return true;
        }
        var seen = ToSkia(Place(renderer)).MapRect(bounds);
        return (!area.IsEmpty && seen.IntersectsWithInclusive(area) && seen.Width > 0 && seen.Height > 0) || (IsTraced && Pages?.Has(renderer) == true);
    }

    /// <summary>All that the masks cut together.</summary>
    private static ReadOnlySpan<Renderer> RunOf(ReadOnlySpan<Renderer> renderers)
    {
        var count = 1;
        while (count < renderers.Length && renderers[count].Masking == Masking.Inside && renderers[count].Place.Clipping == renderers[0].Place.Clipping)
        {
            count++;
        }
        return renderers[..count];
    }

    /// <summary>Only along the edge of a mask do they need a sheet of their own: one for all of it takes longer than what is on it.</summary>
    private void DrawInside(ReadOnlySpan<Renderer> run, SKRect area)
    {
        var whole = SKRectI.Ceiling(SpriteMask.Area(view, window, Masking.Inside), outwards: true);
        var full = SKRectI.Intersect(SpriteMask.FullArea(view), whole);
        if (full.IsEmpty)
        {
            DrawInside(run, area, whole, isEdge: true);
            return;
        }
        DrawInside(run, area, full, isEdge: false);
        DrawInside(run, area, whole with { Bottom = full.Top }, isEdge: true);
        DrawInside(run, area, whole with { Top = full.Bottom }, isEdge: true);
        DrawInside(run, area, full with { Left = whole.Left, Right = full.Left }, isEdge: true);
        DrawInside(run, area, full with { Left = full.Right, Right = whole.Right }, isEdge: true);
    }

    private void DrawInside(ReadOnlySpan<Renderer> run, SKRect area, SKRectI part, bool isEdge)
    {
        Canvas.ResetMatrix();
        if (part.IsEmpty || Canvas.QuickReject(part))
        {
            return;
        }
        Canvas.Save();
        Canvas.ClipRect(part);
        var masking = isEdge ? Masking.Inside : Masking.None;
        BeginMask(masking);
        foreach (var renderer in run)
        {
            if (renderer.Visible && IsSeen(renderer, area))
            {
                DrawOne(renderer);
            }
        }
        EndMask(masking);
        Canvas.Restore();
    }

    /// <summary>Masked pictures are drawn on a sheet of their own, which the masks then cut.</summary>
    private void BeginMask(Masking masking)
    {
        if (masking != Masking.None)
        {
            Canvas.ResetMatrix();
            layerPaint.BlendMode = SKBlendMode.SrcOver;
            Canvas.SaveLayer(SpriteMask.Area(view, window, masking), layerPaint);
        }
    }

    private void EndMask(Masking masking)
    {
        if (masking == Masking.None)
        {
            return;
        }
        Canvas.ResetMatrix();
        layerPaint.BlendMode = masking == Masking.Inside ? SKBlendMode.DstIn : SKBlendMode.DstOut;
        Canvas.SaveLayer(SpriteMask.Area(view, window, masking), layerPaint);
        foreach (var mask in SpriteMask.All)
        {
            Alpha = 1;
            Canvas.SetMatrix(ToSkia(mask.Object.World * view));
            mask.Draw(this);
        }
        Canvas.Restore();
        Canvas.Restore();
    }

    private SKColorFilter TintFor(SKColor color)
    {
        if (!tints.TryGetValue(color, out var filter))
        {
            if (tints.Count == MostTints)
            {
                foreach (var old in tints.Values)
                {
                    old.Dispose();
                }
                tints.Clear();
            }
            tints[color] = filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
        }
        return filter;
    }
}
