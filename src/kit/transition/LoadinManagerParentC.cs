namespace Velundra.Kit;

/// <summary>The scene "Loading", between the family's side and the children's. It has the shape of the one that comes.</summary>
public sealed class LoadinManagerParentC : Component
{
    public static string sceneToLoadFamily = "";

    public static void LeadTo(string scene)
    {
        sceneToLoadFamily = DataFilm.Choose(scene);
        Scenes.Load("Loading");
    }

    protected override void OnCreate() => Screen.Turn(Scenes.ViewOf(sceneToLoadFamily));

    protected override void OnStart() => Run(SceneLoader.Load(sceneToLoadFamily));
}
