using System.Reflection;

namespace Velundra.Engine;

/// <summary>
/// Finds component classes by the names in scene files. Names repeat between games: a scene sees the classes of its own
/// folder, then what stands below it, and no others.
/// </summary>
internal static class ComponentTypes
{
    private static readonly Dictionary<string, List<(Type Type, string Folder)>> Known = [];
    private static readonly HashSet<Assembly> Read = [];
    private static IReadOnlyList<string> openToBundles = [];

    /// <param name="assemblies">Where components live, besides the engine.</param>
    /// <param name="bundleNamespaces">What a downloaded scene may use of them.</param>
    public static void Begin(IReadOnlyList<Assembly> assemblies, IReadOnlyList<string> bundleNamespaces)
    {
        openToBundles = bundleNamespaces;
        lock (Read)
        {
            ReadOnce(typeof(Component).Assembly);
            foreach (var assembly in assemblies)
            {
                ReadOnce(assembly);
            }
        }
    }

    /// <param name="name">Of the class.</param>
    /// <param name="folder">The scene's folder, such as "games/skill/keys".</param>
    public static Type? Find(string name, string folder)
    {
        var (nearest, least) = ((Type?)null, int.MaxValue);
        foreach (var (type, its) in Known.GetValueOrDefault(name, []))
        {
            if (Content.Layers.Depth(folder, its) is { } depth && depth < least)
            {
                (nearest, least) = (type, depth);
            }
        }
        return nearest;
    }

    /// <summary>Looks through the classes on another thread, which takes a while; only the first scene waits for it.</summary>
    public static void ReadAhead(Assembly assembly) => Task.Run(() =>
    {
        lock (Read)
        {
            ReadOnce(assembly);
        }
    });

    /// <summary>Whether it is there, but for others only.</summary>
    public static bool IsForeign(string name, string folder) => Known.ContainsKey(name) && Find(name, folder) is null;

    /// <summary>Why a scene can't have a component, for whoever wrote it.</summary>
    public static string Missing(string name, string folder) => Known.TryGetValue(name, out var others)
        ? $"{name} belongs to {others[0].Folder}, which {folder} may not use: see src/layers.txt"
        : $"There is no component {name}{Similar.To(name, Known.Keys.Where(known => Find(known, folder) is not null))}";

    /// <summary>A scene from a server may use the engine and what games are made of, but nothing that minds the family's things.</summary>
    public static bool IsOpenToBundles(Type type) =>
        !type.IsDefined(typeof(NotInBundlesAttribute), inherit: true)
        && (type.Assembly == typeof(Component).Assembly
            || openToBundles.Any(space => type.Namespace == space || type.Namespace?.StartsWith(space + ".", StringComparison.Ordinal) == true));

    private static void ReadOnce(Assembly assembly)
    {
        if (!Read.Add(assembly))
        {
            return;
        }
        var root = assembly.GetName().Name!;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
            {
                if (!Known.TryGetValue(type.Name, out var types))
                {
                    Known[type.Name] = types = [];
                }
                types.Add((type, FolderOf(type.Namespace ?? "", root)));
            }
        }
    }

    /// <summary>Velundra.Games.Skill.Keys is games/skill/keys; whatever has no folder of the app is the engine's.</summary>
    private static string FolderOf(string space, string root) =>
        space.StartsWith(root + ".", StringComparison.Ordinal) ? space[(root.Length + 1)..].Replace('.', '/').ToLowerInvariant() : "engine";
}
