namespace Velundra.Map;

/// <summary>The yard of the police station: clouds open before whoever comes from the town, and who plays here for long is creative.</summary>
public sealed class ManagerPolic : Component
{
    private const string CreativeScenes = "Creative";

    /// <summary>Shows and hides something, and the way out.</summary>
    public Button? btn;
    public Button? exit;
    public SceneObject? dod;
    public Animator? animator;
    public SceneObject? Cload;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;
    public float timeNeeded = 300;

    private float timeSpent;
    private bool hasMedalPart;
    private string cameFrom = "";

    public void LoadSavedScene()
    {
        var isFromTown = cameFrom is "Map" or "ButtonMap";
        Cload?.ActiveSelf = isFromTown;
        if (isFromTown)
        {
            animator?.Trigger("ExiteCload3");
        }
    }

    public void ToggleGameObject() => dod?.ActiveSelf = !dod.ActiveSelf;

    /// <summary>Back to the town that the child came from.</summary>
    public void loadScen() => Scenes.Load(cameFrom == "Map" ? "Map" : "ButtonMap");

    protected override void OnStart()
    {
        cameFrom = Store.Text(sceneToLoadKey);
        LoadSavedScene();
        btn?.Clicked += ToggleGameObject;
        exit?.Clicked += loadScen;
    }

    protected override void OnFrame()
    {
        if (hasMedalPart)
        {
            return;
        }
        timeSpent += Clock.Delta;
        if (timeSpent >= timeNeeded)
        {
            hasMedalPart = true;
            Badges.Add(CreativeScenes, Scenes.Active.Name);
        }
    }
}
