using System.Reflection;

namespace Velundra.Engine;

/// <summary>One public field or property of a component that scene files set and copies take over.</summary>
internal abstract class Member(string name, Type type)
{
    public string Name { get; } = name;

    public Type Type { get; } = type;

    /// <summary>A downloaded scene can't set it.</summary>
    public bool IsClosedToBundles { get; init; }

    public abstract object? Get(object owner);

    public abstract void Set(object owner, object? value);
}

internal static class Members
{
    private static readonly Dictionary<Type, Member[]> Known = [];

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
    public static Member? Named(Type type, string name) =>
        Array.Find(Of(type), member => member.Name == name)
        ?? Array.Find(Of(type), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    private static Member[] Read(Type type)
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public;
        var fields = type.GetFields(flags)
            .Where(field => !field.IsInitOnly && !Attribute.IsDefined(field, typeof(NotInSceneAttribute)))
            .Select(Member (field) => new FieldMember(field) { IsClosedToBundles = IsClosed(field) });
        var properties = type.GetProperties(flags)
            .Where(property => property.SetMethod is { IsPublic: true } && property.GetMethod is { IsPublic: true }
                && property.GetIndexParameters().Length == 0
                && !Attribute.IsDefined(property, typeof(NotInSceneAttribute)))
            .Select(Member (property) => new PropertyMember(property) { IsClosedToBundles = IsClosed(property) });
        return [.. fields, .. properties];
    }

    private static bool IsClosed(MemberInfo member) => Attribute.IsDefined(member, typeof(NotInBundlesAttribute));

    private sealed class FieldMember(FieldInfo field) : Member(field.Name, field.FieldType)
    {
        public override object? Get(object owner) => field.GetValue(owner);

        public override void Set(object owner, object? value) => field.SetValue(owner, value);
    }

    private sealed class PropertyMember(PropertyInfo property) : Member(property.Name, property.PropertyType)
    {
        public override object? Get(object owner) => property.GetValue(owner);

        public override void Set(object owner, object? value) => property.SetValue(owner, value);
    }
}
