namespace Velundra.Engine;

/// <summary>Where the object is: two dimensions, y up, and a depth that only orders the drawing.</summary>
public sealed partial class SceneObject
{
    /// <summary>What turns by itself turns for weeks: after so many degrees it counts from the beginning, or it would turn in jerks.</summary>
    private const float ManyTurns = 360 * 100;

    private Vector2 localPosition;
    private float localAngle;
    private Vector2 localScale = Vector2.One;
    private Matrix3x2 world = Matrix3x2.Identity;
    private bool worldIsOld = true;

    /// <summary>Farther is larger and drawn first.</summary>
    public float Depth { get; set; }

    public float WorldDepth => Parent is null ? Depth : Parent.WorldDepth + Depth;

    public Vector2 LocalPosition
    {
        get => Layout is null ? localPosition : Layout.Place;
        set
        {
            if (Layout is not null)
            {
                Layout.Place = value;
                Moved();
            }
            else if (localPosition != value)
            {
                localPosition = value;
                Moved();
            }
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalAngle
    {
        get => localAngle;
        set
        {
            value = Math.Abs(value) > ManyTurns ? value % 360 : value;
            if (localAngle != value)
            {
                localAngle = value;
                Moved();
            }
        }
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale != value)
            {
                localScale = value;
                Moved();
            }
        }
    }

    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public float Angle
    {
        get => Parent is null ? localAngle : Parent.Angle + (Parent.IsMirrored ? -localAngle : localAngle);
        set
        {
            var own = Parent is null ? value : value - Parent.Angle;
            LocalAngle = Parent is { IsMirrored: true } ? -own : own;
        }
    }

    /// <summary>The scales of everything above and its own, multiplied.</summary>
    public Vector2 Scale => Parent is null ? localScale : Parent.Scale * localScale;

    /// <summary>From this object's own space to the world.</summary>
    public Matrix3x2 World
    {
        get
        {
            if (worldIsOld)
            {
                world = Local * (Parent?.World ?? Matrix3x2.Identity);
                worldIsOld = false;
            }
            return world;
        }
    }

    /// <summary>Where the tree puts it, told by <see cref="DrawOrder"/> whenever the tree has changed.</summary>
    internal TreePlace TreePlace { get; set; }

    /// <summary>An interface element puts its object where its anchors say.</summary>
    internal IPlaced? Layout { get; set; }

    private bool IsMirrored => Scale.X * Scale.Y < 0;

    private Matrix3x2 Local
    {
        get
        {
            var (sin, cos) = localAngle == 0 ? (0f, 1f) : MathF.SinCos(localAngle * MathF.PI / 180);
            var place = LocalPosition;
            var local = new Matrix3x2(
                cos * localScale.X,
                sin * localScale.X,
                -sin * localScale.Y,
                cos * localScale.Y,
                place.X,
                place.Y);
            return Layout?.Look is { } look ? look * local : local;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>A flat object (scale 0) has no inside: every point is its middle.</summary>
    public Vector2 ToLocal(Vector2 point) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;

    /// <summary>Its own place or one above it has changed.</summary>
    internal void Moved()
    {
        if (worldIsOld)
        {
            return;
        }
        worldIsOld = true;
        foreach (var child in children)
        {
            child.Moved();
        }
    }
}

/// <summary>Decides an object's local position in place of the plain number.</summary>
internal interface IPlaced
{
    Vector2 Place { get; set; }

    /// <summary>A passing change of the look, under the object's own turn and scale.</summary>
    Matrix3x2? Look { get; }

    /// <summary>Objects directly below have come, gone, or changed their order.</summary>
    void ChildrenChanged();
}
