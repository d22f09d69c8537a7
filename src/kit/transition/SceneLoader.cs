namespace Velundra.Kit;

/// <summary>
/// A moment of rest between two scenes. Set <see cref="sceneToLoad"/> and perhaps a caption, then load "Loader 1" or
/// "LoadinCutScene".
/// </summary>
public sealed class SceneLoader : Component
{
    public static string sceneToLoad = "";
    public static string textsceneToLoad = "";

    public Label? myText;

    protected override void OnCreate()
    {
        if (myText is not null)
        {
            myText.Text = textsceneToLoad;
            // Only a caption needs the sign that it stands on.
            myText.Object.Parent!.ActiveSelf = textsceneToLoad.Length > 0;
        }
        // Whoever comes next may have nothing to say.
        textsceneToLoad = "";
    }

    protected override void OnStart() => Run(Load(sceneToLoad));

    /// <summary>Nobody stays between two scenes for ever: where the next one does not exist, the way leads home.</summary>
    internal static IEnumerator<Wait> Load(string scene)
    {
        Scenes.Expect(scene);
        yield return Wait.Seconds(1);
        if (Scenes.CanLoad(scene))
        {
            Scenes.LoadInBackground(scene).Allow = true;
            yield break;
        }
        Log.Warn($"There is no scene {scene} to go on to");
        ReturnProtocol.LoadDefaultCategoryScene();
    }
}
