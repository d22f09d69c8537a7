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

    private static readonly Dictionary<Type, Member[]> Known = [];
    private static readonly Dictionary<(Type, string), Member?> ByName = [];

    public static Member[] Of(Type type)
    {
        if (!Known.TryGetValue(type, out var members))
        {
            members = Read(type);
            Known[type] = members;
        }
        return members;
    }

    /// <summary>Scene files may write the first letter small.</summary>
    public static Member? Named(Type type, string name)
    {
        if (!ByName.TryGetValue((type, name), out var member))
        {
            // A scene sets a few of a component's many members: to look at all of them takes long.
            ByName[(type, name)] = member = Exactly(type, name) ?? (name is [var first, .. var rest] ? Exactly(type, char.ToUpperInvariant(first) + rest) : null)
                ?? Array.Find(Of(type), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        }
        return member;
    }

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

    private static bool IsForScenes(PropertyInfo property) =>
        property.SetMethod is { IsPublic: true } && property.GetMethod is { IsPublic: true }
        && property.GetIndexParameters().Length == 0
        && !Attribute.IsDefined(property, typeof(NotInSceneAttribute));

    private static bool IsClosed(MemberInfo member) => Attribute.IsDefined(member, typeof(NotInBundlesAttribute));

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

        public override void Set(object owner, object? value) => own.SetValue(owner, value);
    }
}
