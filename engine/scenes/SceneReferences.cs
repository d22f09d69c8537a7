/*
 * Holds back the members that name other objects until the scene or part is built, then looks the
 * names up and sets them. SceneMembers calls Add while objects are still being made; SceneReader
 * calls Resolve after the last of them, since a name may point to something further down. Set then
 * chooses between an operation, a list and a single reference, and all three search through Named,
 * starting from the object near. A name that isn't found is told with its place, and the rest
 * still get set.
 */
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>What a scene file names elsewhere in the scene; found when everything is there.</summary>
internal sealed class SceneReferences(Scene scene)
{
    private readonly List<Action> waiting = [];

    public void Add(object owner, Member member, string text, XObject place, SceneSource source, SceneObject near) =>
        waiting.Add(() => Set(owner, member, text, place, source, near));

    public void Resolve()
    {
        // Runs in the order of Add, so where one member was given twice, by a part and then by its
        // user, the later value stays.
        foreach (var set in waiting)
        {
            set();
        }
    }

    private void Set(
        object owner, Member member, string text, XObject place, SceneSource source, SceneObject near)
    {
        if (text == "")
        {
            // An empty text, as from a place filled with nothing, leaves the member as it was and
            // is no problem to tell.
            return;
        }
        if (member.Type == typeof(Operation))
        {
            member.Set(owner, ReadOperation(text, place, source, near));
            return;
        }
        if (SceneValues.ItemOf(member.Type) is { } item)
        {
            // A name that isn't found is told, yet still gives a null entry, so Collect gets as
            // many values as there are names.
            var values = SceneValues.Items(text)
                .Select(name => Resolve(name, item, place, source, near))
                .ToArray();
            member.Set(owner, SceneValues.Collect(member.Type, item, values));
            return;
        }
        // Unlike in a list, a failed name sets nothing here: the member keeps what it had.
        if (Resolve(text, member.Type, place, source, near) is { } value)
        {
            member.Set(owner, value);
        }
    }

    private object? Resolve(string name, Type type, XObject place, SceneSource source, SceneObject near)
    {
        if (Named(name, near) is not { } thing)
        {
            source.Tell(place, $"There is no object or template {name}{Similar.To(name, Names())}");
            return null;
        }
        if (type == typeof(SceneObject))
        {
            return thing;
        }
        // A base class or interface matches too; of several that fit, the first attached is taken.
        var component = thing.Components.FirstOrDefault(type.IsInstanceOfType);
        if (component is null)
        {
            source.Tell(place, $"{name} has no {type.Name}");
        }
        return component;
    }

    private Operation? ReadOperation(string text, XObject place, SceneSource source, SceneObject near)
    {
        var operation = new Operation();
        // "Door.Open; Lamp.Dim" gives two calls, bound in that order. One that fails is told and
        // passed over, and the others still work.
        foreach (var call in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var (name, method, argument) = Operation.Read(call);
            if (name == "")
            {
                source.Tell(place, $"\"{call}\" is not an operation like Door.Open");
                continue;
            }
            if (Named(name, near) is not { } target)
            {
                source.Tell(place, $"There is no object {name}{Similar.To(name, Names())}");
                continue;
            }
            // Lets Bind look up objects named in an argument by the same nearness as the target.
            // Null means there is no such object, or it lacks the component.
            object? Find(string wanted, Type type) =>
                Named(wanted, near) is { } thing ? type == typeof(SceneObject) ? thing : thing.Components.FirstOrDefault(type.IsInstanceOfType) : null;
            // The written value is asked, not the filled text, which no longer shows where its
            // words came from. The cast holds because SceneMembers passes an attribute as the
            // place.
            if (operation.Bind(target, method, argument, source.IsFromOutside(((XAttribute)place).Value), Find) is { } problem)
            {
                source.Tell(place, problem);
            }
        }
        return operation;
    }

    /// <summary>The nearest object of that name: itself, below it, among its relatives upwards, then anywhere.</summary>
    private SceneObject? Named(string name, SceneObject near)
    {
        if (name == "self")
        {
            return near;
        }
        // For a Lamp in RoomA, a Door in RoomA is found before one in RoomB, because each
        // ancestor's whole subtree is searched before going further up.
        for (var above = near; above is not null; above = above.Parent)
        {
            if (above.Name == name)
            {
                return above;
            }
            if (Below(above, name) is { } found)
            {
                return found;
            }
        }
        if (scene.Templates.TryGetValue(name, out var template))
        {
            return template;
        }
        // What stands by itself comes before what only a part of the scene is made of.
        if (scene.Roots.FirstOrDefault(root => root.Name == name) is { } own)
        {
            return own;
        }
        foreach (var root in scene.Roots)
        {
            if (Below(root, name) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    private IEnumerable<string> Names() => scene.Templates.Keys.Concat(scene.Roots.SelectMany(NamesBelow));

    private static IEnumerable<string> NamesBelow(SceneObject thing) => thing.Children.SelectMany(NamesBelow).Prepend(thing.Name);

    /// <summary>
    /// Looks at all direct children before going deeper, then goes through each child's subtree in
    /// turn. With children A and B, a Door at A/X/Door is therefore found before B/Door. A name
    /// with a slash is tried as a path first, at each level anew.
    /// </summary>
    private static SceneObject? Below(SceneObject thing, string name)
    {
        if (name.Contains('/') && thing.Child(name) is { } byPath)
        {
            return byPath;
        }
        foreach (var child in thing.Children)
        {
            if (child.Name == name)
            {
                return child;
            }
        }
        foreach (var child in thing.Children)
        {
            if (Below(child, name) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
