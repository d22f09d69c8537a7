namespace Velundra.Engine;

/// <summary>Handles the pointers that come down on the interface, before the world behind it sees them.</summary>
internal interface IInterfaceTouches
{
    /// <summary>True takes the pointer for good: the world gets none of it.</summary>
    bool Press(Touch touch);

    /// <summary>Whether it would take a pointer that came down there.</summary>
    bool Takes(Vector2 world);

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
        QuickTaps.Begin();
    }

    public static bool IsOverInterface(long id) => OverInterface.Contains(id);

    public static SceneObject? HeldBy(long id) => Held.GetValueOrDefault(id);

    public static void Frame(IReadOnlyList<Touch> touches)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began)
            {
                Press(touch);
            }
            else
            {
                QuickTaps.Follow(touch);
                if (OverInterface.Contains(touch.Id))
                {
                    Interface.Follow(touch);
                }
                else if (Held.TryGetValue(touch.Id, out var held))
                {
                    Follow(touch, held);
                }
            }
        }
    }

    /// <summary>The pointer is gone, and nobody asks about it any more.</summary>
    public static void Forget(long id) => OverInterface.Remove(id);

    private static void Press(Touch touch)
    {
        if (Interface.Press(touch))
        {
            OverInterface.Add(touch.Id);
            return;
        }
        var target = TouchTargets.At(touch.World);
        if (QuickTaps.Mean(touch, target, isInterface: false) && target is not null)
        {
            Held[touch.Id] = target;
            TouchHandlers.Tell(target, TouchNews.Press, touch);
        }
    }

    /// <summary>The held object hears of its finger to the end, also when it is hidden or hangs elsewhere.</summary>
    private static void Follow(Touch touch, SceneObject held)
    {
        if (!touch.IsOver)
        {
            TouchHandlers.Tell(held, TouchNews.Drag, touch);
            return;
        }
        Held.Remove(touch.Id);
        var isClick = touch.Phase == TouchPhase.Ended && held.Exists() && TouchTargets.IsOn(held, touch.World);
        TouchHandlers.Tell(held, TouchNews.Release, touch);
        if (isClick)
        {
            TouchHandlers.Tell(held, TouchNews.Click, touch);
        }
    }
}
