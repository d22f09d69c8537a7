/*
 * Three answers to the same drag, each overriding only what differs from CameraDrag. The plain one
 * adds nothing, the second remembers the speed of the last step and spends it once the drag is
 * over, and the third moves only a target, which X then follows in Live.
 */
namespace Velundra.Spare;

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
            // At a factor of 0.1 and a frame of 0.02 seconds, 0.998 of the speed remains. The
            // clamp keeps a long frame from turning the glide around.
            lastFrameVelocity *= 1 - Math.Clamp(inertiaFactor * Clock.Delta, 0, 1);
            // Shrinking by a share alone would hardly reach zero, so a small rest is cut off.
            lastFrameVelocity = Math.Abs(lastFrameVelocity) < 0.01f ? 0 : lastFrameVelocity;
        }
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
            // Tiny steps are raised to the minimum but keep their direction.
            targetXPosition = Clamp(targetXPosition + (Math.Abs(way) < minimumDragSpeed ? Math.Sign(way) * minimumDragSpeed : way));
        }
    }

    protected override void Live() => X = Smooth.Damp(X, targetXPosition, ref velocity, smoothSpeed, Clock.Delta);
}
