/*
 * Adds up frame time in one shared instance, read through Seconds; counting begins with the first
 * scene load after creation, and each load decides whether it goes on.
 */
namespace Velundra.Kit;

/// <summary>Counts how long the child has been in this game.</summary>
[InBundles]
public sealed class TimeSpentManager : Component
{
    [NotInScene]
    public static TimeSpentManager? Instance { get; private set; }

    [NotInScene]
    public float timeSpent { get; private set; }

    [NotInScene]
    public bool counting { get; private set; }

    /// <summary>In the present game; 0 where nobody counts.</summary>
    public static float Seconds => Instance.Exists() ? Instance!.timeSpent : 0;

    protected override void OnCreate()
    {
        if (Instance.Exists() && Instance != this)
        {
            // A surplus one goes before it subscribes, and its OnDestroy leaves Instance to the
            // first.
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Loaded += Begin;
    }

    protected override void OnFrame()
    {
        if (counting)
        {
            timeSpent += Clock.Delta;
        }
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= Begin;
        if (Instance == this)
        {
            Instance = null;
        }
    }

    private void Begin(Scene scene)
    {
        // Only "_CategoryORS" stops the count and clears it; after 40 seconds, any other scene
        // goes on from 40.
        counting = scene.Name != "_CategoryORS";
        timeSpent = counting ? timeSpent : 0;
    }
}
