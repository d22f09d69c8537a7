namespace Velundra.Engine;

/// <summary>Shows what is below its element only inside the element's rectangle. Nothing outside is drawn or touched.</summary>
[InBundles]
public sealed class RectMask : Component, IClipping
{
    private static readonly SKRect Everything = new(-1e9f, -1e9f, 1e9f, 1e9f);
    private readonly SKRoundRect rounded = new();
    private Element? element;

    /// <summary>Rounds the corners by so many design pixels, as those of a panel or a photo.</summary>
    public float Corner { get; set; }

    private Element Element => element ??= Object.Need<Element>();

    private RectMask? Above => Object.Parent?.GetAbove<RectMask>();

    SKRect IClipping.Area(Matrix3x2 view)
    {
        // Switched off it shows everything; a mask above it may not.
        var area = Enabled ? Painter.ToSkia(Object.World * view).MapRect(Element.Rect) : Everything;
        if (Above is IClipping above)
        {
            var outer = above.Area(view);
            area = area.IntersectsWith(outer) ? SKRect.Intersect(area, outer) : SKRect.Empty;
        }
        return area;
    }

    void IClipping.Clip(SKCanvas canvas, Matrix3x2 view)
    {
        (Above as IClipping)?.Clip(canvas, view);
        if (Enabled)
        {
            canvas.SetMatrix(Painter.ToSkia(Object.World * view));
            if (Corner > 0)
            {
                rounded.SetRect(Element.Rect, Corner, Corner);
                canvas.ClipRoundRect(rounded, antialias: true);
            }
            else
            {
                canvas.ClipRect(Element.Rect);
            }
        }
    }

    internal static bool Shows(SceneObject thing, Vector2 world)
    {
        for (var mask = thing.Parent?.GetAbove<RectMask>(); mask is not null; mask = mask.Above)
        {
            if (mask.Enabled && !mask.Element.Contains(world))
            {
                return false;
            }
        }
        return true;
    }

    internal override void Enter() => DrawOrder.Changed();

    internal override void Leave() => DrawOrder.Changed();
}
