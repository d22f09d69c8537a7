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
    private static string gamesOwn = "";

    public static IEnumerable<Assembly> Assemblies => Read;

    public static IEnumerable<(Type Type, string Folder)> All => Known.Values.SelectMany(types => types);

    /// <param name="assemblies">Where components live, besides the engine.</param>
    /// <param name="games">See <see cref="GameSetup.Games"/>.</param>
    public static void Begin(IReadOnlyList<Assembly> assemblies, string games)
    {
        gamesOwn = games + ".";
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

    public static string FolderOf(Type type) => Known[type.Name].Find(one => one.Type == type).Folder;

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

    /// <summary>
    /// A scene from a server may use what says so, and the classes of games. Nothing else: a component may write any key, or
    /// look through the camera.
    /// </summary>
    public static bool IsOpenToBundles(Type type)
    {
        for (var own = type; own != typeof(Component); own = own.BaseType!)
        {
            var isOpen = own.Namespace?.StartsWith(gamesOwn, StringComparison.Ordinal) == true
                ? !own.IsDefined(typeof(NotInBundlesAttribute), inherit: false)
                : own.IsDefined(typeof(InBundlesAttribute), inherit: false);
            // Nobody can have an abstract one, and what stands on it answers for itself.
            if (!isOpen && !own.IsAbstract)
            {
                return false;
            }
        }
        return true;
    }

    private static void ReadOnce(Assembly assembly)
    {
        if (!Read.Add(assembly))
        {
            return;
        }
        var root = assembly.GetName().Name!;
        foreach (var (name, space, type) in assembly.GetCustomAttribute<ComponentsAttribute>()?.All ?? FindIn(assembly))
        {
            if (!Known.TryGetValue(name, out var types))
            {
                Known[name] = types = [];
            }
            types.Add((type, FolderOf(space, root)));
        }
    }

    /// <summary>Takes longer than a first picture may: only where nobody has written them down, as in tests.</summary>
    private static IEnumerable<(string Name, string Space, Type Type)> FindIn(Assembly assembly) =>
        from type in assembly.GetTypes()
        where type.IsSubclassOf(typeof(Component)) && !type.IsAbstract
        select (type.Name, type.Namespace ?? "", type);

    /// <summary>Velundra.Games.Skill.Keys is games/skill/keys; whatever has no folder of the app is the engine's.</summary>
    private static string FolderOf(string space, string root) =>
        space.StartsWith(root + ".", StringComparison.Ordinal) ? space[(root.Length + 1)..].Replace('.', '/').ToLowerInvariant() : "engine";
}
