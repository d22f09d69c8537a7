/*
 * Turns the movement of one finger into a movement of the camera. Touches change targetPosition,
 * never the camera itself; the late frame clamps that target to the room and eases the camera
 * towards it. Whoever moves the camera by other means has to call SnapTargetToCurrentPosition
 * afterwards, or the view glides back to the old target.
 */
namespace Velundra.Map;

/// <summary>A finger beside the furniture moves the view through the room, as far as the room goes.</summary>
public sealed class RewardCameraDrag : Component
{
    /// <summary>All that may be seen.</summary>
    public BoxCollider? cameraBounds;
    public bool horizontalOnly = true;
    public float dragSensitivity = 1;
    public float smoothTime = 0.08f;

    /// <summary>Pixels that a finger has to go before the view follows.</summary>
    public float dragThreshold = 12;

    private Vector2 targetPosition;
    private Vector2 velocity;
    private bool isDraggingCamera;
    private bool isObjectDraggingActive;
    private long? activeFingerId;
    private Vector2 pointerStartPosition;
    private Vector2 lastPointerPosition;

    [NotInScene]
    public static RewardCameraDrag? Instance { get => Only<RewardCameraDrag>.Here; private set => Only<RewardCameraDrag>.Here = value; }

    /// <summary>While furniture is held the view rests.</summary>
    public void SetObjectDragging(bool isDragging)
    {
        isObjectDraggingActive = isDragging;
        if (isDragging)
        {
            // Forgets the finger as well, so one that is still down when the furniture is let go
            // can't pull the view: that takes a new touch.
            EndDrag();
        }
    }

    /// <summary>The nearest place from which nothing beyond the room is seen.</summary>
    public Vector2 ClampCameraPosition(Vector2 place)
    {
        if (!cameraBounds.Exists())
        {
            return place;
        }
        var (bounds, camera) = (cameraBounds.Bounds, Need<Camera>());
        // In a room 24 wide around 0, with half a view of 9, 12 - 9 = 3 remains free, so x stays
        // between -3 and 3.
        return new Vector2(
            Clamp(place.X, bounds.Center.X, bounds.Size.X / 2 - camera.HalfWidth),
            horizontalOnly ? Position.Y : Clamp(place.Y, bounds.Center.Y, bounds.Size.Y / 2 - camera.HalfHeight));
    }

    public void SnapTargetToCurrentPosition() => (targetPosition, velocity) = (Position, Vector2.Zero);

    protected override void OnCreate()
    {
        Instance = this;
        SnapTargetToCurrentPosition();
    }

    protected override void OnFrame()
    {
        if (!isObjectDraggingActive)
        {
            Follow(Touches.First);
        }
    }

    protected override void OnLateFrame()
    {
        targetPosition = ClampCameraPosition(targetPosition);
        Position = new Vector2(
            Smooth.Damp(Position.X, targetPosition.X, ref velocity.X, smoothTime, Clock.Delta),
            Smooth.Damp(Position.Y, targetPosition.Y, ref velocity.Y, smoothTime, Clock.Delta));
    }

    /// <summary>A room narrower than the view stays in its middle.</summary>
    private static float Clamp(float value, float middle, float free) => free < 0 ? middle : Math.Clamp(value, middle - free, middle + free);

    private void Follow(Touch? first)
    {
        if (first is not { IsOver: false } touch)
        {
            EndDrag();
            return;
        }
        if (touch.Phase == TouchPhase.Began)
        {
            if (!Touches.IsOverInterface(touch.Id))
            {
                (activeFingerId, isDraggingCamera) = (touch.Id, false);
                pointerStartPosition = lastPointerPosition = touch.Screen;
            }
            return;
        }
        // A touch that began over the interface was not taken as the active finger, so its moves
        // end here.
        if (touch.Id != activeFingerId || touch.Phase != TouchPhase.Moved)
        {
            return;
        }
        // Once past the threshold it stays a drag, even if the finger comes back to where it
        // started.
        isDraggingCamera |= Vector2.Distance(touch.Screen, pointerStartPosition) >= dragThreshold;
        if (isDraggingCamera)
        {
            var camera = Need<Camera>();
            // Last place minus new one: a finger going right sends the view left, so the room
            // seems to stick to the finger.
            var way = (camera.ToWorld(lastPointerPosition) - camera.ToWorld(touch.Screen)) * dragSensitivity;
            // Clamped at once, so pulling against the edge piles up no distance that would have to
            // be pulled back first.
            targetPosition = ClampCameraPosition(targetPosition + (horizontalOnly ? way with { Y = 0 } : way));
            lastPointerPosition = touch.Screen;
        }
    }

    private void EndDrag() => (activeFingerId, isDraggingCamera) = (null, false);
}
