namespace Velundra.Engine;

/// <summary>Asks the interface what lies under a finger, and hands its events on.</summary>
public static class Interface
{
    /// <summary>How far a finger may stray, in design pixels, before its press becomes a drag.</summary>
    public const float DragThreshold = 14;

    /// <summary>Small fingers miss: so far beyond its edge a button still counts, where nothing else is.</summary>
    public const float Margin = 20;

    /// <summary>
    /// Gives an event to the first object from <paramref name="from"/> upwards that handles its kind, and to no other:
    /// <c>Interface.Pass&lt;IDragMoved&gt;(Object.Parent, pointer, (handler, now) =&gt; handler.OnDragMoved(now))</c>.
    /// </summary>
    public static void Pass<T>(SceneObject? from, PointerEvent pointer, Action<T, PointerEvent> give)
        where T : class => Give(HandlerOf<T>(from), pointer, give);

    /// <summary>The front-most element that catches touches at a place in the world.</summary>
    public static SceneObject? At(Vector2 world) => Hits.At(world)?.Object;

    /// <summary>The mouse wheel was turned over a point of the view: y up shows what is above, x up what is at the left.</summary>
    public static void TurnWheel(Vector2 screen, Vector2 steps)
    {
        Canvas.FollowCamera();
        var touch = new Touch(-1, TouchPhase.Moved, screen, Vector2.Zero);
        if (Hits.At(touch.World) is { } hit)
        {
            var pointer = new PointerEvent(touch) { Under = hit.Object, Wheel = steps };
            var target = WheelTarget(hit.Object, pointer) ?? HandlerOf<IWheelTurned>(hit.Object);
            Give<IWheelTurned>(target, pointer, static (handler, now) => handler.OnWheelTurned(now));
        }
    }

    /// <summary>A wheel over a sideways row in an upright list moves the list; over a row alone, the row.</summary>
    private static SceneObject? WheelTarget(SceneObject from, PointerEvent pointer)
    {
        for (var thing = HandlerOf<IWheelTurned>(from); thing is not null; thing = HandlerOf<IWheelTurned>(thing.Parent))
        {
            foreach (var component in thing.Components)
            {
                if (component is IWheelTurned && component.Enabled && component is not IWheelChooser)
                {
                    return thing;
                }
                if (component is IWheelChooser chooser && component.Enabled && chooser.WantsWheel(pointer))
                {
                    return thing;
                }
            }
        }
        return null;
    }

    internal static SceneObject? HandlerOf<T>(SceneObject? from)
        where T : class
    {
        for (; from is not null; from = from.Parent)
        {
            foreach (var component in from.Components)
            {
                if (component is T && component.Enabled)
                {
                    return from;
                }
            }
        }
        return null;
    }

    internal static void Give<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> give)
        where T : class
    {
        if (!target.Exists())
        {
            return;
        }
        foreach (var component in target.Components)
        {
            if (component is not T handler || !component.Enabled || !component.Exists())
            {
                continue;
            }
            try
            {
                give(handler, pointer);
            }
            catch (Exception error)
            {
                Faults.Report(component, error);
            }
        }
    }
}
