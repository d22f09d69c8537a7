namespace Velundra.Kit;

/// <summary>Leaves a scene behind a curtain.</summary>
public static class TransitionInitiation
{
    /// <param name="t">The curtain, switched off until then. A <see cref="SceneCurtain"/> closes at the very end, and opens on the next scene.</param>
    /// <param name="initialWDuration">Seconds before it comes.</param>
    /// <param name="wDuration">Seconds that it is seen before the scene changes.</param>
    /// <param name="sceneName">The next scene.</param>
    public static IEnumerator<Wait> initiate(SceneObject t, float initialWDuration, float wDuration, string sceneName)
    {
        var next = sceneName == "_CategoryORS" && !Scenes.CanLoad(sceneName) ? "Category" : sceneName;
        yield return Wait.Seconds(initialWDuration);
        var curtain = t.Get<SceneCurtain>();
        t.ActiveSelf = curtain is null;
        yield return Wait.Seconds(wDuration);
        if (curtain is null)
        {
            Scenes.Load(next);
        }
        else
        {
            curtain.Close(null, () =>
            {
                Scenes.Load(next);
                return true;
            });
        }
    }
}
