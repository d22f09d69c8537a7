namespace Velundra.Engine;

/// <summary>A picture's form, which renderers with <see cref="Renderer.Masking"/> show through or keep out of.</summary>
[InBundles]
public sealed class SpriteMask : Component
{
    internal static List<SpriteMask> All { get; } = [];

    private (Picture Of, Task<SKRectI> Part)? opaque;

    public Picture? Picture { get; set; }

    /// <summary>Another number whenever any mask has changed.</summary>
    internal static int LookOfAll
    {
        get
        {
            var look = new HashCode();
            foreach (var mask in All)
            {
                look.Add(mask.Picture?.Look);
                look.Add(mask.Object.World);
            }
            return look.ToHashCode();
        }
    }

    internal override void Enter() => All.Add(this);

    internal override void Leave() => All.Remove(this);

    internal void Draw(Painter painter)
    {
        if (Picture is { } picture)
        {
            painter.DrawPicture(picture, SpriteRenderer.Area(picture, new Vector2(0.5f)), new Color(1, 1, 1));
        }
    }

    /// <summary>A part of the window in which a mask hides nothing, as large as it is known to be.</summary>
    internal static SKRectI FullArea(Matrix3x2 view)
    {
        var largest = SKRectI.Empty;
        foreach (var mask in All)
        {
            var place = mask.Object.World * view;
            if (mask.Picture is { } picture && place is { M12: 0, M21: 0 } && mask.OpaqueIn(picture) is { IsEmpty: false } opaque)
            {
                // In the middle of the picture, in units; the outermost pixels mix with their neighbours.
                var (x, y) = (picture.Width / 2f, picture.Height / 2f);
                var part = new SKRect(opaque.Left + 1 - x, y - opaque.Bottom + 1, opaque.Right - 1 - x, y - opaque.Top - 1);
                var own = SKRectI.Floor(Painter.ToSkia(Matrix3x2.CreateScale(1 / Screen.PixelsPerUnit) * place).MapRect(part), inwards: true);
                largest = (long)own.Width * own.Height > (long)largest.Width * largest.Height ? own : largest;
            }
        }
        return largest;
    }

    private SKRectI OpaqueIn(Picture picture)
    {
        if (opaque?.Of != picture)
        {
            opaque = (picture, Aside.Tasks.StartNew(static picture => OpaquePart.Of(((Picture)picture!).Unmarked), picture));
        }
        var part = opaque.Value.Part;
        // Where nobody looks on, as in a test, each picture is the same at every run.
        return part.IsCompletedSuccessfully || (!Pictures.AreShown && Task.WaitAny(part) == 0) ? part.Result : SKRectI.Empty;
    }

    /// <summary>No more of the window than needs a sheet of its own.</summary>
    internal static SKRect Area(Matrix3x2 view, SKRect window, Masking masking)
    {
        if (masking == Masking.Outside)
        {
            return window;
        }
        var area = SKRect.Empty;
        foreach (var mask in All)
        {
            if (mask.Picture is { } picture)
            {
                var own = Painter.ToSkia(mask.Object.World * view)
                    .MapRect(SpriteRenderer.Area(picture, new Vector2(0.5f)));
                area = area.IsEmpty ? own : SKRect.Union(area, own);
            }
        }
        area.Intersect(window);
        return area;
    }
}
