namespace Velundra.Engine;

/// <summary>A picture's form, which renderers with <see cref="Renderer.Masking"/> show through or keep out of.</summary>
[InBundles]
public sealed class SpriteMask : Component
{
    internal static List<SpriteMask> All { get; } = [];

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
