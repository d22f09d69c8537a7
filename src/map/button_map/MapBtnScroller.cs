namespace Velundra.Map;

#pragma warning disable CS8981 // Scenes know one of these by such a name.

/// <summary>Tells a tap from a drag that only began on its object.</summary>
public sealed class fishtest : Component
{
    private const float QuickMove = 7;

    /// <summary>A slow finger that comes so far is dragging as well.</summary>
    private const float WholeWay = 60;

    private Vector2 start;

    /// <summary>The finger has stayed where it came down.</summary>
    [NotInScene]
    public bool canLoad { get; private set; }

    protected override void OnPress(Touch touch) => (canLoad, start) = (true, touch.Screen);

    protected override void OnDrag(Touch touch) => canLoad &= Math.Abs(touch.Delta.X) <= QuickMove && Vector2.Distance(start, touch.Screen) < WholeWay;
}

/// <summary>
/// A place of a map with buttons: it hops, says its name and, touched without being dragged, opens its scene behind clouds.
/// Where that scene is missing, the place still answers.
/// </summary>
public sealed class MapBtnScroller : Component
{
    private const string ComingSoon = "ComingSoon";
    private const string PhotoBooth = "shotPlayer";
    private const string PolicePlace = "MapPolice";

    /// <summary>A scene, "ComingSoon" or "shotPlayer".</summary>
    public string sceneName = ComingSoon;

    /// <summary>As long as there is no such scene.</summary>
    public string otherwise = ComingSoon;
    public ManagerSoundAllProject? managerSoundAllProject;
    public int numberMuisc;

    /// <summary>The name of the place.</summary>
    public SoundClip? voice;

    /// <summary>For a place that opens nothing yet.</summary>
    public SoundClip? soon;

    /// <summary>The clouds that close before the view.</summary>
    public Animator? cloud;

    /// <summary>What "shotPlayer" opens.</summary>
    public GamePurchaseData? gamePurchaseData;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    private const float LongestName = 1.5f;

    private static bool clickSpam;

    private fishtest drag = null!;

    /// <summary>What a tap opens now.</summary>
    private string Goal => Exists(sceneName) ? sceneName : Exists(otherwise) ? otherwise : ComingSoon;

    public bool IsOpen => Goal != ComingSoon;

    public void SaveCurrentScene() => Store.Set(sceneToLoadKey, Scenes.Active.Name);

    protected override void OnCreate()
    {
        drag = Get<fishtest>() ?? Object.Add<fishtest>();
        clickSpam = false;
    }

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.07f);
        GameSounds.Narrator.Remark(voice);
    }

    protected override void OnRelease(Touch touch)
    {
        if (!drag.canLoad || clickSpam)
        {
            return;
        }
        DesignEvents.Send($"MapButtonClick:{sceneName}");
        managerSoundAllProject?.playSoundInProject(numberMuisc);
        switch (Goal)
        {
            case ComingSoon:
                GameSounds.Narrator.SayWhenQuiet(soon);
                break;
            case PhotoBooth:
                SaveCurrentScene();
                Find.First<SceneManagerCustom>()?.OnPurchaseButtonClick(gamePurchaseData!);
                break;
            case var scene:
                SaveCurrentScene();
                // One place at a time.
                clickSpam = true;
                Run(Open(scene));
                break;
        }
    }

    private bool Exists(string scene) => scene == PhotoBooth ? gamePurchaseData is { CanOpen: true } : scene != ComingSoon && Scenes.CanLoad(scene);

    private IEnumerator<Wait> Open(string scene)
    {
        cloud?.Trigger("Login");
        if (scene == "MenuMiniGames" && !Store.Has(WayMarks.MenuOpened))
        {
            Store.Set(WayMarks.MenuOpened, "1");
        }
        yield return Wait.Seconds(scene == PolicePlace ? 1.5f : 1);
        // Behind the clouds the place still tells its name.
        yield return Speech.Silence(LongestName);
        SceneLoader.sceneToLoad = scene;
        Scenes.Load("LoadinCutScene");
    }
}
