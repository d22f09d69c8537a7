namespace Velundra.Engine;

/// <summary>
/// A scene while it is put together. Whatever that makes, and asks meanwhile, meets its own scene as if it were open; on all
/// other threads the one that plays goes on.
/// </summary>
internal sealed class SceneBuild(Scene scene)
{
    [ThreadStatic]
    private static SceneBuild? now;

    /// <summary>What this thread is building, if anything.</summary>
    public static SceneBuild? Now => now;

    public Scene Scene { get; } = scene;

    /// <summary>All that was made, in that order. It doesn't exist for anybody until the scene opens.</summary>
    public List<SceneObject> Objects { get; } = [];

    /// <summary>Templates and what begins switched off are being read: their pictures would only hold up the others.</summary>
    public bool IsHidden { get; set; }

    public void Do(Action work)
    {
        var before = now;
        now = this;
        try
        {
            work();
        }
        finally
        {
            now = before;
        }
    }
}
