namespace Velundra.Hub;

/// <summary>
/// The hub that games return to. It is the same home: the child sees the star fly to its place and plays on. What
/// belongs to the other hub alone, the gift and the first greeting, is a touch away there.
/// </summary>
public class ManagerCategoryORS : HubManager
{
    /// <summary>The tenth place of a long path.</summary>
    private const int PlusPlace = 9;

    private const int StarSound = 21;

    public SceneObject? _buttioniUiVelundraPlus;
    public SceneObject? SideBar;

    /// <summary>For the scene's controls, by number.</summary>
    public SoundClip[] lernSound = [];
    public AudioSource? playaudiosource;

    /// <summary>Hidden by <see cref="OnContinueButtonClick"/>.</summary>
    public List<SceneObject> listObject = [];

    /// <summary>The day's stars.</summary>
    [NotInScene]
    public int score => Day.Stars;

    protected override float PathClickTime => 0.1f;

    /// <summary>The box opens at home.</summary>
    public override void OnGiftButtonClicked()
    {
        Store.Set(WayMarks.TargetCategoryType, ManagerCategoryOR.Gift);
        Scenes.Load("Category");
    }

    public void AddScore(int amount)
    {
        Day.AddStars(amount);
        starProgressUI?.LoadSavedStarsAnimated();
        playeMusic(StarSound);
    }

    /// <summary>One of the numbered sounds.</summary>
    public void playeMusic(int number) => playaudiosource?.PlayOneShot(lernSound.ElementAtOrDefault(number));

    public void RefreshCurrentFehrestButtons() => CreateButtonsFromCurrentFehrest();

    public void GoToNextDay()
    {
        Day.GoToNextDay();
        RefreshCurrentFehrestButtons();
    }

    public void ResetProgress()
    {
        Day.Stars = 0;
        Store.Delete(Day.UnlockedIndex);
    }

    public void OnContinueButtonClick()
    {
        foreach (var thing in listObject)
        {
            thing.Switch(false);
        }
        Day.Stars = 0;
    }

    /// <summary>Leaves for a scene from which the way back leads here.</summary>
    public void loadscene(string scene)
    {
        SaveCurrentScene();
        Scenes.Load(scene);
    }

    public void LoadScene(string scene) => Scenes.Load(scene);

    public void startCallAddtrace(string token) => AdTraceManager.TrackEvent(token);

    /// <summary>Here films are shown in the cinema, and counted by their place among all films, whichever row they stand in.</summary>
    protected override void OnFilmClicked(SceneObject tile, GamePurchaseData film, int number)
    {
        DesignEvents.Send($"Plus_CinemaButtonClicked:{Catalogue.Section("film").ToList().IndexOf(film)}_Unlocked");
        Run(PlayAnimThenLoadCartons(tile, film, 0.5f));
    }

    protected override SceneObject? TemplateOf(int number) => number == PlusPlace ? _buttioniUiVelundraPlus : null;

    protected override void OnPathClicked(SceneObject button) => DesignEvents.Send($"Plus_GameButtonClicked_{button.Name}_Unlocked");

    protected override void OnStart()
    {
        base.OnStart();
        CreateButtonsFromCurrentFehrest();
        Apply(0);
        Openbook();
        if (IsBackFromPath)
        {
            Run(OpenNextButtonAfterDelay(Store.Int(ReturnProtocol.LastPlayedIndex, -1) + 1));
        }
        Run(ComeHome());
    }

    /// <summary>Whom the family has led straight into a game hears here how things go, or has found out by winning it.</summary>
    protected override void Welcome()
    {
        var isFirst = Store.Int(FirstCategoryEntered) == 0;
        Store.Set(FirstCategoryEntered, 1);
        if (isFirst && JustWon is null)
        {
            guide?.Introduce();
        }
        else
        {
            base.Welcome();
        }
    }

    private IEnumerator<Wait> PlayAnimThenLoadCartons(SceneObject tile, GamePurchaseData film, float delay) =>
        Open(tile, film, delay, isOnPath: false, remember: null, open: () => LoadCartons(film));

    /// <summary>The cinema plays it at once, and comes back here.</summary>
    private void LoadCartons(GamePurchaseData film)
    {
        SaveCurrentScene();
        Scenes.Load(DataFilm.Choose(film.nameScene));
    }

    /// <summary>The path goes on after the activity that the child comes from.</summary>
    private IEnumerator<Wait> OpenNextButtonAfterDelay(int next)
    {
        SideBar.Switch(false);
        if (next != PlusPlace)
        {
            Store.Set(Day.UnlockedIndex, next);
        }
        yield return Wait.Seconds(0.1f);
        SideBar.Switch(true);
    }
}
