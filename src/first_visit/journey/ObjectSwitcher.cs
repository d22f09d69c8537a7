namespace Velundra.FirstVisit.Journey;

/// <summary>
/// The balloon is made ready on a meadow, one picture after the other: a paw to clap, a sleeping balloon, a pump, three things for
/// the basket, three knots. The last knot sets it free, and the story begins.
/// </summary>
public sealed class ObjectSwitcher : Component
{
    private const int ThingsOfTask = 3;
    private static readonly Color Done = new(0.6509804f, 0.6509804f, 0.6509804f);

    /// <summary>The panels in their order; <see cref="panels"/> tells what is said on each.</summary>
    public List<SceneObject> objects = [];

    /// <summary>"Exit" before a change, "Login" after it.</summary>
    public Animator animator = null!;
    public SceneObject? allPanel;
    public List<Button> buttonsp3 = [];
    public List<Button> buttonsp4 = [];

    /// <summary>Shown while the story gets ready, and hidden by then.</summary>
    public SceneObject? textload;
    public SceneObject? textloadFASLE;
    public string textLaodingCut = "";
    public CutsceneHandler cutsceneHandler = null!;
    public ManagerUiAnime? managerUiAnime;
    public AudioSource? ClickBtn;
    public AudioSource? PlayWellcomVelundra;

    /// <summary>What it does is done where the panels are skipped.</summary>
    public Button? myButton;
    public List<PanelTalk> panels = [];
    public AudioSource voice = null!;

    private readonly HashSet<Button> clickedButtonsP3 = [];
    private readonly HashSet<Button> clickedButtonsP4 = [];
    private readonly Patience patience = new(6);
    private bool isOver;

    [NotInScene]
    public int currentIndex { get; private set; }

    [NotInScene]
    public bool canSwitch { get; private set; } = true;

    public void StartSwitching()
    {
        if (canSwitch && !isOver)
        {
            ClickBtn?.Play();
            canSwitch = false;
            animator.Trigger("Exit");
            Run(SwitchAfterDelay(0.5f));
        }
    }

    /// <summary>The story begins.</summary>
    public void btnstart()
    {
        if (!isOver)
        {
            isOver = true;
            TellHand();
            animator.Trigger("Exit");
            Run(Open());
        }
    }

    public void SomeFunction(string sceneName)
    {
        animator.Trigger("Exit");
        CallLater(
            () =>
            {
                Store.Set(WayMarks.TourBegun, 1);
                (SceneLoader.sceneToLoad, SceneLoader.textsceneToLoad) = (sceneName, textLaodingCut);
                Scenes.Load("LoadinCutScene");
            },
            0.9f);
    }

    protected override void OnStart()
    {
        foreach (var button in buttonsp3)
        {
            button.Clicked += () => OnButtonClicked(button, clickedButtonsP3);
        }
        foreach (var button in buttonsp4)
        {
            button.Clicked += () => OnButtonClicked4(button, clickedButtonsP4);
        }
        Show(0);
        if (Store.Has(WayMarks.FirstSettings))
        {
            allPanel.Switch(true);
            StartSwitching();
        }
        if (Store.Has(WayMarks.ToMenu) || Store.Has(WayMarks.FirstSettingsTold))
        {
            isOver = true;
            allPanel.Switch(false);
            myButton?.Push();
            return;
        }
        if (!Store.Has(WayMarks.WantsTour))
        {
            PlayWellcomVelundra?.Play();
        }
    }

    protected override void OnFrame()
    {
        if (isOver || !canSwitch || !patience.IsOver())
        {
            return;
        }
        voice.Play(panels.ElementAtOrDefault(currentIndex)?.again);
        if (Next() is { } thing)
        {
            HandTutorial.Here?.Show(thing);
        }
    }

    private SceneObject? Next() => currentIndex switch
    {
        3 => buttonsp3.Find(button => !clickedButtonsP3.Contains(button))?.Object,
        4 => buttonsp4.Find(button => !clickedButtonsP4.Contains(button))?.Object,
        _ => panels.ElementAtOrDefault(currentIndex)?.button,
    };

    private void OnButtonClicked(Button button, HashSet<Button> clicked)
    {
        if (Take(button, clicked))
        {
            CallLater(WIN, 1.5f);
        }
    }

    private void OnButtonClicked4(Button button, HashSet<Button> clicked)
    {
        if (Take(button, clicked))
        {
            CallLater(btnstart, 1.5f);
        }
    }

    private void WIN()
    {
        Store.Set(WayMarks.HasFlown, 1);
        StartSwitching();
    }

    /// <returns>Whether it was the last of the three.</returns>
    private bool Take(Button button, HashSet<Button> clicked)
    {
        if (!clicked.Add(button))
        {
            return false;
        }
        ClickBtn?.Play();
        button.Get<ImageView>()?.Color = Done;
        button.Get<TaskThing>()?.Do(clicked.Count);
        TellHand();
        return clicked.Count == ThingsOfTask;
    }

    private IEnumerator<Wait> SwitchAfterDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        Show((currentIndex + 1) % Math.Max(1, objects.Count));
        animator.Trigger("Login");
        if (!isOver)
        {
            voice.Play(panels.ElementAtOrDefault(currentIndex)?.says);
        }
        yield return Wait.Seconds(0.5f);
        canSwitch = true;
    }

    private IEnumerator<Wait> Open()
    {
        textload.Switch(true);
        yield return Wait.Seconds(1.3f);
        cutsceneHandler.GoBackSenarioe();
        managerUiAnime?.PlayAnimation(1);
        managerUiAnime?.PlayAnimation(0);
        yield return Wait.Seconds(1.3f);
        textloadFASLE.Switch(false);
        yield return Wait.Seconds(0.5f);
        allPanel.Switch(false);
    }

    private void Show(int index)
    {
        currentIndex = index;
        for (var i = 0; i < objects.Count; i++)
        {
            objects[i].ActiveSelf = i == index;
        }
        TellHand();
    }

    /// <summary>Whoever taps about is shown the present thing, not the last one, where only sky is left.</summary>
    private void TellHand()
    {
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(isOver ? null : Next());
    }
}

/// <summary>What is said on a panel, again after a while, and what the hand shows then.</summary>
public sealed class PanelTalk
{
    public SoundClip? says;
    public SoundClip? again;
    public SceneObject? button;
}
