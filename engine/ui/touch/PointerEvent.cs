namespace Velundra.Engine;

/// <summary>One finger on the interface, from its press to its release.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(Touch touch) => (Touch, PressPosition) = (touch, touch.Screen);

    public long Id => Touch.Id;

    /// <summary>In design pixels of the view, origin at the lower left.</summary>
    public Vector2 Position => Touch.Screen;

    public Vector2 PressPosition { get; }

    /// <summary>Movement since the last frame.</summary>
    public Vector2 Delta => Touch.Delta;

    public Vector2 World => Touch.World;

    /// <summary>The front-most object under the finger when it came down.</summary>
    public SceneObject? Under { get; internal set; }

    /// <summary>What is being dragged, for those on which it is dropped.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>Steps of the wheel: towards the top and towards the left.</summary>
    public Vector2 Wheel { get; internal set; }

    internal Touch Touch { get; set; }

    /// <summary>What gets press, release and click.</summary>
    internal SceneObject? Pressed { get; set; }

    /// <summary>The press has turned into something else: no click follows.</summary>
    internal bool IsUsed { get; set; }

    /// <summary>This press is no click any more, whatever it was.</summary>
    public void CancelClick() => IsUsed = true;
}

/// <summary>The finger came down on something that may be dragged; it has not moved yet.</summary>
public interface IDragExpected
{
    void OnDragExpected(PointerEvent pointer);
}

/// <summary>Leaves a drag that begins to the next one above, such as a sideways list an upward drag.</summary>
public interface IDragChooser
{
    bool WantsDrag(PointerEvent pointer);
}

public interface IDragBegun
{
    void OnDragBegun(PointerEvent pointer);
}

/// <summary>The finger has moved in this frame.</summary>
public interface IDragMoved
{
    void OnDragMoved(PointerEvent pointer);
}

public interface IDragEnded
{
    void OnDragEnded(PointerEvent pointer);
}

/// <summary>Something dragged was let go here.</summary>
public interface IDropped
{
    void OnDropped(PointerEvent pointer);
}

public interface IWheelTurned
{
    void OnWheelTurned(PointerEvent pointer);
}

/// <summary>Leaves a turn of the wheel that it has no use for to the next one above.</summary>
public interface IWheelChooser
{
    bool WantsWheel(PointerEvent pointer);
}
