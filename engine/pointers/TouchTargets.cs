namespace Velundra.Engine;

/// <summary>Finds what a finger means.</summary>
internal static class TouchTargets
{
    /// <summary>Small fingers miss small things: by so many design pixels they may.</summary>
    private const float Reach = 20;

    private static readonly List<Collider> Hit = [];

    /// <summary>The object that hears of a finger here: the front-most one, or else the nearest within reach.</summary>
    public static SceneObject? At(Vector2 world)
    {
        var front = FrontAt(world);
        return front is not null && TouchHandlers.Above(front.Object) is { } listener ? listener : Nearest(world, front);
    }

    /// <summary>What can neither be seen nor hears of fingers, such as a place to drop things, is in nobody's way.</summary>
    public static Collider? FrontAt(Vector2 world)
    {
        foreach (var collider in Colliders.All)
        {
            if (collider.Contains(world) && (TouchHandlers.Above(collider.Object) is not null || IsSeen(collider.Object)))
            {
                Hit.Add(collider);
            }
        }
        return Fronts.Of(Hit);
    }

    public static SceneObject? InFrontOf(SceneObject thing, Vector2 world)
    {
        foreach (var collider in Colliders.All)
        {
            if (collider.Contains(world) && TouchHandlers.Above(collider.Object) is { } listener && listener != thing
                && DrawOrder.Compare(collider.Object, thing) > 0)
            {
                return listener;
            }
        }
        return null;
    }

    /// <summary>Whether the finger is still on this object, or nearly.</summary>
    public static bool IsOn(SceneObject thing, Vector2 world)
    {
        var finger = Finger(world);
        foreach (var collider in Colliders.All)
        {
            if (collider.Bounds.Meets(finger.Bounds) && TouchHandlers.Above(collider.Object) == thing
                && collider.GapTo(finger, 0).Distance <= 0)
            {
                return true;
            }
        }
        return false;
    }

    private static SceneObject? Nearest(Vector2 world, Collider? covering)
    {
        var finger = Finger(world);
        var (nearest, shortest) = ((SceneObject?)null, 0f);
        foreach (var collider in Colliders.All)
        {
            if (!collider.Bounds.Meets(finger.Bounds) || TouchHandlers.Above(collider.Object) is not { } listener
                || (covering is not null && DrawOrder.Compare(collider.Object, covering.Object) < 0))
            {
                continue;
            }
            var distance = collider.GapTo(finger, 0).Distance;
            if (distance <= 0 && (nearest is null || distance < shortest))
            {
                (nearest, shortest) = (listener, distance);
            }
        }
        return nearest;
    }

    private static Form Finger(Vector2 world) => Probe.Circle(world, Reach * 2 * Camera.Main.HalfHeight / Screen.Height);

    private static bool IsSeen(SceneObject thing)
    {
        foreach (var component in thing.Components)
        {
            if (component is Renderer { IsRunning: true, Visible: true })
            {
                return true;
            }
        }
        foreach (var child in thing.Children)
        {
            if (child.IsActive && IsSeen(child))
            {
                return true;
            }
        }
        return false;
    }
}
