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
        return front is not null && ListenerOf(front) is { } listener ? listener : Nearest(world, front);
    }

    /// <summary>What can neither be seen nor hears of fingers, such as a place to drop things, is in nobody's way.</summary>
    public static Collider? FrontAt(Vector2 world)
    {
        Hit.Clear();
        foreach (var collider in Colliders.All)
        {
            if (collider.Contains(world) && (ListenerOf(collider) is not null || IsSeen(collider.Object)))
            {
                Hit.Add(collider);
            }
        }
        return Fronts.Of(Hit);
    }

    /// <summary>Whether the finger is still on this object, or nearly.</summary>
    public static bool IsOn(SceneObject thing, Vector2 world)
    {
        var finger = Finger(world);
        foreach (var collider in Colliders.All)
        {
            if (collider.Bounds.Meets(finger.Bounds) && ListenerOf(collider) == thing
                && collider.GapTo(finger, 0).Distance <= 0)
            {
                return true;
            }
        }
        return false;
    }

    public static bool Listens(Component component) =>
        component.Enabled && (CallbackTable.Of(component.GetType()) & Callbacks.Touches) != 0;

    private static SceneObject? Nearest(Vector2 world, Collider? covering)
    {
        var finger = Finger(world);
        var (nearest, shortest) = ((SceneObject?)null, 0f);
        foreach (var collider in Colliders.All)
        {
            if (!collider.Bounds.Meets(finger.Bounds) || ListenerOf(collider) is not { } listener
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

    /// <summary>The object itself or the nearest above it that wants to hear of fingers.</summary>
    private static SceneObject? ListenerOf(Collider collider)
    {
        for (var thing = collider.Object; thing is not null; thing = thing.Parent)
        {
            for (var i = 0; i < thing.Components.Count; i++)
            {
                if (Listens(thing.Components[i]))
                {
                    return thing;
                }
            }
        }
        return null;
    }

    private static bool IsSeen(SceneObject thing)
    {
        for (var i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is Renderer { IsRunning: true, Visible: true })
            {
                return true;
            }
        }
        for (var i = 0; i < thing.Children.Count; i++)
        {
            if (thing.Children[i].IsActive && IsSeen(thing.Children[i]))
            {
                return true;
            }
        }
        return false;
    }
}
