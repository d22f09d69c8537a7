namespace Velundra.Engine;

/// <summary>Looks at the world. A scene without one is seen from its middle.</summary>
[InBundles]
public sealed class Camera : Component
{
    private static Camera fallback = Standing();

    /// <summary>The camera on "Main Camera", else the first there is.</summary>
    [NotInScene]
    public static Camera Main { get; private set; } = fallback;

    /// <summary>Half of the height it sees, in units; 5 shows a design drawing just as it is (portrait: 8.89).</summary>
    public float Size { get; set; }

    /// <summary>
    /// It moves over a large world: then it stands on whole pixels of the window, so that nothing trembles, and where the
    /// processor draws, pictures are kept as large as they are shown.
    /// </summary>
    public bool Roams
    {
        get;
        set => Scenes.Active.IsSpread = field = value;
    }

    public Color Background { get; set; } = new(0.74f, 0.9f, 0.88f);

    /// <summary>From the world to design pixels with the origin at the upper left.</summary>
    internal Matrix3x2 View
    {
        get
        {
            var screen = Screen.Size;
            var scale = screen.Y / (2 * HalfHeight);
            return Matrix3x2.CreateTranslation(-Standpoint)
                * Matrix3x2.CreateRotation(-Object.Angle * MathF.PI / 180)
                * new Matrix3x2(scale, 0, 0, -scale, screen.X / 2, screen.Y / 2);
        }
    }

    /// <summary>Window pixels in one unit of the world; 0 without a window.</summary>
    internal float Fineness => Math.Min(Screen.Window.Width / Screen.Width, Screen.Window.Height / Screen.Height) * Screen.Height / (2 * HalfHeight);

    /// <summary>Where it looks from: its place, on whole pixels if it <see cref="Roams"/>. Whoever goes with it keeps to this.</summary>
    public Vector2 Standpoint
    {
        get
        {
            var pixels = Roams ? Screen.Fineness : 0;
            return pixels > 0 ? new Vector2(MathF.Round(Object.Position.X * pixels), MathF.Round(Object.Position.Y * pixels)) / pixels : Object.Position;
        }
    }

    public float HalfHeight => Size > 0 ? Size : Screen.Height / (2 * Screen.PixelsPerUnit);

    /// <summary>Half of the width it sees: where it <see cref="Roams"/>, up to the edges of a wide window.</summary>
    public float HalfWidth => HalfHeight * ViewShape * Reach.X;

    /// <summary>Where it <see cref="Roams"/>, it also sees up to the edges of a high window, as far as there is ground.</summary>
    public float HalfHeightSeen => HalfHeight * Reach.Y;

    /// <summary>Where it <see cref="Roams"/>, so much more than the view the window shows at each side, and above and below.</summary>
    public Vector2 Farther => (Reach - Vector2.One) * HalfHeight * new Vector2(ViewShape, 1);

    /// <summary>So much more than the view the window shows at each side, above it and below it: who comes into the picture from there begins farther out.</summary>
    public (float Aside, float Above, float Below) Outside
    {
        get
        {
            if (Screen.Window.Height == 0)
            {
                return default;
            }
            var place = ViewArea.Fit(Screen.Window.Width, Screen.Window.Height, Scenes.Active.View, Roams);
            var (height, unit) = (place.View.Y * place.Scale, 2 * HalfHeight / (place.View.Y * place.Scale));
            return (place.Corner.X * unit, place.Corner.Y * unit, (Screen.Window.Height - place.Corner.Y - height) * unit);
        }
    }

    /// <summary>How far it sees, in shares of the view.</summary>
    internal Vector2 Reach => Roams ? Vector2.Max(Vector2.One, new Vector2(WindowShape / ViewShape, ViewShape / WindowShape)) : Vector2.One;

    private static float ViewShape => Screen.Width / Screen.Height;

    private static float WindowShape => Screen.Window.Height > 0 ? (float)Screen.Window.Width / Screen.Window.Height : ViewShape;

    public Vector2 ToWorld(Vector2 screen)
    {
        Matrix3x2.Invert(View, out var inverse);
        return Vector2.Transform(new Vector2(screen.X, Screen.Height - screen.Y), inverse);
    }

    public Vector2 ToScreen(Vector2 world)
    {
        var point = Vector2.Transform(world, View);
        return new Vector2(point.X, Screen.Height - point.Y);
    }

    /// <summary>A new one each time: whoever moved the last one moved no other game's.</summary>
    internal static void Begin() => Main = fallback = Standing();

    /// <summary>The one that will be <see cref="Main"/> when the scene opens.</summary>
    internal static Camera Of(Scene scene)
    {
        Camera[] all = [.. scene.Roots.SelectMany(root => root.Components).OfType<Camera>()];
        return all.FirstOrDefault(camera => camera.Object.Name == "Main Camera") ?? all.FirstOrDefault() ?? fallback;
    }

    private static Camera Standing() => new() { Object = SceneObject.Unplaced("Main Camera", isTemplate: true) };

    internal override void Enter()
    {
        if (Main == fallback || Object.Name == "Main Camera")
        {
            Main = this;
        }
    }

    internal override void Leave()
    {
        if (Main == this)
        {
            Main = Find.First<Camera>() ?? fallback;
        }
    }
}
