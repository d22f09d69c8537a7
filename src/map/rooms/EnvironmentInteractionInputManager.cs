/*
 * Turns touches into drags of furniture. At each frame a new touch may pick up the topmost piece
 * under it, and later phases of that touch move the piece or let it go through BeginDrag,
 * ContinueDrag and EndDrag. A dictionary ties each touch to its piece, and the camera's own
 * dragging is held off until that is empty again.
 */
namespace Velundra.Map;

/// <summary>Each finger takes the piece of furniture under it that lies on top. Several can be held at once.</summary>
public sealed class EnvironmentInteractionInputManager : Component
{
    public Camera? targetCamera;

    /// <summary>
    /// Touch id to held piece. A touch that began on nothing has no entry, so sliding onto a piece
    /// later doesn't take it.
    /// </summary>
    private readonly Dictionary<long, EnvironmentInteractable> pointerTargets = [];

    /// <summary>What lies on top there, of all that can be taken.</summary>
    public static EnvironmentInteractable? TopmostAt(Vector2 point)
    {
        EnvironmentInteractable? top = null;
        foreach (var collider in Physics.AllAt(point))
        {
            // A piece answers through its hitbox alone; other colliders below it are passed over.
            if (collider.Object.GetAbove<EnvironmentInteractable>() is { IsInteractable: true } item && collider == item.hitbox && IsInFront(item, top))
            {
                top = item;
            }
        }
        return top;
    }

    protected override void OnFrame()
    {
        if ((targetCamera.Exists() ? targetCamera : Camera.Main) is not { } camera)
        {
            return;
        }
        foreach (var touch in Touches.All)
        {
            var point = camera.ToWorld(touch.Screen);
            if (touch.Phase == TouchPhase.Began)
            {
                PickUp(touch, point);
            }
            else if (pointerTargets.TryGetValue(touch.Id, out var item))
            {
                Follow(touch, item, point);
            }
        }
    }

    protected override void OnDisable()
    {
        foreach (var item in pointerTargets.Values.Where(item => item.Exists()))
        {
            // There is no finger position to go by here, so the piece is let go where it is.
            item.EndDrag(item.Position);
        }
        pointerTargets.Clear();
        RewardCameraDrag.Instance?.SetObjectDragging(false);
    }

    private static bool IsInFront(EnvironmentInteractable item, EnvironmentInteractable? other)
    {
        if (other is null)
        {
            return true;
        }
        // A piece with a renderer beats one without. If neither has one, the one found first stays
        // on top.
        if (item.CachedRenderer is not { } mine || other.CachedRenderer is not { } theirs)
        {
            return item.CachedRenderer is not null;
        }
        // The sorting layer decides first and the order within it second: layer 2 with order 0
        // lies over layer 1 with order 99.
        var order = (SortingLayers.IndexOf(mine.SortingLayer), mine.Order).CompareTo((SortingLayers.IndexOf(theirs.SortingLayer), theirs.Order));
        // Of two on the same height the later one was drawn over the other.
        return order != 0 ? order > 0 : item.Position.Y <= other.Position.Y + 1e-6f;
    }

    private void PickUp(Touch touch, Vector2 point)
    {
        // A piece that another finger holds is not taken a second time, nor is the one beneath it.
        if (!Touches.IsOverInterface(touch.Id) && TopmostAt(point) is { IsDragging: false } item)
        {
            pointerTargets[touch.Id] = item;
            RewardCameraDrag.Instance?.SetObjectDragging(true);
            item.BeginDrag(touch.Id, point);
        }
    }

    private void Follow(Touch touch, EnvironmentInteractable item, Vector2 point)
    {
        if (item.Exists() && !touch.IsOver)
        {
            item.ContinueDrag(point);
            return;
        }
        // The entry goes even if the piece has been destroyed, or the camera would stay blocked.
        pointerTargets.Remove(touch.Id);
        if (item.Exists())
        {
            item.EndDrag(point);
        }
        if (pointerTargets.Count == 0)
        {
            RewardCameraDrag.Instance?.SetObjectDragging(false);
        }
    }
}
