/*
 * Copies a tree in two passes. Twin first builds the new objects and components and notes the
 * counterpart of each original; only then does CopyMembers fill in values, so that a reference to
 * any part of the tree finds its twin. Translated decides for each value whether it is redirected,
 * rebuilt or shared. Copy then sets parent, scene and position, and wakes the result last.
 */
using System.Collections;

namespace Velundra.Engine;

/// <summary>Copies of templates and of living objects, with the present values of their fields, not their routines.</summary>
public sealed partial class SceneObject
{
    /// <summary>
    /// Kept because the answer takes reflection and is wanted for many of the copied values.
    /// </summary>
    private static readonly Dictionary<Type, bool> RecordTypes = [];

    /// <summary>Created and enabled inside this call; set its fields then, before it starts.</summary>
    public SceneObject Copy(SceneObject? parent = null, Vector2? at = null)
    {
        var twins = new Dictionary<object, object>();
        var copy = Twin(this, twins);
        copy.Name = $"{Name}(Clone)";
        foreach (var (original, twin) in twins)
        {
            if (original is Component component)
            {
                CopyMembers(component, (Component)twin, twins);
            }
        }
        copy.PutBelow(parent, Scenes.Active);
        copy.MoveTo(parent?.Scene ?? Scenes.Active);
        // Needs the parent in place, since Position is turned into the parent's space: at x 12
        // below an unturned, unscaled parent at x 10 gives a local x of 2. Without it the copy
        // keeps the original's local position.
        if (at is { } position)
        {
            copy.Position = position;
        }
        // The caller still gets the copy back, but destroyed like its parent.
        if (parent is { IsDestroyed: true })
        {
            copy.Destroy();
        }
        copy.Awaken();
        return copy;
    }

    public T Copy<T>(SceneObject? parent = null, Vector2? at = null)
        where T : class => Copy(parent, at).Need<T>();

    private static SceneObject Twin(SceneObject original, Dictionary<object, object> twins)
    {
        // The place is read through LocalPosition because an object with a Layout keeps it there
        // and not in the field.
        var twin = Unplaced(original.Name, isTemplate: false);
        twins[original] = twin;
        (twin.Tag, twin.Layer, twin.activeSelf) = (original.Tag, original.Layer, original.activeSelf);
        (twin.localPosition, twin.localAngle) = (original.LocalPosition, original.localAngle);
        (twin.localScale, twin.Depth) = (original.localScale, original.Depth);
        foreach (var component in original.components)
        {
            // Needs a public constructor without parameters.
            var other = (Component)Activator.CreateInstance(component.GetType())!;
            twin.Attach(other);
            twins[component] = other;
        }
        foreach (var child in original.children)
        {
            // No real scene yet: Copy chooses it once the whole tree stands.
            Twin(child, twins).PutBelow(twin, Scene.None);
        }
        return twin;
    }

    private static void CopyMembers(Component from, Component to, Dictionary<object, object> twins)
    {
        to.Enabled = from.Enabled;
        // Both have the same type, so one member list serves both. Fields come first, so a
        // property's setter already meets the copied public fields.
        foreach (var member in Members.Of(from.GetType()))
        {
            member.Set(to, Translated(member.Get(from), twins));
        }
    }

    /// <summary>What points into the copied tree points to the twin; lists are new lists.</summary>
    private static object? Translated(object? value, Dictionary<object, object> twins)
    {
        switch (value)
        {
            case SceneObject or Component:
                // A reference to something outside the tree has no twin and stays as it is.
                return twins.GetValueOrDefault(value, value);
            case Operation operation:
                return operation.For(twins);
            case Array array:
                // The clone is shallow and still holds the original's references, so each item is
                // translated in place.
                var copy = (Array)array.Clone();
                for (var i = 0; i < copy.Length; i++)
                {
                    copy.SetValue(Translated(copy.GetValue(i), twins), i);
                }
                return copy;
            case IList list when value.GetType().IsGenericType:
                // Same list type, same order: a list of an own child and an outsider becomes the
                // child's twin and the same outsider.
                var twin = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                {
                    twin.Add(Translated(item, twins));
                }
                return twin;
            case not null when PointsIntoScenes(value.GetType()):
                // Without a new record, original and copy would share one, and its references
                // would lead back into the original tree. What isn't among its Members keeps the
                // value its constructor gives.
                var record = Activator.CreateInstance(value.GetType())!;
                foreach (var member in Members.Of(value.GetType()))
                {
                    member.Set(record, Translated(member.Get(value), twins));
                }
                return record;
            default:
                return value;
        }
    }

    /// <summary>A plain record of a scene file that names objects; pictures, sounds and the like are shared.</summary>
    private static bool PointsIntoScenes(Type type)
    {
        if (!RecordTypes.TryGetValue(type, out var points))
        {
            // The constructor is asked for because Translated has to create the record; a type
            // without one is shared.
            points = type.GetConstructor([]) is not null && Members.Of(type).Any(member => IsOfScenes(member.Type));
            RecordTypes[type] = points;
        }
        return points;
    }

    /// <summary>
    /// Looks through item types as well, so a list of components counts like a single one.
    /// </summary>
    private static bool IsOfScenes(Type type) =>
        type == typeof(SceneObject) || type == typeof(Operation) || type.IsSubclassOf(typeof(Component))
        || (SceneValues.ItemOf(type) is { } item && IsOfScenes(item));
}
