namespace Velundra.Hub;

/// <summary>The child's home: today's path, the games beside it, the day's stars and what they bring.</summary>
public partial class ManagerCategoryOR : HubManager
{
    private const float GreetingTime = 12.5f;

    /// <summary>Where another hub may lead, beside the tabs.</summary>
    internal const string Gift = "Gift";

    public int freeOnlySpecialPrefabListIndex = 5;
    public SceneObject? SideBars;

    /// <summary>The way to the wardrobe.</summary>
    public SceneObject? animationprow;

    /// <summary>Only there while the child hears the greeting of the first visit.</summary>
    public SceneObject? characterZumidialogue;
    public AudioSource? soundZumy;

    protected override int LeftOut => freeOnlySpecialPrefabListIndex;

    public void panelGame()
    {
        CreateButtonsFromCurrentFehrest();
        Apply(0);
        SideBars.Switch(true);
    }

    /// <summary>To the town.</summary>
    public void loadscene()
    {
        Scenes.Load("Map");
        Report("on_map_button_clicked");
    }

    public void LoadMiniGame(string scene) => Scenes.Load(scene);

    public void OnParentsPanelClicked() => Report("on_parents_panel_button_clicked");

    /// <summary>A page of the app's makers, for parents.</summary>
    public void OpenBrainLesson()
    {
        if (Settings.Text("site.address") is { Length: > 0 } site)
        {
            Desktop.OpenLink($"{site}/brain-lesson");
        }
    }

    protected override void Report(string eventName, params (string Key, object? Value)[] properties) => PostHogClient.Track(eventName, properties);

    protected override void OnGameClicked(int number) => DesignEvents.Send($"Plus_MiniGameButtonClicked:{number}_Unlocked");

    protected override void FillShelf()
    {
        base.FillShelf();
        CreateSimpleCategories();
        Find.First<BookSetPanel>()?.SetupDataBookMiniGames();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        BuildAudioCategories();
        playAnimation?.player.Ended += () => CallLater(LeaveAfterEnd, AfterTheEnd);
    }

    protected override void OnStart()
    {
        base.OnStart();
        panelGame();
        Openbook();
        OpenCinema();
        Receive();
    }

    /// <summary>The child has come home.</summary>
    protected virtual void Receive()
    {
        var wantsGift = Store.Text(WayMarks.TargetCategoryType) == Gift;
        if (wantsGift)
        {
            Store.Delete(WayMarks.TargetCategoryType);
        }
        if (wantsGift && Day.HasGift)
        {
            // The child has touched the gift in another hub, and got it nowhere else on the way.
            OnGiftButtonClicked();
        }
        else
        {
            Run(ComeHome());
        }
    }

    protected override void Welcome()
    {
        if (Store.Int(FirstCategoryEntered) == 0)
        {
            Store.Set(FirstCategoryEntered, 1);
            Run(characterZumidialoguestart());
            Report("category_first_entered");
        }
        else
        {
            base.Welcome();
        }
    }

    private IEnumerator<Wait> characterZumidialoguestart()
    {
        SideBars.Switch(false);
        animationprow.Switch(false);
        characterZumidialogue.Switch(true);
        yield return Wait.Seconds(0.3f);
        if (guide?.welcome is { } words)
        {
            soundZumy?.Play(words);
            guide.Introduce(words);
        }
        yield return Wait.Seconds(GreetingTime);
        SideBars.Switch(true);
        characterZumidialogue.Switch(false);
        animationprow.Switch(Scenes.CanLoad(Wardrobe));
    }
}
