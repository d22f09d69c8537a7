/*
 * Greets the child, ties each day's button to its exercise and keeps the time that earns a part of
 * a medal. OnStart joins the player's events to the film's methods before any button can start
 * one, and OnFrame then drives the film, the change of day, the hints and the clock. A tap goes
 * through OnDay, which begins today's film or only speaks. Two flags with timers keep quick taps
 * from being answered twice.
 */
namespace Velundra.Gym;

/// <summary>One exercise for each day of the week. The film holds now and then, so that the child can join in, and lights a star each time.</summary>
public sealed partial class GymManager : Component, INaturalStop
{
    private const string Executed = "Executed-gym";
    /// <summary>
    /// Holds the weekday's name, such as "Monday", and no date.
    /// </summary>
    private const string LastDate = "LastDate";
    private const string BestAthlete = "BestAthlete";
    private const float Dimmed = 0.4f;
    private const float SecondTap = 5;

    /// <summary>What the narrator says, by its number.</summary>
    private const int Introduction = 0, AskExit = 1, FirstGreeting = 2, Greetings = 4, Begins = 6, Praise = 7, WeekIsBack = 8, OtherDay = 9, Stands = 11;

    /// <summary>
    /// Compared with timeSpent, which also grows while the week's buttons are up, not only during a
    /// film.
    /// </summary>
    public float timeNeeded = 180;
    public List<Scenario> scenarios = [];
    public Slider sliderscore = null!;
    public FilmPlayer player = null!;
    public List<StarObject> stars = [];

    /// <summary>Lets a held film go on.</summary>
    public Button contonew = null!;
    public Button? exit;

    /// <summary>Grows while a film is on.</summary>
    public SceneObject handscale = null!;
    public float targetScale = 1.2652f;
    public SceneObject videoPanel = null!;
    public SceneObject buttionPanel = null!;
    public Element tr = null!;
    public Element lr = null!;
    public List<SoundClip> listSound = [];
    public AudioSource audioSource = null!;
    public AudioSource? WinSound;
    public AudioSource? staridk;

    /// <summary>Today's film can't be played.</summary>
    public SceneObject? noInternetWarning;
    public AudioSource? music;
    /// <summary>
    /// A key and not a scene's name: the store and ReturnProtocol look the scene up by it.
    /// </summary>
    public string sceneToLoadKey = ReturnProtocol.SavedScene;
    public ParticleSystem? Particlreward;
    public ParticleSystem? StarLevel;

    /// <summary>The other days' buttons answer.</summary>
    private bool isButtonClickable = true;

    /// <summary>Today's button answers.</summary>
    private bool isButtonClickabletimer = true;
    private bool isClickedOnce;
    private readonly Patience patience = new(9);
    private string shownDay = "";

    /// <summary>
    /// Read from Badges at the start and handed back in OnDestroy, so the count goes on from visit
    /// to visit.
    /// </summary>
    [NotInScene]
    public float timeSpent { get; private set; }

    [NotInScene]
    public bool hasMedalPart { get; set; }

    /// <summary>Who waits is told what to touch: the exercise of the day, or the button with which the film goes on.</summary>
    public SoundClip? askDay;
    public SoundClip? askGoOn;

    public bool IsUnderWay => videoPanel.ActiveSelf;

    /// <summary>
    /// Worked out anew at each reading, so it changes at midnight. The name of an enum value is
    /// English in any language setting, and the buttons must be named to match.
    /// </summary>
    private static string Today => Clock.Time.DayOfWeek.ToString();

    public void ExecuteOnce()
    {
        if (Store.Int(Executed) != 0)
        {
            Say(FirstGreeting + Deck.Draw("Gym.greetings", Greetings));
            return;
        }
        Say(Introduction);
        Store.Set(Executed, 1);
    }

    public void StartScenario()
    {
        // Each call adds one more handler to each button, so this may run only once; after a
        // second run a single tap would call OnDay twice.
        foreach (var scenario in scenarios)
        {
            scenario.DayButton?.Clicked += () => OnDay(scenario, scenario.DayButton);
        }
        ActivateDays();
    }

    /// <summary>Says a line; when it is said, the film can go on.</summary>
    public void PlaySoundAndActivateButton(int soundIndex)
    {
        // A number outside the list says nothing, and then the button is not offered either.
        if (Say(soundIndex))
        {
            Run(OfferWhenQuiet());
        }
    }

    /// <summary>The other days rest for a moment.</summary>
    public void OnButtonClick()
    {
        if (isButtonClickable && Sounds.Said is null)
        {
            // The same flag that OnOtherDay uses, so the other days keep silent meanwhile; today's
            // button has its own and still answers.
            isButtonClickable = false;
            CallLater(ReleaseOtherDays, 3);
        }
    }

    /// <summary>The first tap asks whether it is meant.</summary>
    public void ExitWithDoubleClick(string sceneName)
    {
        // Only the latest tap's timer may count. A second tap within 5 seconds leaves; after that
        // ForgetTap has cleared the flag, and the next tap asks again.
        CancelCalls(ForgetTap);
        if (isClickedOnce)
        {
            isClickedOnce = false;
            LoadSavedScene();
            return;
        }
        isClickedOnce = true;
        Say(AskExit);
        CallLater(ForgetTap, SecondTap);
    }

    public void LoadSavedScene()
    {
        StarloomAnalytics.TrackGameCompleted();
        ReturnProtocol.LoadSavedScene(sceneToLoadKey);
    }

    protected override void OnStart()
    {
        exit?.Clicked += () => ExitWithDoubleClick(Store.Text(sceneToLoadKey));
        contonew.Clicked += ContinueVideo;
        player.Prepared += OnVideoPrepared;
        player.Ended += OnVideoFinished;
        player.Failed += OnVideoFailed;
        Desktop.KeepAwake = true;
        // Must come before the first frame, or OnFrame would count from 0 and OnDestroy would
        // write the smaller time over the kept one.
        timeSpent = Badges.TimeSpent(BestAthlete);
        ExecuteOnce();
        StartScenario();
        sliderscore.Object.ActiveSelf = contonew.Object.ActiveSelf = videoPanel.ActiveSelf = false;
    }

    protected override void OnFrame()
    {
        CheckForTriggerTimes();
        FollowDay();
        // The argument is true while neither the week's buttons nor the go-on button can be seen,
        // so while there is nothing to touch.
        if (patience.IsOver(!contonew.Object.ActiveSelf && !buttionPanel.ActiveSelf))
        {
            ShowWay();
        }
        // The time stops growing once it is enough. From 179.99 a frame of 0.02 makes 180.01, and
        // the next frame adds the medal part; the flag keeps later frames from adding it again.
        if (timeSpent < timeNeeded)
        {
            timeSpent += Clock.Delta;
        }
        else if (!hasMedalPart)
        {
            hasMedalPart = true;
            Badges.Add(BestAthlete, Scenes.Active.Name);
        }
    }

    protected override void OnDestroy()
    {
        Desktop.KeepAwake = false;
        Badges.KeepTime(BestAthlete, timeSpent);
    }

    private static bool IsToday(Button button) => button.Object.Name.Equals(Today, StringComparison.OrdinalIgnoreCase);

    private static void Shine(Button button, bool shines)
    {
        button.Object.FadeTo(shines ? 1 : Dimmed, 0.01f);
        button.Object.Child("Halo").Switch(shines);
    }

    /// <summary>It may have become another one since the gym was opened.</summary>
    private void OnDay(Scenario scenario, Button button)
    {
        if (IsToday(button))
        {
            OnToday(scenario);
        }
        else
        {
            OnOtherDay();
        }
    }

    private void OnToday(Scenario scenario)
    {
        if (!isButtonClickabletimer || !PlayTime.MayBegin())
        {
            return;
        }
        // The buttons stay up while Zumi grows for half a second. The lock of 2 outlasts that, so
        // a double tap can't prepare the film twice.
        isButtonClickabletimer = false;
        CallLater(ReleaseToday, 2);
        PlayVideo(scenario);
        Run(Grow());
    }

    private void OnOtherDay()
    {
        if (isButtonClickable)
        {
            isButtonClickable = false;
            CallLater(ReleaseOtherDays, 2);
            Say(OtherDay + Deck.Draw("Gym.otherDay", 2));
        }
    }

    private void ReleaseToday() => isButtonClickabletimer = true;

    private void ReleaseOtherDays() => isButtonClickable = true;

    /// <summary>After midnight another exercise shines.</summary>
    private void FollowDay()
    {
        // When midnight falls during a film, the buttons wait for the week to come back before
        // they change.
        if (shownDay != Today && buttionPanel.ActiveSelf)
        {
            ActivateDays();
        }
    }

    private void ActivateDays()
    {
        shownDay = Today;
        Store.Set(LastDate, Today);
        // Scenarios without a button drop out here, as OfType passes over null. All the others
        // answer again, including those that ResetAndRestartGameForToday had switched off.
        foreach (var button in scenarios.Select(scenario => scenario.DayButton).OfType<Button>())
        {
            button.Interactable = true;
            Shine(button, IsToday(button));
        }
    }

    private void ShowWay()
    {
        var isHeld = contonew.Object.ActiveSelf;
        audioSource.Play(isHeld ? askGoOn : askDay);
        // A held film points to its go-on button, otherwise the hand goes to today's. If no button
        // bears today's name, the voice alone must do.
        if ((isHeld ? contonew : scenarios.Find(day => day.DayButton is { } button && IsToday(button))?.DayButton) is { } next)
        {
            HandTutorial.Here?.Show(next.Object);
        }
    }

    private void ForgetTap() => isClickedOnce = false;

    private bool Say(int number)
    {
        if (number < 0 || number >= listSound.Count)
        {
            Log.Warn($"The gym has no line {number}");
            return false;
        }
        audioSource.Play(listSound[number]);
        return true;
    }

    private IEnumerator<Wait> OfferWhenQuiet()
    {
        yield return Wait.Until(() => !audioSource.IsPlaying);
        contonew.Object.ActiveSelf = true;
    }
}
