/*
 * Finds who answers to a finger and brings it the news. Above climbs from a touched object to its
 * listener, letting a Handle redirect on the way, and Has decides whether an object listens at
 * all. Tell doesn't climb: it passes one event to the components of the object it is given, so the
 * target must be found first.
 */
namespace Velundra.Engine;

internal enum TouchNews
{
    Press,
    Drag,
    Release,
    Click,
}

/// <summary>Knows which components answer to a finger with OnPress, OnDrag, OnRelease or OnClick, and tells them.</summary>
internal static class TouchHandlers
{
    /// <summary>The first object from here upwards that answers to a finger, or what is taken by it.</summary>
    public static SceneObject? Above(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            // Asked before the object itself, so a handle wins even where both would answer. If
            // its thing is inactive or hears nothing, the object answers or the climb goes on.
            if (thing.Get<Handle>()?.Taken is { } taken)
            {
                return taken;
            }
            if (Has(thing, Callbacks.Touches))
            {
                break;
            }
        }
        return thing;
    }

    public static bool Has(SceneObject thing, Callbacks callback)
    {
        foreach (var component in thing.Components)
        {
            if (component.Enabled && CallbackTable.Has(component, callback))
            {
                return true;
            }
        }
        return false;
    }

    public static void Tell(SceneObject? thing, TouchNews news, Touch touch)
    {
        if (thing is null)
        {
            return;
        }
        foreach (var component in thing.Components)
        {
            // Checked anew for each component, since a handler called just before may have
            // disabled or destroyed this one.
            if (component is { Enabled: true, IsCreated: true } && component.Exists() && CallbackTable.Has(component, Callbacks.Touches))
            {
                Tell(component, news, touch);
            }
        }
    }

    private static void Tell(Component component, TouchNews news, Touch touch)
    {
        // Caught for each component by itself: one that throws is reported, and the others still
        // hear.
        try
        {
            switch (news)
            {
                case TouchNews.Press:
                    component.OnPress(touch);
                    break;
                case TouchNews.Drag:
                    component.OnDrag(touch);
                    break;
                case TouchNews.Release:
                    component.OnRelease(touch);
                    break;
                default:
                    component.OnClick(touch);
                    break;
            }
        }
        catch (Exception error)
        {
            Faults.Report(component, error);
        }
    }
}
