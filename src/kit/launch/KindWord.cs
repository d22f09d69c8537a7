namespace Velundra.Kit;

/// <summary>
/// For a scene that can't be opened: Zumi says so, and the child is where it can choose something else. The launcher sees to
/// its own games; for all others, what waited for the new scene begins anew.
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
        if (Find.First<SceneManagerCustom>() is { IsOpening: true } launcher)
        {
            launcher.TellBroken();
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
