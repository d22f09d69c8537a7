/*
 * Finds by reflection the public instance fields and properties that scene data may set, and gives
 * both kinds one shape for reading and writing. A type's answers are gathered in one cached
 * record: Of fills its full list, while Named resolves single names and turns to that list only as
 * a last resort. Both go through Ask, which stamps the record with the present scene number.
 * ForgetPast compares those stamps and drops what the present scene hasn't asked for.
 */
using System.Reflection;

namespace Velundra.Engine;

/// <summary>One public field or property of a component that scene files set and copies take over.</summary>
internal abstract class Member(string name, Type type)
{
    public string Name { get; } = name;

    public Type Type { get; } = type;

    /// <summary>A downloaded scene can't set it.</summary>
    public abstract bool IsClosedToBundles { get; }

    public abstract object? Get(object owner);

    public abstract void Set(object owner, object? value);
}

internal static class Members
{
    private const BindingFlags Open = BindingFlags.Instance | BindingFlags.Public;

    private static readonly Dictionary<Type, Asked> Known = [];

    /// <summary>
    /// Hands out the cached array itself, so callers must not change it. Fields come before
    /// properties, and copying relies on this order.
    /// </summary>
    public static Member[] Of(Type type) => Ask(type).All ??= Read(type);

    /// <summary>Scene files may write the first letter small.</summary>
    public static Member? Named(Type type, string name)
    {
        var byName = Ask(type).ByName;
        // The key is the name as written, and a failed search is kept as null, so a wrong name is
        // looked up once. For "speed" the order is "speed", then "Speed", then the whole list in
        // any case; a hit on "Speed" never builds that list.
        if (!byName.TryGetValue(name, out var member))
        {
            // A scene sets a few of a component's many members: to look at all of them takes long.
            byName[name] = member = Exactly(type, name) ?? (name is [var first, .. var rest] ? Exactly(type, char.ToUpperInvariant(first) + rest) : null)
                ?? Array.Find(Of(type), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        }
        return member;
    }

    /// <summary>For each class that is asked, .NET keeps ten thousand bytes until nobody holds any of its answers.</summary>
    public static void ForgetPast()
    {
        foreach (var (type, asked) in Known)
        {
            // With the present scene at 5, a type last asked in 4 goes and one asked in 5 stays.
            if (asked.Scene < Pictures.Scene)
            {
                // Dictionary allows removal while it is being enumerated; adding here would throw.
                Known.Remove(type);
            }
        }
    }

    private static Asked Ask(Type type)
    {
        if (!Known.TryGetValue(type, out var asked))
        {
            Known[type] = asked = new Asked();
        }
        // Stamped on hits as well, or a type in constant use would look old and be forgotten.
        asked.Scene = Pictures.Scene;
        return asked;
    }

    /// <summary>
    /// Matches case exactly. A field that scenes may not set doesn't end the search: a property of
    /// the same name is still tried.
    /// </summary>
    private static Member? Exactly(Type type, string name) =>
        type.GetField(name, Open) is { } field && IsForScenes(field) ? new FieldMember(field)
        : type.GetProperty(name, Open) is { } property && IsForScenes(property) ? new PropertyMember(property)
        : null;

    private static Member[] Read(Type type) =>
    [
        .. type.GetFields(Open).Where(IsForScenes).Select(field => new FieldMember(field)),
        .. type.GetProperties(Open).Where(IsForScenes).Select(property => new PropertyMember(property)),
    ];

    private static bool IsForScenes(FieldInfo field) => !field.IsInitOnly && !Attribute.IsDefined(field, typeof(NotInSceneAttribute));

    /// <summary>
    /// An indexer is left out because Get and Set pass no index.
    /// </summary>
    private static bool IsForScenes(PropertyInfo property) =>
        property.SetMethod is { IsPublic: true } && property.GetMethod is { IsPublic: true }
        && property.GetIndexParameters().Length == 0
        && !Attribute.IsDefined(property, typeof(NotInSceneAttribute));

    private static bool IsClosed(MemberInfo member) => Attribute.IsDefined(member, typeof(NotInBundlesAttribute));

    private sealed class Asked
    {
        public Member[]? All { get; set; }

        /// <summary>
        /// A null value means that the name was searched and not found.
        /// </summary>
        public Dictionary<string, Member?> ByName { get; } = [];

        /// <summary>The last one that needed it.</summary>
        public int Scene { get; set; }
    }

    private sealed class FieldMember(FieldInfo own) : Member(own.Name, own.FieldType)
    {
        public override bool IsClosedToBundles => IsClosed(own);

        public override object? Get(object owner) => own.GetValue(owner);

        public override void Set(object owner, object? value) => own.SetValue(owner, value);
    }

    private sealed class PropertyMember(PropertyInfo own) : Member(own.Name, own.PropertyType)
    {
        public override bool IsClosedToBundles => IsClosed(own);

        public override object? Get(object owner) => own.GetValue(owner);

        /// <summary>
        /// What the setter throws arrives wrapped in a TargetInvocationException.
        /// </summary>
        public override void Set(object owner, object? value) => own.SetValue(owner, value);
    }
}
