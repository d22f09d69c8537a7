namespace Velundra.Map;

/// <summary>
/// The first days in the town: decides from what the child has already seen which lesson it gets now, if any, and leads it
/// through the three pictures of the tour.
/// </summary>
public sealed class ManagerTutorialisman : Component
{
    private const string MapSceneLoaded = "MapSceneLoaded";
    private const string FirstStepDone = "Onesetactive";
    private const string ThirdStepShown = "treesetactive";
    private const string FilmFollowed = "endGameCompletedCutScene";
    private const string PointedAtGames = "LoadTutorialSofaExit";

    /// <summary>After the words of the three pictures.</summary>
    private const int GamesWait = 3;

    public SceneObject? loadTutorialisman;
    public ImageView? paneldark;
    public SceneObject? s1;
    public SceneObject? s2;
    public SceneObject? s3;
    public SceneObject? tutorialCutScene;
    public SceneObject? openGameMinigames;
    public SceneObject? hand;
    public SceneObject? ui;
    public Button? btnGameMinigames;
    public Animator? cloud;
    public Component? smoothCameraDrag;
    public AudioSource? playSound;
    public List<SoundClip> playSoundClip = [];
    public ManagerMapLoadSenatio? managerMapLoadSenatio;
    public string textLaodingCut = "";
    public SceneObject? clud;

    /// <summary>What the town presses itself on the very first visit, when <see cref="GB"/> has come.</summary>
    public Button? btn;
    public SceneObject? GB;
    public SceneObject? isNullMenu;

    private bool isFirstVisit;

    [NotInScene]
    public int currentTrackIndex { get; private set; }

    public void LoadSenario() => Run(BeginTour());

    public void NextObjectTutorial()
    {
        if (s1 is { ActiveSelf: true })
        {
            Show(s2);
            Store.Set(FirstStepDone, "1");
        }
        else if (s2 is { ActiveSelf: true })
        {
            Show(s3);
        }
        Speak();
    }

    /// <summary>The last picture has been seen: the town is the child's.</summary>
    public void EndTour()
    {
        Store.Set(FirstStepDone, "1");
        loadTutorialisman.Switch(false);
        ui.Switch(true);
        NoneCamera(true);
        Find.First<Map_PlayerController>()?.EnableMovement();
    }

    public void SomeFunction(string sceneName)
    {
        Store.Set(WayMarks.WentOn, sceneName);
        Leave(sceneName);
    }

    public void LoadCutScene(string sceneName)
    {
        var isSetUp = Store.Has(WayMarks.FirstSettings);
        Store.Set(WayMarks.ToMenu, "1");
        if (isSetUp)
        {
            isNullMenu.Switch(false);
        }
        else
        {
            Leave("CutScene");
        }
    }

    public void SaveSkipTutorialisman(int skip) => Store.Set("SkipTutorialisman", skip);

    public void NoneCamera(bool trueAndFalse) => smoothCameraDrag?.Enabled = trueAndFalse;

    public void PlaySpecificTrack(int trackIndex)
    {
        if (trackIndex >= 0 && trackIndex < playSoundClip.Count)
        {
            currentTrackIndex = trackIndex;
            playSound?.Play(playSoundClip[trackIndex]);
        }
    }

    public void SetPanelDarkAlpha(float alpha) => paneldark?.Alpha = alpha;

    protected override void OnCreate()
    {
        isFirstVisit = Store.Int(MapSceneLoaded) == 0;
        if (isFirstVisit)
        {
            return;
        }
        clud.Switch(true);
        if (Store.Has(WayMarks.FilmSeen) && !Store.Has(FilmFollowed))
        {
            NoneCamera(false);
            tutorialCutScene.Switch(true);
            loadTutorialisman.Switch(false);
            Store.Set(FilmFollowed, "1");
        }
        else if (Store.Has(WayMarks.TourBegun) && !new[] { FirstStepDone, WayMarks.WentOn, WayMarks.MenuShown, WayMarks.ToMenu }.Any(Store.Has))
        {
            managerMapLoadSenatio?.Enabled = false;
            LoadSenario();
        }
        else if (Store.Has(WayMarks.BackFromMenu) && !Store.Has(ThirdStepShown))
        {
            managerMapLoadSenatio?.Enabled = false;
            Store.Set(ThirdStepShown, "1");
            OpenTour(s3);
        }
        else if (Store.Has(WayMarks.PointAtGames) && !Store.Has(PointedAtGames))
        {
            managerMapLoadSenatio?.Enabled = false;
            Store.Set(PointedAtGames, "1");
            Run(PointAtButton());
        }
    }

    protected override void OnStart()
    {
        if (isFirstVisit)
        {
            Store.Set(MapSceneLoaded, 1);
            managerMapLoadSenatio?.Enabled = false;
            Run(PressButton());
        }
    }

    private IEnumerator<Wait> PressButton()
    {
        GB.Switch(false);
        yield return Wait.Seconds(5);
        GB.Switch(true);
        btn?.Push();
    }

    private IEnumerator<Wait> BeginTour()
    {
        NoneCamera(false);
        ui.Switch(false);
        yield return Wait.Seconds(1);
        OpenTour(s1);
    }

    private void OpenTour(SceneObject? step)
    {
        loadTutorialisman.Switch(true);
        ui.Switch(false);
        NoneCamera(false);
        SetPanelDarkAlpha(0.6f);
        Show(step);
        Speak();
    }

    private void Show(SceneObject? step)
    {
        foreach (var one in (SceneObject?[])[s1, s2, s3])
        {
            one.Switch(one == step);
        }
    }

    /// <summary>Each picture of the tour has its words.</summary>
    private void Speak() => PlaySpecificTrack(s1 is { ActiveSelf: true } ? 0 : s2 is { ActiveSelf: true } ? 1 : 2);

    private IEnumerator<Wait> PointAtButton()
    {
        btnGameMinigames?.Interactable = false;
        openGameMinigames.Switch(true);
        hand.Switch(true);
        // The town's welcome comes first.
        yield return Wait.Frame;
        playSound.SayWhenQuiet(playSoundClip.ElementAtOrDefault(GamesWait));
        yield return Wait.Seconds(1);
        btnGameMinigames?.Interactable = true;
        yield return Wait.Seconds(11);
        hand.Switch(false);
        openGameMinigames.Switch(false);
    }

    private void Leave(string scene)
    {
        cloud?.Trigger("Login");
        Run(TownExit.Through(scene, textLaodingCut));
    }
}

internal static class TownExit
{
    /// <summary>Through the loading scene to another one.</summary>
    public static IEnumerator<Wait> Through(string scene, string caption)
    {
        yield return Wait.Seconds(1);
        (SceneLoader.sceneToLoad, SceneLoader.textsceneToLoad) = (scene, caption);
        Scenes.Load("LoadinCutScene");
    }
}
