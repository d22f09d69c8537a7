namespace Velundra.Home;

/// <summary>A thing in the house, and what it opens.</summary>
public sealed class SceneData
{
    /// <summary>A place of the app; without one, the game that says in its catalogue.tsv that this is its thing.</summary>
    public string scene = "";
    public Button? loadButton;
}

/// <summary>The things in Zumi's house: each says its name and opens its game. What leads nowhere yet isn't there.</summary>
public sealed class BuyManagerHome : Component
{
    private const string SceneVisitCountKey = "SceneVisitCount";

    /// <summary>Long enough to hear what most things are called. The last of a name is heard while the picture closes.</summary>
    private const float NameTime = 0.45f, Closing = 0.35f;

    public List<SceneData> scenes = [];
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    /// <summary>The names, in the order of the things.</summary>
    public List<SoundClip> ListudioSource = [];
    public AudioSource? SourceSound;

    private bool isOpening;

    /// <summary>By their numbers; null for a thing that isn't there.</summary>
    [NotInScene]
    public List<GamePurchaseData?> gamePurchaseDataList { get; private set; } = [];

    public static void LogAnalyticsEvent(string eventName, string sceneOrBundle, string userType) =>
        DesignEvents.Send($"BuyManager:{eventName}:{sceneOrBundle}{(userType.Length > 0 ? ":" : "")}{userType}");

    /// <summary>What is played with this thing.</summary>
    public static GamePurchaseData? GameOf(string thing) => Catalogue.Games.FirstOrDefault(game => game.thing == thing);

    public void SaveCurrentScene() => Store.Set(sceneToLoadKey, Scenes.Active.Name);

    /// <summary>One at a time: further touches only hear names.</summary>
    public void HandleButtonClick(int sceneIndex)
    {
        PlaySoundByIndex(sceneIndex);
        if (Enabled && !isOpening && gamePurchaseDataList.ElementAtOrDefault(sceneIndex) is { } game)
        {
            LogAnalyticsEvent("SceneButtonClicked", game.sceneFileName, "Plus");
            Run(OpenSoon(game, scenes[sceneIndex].loadButton!.Object, ListudioSource.ElementAtOrDefault(sceneIndex)));
        }
    }

    public void LoadSceneWithDownloadCheck(GamePurchaseData data)
    {
        SaveCurrentScene();
        if (Find.First<SceneManagerCustom>() is { } launcher)
        {
            launcher.OnPurchaseButtonClick(data);
        }
        else
        {
            Scenes.Load(data.nameScene);
        }
    }

    public void PlaySoundByIndex(int index)
    {
        if (index < 0 || index >= ListudioSource.Count)
        {
            Log.Warn($"The house has no name {index}");
            return;
        }
        if (Enabled)
        {
            SourceSound?.Play(ListudioSource[index]);
        }
        else
        {
            // On the first visit nothing opens yet, and Zumi is telling what does.
            SourceSound.SayName(ListudioSource[index], isAnswer: true);
        }
    }

    /// <summary>Before it is first seen.</summary>
    protected override void OnCreate()
    {
        gamePurchaseDataList = scenes.ConvertAll(thing => thing.scene.Length > 0 ? Of(thing.scene) : GameOf(thing.loadButton!.Object.Name));
        for (var i = 0; i < scenes.Count; i++)
        {
            scenes[i].loadButton?.Object.ActiveSelf = gamePurchaseDataList[i] is not null;
        }
    }

    protected override void OnStart()
    {
        Bundle.UnmountAll();
        var visits = SceneVisitCountKey + Scenes.Active.Name;
        Store.Set(visits, Store.Int(visits) + 1);
        for (var i = 0; i < scenes.Count; i++)
        {
            var number = i;
            scenes[i].loadButton?.Clicked += () => HandleButtonClick(number);
        }
        SaveCurrentScene();
    }

    /// <summary>Rooms and halls of the app are not in the catalogue.</summary>
    private static GamePurchaseData? Of(string scene) =>
        Catalogue.Of(scene) is { } game ? game.CanOpen ? game : null
        : Scenes.CanLoad(scene) ? new GamePurchaseData { nameScene = scene }
        : null;

    private IEnumerator<Wait> OpenSoon(GamePurchaseData game, SceneObject thing, SoundClip? name)
    {
        isOpening = true;
        thing.Hop();
        yield return Wait.Seconds(Math.Max(NameTime, (name?.Length ?? 0) - Closing));
        Find.First<SceneManagerCustom>()?.focus = thing;
        LoadSceneWithDownloadCheck(game);
        yield return Wait.Frame;
        if (Find.First<SceneManagerCustom>() is { } launcher)
        {
            yield return Wait.Until(() => launcher is { IsOpening: false, IsCovered: false });
        }
        isOpening = false;
    }
}
