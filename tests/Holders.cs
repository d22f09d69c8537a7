using System.Reflection;

namespace Velundra.Tests;

/// <summary>Tells why something that has gone can't be cleared away: the shortest way to it from what lives as long as the program.</summary>
internal static class Holders
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Such as "Light.here, zumi, game". Empty where only the machine itself knows a way, such as a thread.</summary>
    public static string Of(object wanted)
    {
        var ways = new Dictionary<object, (object? From, string By)>(ReferenceEqualityComparer.Instance);
        var next = new Queue<object>();
        foreach (var type in new[] { typeof(Scenes), typeof(Velundra.App.Startup) }.SelectMany(known => known.Assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
        {
            foreach (var field in FieldsOf(type, BindingFlags.Static).Where(field => !field.IsLiteral))
            {
                Come(field.GetValue(null), null, $"{type.Name}.{field.Name}");
            }
        }
        while (next.TryDequeue(out var thing) && thing != wanted)
        {
            if (thing is Array { Rank: 1 } array)
            {
                foreach (var item in array)
                {
                    Come(item, thing, "[]");
                }
            }
            for (var type = thing.GetType(); type is not null; type = type.BaseType)
            {
                foreach (var field in FieldsOf(type, BindingFlags.Instance))
                {
                    Come(field.GetValue(thing), thing, field.Name);
                }
            }
        }
        return Tell(wanted);

        void Come(object? thing, object? from, string by)
        {
            if (thing is not (null or string or MemberInfo) && ways.TryAdd(thing, (from, by)))
            {
                next.Enqueue(thing);
            }
        }

        string Tell(object thing) => !ways.TryGetValue(thing, out var way) ? "" : way.From is null ? way.By : $"{Tell(way.From)}, {way.By}";
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type type, BindingFlags whose) =>
        type.GetFields(Own | whose).Where(field => field.FieldType is { IsPrimitive: false, IsPointer: false, IsEnum: false });
}
