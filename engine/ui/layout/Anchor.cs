/*
 * Turns anchor names into pairs of points and back, both ways through one table. The points are
 * shares of the space above with y up, so a y of 1 is the top edge. Element sets its two anchors
 * from a name here, and finds the name again from the anchors.
 */
namespace Velundra.Engine;

/// <summary>Where an element hangs in the space above it; the "Fill" ones stretch with it.</summary>
public enum Anchor
{
    /// <summary>
    /// Has no points in the table, so Points would throw for it; the setter in Element skips it.
    /// </summary>
    Custom,
    Center,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
    Fill,
    FillTop,
    FillMiddle,
    FillBottom,
    FillLeft,
    FillCenter,
    FillRight,
}

internal static class AnchorNames
{
    private static readonly Dictionary<Anchor, (Vector2 Min, Vector2 Max)> All = new()
    {
        [Anchor.Center] = At(0.5f, 0.5f),
        [Anchor.TopLeft] = At(0, 1),
        [Anchor.Top] = At(0.5f, 1),
        [Anchor.TopRight] = At(1, 1),
        [Anchor.Left] = At(0, 0.5f),
        [Anchor.Right] = At(1, 0.5f),
        [Anchor.BottomLeft] = At(0, 0),
        [Anchor.Bottom] = At(0.5f, 0),
        [Anchor.BottomRight] = At(1, 0),
        [Anchor.Fill] = (Vector2.Zero, Vector2.One),
        [Anchor.FillTop] = (new(0, 1), new(1, 1)),
        [Anchor.FillMiddle] = (new(0, 0.5f), new(1, 0.5f)),
        [Anchor.FillBottom] = (new(0, 0), new(1, 0)),
        [Anchor.FillLeft] = (new(0, 0), new(0, 1)),
        [Anchor.FillCenter] = (new(0.5f, 0), new(0.5f, 1)),
        [Anchor.FillRight] = (new(1, 0), new(1, 1)),
    };

    public static (Vector2 Min, Vector2 Max) Points(Anchor anchor) => All[anchor];

    public static Anchor Of(Vector2 min, Vector2 max)
    {
        foreach (var (anchor, points) in All)
        {
            // Compares exactly, so a slightly different point gives Custom. No two names share a
            // pair, so their order does not matter.
            if (points.Min == min && points.Max == max)
            {
                return anchor;
            }
        }
        return Anchor.Custom;
    }

    private static (Vector2 Min, Vector2 Max) At(float x, float y) => (new(x, y), new(x, y));
}
