namespace Velundra.Map;

/// <summary>A finger pulls the view sideways along a wide picture; what happens after it let go differs.</summary>
public abstract class CameraDrag : Component
{
    /// <summary>The leftmost and the rightmost place that the middle of the view can reach.</summary>
    public SceneObject? minPoint;
    public SceneObject? maxPoint;

    /// <summary>Units for a finger that crosses the whole screen.</summary>
    public float dragSpeed = 55;

    protected bool IsDragging { get; private set; }

    protected float X
    {
        get => Position.X;
        set => Position = new Vector2(Clamp(value), Position.Y);
    }

    protected float Clamp(float x) =>
        minPoint.Exists() && maxPoint.Exists() ? Math.Clamp(x, Math.Min(minPoint.Position.X, maxPoint.Position.X), Math.Max(minPoint.Position.X, maxPoint.Position.X)) : x;

    protected override void OnFrame()
    {
        if (Touches.First is not { IsOver: false } touch)
        {
            IsDragging = false;
        }
        else if (touch.Phase == TouchPhase.Began)
        {
            IsDragging = !Touches.IsOverInterface(touch.Id);
            Begin();
        }
        else if (IsDragging)
        {
            Follow(-touch.Delta.X / Screen.Width * dragSpeed);
        }
        Live();
    }

    protected override void OnDisable() => IsDragging = false;

    protected virtual void Begin()
    {
    }

    /// <param name="way">How far the view has to go in this frame.</param>
    protected virtual void Follow(float way) => X += way;

    protected virtual void Live()
    {
    }
}

/// <summary>The view stops with the finger.</summary>
public sealed class DirectCameraDrag : CameraDrag;

/// <summary>The view glides on and slows down more and more gently.</summary>
public sealed class CameraDragWithInertia : CameraDrag
{
    public float inertiaFactor = 0.1f;

    private float lastFrameVelocity;

    protected override void Begin() => lastFrameVelocity = 0;

    protected override void Follow(float way)
    {
        base.Follow(way);
        lastFrameVelocity = way / Clock.Delta;
    }

    protected override void Live()
    {
        if (!IsDragging && lastFrameVelocity != 0)
        {
            X += lastFrameVelocity * Clock.Delta;
            lastFrameVelocity *= 1 - Math.Clamp(inertiaFactor * Clock.Delta, 0, 1);
            lastFrameVelocity = Math.Abs(lastFrameVelocity) < 0.01f ? 0 : lastFrameVelocity;
        }
    }
}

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

/// <summary>The view follows as if on a soft spring.</summary>
public sealed class ImprovedSmoothCameraDrag : CameraDrag
{
    public float smoothSpeed = 0.125f;
    public float minimumDragSpeed = 0.0001f;

    private float targetXPosition;
    private float velocity;

    public ImprovedSmoothCameraDrag() => dragSpeed = 0.005f;

    protected override void OnStart() => targetXPosition = X;

    protected override void Follow(float way)
    {
        if (way != 0)
        {
            targetXPosition = Clamp(targetXPosition + (Math.Abs(way) < minimumDragSpeed ? Math.Sign(way) * minimumDragSpeed : way));
        }
    }

    protected override void Live() => X = Smooth.Damp(X, targetXPosition, ref velocity, smoothSpeed, Clock.Delta);
}

/// <summary>A thing that a finger pushes to and fro between two places, as a train on its rails.</summary>
public sealed class DragWithLimits : Component
{
    public float minX = -5;
    public float maxX = 5;

    private float spriteStart;
    private float fingerStart;

    protected override void OnPress(Touch touch) => (spriteStart, fingerStart) = (Position.X, touch.World.X);

    protected override void OnDrag(Touch touch) => Position = new Vector2(Math.Clamp(spriteStart + touch.World.X - fingerStart, minX, maxX), Position.Y);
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
