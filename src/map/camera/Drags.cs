namespace Velundra.Map;

/// <summary>The view rolls out as a list does, and is at rest after a fixed time.</summary>
public sealed class CameraScrollLike : CameraDrag
{
    public float inertiaDuration = 1;

    private float velocity;
    private float timeSinceRelease;

    public CameraScrollLike() => dragSpeed = 0.1f;

    protected override void Begin() => velocity = 0;

    protected override void Follow(float way)
    {
        base.Follow(way);
        (velocity, timeSinceRelease) = (way / Clock.Delta, 0);
    }

    protected override void Live()
    {
        if (IsDragging || velocity == 0)
        {
            return;
        }
        timeSinceRelease += Clock.Delta;
        var left = 1 - timeSinceRelease / inertiaDuration;
        velocity = left < 0.01f ? 0 : velocity;
        X += velocity * Math.Max(0, left) * Clock.Delta;
    }
}

/// <summary>A thing that a finger pushes to and fro between two places, as a train on its rails.</summary>
public sealed class DragWithLimits : Component
{
    public float minX = -5;
    public float maxX = 5;

    private float spriteStart;
    private float fingerStart;

    protected override void OnPress(Touch touch) => (spriteStart, fingerStart) = (Position.X, touch.World.X);

    protected override void OnDrag(Touch touch)
    {
        // Else the ground would go along with the finger.
        Camera.Main.Get<SmoothCameraDrag>()?.LetGo();
        Position = new Vector2(Math.Clamp(spriteStart + touch.World.X - fingerStart, minX, maxX), Position.Y);
    }
}

/// <summary>Goes along with any finger that moves sideways, wherever that is: clouds before the view.</summary>
public sealed class HorizontalScrollWithLimits : Component
{
    public float minX = -5;
    public float maxX = 5;
    public float sensitivity = 0.5f;

    protected override void OnFrame()
    {
        if (Touches.First is { Phase: TouchPhase.Moved } touch)
        {
            Position = new Vector2(Math.Clamp(Position.X + touch.Delta.X * sensitivity * Clock.Delta, minX, maxX), Position.Y);
        }
    }
}
