namespace Velundra.Engine;

public enum Overscroll
{
    /// <summary>Gives way at the ends and springs back.</summary>
    Elastic,
    Stop,
    Free,
}

/// <summary>
/// Moves its content under the finger. Let go, it glides on; a finger stops it. It leaves drags across its direction to
/// the list around it. The content keeps its place when it grows or shrinks.
/// </summary>
[InBundles]
public class ScrollView : Component, IDragExpected, IDragChooser, IDragBegun, IDragMoved, IDragEnded, IWheelTurned, IWheelChooser
{
    private const float WheelStep = 40;

    /// <summary>A press on a list that moves faster than this only stops it.</summary>
    private const float CatchSpeed = 150;

    /// <summary>The flick is as fast as the finger was in its last moments.</summary>
    private const float FlickTime = 0.08f;

    /// <summary>Faster than this nobody sees what passes.</summary>
    private const float FastestFlick = 6000;

    /// <summary>However fast it comes, a list goes only a little beyond its end.</summary>
    private const float FastestBounce = 2500;

    private readonly Queue<(double Time, Vector2 Place)> trail = new();
    private Element? window;
    private Vector2 grip;
    private long finger;
    private Vector2 lastPlace;
    private Vector2 lastNormalized;

    /// <summary>The element that moves, below the window.</summary>
    public Element? Content { get; set; }

    /// <summary>What one sees it through; this element unless the scene names another.</summary>
    public Element? Viewport { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that is left after a second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    public Overscroll Overscroll { get; set; }

    /// <summary>About how many seconds the spring back takes.</summary>
    public float Elasticity { get; set; } = 0.1f;

    public float WheelSensitivity { get; set; } = 3;

    public bool Interactable { get; set; } = true;

    /// <summary>Design pixels a second.</summary>
    [NotInScene]
    public Vector2 Velocity { get; set; }

    /// <summary>How far the content still glides if nobody stops it. Set it, and the glide ends just there.</summary>
    [NotInScene]
    public Vector2 WayAhead
    {
        get => Inertia ? Velocity / Braking : Vector2.Zero;
        set => Velocity = value * Braking;
    }

    [NotInScene]
    public bool IsDragged { get; private set; }

    /// <summary>0 0 is the left lower end, 1 1 the right upper one.</summary>
    [NotInScene]
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    [NotInScene]
    public float HorizontalPosition
    {
        get => Normalized(0);
        set => SetNormalized(0, value);
    }

    [NotInScene]
    public float VerticalPosition
    {
        get => Normalized(1);
        set => SetNormalized(1, value);
    }

    public event Action<Vector2>? Changed;

    protected Element Window => window ??= Viewport ?? Object.Need<Element>();

    private bool CanMove => Content.Exists() && Interactable && Enabled;

    private float Braking => -MathF.Log(Math.Clamp(Deceleration, 0.001f, 0.9f));

    /// <summary>
    /// Puts the content elsewhere unnoticed, where both places look alike: the finger keeps its hold, a glide goes on.
    /// </summary>
    public void Shift(Vector2 way)
    {
        if (!Content.Exists())
        {
            return;
        }
        Content.LocalPosition += way;
        lastPlace += way;
        grip += way;
        for (var i = trail.Count; i > 0; i--)
        {
            var (time, place) = trail.Dequeue();
            trail.Enqueue((time, place + way));
        }
    }

    public virtual bool WantsDrag(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        return CanMove && (Math.Abs(way.X) > Math.Abs(way.Y) ? Horizontal : Vertical);
    }

    public virtual void OnDragExpected(PointerEvent pointer)
    {
        if (Velocity.Length() > CatchSpeed)
        {
            pointer.CancelClick();
        }
        Velocity = Vector2.Zero;
    }

    public virtual void OnDragBegun(PointerEvent pointer)
    {
        if (!CanMove)
        {
            return;
        }
        // A second finger takes over; the first one, or the palm, is no longer followed.
        IsDragged = true;
        finger = pointer.Id;
        trail.Clear();
        grip = Content!.LocalPosition - Window.Object.ToLocal(pointer.World);
    }

    public virtual void OnDragMoved(PointerEvent pointer)
    {
        if (!IsDragged || !CanMove || pointer.Id != finger)
        {
            return;
        }
        var place = Allowed(Window.Object.ToLocal(pointer.World) + grip);
        if (Overscroll != Overscroll.Free)
        {
            var beyond = Beyond(place);
            place -= beyond;
            if (Overscroll == Overscroll.Elastic)
            {
                place += new Vector2(Stretched(beyond.X, Window.Width), Stretched(beyond.Y, Window.Height));
            }
        }
        MoveTo(place);
    }

    public virtual void OnDragEnded(PointerEvent pointer)
    {
        if (!IsDragged || pointer.Id != finger)
        {
            return;
        }
        IsDragged = false;
        if (trail.Count == 0)
        {
            trail.Enqueue((Clock.UnscaledNow - Clock.UnscaledDelta, lastPlace));
        }
        Remember();
        var (time, place) = trail.Peek();
        var passed = (float)(Clock.UnscaledNow - time);
        Velocity = Inertia && passed > 0 && Content.Exists() ? (Content.LocalPosition - place) / passed : Vector2.Zero;
        Velocity = Vector2.Clamp(Velocity, new Vector2(-FastestFlick), new Vector2(FastestFlick));
    }

    /// <summary>At its end, a list leaves the wheel to the one around it.</summary>
    public virtual bool WantsWheel(PointerEvent pointer)
    {
        var axis = Math.Abs(pointer.Wheel.Y) >= Math.Abs(pointer.Wheel.X) ? 1 : 0;
        if (!CanMove || !(axis == 0 ? Horizontal : Vertical))
        {
            return false;
        }
        var (low, high) = Range(axis);
        var goesLower = axis == 0 ? pointer.Wheel.X < 0 : pointer.Wheel.Y > 0;
        return goesLower ? Content!.LocalPosition[axis] > low + 0.5f : Content!.LocalPosition[axis] < high - 0.5f;
    }

    public virtual void OnWheelTurned(PointerEvent pointer)
    {
        if (!CanMove)
        {
            return;
        }
        // Over a sideways list a plain wheel moves it sideways, towards where it goes on: to the left in Persian.
        var onwards = Content!.Pivot.X > 0.5f ? -pointer.Wheel.Y : pointer.Wheel.Y;
        var steps = Vertical ? new Vector2(pointer.Wheel.X, -pointer.Wheel.Y) : new Vector2(pointer.Wheel.X + onwards, 0);
        var way = Allowed(steps * WheelStep * WheelSensitivity, Vector2.Zero);
        if (Inertia)
        {
            WayAhead += way;
        }
        else
        {
            var place = Content!.LocalPosition + way;
            MoveTo(place - Beyond(place));
        }
    }

    protected internal override void OnCreate()
    {
        TouchArea.Ensure(Object);
        if (Window.Get<RectMask>() is null)
        {
            Window.Object.Add<RectMask>();
        }
    }

    protected internal override void OnStart()
    {
        if (Content.Exists())
        {
            lastPlace = Content.LocalPosition;
            lastNormalized = NormalizedPosition;
        }
    }

    protected internal override void OnDisable()
    {
        IsDragged = false;
        Velocity = Vector2.Zero;
    }

    protected internal override void OnLateFrame()
    {
        if (!Content.Exists() || Clock.UnscaledDelta <= 0)
        {
            return;
        }
        if (IsDragged)
        {
            Remember();
            Velocity = (Content.LocalPosition - lastPlace) / Clock.UnscaledDelta;
        }
        else
        {
            Glide(Clock.UnscaledDelta);
        }
        if (Content.LocalPosition != lastPlace)
        {
            lastPlace = Content.LocalPosition;
            var normalized = NormalizedPosition;
            if (normalized != lastNormalized)
            {
                lastNormalized = normalized;
                Changed?.Invoke(normalized);
            }
        }
    }

    private void Glide(float time)
    {
        var place = Content!.LocalPosition;
        var beyond = Overscroll == Overscroll.Free ? Vector2.Zero : Beyond(place);
        if (beyond == Vector2.Zero && Velocity == Vector2.Zero)
        {
            return;
        }
        var velocity = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            if (beyond[axis] != 0 && Overscroll == Overscroll.Elastic)
            {
                var speed = velocity[axis];
                place[axis] = Smooth.Damp(place[axis], place[axis] - beyond[axis], ref speed, Elasticity, time);
                // The last hair is not worth a hundred frames.
                if (Math.Abs(speed) < 5 && Math.Abs(beyond[axis]) < 0.5f)
                {
                    place[axis] = Content.LocalPosition[axis] - beyond[axis];
                    speed = 0;
                }
                velocity[axis] = speed;
            }
            else
            {
                velocity[axis] = Inertia ? velocity[axis] * MathF.Pow(Deceleration, time) : 0;
                velocity[axis] = Math.Abs(velocity[axis]) < 3 ? 0 : velocity[axis];
                place[axis] += velocity[axis] * time;
                var outside = Overscroll == Overscroll.Elastic ? Beyond(place)[axis] : 0;
                if (outside != 0)
                {
                    velocity[axis] = Math.Clamp(velocity[axis], -FastestBounce, FastestBounce);
                    place[axis] += Math.Clamp(outside, -FastestBounce * time, FastestBounce * time) - outside;
                }
            }
        }
        if (Overscroll == Overscroll.Stop)
        {
            var outside = Beyond(place);
            place -= outside;
            velocity = new Vector2(outside.X == 0 ? velocity.X : 0, outside.Y == 0 ? velocity.Y : 0);
        }
        Velocity = velocity;
        MoveTo(place);
    }

    private void MoveTo(Vector2 place) => Content!.LocalPosition = Allowed(place);

    private Vector2 Allowed(Vector2 place) => Allowed(place, Content!.LocalPosition);

    private Vector2 Allowed(Vector2 place, Vector2 otherwise) =>
        new(Horizontal ? place.X : otherwise.X, Vertical ? place.Y : otherwise.Y);

    /// <summary>How far the content, at this place, would have left its range.</summary>
    private Vector2 Beyond(Vector2 place)
    {
        var beyond = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (axis == 0 ? Horizontal : Vertical)
            {
                var (low, high) = Range(axis);
                beyond[axis] = place[axis] - Math.Clamp(place[axis], low, high);
            }
        }
        return beyond;
    }

    /// <summary>Where the content may stand: at the lower number one sees its far (right or upper) end.</summary>
    private (float Low, float High) Range(int axis)
    {
        var size = Content!.Size[axis] * Math.Abs(Content.Object.LocalScale[axis]);
        var room = Window.Size[axis];
        var start = -room * Window.Pivot[axis] + size * Content.Pivot[axis];
        if (size <= room)
        {
            // It all fits: then it stays at the end where it is fixed, a list of rows at the top.
            var rest = start + (room - size) * Content.Pivot[axis];
            return (rest, rest);
        }
        return (start - (size - room), start);
    }

    private float Normalized(int axis)
    {
        if (!Content.Exists())
        {
            return 0;
        }
        var (low, high) = Range(axis);
        return high - low < 0.01f ? axis : (high - Content.LocalPosition[axis]) / (high - low);
    }

    private void SetNormalized(int axis, float value)
    {
        if (Content.Exists())
        {
            var (low, high) = Range(axis);
            var place = Content.LocalPosition;
            place[axis] = high - (high - low) * value;
            Content.LocalPosition = place;
        }
    }

    private void Remember()
    {
        trail.Enqueue((Clock.UnscaledNow, Content!.LocalPosition));
        while (trail.Count > 2 && trail.Peek().Time < Clock.UnscaledNow - FlickTime)
        {
            trail.Dequeue();
        }
    }

    // The further out, the harder it goes.
    private static float Stretched(float beyond, float room) =>
        (1 - 1 / (Math.Abs(beyond) * 0.55f / Math.Max(1, room) + 1)) * room * Math.Sign(beyond);
}
