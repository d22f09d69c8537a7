namespace Velundra.Map;

/// <summary>
/// The first days in the town: decides from what the child has already seen which lesson it gets now, if any, and leads it
/// through the three pictures of the tour: the light that leads to games and gifts, the train, hearts and stars. They come between
/// two tasks, and a tap anywhere leads on. How Zumi is led the child knows by then from the hand beside him.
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

    /// <summary>Whoever only listens sees each picture so long after its words.</summary>
    private const float Looks = 2.5f;

    /// <summary>Who leads Zumi about for so long has better things to do.</summary>
    private const float Stroll = 6;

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

    private bool isFirstVisit;
    private bool isBeforeTask;
    private SceneObject? due;
    private Routine? looking;

    [NotInScene]
    public int currentTrackIndex { get; private set; }

    /// <summary>The child looks at the town from above.</summary>
    public bool IsAbove => ui is { ActiveSelf: false };

    /// <summary>The tour begins, with what is due of it.</summary>
    public void LoadSenario() => Run(BeginTour(due ?? s1));

    public void NextObjectTutorial()
    {
        if (s1 is { ActiveSelf: true })
        {
            Store.Set(FirstStepDone, "1");
            Show(s2);
        }
        else if (s2 is { ActiveSelf: true })
        {
            Show(s3);
        }
    }

    /// <summary>The last picture has been seen: the town is the child's.</summary>
    public void EndTour()
    {
        Stop(looking);
        Store.Set(FirstStepDone, "1");
        loadTutorialisman.Switch(false);
        GiveBack();
    }

    /// <summary>On to the train of games, which shows whoever comes for the first time how it is drawn.</summary>
    public void SomeFunction(string sceneName)
    {
        Stop(looking);
        Store.Set(WayMarks.WentOn, sceneName);
        MapPlayerReturnState.Instance?.Capture(Find.Tagged("Player"));
        managerMapLoadSenatio?.loadMenuIsGame(sceneName);
    }

    /// <summary>To the balloon's journey. Here it stands ready: nobody has to pump it up and pack it first.</summary>
    public void LoadCutScene(string sceneName)
    {
        Store.Set(WayMarks.ToMenu, "1");
        Leave(sceneName);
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
        else if (Store.Has(WayMarks.TourBegun) && !new[] { FirstStepDone, WayMarks.WentOn, WayMarks.MenuShown }.Any(Store.Has))
        {
            managerMapLoadSenatio?.Enabled = false;
            due = s1;
        }
        else if (Store.Has(WayMarks.BackFromMenu) && !Store.Has(ThirdStepShown))
        {
            managerMapLoadSenatio?.Enabled = false;
            due = s3;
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
            // Who has come here once is shown around at another visit, whichever way it came.
            Store.Set(WayMarks.TourBegun, 1);
            managerMapLoadSenatio?.Enabled = false;
            Run(PressButton());
        }
        else if (due is not null)
        {
            isBeforeTask = MapPlayerReturnState.Instance is { HasReturnState: true } back && back.ReturnLocationId == TaskManager.Instance?.ActiveTask?.TargetLocationId;
            Run(AwaitPause());
        }
    }

    /// <summary>The town is shown, Zumi greets, and what the child has earned flies to its place.</summary>
    private static bool IsReceiving =>
        Camera.Main.Get<CameraController_Map>() is { Spam.ActiveSelf: true } || Find.First<MapEntryGreeting>() is { IsGreetingCompleted: false }
        || RewardFlowManager.Instance is { IsRewardActive: true }
        || PlayerDataManager.Instance is { } wallet && wallet.GetCurrentHappiness() - wallet.ShownHappiness >= 1;

    /// <summary>
    /// A task that was begun, a gift, a full heart bar, somebody near who needs help, and the place for which the child leaves the town
    /// come before any lesson. Who waits elsewhere in the town waits on.
    /// </summary>
    private bool IsAwaited =>
        isBeforeTask || TaskGuidanceManager.Targets.Any(house => TownFlow.Instance?.HasGift(house.LocationId) == true)
        || RewardFlyToUIManager.Instance?.heartBarUI is { HasBox: true } || Find.All<SideTaskInteractable>().Any(one => one.IsNear)
        || CategorizedGameSuggestionManager.IsOpen || Scenes.IsOpening || MapPlayerReturnState.Instance is { HasReturnState: true };

    /// <summary>Zumi stands still, but not before a door that is about to open, nor because he sets out for one only now.</summary>
    private static bool IsResting =>
        Find.First<Map_PlayerController>() is not { } zumi || zumi is { IsMovementEnabled: true, Destination: null } && zumi.Get<TownBody>()?.Velocity == Vector2.Zero;

    /// <summary>Between two tasks: the next house is not spoken of yet. Where there is no such moment, the tour waits for another visit.</summary>
    private IEnumerator<Wait> AwaitPause()
    {
        yield return Wait.Frame;
        TaskGuidanceManager.Instance?.Enabled = false;
        yield return Wait.Until(() => !IsReceiving);
        var end = Clock.Now + Stroll;
        // The hand that shows how to lead him comes and goes within this frame.
        yield return Wait.Frame;
        var isPause = false;
        yield return Wait.Until(() => IsAbove || IsAwaited || Clock.Now > end || (isPause = IsResting));
        if (isPause)
        {
            LoadSenario();
            yield break;
        }
        yield return Run(ShowWay());
    }

    /// <summary>The next house is spoken of, but not beside games on offer, nor from above.</summary>
    private IEnumerator<Wait> ShowWay()
    {
        yield return Wait.Until(() => !CategorizedGameSuggestionManager.IsOpen);
        if (!IsAbove)
        {
            TaskGuidanceManager.Instance?.Enabled = true;
        }
    }

    private IEnumerator<Wait> PressButton()
    {
        GB.Switch(false);
        yield return Wait.Seconds(5);
        GB.Switch(true);
        btn?.Push();
    }

    private IEnumerator<Wait> BeginTour(SceneObject? step)
    {
        NoneCamera(false);
        ui.Switch(false);
        Find.First<Map_PlayerController>()?.DisableMovement();
        yield return Wait.Seconds(1);
        yield return Speech.Silence();
        if (IsAwaited)
        {
            GiveBack();
            yield break;
        }
        loadTutorialisman.Switch(true);
        SetPanelDarkAlpha(0.6f);
        Show(step);
    }

    /// <summary>The child leads Zumi again, and is shown the way.</summary>
    private void GiveBack()
    {
        ui.Switch(true);
        NoneCamera(true);
        Find.First<Map_PlayerController>()?.EnableMovement();
        TaskGuidanceManager.Instance?.Enabled = true;
    }

    private void Show(SceneObject? step)
    {
        SceneObject?[] steps = [s1, s2, s3];
        foreach (var one in steps)
        {
            one.Switch(one == step);
        }
        if (step == s3)
        {
            Store.Set(ThirdStepShown, "1");
        }
        Stop(looking);
        looking = Run(LookAt(Array.IndexOf(steps, step)));
    }

    /// <summary>Each picture of the tour has its words.</summary>
    private IEnumerator<Wait> LookAt(int step)
    {
        PlaySpecificTrack(step);
        yield return Wait.Seconds((playSoundClip.ElementAtOrDefault(step)?.Length ?? 0) + Looks);
        if (step == 2)
        {
            EndTour();
        }
        else
        {
            NextObjectTutorial();
        }
    }

    /// <summary>First the way to the train, then that to the next house.</summary>
    private IEnumerator<Wait> PointAtButton()
    {
        btnGameMinigames?.Interactable = false;
        openGameMinigames.Switch(true);
        hand.Switch(true);
        // The town's welcome comes first.
        yield return Wait.Frame;
        TaskGuidanceManager.Instance?.Enabled = false;
        playSound.SayWhenQuiet(playSoundClip.ElementAtOrDefault(GamesWait));
        yield return Wait.Seconds(1);
        btnGameMinigames?.Interactable = true;
        var end = Clock.Now + 11;
        // Who looks at the town from above has a way of its own in mind.
        yield return Wait.Until(() => IsAbove || Clock.Now > end);
        hand.Switch(false);
        openGameMinigames.Switch(false);
        yield return Run(ShowWay());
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
