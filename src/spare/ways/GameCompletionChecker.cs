namespace Velundra.Spare;

/// <summary>Two rows of slides. The second ends with a way out in place of the way on.</summary>
public sealed class GameCompletionChecker : Component
{
    public List<SceneObject> firstGroupObjects = [];
    public List<SceneObject> objectscutScene = [];
    public SceneObject? switchButton;
    public SceneObject? exiteGameObject;
    public string textLoading = "";
    public Animator? animator;

    [NotInScene]
    public int currentFirstIndex { get; private set; }

    [NotInScene]
    public int currentIndexcutScene { get; private set; }

    public void SwitchObjectFirstGroup() => currentFirstIndex = Show(firstGroupObjects, currentFirstIndex + 1);

    public void SwitchObjectcutScene()
    {
        currentIndexcutScene = Show(objectscutScene, currentIndexcutScene + 1);
        if (currentIndexcutScene == objectscutScene.Count - 1)
        {
            switchButton.Switch(false);
            exiteGameObject.Switch(true);
        }
    }

    public void SomeFunction(string sceneName)
    {
        animator?.Trigger("Exit");
        CallLater(
            () =>
            {
                (SceneLoader.sceneToLoad, SceneLoader.textsceneToLoad) = (sceneName, textLoading);
                Scenes.Load("LoadinCutScene");
            },
            0.4f);
    }

    protected override void OnStart()
    {
        Show(firstGroupObjects, 0);
        Show(objectscutScene, 0);
    }

    private static int Show(List<SceneObject> slides, int index)
    {
        index = index < slides.Count ? index : 0;
        for (var i = 0; i < slides.Count; i++)
        {
            slides[i].ActiveSelf = i == index;
        }
        return index;
    }
}
