namespace Velundra.Spare;

/// <summary>A button that opens one scene.</summary>
public sealed class SceneLoaderTest : Component
{
    public string SceneName = "";

    public void SceneLoader() => Scenes.Load(SceneName);
}
