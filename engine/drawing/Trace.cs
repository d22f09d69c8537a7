namespace Velundra.Engine;

/// <summary>How a renderer shows in the window. Two equal traces are the same pixels.</summary>
/// <param name="Area">The pixels it may touch; empty for what can't be seen.</param>
/// <param name="Clip">Outside of it nothing shows.</param>
/// <param name="Look">See <see cref="Renderer.Look"/>.</param>
internal readonly record struct Trace(SKRectI Area, SKRect Clip, Matrix3x2 Place, float Alpha, int? Look)
{
    public static Trace Of(Renderer renderer, Matrix3x2 view, SKRect clip, float alpha)
    {
        if (!renderer.Visible || alpha <= 0 || clip.IsEmpty)
        {
            return default;
        }
        var place = Painter.PlaceOf(renderer, view);
        var area = clip;
        if (renderer.Bounds is { } bounds)
        {
            area = Painter.ToSkia(place).MapRect(bounds);
            if (!(area.Width > 0 && area.Height > 0 && area.IntersectsWith(clip)))
            {
                return default;
            }
            // Soft edges reach into the next pixel.
            area.Inflate(1, 1);
            area.Intersect(clip);
        }
        var look = renderer.Look;
        if (look is not null && renderer.Masking != Masking.None)
        {
            look = HashCode.Combine(look, renderer.Masking, SpriteMask.LookOfAll);
        }
        return new Trace(SKRectI.Ceiling(area, outwards: true), clip, place, alpha, look);
    }
}
