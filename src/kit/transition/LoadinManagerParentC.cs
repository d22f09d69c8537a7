namespace Velundra.Kit;

/// <summary>The scene "Loading", between the family's side and the children's. It has the shape of the one that comes.</summary>
public sealed class LoadinManagerParentC : Component
{
    private const string NEW_SCENE_NAME = "New Scene";

    public static string sceneToLoadFamily = "";

    protected override void OnCreate() =>
        Screen.Turn(sceneToLoadFamily is NEW_SCENE_NAME or "Parents" ? View.Portrait : View.Landscape);

    protected override void OnStart() => Run(SceneLoader.Load(sceneToLoadFamily));
}
