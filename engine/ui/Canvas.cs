namespace Velundra.Engine;

/// <summary>
/// The root of an interface: its elements measure in design pixels, y up, from its middle. It lies over the screen and
/// goes with the main camera, or stands still in the world; either way its elements have places in the world.
/// </summary>
[InBundles]
public sealed class Canvas : SortingGroup, IRoom
{
    private const float MostEnlarged = 1.4f;

    private static readonly List<Canvas> OverScreen = [];
    private bool isInWorld;
    private Vector2 ownSize;
    private Vector2 shownSize;

    public Canvas() => SortingLayer = "Interface";

    /// <summary>Stands where its object is, one design pixel as large as in a drawing of the world.</summary>
    public bool InWorld
    {
        get => isInWorld;
        set
        {
            isInWorld = value;
            if (value && SortingLayer == "Interface")
            {
                SortingLayer = "Default";
            }
        }
    }

    /// <summary>How large one of its pixels is on the screen; more of them fit where they are smaller.</summary>
    public float Zoom
    {
        get;
        set
        {
            field = value;
            Object?.Moved();
        }
    } = 1;

    /// <summary>
    /// Its edges are those of the window, also where a camera that <see cref="Camera.Roams"/> shows more of the world than
    /// the view. In a high window its elements are larger, so that a thumb still finds them.
    /// </summary>
    public bool FillsWindow { get; set; }

    /// <summary>In a high window there is more to see, and nothing is larger: for pages that are read.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>The view's size unless a canvas in the world has another.</summary>
    public Vector2 Size
    {
        get => isInWorld && ownSize != default ? ownSize : (FillsWindow ? Screen.Seen : Screen.Size) / PixelSize;
        set
        {
            ownSize = value == Screen.Size ? default : value;
            Object?.Moved();
        }
    }

    private float PixelSize => Zoom * (FillsWindow && !KeepsSize ? Math.Min(MostEnlarged, MathF.Sqrt(Screen.Seen.Y / Screen.Height)) : 1);

    Vector2 IRoom.Pivot => new(0.5f);

    Vector2 IPlaced.Place { get; set; }

    Matrix3x2? IPlaced.Look => null;

    void IPlaced.ChildrenChanged()
    {
    }

    /// <summary>Puts the canvases that lie over the screen where the main camera looks.</summary>
    internal static void FollowCamera()
    {
        foreach (var canvas in OverScreen)
        {
            canvas.Follow();
        }
    }

    /// <summary>What hangs on the edges of the screen finds them anew.</summary>
    internal static void ScreenTurned()
    {
        foreach (var canvas in OverScreen)
        {
            canvas.Follow();
            canvas.Resized();
        }
    }

    internal override void Attached()
    {
        ((IPlaced)this).Place = Object.LocalPosition;
        Object.Layout = this;
        if (Object.LocalScale == Vector2.One)
        {
            Object.LocalScale = new Vector2(1 / Screen.PixelsPerUnit);
        }
    }

    internal override void Enter()
    {
        base.Enter();
        OverScreen.Add(this);
        Follow();
    }

    internal override void Leave()
    {
        base.Leave();
        OverScreen.Remove(this);
    }

    protected internal override void OnLateFrame() => Follow();

    private void Resized()
    {
        foreach (var child in Object.Children)
        {
            (child.Layout as Element)?.Resized();
        }
    }

    private void Follow()
    {
        if (isInWorld)
        {
            return;
        }
        if (FillsWindow && shownSize != Size)
        {
            shownSize = Size;
            Resized();
        }
        var camera = Camera.Main;
        if (Object.Position != camera.Standpoint)
        {
            Object.Position = camera.Standpoint;
        }
        Object.Angle = camera.Object.Angle;
        Object.LocalScale = new Vector2(2 * camera.HalfHeight / Screen.Height * PixelSize);
    }
}
