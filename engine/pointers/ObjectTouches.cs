namespace Velundra.Engine;

/// <summary>Handles the pointers that come down on the interface, before the world behind it sees them.</summary>
internal interface IInterfaceTouches
{
    /// <summary>True takes the pointer for good: the world gets none of it.</summary>
    bool Press(Touch touch);

    /// <summary>Every frame of a pointer taken, its end included.</summary>
    void Follow(Touch touch);
}

/// <summary>Press, drag, release and click for objects with a collider.</summary>
internal static class ObjectTouches
{
    private static readonly Dictionary<long, SceneObject> Held = [];
    private static readonly HashSet<long> OverInterface = [];

    public static IInterfaceTouches Interface { get; } = new InterfaceTouches();

    public static void Begin()
    {
        Held.Clear();
        OverInterface.Clear();
    }

    public static bool IsOverInterface(long id) => OverInterface.Contains(id);

    public static void Frame(List<Touch> touches)
    {
        foreach (var touch in touches)
        {
            if (touch.Phase == TouchPhase.Began)
            {
                OverInterface.Remove(touch.Id);
                if (Interface.Press(touch))
                {
                    OverInterface.Add(touch.Id);
                }
                else
                {
                    Press(touch);
                }
            }
            else if (OverInterface.Contains(touch.Id))
            {
                Interface.Follow(touch);
            }
            else if (Held.TryGetValue(touch.Id, out var held))
            {
                Follow(touch, held);
            }
        }
    }

    private static void Press(Touch touch)
    {
        if (TargetAt(touch.World) is { } target)
        {
            Held[touch.Id] = target;
            Tell(target, component => component.OnPress(touch));
        }
    }

    /// <summary>The held object hears of its finger to the end, also when it is hidden or hangs elsewhere.</summary>
    private static void Follow(Touch touch, SceneObject held)
    {
        if (!touch.IsOver)
        {
            Tell(held, component => component.OnDrag(touch));
            return;
        }
        Held.Remove(touch.Id);
        var isClick = touch.Phase == TouchPhase.Ended && held.Exists() && TargetAt(touch.World) == held;
        Tell(held, component => component.OnRelease(touch));
        if (isClick)
        {
            Tell(held, component => component.OnClick(touch));
        }
    }

    private static SceneObject? TargetAt(Vector2 world)
    {
        for (var thing = Colliders.FrontAt(world); thing is not null; thing = thing.Parent)
        {
            foreach (var component in thing.Components)
            {
                if (Listens(component))
                {
                    return thing;
                }
            }
        }
        return null;
    }

    private static void Tell(SceneObject target, Action<Component> call)
    {
        foreach (var component in target.Components.ToArray())
        {
            if (component.Exists() && component.IsCreated && Listens(component))
            {
                Lifecycle.Try(component, call);
            }
        }
    }

    private static bool Listens(Component component) =>
        component.Enabled && (CallbackTable.Of(component.GetType()) & Callbacks.Touches) != 0;
}
