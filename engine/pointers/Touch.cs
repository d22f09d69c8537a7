namespace Velundra.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <summary>One finger, or the mouse with its button down, as it is in this frame.</summary>
public readonly record struct Touch(long Id, TouchPhase Phase, Vector2 Screen, Vector2 Delta)
{
    /// <summary>Where it touches the world, as the main camera sees it.</summary>
    public Vector2 World => Camera.Main.ToWorld(Screen);

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
