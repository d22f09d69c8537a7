namespace Velundra.Engine;

/// <summary>How a renderer shows in the window. Two equal traces are the same pixels.</summary>
/// <param name="Area">The pixels it may touch; empty for what can't be seen.</param>
/// <param name="Clip">Outside of it nothing shows.</param>
/// <param name="Alpha">How opaque, its own share and that of the groups above.</param>
/// <param name="Look">See <see cref="Renderer.Look"/>.</param>
internal readonly record struct Trace(SKRectI Area, SKRect Clip, Matrix3x2 Place, float Alpha, int? Look)
{
    /// <summary>So much more or less transparent shows as much as a way of one pixel.</summary>
    private const float AlphaOfPixel = 1f / 16;

    /// <summary>Pixels: more than somebody who creeps goes.</summary>
    private const float LastStep = 2;

    /// <summary>Turned or sized by less, it is the same to the last pixel.</summary>
    private const float Same = 0.00001f;

    /// <summary>In shares of a picture: its shadow, and what has to be in the view of a thing that isn't about to leave.</summary>
    private const float Margin = 0.12f, Half = 0.5f;

    /// <summary>So many pixels does a picture reach farther when it is drawn much smaller than it is.</summary>
    private const int AroundPart = 3;

    public static Trace Of(Renderer renderer, Matrix3x2 view, SKRect clip, float alpha)
    {
        alpha *= renderer.OwnAlpha;
        if (!renderer.Visible || alpha <= 0 || clip.IsEmpty)
        {
            return default;
        }
        var place = Painter.PlaceOf(renderer, view);
        var area = clip;
        var bounds = renderer.Bounds;
        if (bounds is { } box)
        {
            area = Painter.ToSkia(place).MapRect(box);
            if (renderer is Graphic && renderer.Place.Group is not Canvas { FillsWindow: true } && !Screen.Place.Contains(clip))
            {
                // What waits beside the view until it slides in stays unseen, however large the window is. It fades as it comes and goes.
                alpha *= Math.Clamp((ShareIn(Screen.Place, area) - Margin) / (Half - Margin), 0, 1);
            }
            if (!(alpha > 0 && area.Width > 0 && area.Height > 0 && area.IntersectsWith(clip)))
            {
                return default;
            }
            // Soft edges reach into the next pixel.
            area.Inflate(1, 1);
            area.Intersect(clip);
            if (renderer.Masking == Masking.Inside)
            {
                area.Intersect(SpriteMask.Area(view, clip, Masking.Inside));
                if (area.IsEmpty)
                {
                    return default;
                }
            }
        }
        var look = renderer.Look is { } own ? HashCode.Combine(own, bounds) : default(int?);
        if (look is not null && renderer.Masking != Masking.None)
        {
            look = HashCode.Combine(look, renderer.Masking, SpriteMask.LookOfAll);
        }
        return new Trace(SKRectI.Ceiling(area, outwards: true), clip, place, alpha, look);
    }

    /// <summary>Whether no more of a thing than its shadow reaches into the view.</summary>
    public static bool WaitsBeside(SKRect view, SKRect thing) => !(ShareIn(view, thing) > Margin);

    /// <summary>How much of a thing lies in the view, or how much of that it fills.</summary>
    private static float ShareIn(SKRect view, SKRect thing)
    {
        var seen = SKRect.Intersect(view, thing);
        return Math.Min(seen.Width / Math.Min(thing.Width, view.Width), seen.Height / Math.Min(thing.Height, view.Height));
    }

    /// <summary>The pixels that a part of it may touch.</summary>
    /// <param name="part">In the space it is drawn in.</param>
    public SKRectI AreaOf(SKRect part)
    {
        var area = Painter.ToSkia(Place).MapRect(part);
        area.Inflate(AroundPart, AroundPart);
        return SKRectI.Intersect(SKRectI.Ceiling(area, outwards: true), Area);
    }

    /// <summary>
    /// What has merely moved since, by whole pixels: a picture that was made for one place then serves for all others, too.
    /// </summary>
    public Trace InStepsFrom(in Trace before)
    {
        var (from, to) = (before.Place, Place);
        if (Math.Abs(to.M11 - from.M11) + Math.Abs(to.M12 - from.M12) + Math.Abs(to.M21 - from.M21) + Math.Abs(to.M22 - from.M22) > Same)
        {
            return this;
        }
        var way = new Vector2(MathF.Round(to.M31 - from.M31), MathF.Round(to.M32 - from.M32));
        return way == Vector2.Zero && Alpha == before.Alpha ? before : this with { Place = from * Matrix3x2.CreateTranslation(way) };
    }

    /// <summary>By how many pixels it has moved, if that is all that has happened to it; endless where there is more.</summary>
    /// <param name="onPixels">It is only seen on whole ones.</param>
    public float WayTo(in Trace next, SKRect? bounds, bool onPixels)
    {
        if (bounds is not { } box || Look is null || Look != next.Look || Clip != next.Clip || Area.IsEmpty || next.Area.IsEmpty)
        {
            return float.PositiveInfinity;
        }
        var way = onPixels && Place with { Translation = default } == next.Place with { Translation = default }
            ? Vector2.Distance(PixelOf(Place, box), PixelOf(next.Place, box))
            : Painter.WayBetween(Place, next.Place, box);
        var fading = Math.Abs(next.Alpha - Alpha) / AlphaOfPixel;
        // However small the last step to the full colour is: without it, what lies behind would shine through for ever.
        fading = next.Alpha >= 1 && Alpha < 1 ? Math.Max(fading, LastStep) : fading;
        return Math.Max(way, fading);
    }

    private static Vector2 PixelOf(in Matrix3x2 place, SKRect box)
    {
        var area = Painter.ToSkia(place).MapRect(box);
        return new Vector2(MathF.Round(area.Left), MathF.Round(area.Top));
    }
}
