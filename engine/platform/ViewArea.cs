using System.Numerics;

namespace Velundra.Engine;

/// <summary>
/// Where the view lies inside a window of any shape: as large as fits, in the middle, bars beside it. The view is
/// 1920 × 1080, or 1080 × 1920 for portrait scenes, measured from its lower left corner.
/// </summary>
public readonly record struct ViewArea(float Left, float Top, float Scale, Vector2 View)
{
    public static ViewArea Fit(float width, float height, bool portrait)
    {
        var view = portrait ? new Vector2(1080, 1920) : new Vector2(1920, 1080);
        var scale = Math.Max(1e-6f, Math.Min(width / view.X, height / view.Y));
        return new ViewArea((width - view.X * scale) / 2, (height - view.Y * scale) / 2, scale, view);
    }

    /// <summary>From window (origin upper left) to view; false where the place lies in the bars.</summary>
    public bool ToView(float x, float y, out Vector2 place)
    {
        var raw = new Vector2((x - Left) / Scale, View.Y - (y - Top) / Scale);
        place = Vector2.Clamp(raw, Vector2.Zero, View);
        return raw == place;
    }
}
