namespace Velundra.Tests;

/// <summary>What a child sees: it knows neither the middles of things nor what hears of fingers.</summary>
internal static class Sight
{
    /// <summary>A fingertip in design pixels, and how many points across it are looked at.</summary>
    private const float Fingertip = 40;
    private const int Across = 3;

    /// <summary>So much another colour differs.</summary>
    private const int Differs = 30;

    /// <summary>In units: what is smaller is a speck on a thing.</summary>
    private const float Speck = 0.8f;

    /// <summary>What covers more of the view is ground or wall, and no thing to touch.</summary>
    private const float Ground = 0.2f;

    private const int Glances = 40;

    private static readonly int Seen = ~Layers.Mask(Layers.Pointers);

    public static bool IsSeen(SceneObject thing) => Pictures(thing).Count > 0;

    /// <summary>Anywhere on what is seen of a thing; where only a mark is, on the thing that lies there.</summary>
    public static Vector2 Of(SceneObject thing, Random luck) => On(Pictures(thing), luck) ?? At(thing.Position, luck) ?? thing.Position;

    /// <summary>Anywhere on the thing that is seen at a place; null where that is ground.</summary>
    /// <param name="place">In the world.</param>
    /// <param name="luck">The child's.</param>
    /// <param name="aside">What may lie over it just now.</param>
    public static Vector2? At(Vector2 place, Random luck, SceneObject? aside = null)
    {
        var before = aside is null ? [] : Pictures(aside);
        foreach (var picture in Enumerable.Reverse(DrawOrder.Sorted).ToList())
        {
            if (AreaOf(picture) is not { } area || !area.Contains(place) || !Shows([picture], place, before))
            {
                continue;
            }
            if (area.Size.X * area.Size.Y > Ground * 4 * Camera.Main.HalfWidth * Camera.Main.HalfHeight)
            {
                return null;
            }
            if (Math.Max(area.Size.X, area.Size.Y) > Speck)
            {
                return On(Pictures(picture.Object), luck);
            }
            before.Add(picture);
        }
        return null;
    }

    private static Vector2? On(List<Renderer> pictures, Random luck)
    {
        for (var glance = 0; glance < Glances && pictures.Count > 0; glance++)
        {
            if (AreaOf(pictures[luck.Next(pictures.Count)]) is { } area
                && area.Min + area.Size * new Vector2(luck.NextSingle(), luck.NextSingle()) is var point && IsInView(point) && Shows(pictures, point, []))
            {
                return point;
            }
        }
        return null;
    }

    /// <summary>What is seen of something is what changes when it is taken away.</summary>
    private static bool Shows(List<Renderer> pictures, Vector2 place, List<Renderer> before)
    {
        before.ForEach(picture => picture.Visible = false);
        using var with = Look(place);
        pictures.ForEach(picture => picture.Visible = false);
        using var without = Look(place);
        pictures.ForEach(picture => picture.Visible = true);
        before.ForEach(picture => picture.Visible = true);
        return with.Pixels.Zip(without.Pixels, (one, other) => Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green) + Math.Abs(one.Blue - other.Blue))
            .All(difference => difference > Differs);
    }

    /// <summary>A few points under the finger: so little is drawn in no time. The hint hand hides nothing.</summary>
    private static SKBitmap Look(Vector2 place)
    {
        var corner = Vector2.Transform(place, Camera.Main.View) - new Vector2(Fingertip / 2);
        var view = Camera.Main.View * Matrix3x2.CreateTranslation(-corner) * Matrix3x2.CreateScale(Across / Fingertip);
        return DrawOrder.Shoot(view, Across, Across, Camera.Main.Background, Seen);
    }

    private static List<Renderer> Pictures(SceneObject thing) => [.. thing.GetBelow<Renderer>().Where(IsPicture)];

    private static bool IsPicture(Renderer seen) => seen is { Visible: true } and not ParticleSystem && Layers.Has(Seen, seen.Object.Layer);

    private static Bounds? AreaOf(Renderer picture)
    {
        if (!IsPicture(picture) || picture.Bounds is not { IsEmpty: false } own)
        {
            return null;
        }
        var area = Painter.ToSkia(Painter.PlaceOf(picture, Matrix3x2.Identity)).MapRect(own);
        return new Bounds(new Vector2(area.Left, area.Top), new Vector2(area.Right, area.Bottom));
    }

    private static bool IsInView(Vector2 place) =>
        Vector2.Abs(place - Camera.Main.Position) is var way && way.X < Camera.Main.HalfWidth && way.Y < Camera.Main.HalfHeight;
}
