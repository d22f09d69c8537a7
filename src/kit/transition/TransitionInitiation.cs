namespace Velundra.Kit;

/// <summary>Leaves a scene behind a curtain.</summary>
public static class TransitionInitiation
{
    /// <param name="t">The curtain, switched off until then.</param>
    /// <param name="initialWDuration">Seconds before it comes.</param>
    /// <param name="wDuration">Seconds that it is seen before the scene changes.</param>
    /// <param name="sceneName">The next scene.</param>
    public static IEnumerator<Wait> initiate(SceneObject t, float initialWDuration, float wDuration, string sceneName)
    {
        yield return Wait.Seconds(initialWDuration);
        t.ActiveSelf = true;
        yield return Wait.Seconds(wDuration);
        Scenes.Load(sceneName == "_CategoryORS" && !Scenes.CanLoad(sceneName) ? "Category" : sceneName);
    }
}
