namespace Velundra.Engine;

/// <summary>
/// Where the view lies inside a window of any shape: as large as fits. In a higher window there is first room above it, where
/// there is sky, a wall or a ceiling: what stands on the ground is cut by its lower edge, and that stays the window's.
/// </summary>
internal readonly record struct ViewArea(Vector2 Corner, float Scale, Vector2 View)
{
    /// <summary>So much room above it, in shares of its height, until some comes below it as well.</summary>
    private const float MostAbove = 1 / 3f;

    /// <param name="isInMiddle">The world goes on above and below.</param>
    public static ViewArea Fit(float width, float height, View view, bool isInMiddle = false)
    {
        var size = Screen.SizeOf(view);
        var scale = Math.Max(1e-6f, Math.Min(width / size.X, height / size.Y));
        var corner = (new Vector2(width, height) - size * scale) / 2;
        if (!isInMiddle)
        {
            corner.Y += Math.Min(corner.Y, MostAbove * size.Y * scale / 2);
        }
        return new ViewArea(corner, scale, size);
    }

    /// <summary>
    /// From window (origin upper left) to view (lower left); false where the place lies in the bars. A camera that roams
    /// leaves none.
    /// </summary>
    public bool ToView(Vector2 point, out Vector2 place)
    {
        var inside = (point - Corner) / Scale;
        inside.Y = View.Y - inside.Y;
        place = Camera.Main.Roams ? inside : Vector2.Clamp(inside, Vector2.Zero, View);
        return inside == place;
    }

    /// <summary>A rectangle of the view as the window measures it.</summary>
    public SKRectI ToWindow(SKRect place)
    {
        var top = View.Y - Math.Max(place.Top, place.Bottom);
        return SKRectI.Create(
            (int)(Corner.X + place.Left * Scale),
            (int)(Corner.Y + top * Scale),
            (int)(place.Width * Scale),
            (int)(Math.Abs(place.Height) * Scale));
    }
}
