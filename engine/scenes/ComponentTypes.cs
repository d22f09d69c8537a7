using System.Reflection;

namespace Velundra.Engine;

/// <summary>
/// Finds component classes by the names in scene files. Names repeat between games, so a class of the scene's own
/// folder comes first.
/// </summary>
internal static class ComponentTypes
{
    private static readonly Dictionary<string, List<Type>> Known = [];
    private static readonly HashSet<Assembly> Read = [];

    public static void Begin(IReadOnlyList<Assembly> assemblies)
    {
        ReadOnce(typeof(Component).Assembly);
        foreach (var assembly in assemblies)
        {
            ReadOnce(assembly);
        }
    }

    public static IEnumerable<string> Names => Known.Keys;

    /// <param name="folder">The scene's folder, such as "games/skill/keys".</param>
    public static Type? Find(string name, string folder)
    {
        if (!Known.TryGetValue(name, out var types))
        {
            return null;
        }
        var own = folder.Replace('/', '.').Replace("_", "");
        return types.Find(type => type.Namespace!.EndsWith($".{own}", StringComparison.OrdinalIgnoreCase))
            ?? types.MinBy(type => type.Namespace!.Length);
    }

    private static void ReadOnce(Assembly assembly)
    {
        if (!Read.Add(assembly))
        {
            return;
        }
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
            {
                if (!Known.TryGetValue(type.Name, out var types))
                {
                    Known[type.Name] = types = [];
                }
                types.Add(type);
            }
        }
    }
}
