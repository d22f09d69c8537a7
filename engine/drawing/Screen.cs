namespace Velundra.Engine;

/// <summary>
/// The view in design pixels, whatever the window's size: 1920 × 1080, or 1080 × 1920 in portrait scenes, with the
/// origin at the lower left.
/// </summary>
public static class Screen
{
    /// <summary>Design pixels in one unit of the world.</summary>
    public const float PixelsPerUnit = 108;

    public static Vector2 Size => SizeOf(Scenes.Active.View);

    public static float Width => Size.X;

    public static float Height => Size.Y;

    /// <summary>The view and what a camera that roams shows beyond it, up to the edges of the window.</summary>
    public static Vector2 Seen => Size * Camera.Main.Reach;

    /// <summary>
    /// Window pixels in one unit of the world, for whoever makes pictures ready before they are drawn; 0 without a window.
    /// </summary>
    public static float Fineness => Camera.Main.Fineness;

    /// <summary>The nearest place that lies a whole number of window pixels from the middle of the world.</summary>
    public static Vector2 OnPixels(Vector2 place) => Fineness > 0 ? Vector2.Round(place * Fineness) / Fineness : place;

    internal static SKSizeI Window { get; set; }

    /// <summary>The part of the window that shows the view. The world may go on beside it.</summary>
    internal static SKRect Place { get; set; }

    /// <summary>A tablet's, so that nothing shrinks as on a small phone.</summary>
    public static float Dpi => 320;

    /// <summary>Gives the present scene the other shape. Scenes that are only passed through take that of the next one.</summary>
    public static void Turn(View view)
    {
        if (Scenes.Active.View != view)
        {
            Scenes.Active.View = view;
            Canvas.ScreenTurned();
        }
    }

    /// <summary>The view has the window's shape, or there is no window.</summary>
    public static bool FitsWindow => Window.Height == 0 || Scenes.Active.View == SceneReader.WindowView;

    /// <summary>Gives the present scene the window's shape.</summary>
    public static void FitWindow() => Turn(SceneReader.WindowView);

    public static Vector2 SizeOf(View view) => view == View.Portrait ? new Vector2(1080, 1920) : new Vector2(1920, 1080);

    /// <summary>All that the view shows, in design pixels. A routine that changed something for the photo first waits for <see cref="Wait.EndOfFrame"/>.</summary>
    public static SKBitmap Capture() =>
        DrawOrder.Shoot(Camera.Main.View, (int)Width, (int)Height, Camera.Main.Background.WithAlpha(1));

    /// <summary>A point of a design drawing (origin at the upper left) as a place in the world.</summary>
    public static Vector2 FromDesign(Vector2 point, View view)
    {
        var middle = SizeOf(view) / 2;
        return new Vector2(point.X - middle.X, middle.Y - point.Y) / PixelsPerUnit;
    }
}
