namespace Velundra.Kit;

/// <summary>
/// For a scene that can't be opened from where no launcher stands: Zumi says so, and the child is where it can choose
/// something else. Whatever waited there for the other scene begins anew.
/// </summary>
public static class KindWord
{
    private const float Said = 8;

    private static string tried = "";

    /// <summary>To be called when the game has begun.</summary>
    public static void Listen()
    {
        tried = "";
        Scenes.Failed += Comfort;
    }

    private static void Comfort(string scene)
    {
        if (Find.First<SceneManagerCustom>() is not null)
        {
            // It has words of its own.
            return;
        }
        var voice = new SceneObject("KindWord");
        Scenes.Keep(voice);
        voice.Add<AudioSource>().Play(Content.Sound("launch/broken"));
        voice.Destroy(Said);
        // The way back may be broken as well.
        if (scene != tried && scene != Scenes.Active.Name)
        {
            tried = scene;
            if (ReturnProtocol.IsHub(Scenes.Active.Name))
            {
                Scenes.Load(Scenes.Active.Name);
            }
            else
            {
                ReturnProtocol.LoadSavedScene();
            }
        }
    }
}
