namespace Velundra.Spare;

/// <summary>What buttons do that lead from one scene to another.</summary>
public sealed class LoadSceneButton : Component
{
    private static readonly string[] AlsoAllowed = ["HomeLibrery 1", "Map"];

    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    /// <summary>With a moment of rest between.</summary>
    public void LoadScene(string sceneName)
    {
        SceneLoader.sceneToLoad = sceneName;
        Scenes.Load("Loader 1");
    }

    public void test(string bg)
    {
        // It goes back to here; see ScrollbarController.loadScne.
        if (Scenes.Says(bg, "leftFor") != "")
        {
            Store.Set(WayMarks.PreviousScene, Scenes.Active.Name);
        }
        Scenes.Load(bg);
    }

    public void scenemananger(string st) => Scenes.Load(st);

    public void LoadSavedScene()
    {
        if (Store.Has(sceneToLoadKey))
        {
            Scenes.Load(Store.Text(sceneToLoadKey));
            return;
        }
        Log.Warn($"Nothing is stored under {sceneToLoadKey}");
        ReturnProtocol.LoadDefaultCategoryScene();
    }

    /// <summary>Never to where the child is already, to another game or to nowhere.</summary>
    public void LoadSavedSceneNew()
    {
        var scene = Store.Text(sceneToLoadKey);
        if (scene != Scenes.Active.Name
            && (ReturnProtocol.IsHub(scene) || AlsoAllowed.Contains(scene))
            && Scenes.CanLoad(scene))
        {
            Scenes.Load(scene);
        }
        else
        {
            ReturnProtocol.LoadDefaultCategoryScene();
        }
    }
}
