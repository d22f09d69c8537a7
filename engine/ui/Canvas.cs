namespace Velundra.Engine;

/// <summary>
/// The root of an interface: its elements measure in design pixels, y up, from its middle. It lies over the screen and
/// goes with the main camera, or stands still in the world; either way its elements have places in the world.
/// </summary>
[InBundles]
public sealed class Canvas : SortingGroup, IRoom
{
    private static readonly List<Canvas> OverScreen = [];
    private bool isInWorld;
    private Vector2 ownSize;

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

    /// <summary>The view's size unless a canvas in the world has another.</summary>
    public Vector2 Size
    {
        get => isInWorld && ownSize != default ? ownSize : Screen.Size / Zoom;
        set
        {
            ownSize = value == Screen.Size ? default : value;
            Object?.Moved();
        }
    }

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
            foreach (var child in canvas.Object.Children)
            {
                (child.Layout as Element)?.Resized();
            }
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

    private void Follow()
    {
        if (isInWorld)
        {
            return;
        }
        var camera = Camera.Main;
        if (Object.Position != camera.Standpoint)
        {
            Object.Position = camera.Standpoint;
        }
        Object.Angle = camera.Object.Angle;
        Object.LocalScale = new Vector2(2 * camera.HalfHeight / Screen.Height * Zoom);
    }
}
