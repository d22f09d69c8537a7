/*
 * Finds the components that answer to a finger and calls them. Of decides by reflection whether a
 * component's type overrides one of the touch methods of Component, and keeps the answer in Known,
 * so the lookup by name runs once for a type. Has, Above and Tell build on that answer.
 */
using System.Reflection;

namespace Velundra.Engine;

/// <summary>Knows which components answer to a finger with OnPress, OnDrag, OnRelease or OnClick.</summary>
internal static class TouchHandlers
{
    private static readonly Dictionary<Type, (bool Any, bool Drag)> Known = [];

    /// <summary>The first object from here upwards that answers to a press.</summary>
    public static SceneObject? Above(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            if (Has(thing, drag: false))
            {
                return thing;
            }
        }
        return null;
    }

    public static bool Has(SceneObject thing, bool drag)
    {
        foreach (var component in thing.Components)
        {
            if (component.Enabled && (drag ? Of(component).Drag : Of(component).Any))
            {
                return true;
            }
        }
        return false;
    }

    public static void Tell(SceneObject? thing, Action<Component> call)
    {
        if (thing is null)
        {
            return;
        }
        // Works on a copy, since a handler may add or remove components; the checks inside the
        // loop skip one that an earlier handler has destroyed or disabled.
        foreach (var component in thing.Components.ToArray())
        {
            if (component.Enabled && component.IsCreated && component.Exists() && Of(component).Any)
            {
                Lifecycle.Try(component, call);
            }
        }
    }

    /// <summary>
    /// A type that overrides just OnDrag gives (true, true), one with just OnClick (true, false).
    /// </summary>
    private static (bool Any, bool Drag) Of(Component component)
    {
        var type = component.GetType();
        if (!Known.TryGetValue(type, out var answers))
        {
            var drag = Overrides(type, nameof(Component.OnDrag));
            answers = (drag || Overrides(type, nameof(Component.OnPress)) || Overrides(type, nameof(Component.OnRelease))
                || Overrides(type, nameof(Component.OnClick)), drag);
            Known[type] = answers;
        }
        return answers;
    }

    /// <summary>
    /// An override in a base class between Component and the type counts too. The method must exist
    /// with a single Touch parameter, or the lookup gives null and this throws.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(Touch)])!
            .DeclaringType != typeof(Component);
}
