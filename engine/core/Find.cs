namespace Velundra.Engine;

/// <summary>Finds things of all scenes. Names and tags are exact and find only what is active.</summary>
public static class Find
{
    public static SceneObject? Named(string name) => Population.First((thing, wanted) => thing.Name == wanted, name);

    /// <summary>The component on the active object of this name, where both exist.</summary>
    public static T? Named<T>(string name)
        where T : class => Named(name)?.Get<T>();

    public static SceneObject? Tagged(string tag) => Population.First((thing, wanted) => thing.Tag == wanted, tag);

    /// <summary>In the order in which they were made.</summary>
    public static IReadOnlyList<SceneObject> AllTagged(string tag) => [.. Population.Tagged(tag)];

    public static T? First<T>(bool inactive = false)
        where T : class => Population.First<T>(inactive);

    public static IReadOnlyList<T> All<T>(bool inactive = false)
        where T : class
    {
        var found = new List<T>();
        Population.Collect(found, inactive);
        return found;
    }
}
