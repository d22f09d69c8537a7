namespace Velundra.Engine;

/// <summary>
/// Builds the scene that will open next while the present one is still played, a few objects in each frame. Nothing of it
/// lives before it opens, but its pictures are being decoded meanwhile.
/// </summary>
internal static class SceneAhead
{
    /// <summary>Counted, not timed: a game that is played again with the same luck meets the same frames.</summary>
    private const int ObjectsInFrame = 24;

    private static SceneReader? reader;

    public static void Begin(string scene)
    {
        if (reader?.Scene.Name != scene)
        {
            reader = new SceneReader(scene);
            Pictures.BeginAhead();
        }
    }

    /// <summary>Content has changed, or another game begins: what was built may no longer be right.</summary>
    public static void Drop() => reader = null;

    public static void Frame()
    {
        for (var made = 0; made < ObjectsInFrame && reader is { IsComplete: false };)
        {
            made += Build(reader);
        }
    }

    /// <summary>As much of the scene as there is; null where nobody expected it.</summary>
    public static SceneReader? Take(string scene)
    {
        var built = reader;
        reader = null;
        return built?.Scene.Name == scene && built.FitsWindow ? built : null;
    }

    /// <summary>Whatever the new objects ask, their own scene answers, as if it were open.</summary>
    private static int Build(SceneReader reader)
    {
        var (here, before) = (Content.Here, reader.Objects.Count);
        (Population.Coming, Pictures.IsAhead) = (reader.Objects, true);
        Scenes.Within(reader.Scene, reader.Next);
        (Population.Coming, Pictures.IsAhead, Content.Here) = (null, false, here);
        return reader.Objects.Count - before + 1;
    }
}
