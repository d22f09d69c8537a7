namespace Velundra.Hub;

/// <summary>
/// The train of games: a finger draws it past, a touch brings a wagon to the middle, and the wagon in the middle opens its
/// game.
/// </summary>
public sealed class ManagerScrollPanel : Component
{
    private const string Town = "Map";
    private const float EntranceTime = 1;
    private const int Arrival = 0, Ask = 1, Pull = 2;

    private static readonly string[] Colours = ["red", "saffron", "green", "turquoise", "blue", "violet"];

    private readonly Patience patience = new(10);
    private float glide;
    private bool isLeaving;

    public ScrollView scrollRect = null!;
    public Element content = null!;

    /// <summary>Drives the train in, and then lets go of it.</summary>
    public Animator? animator;

    /// <summary>One wagon, to copy.</summary>
    public SceneObject wagon = null!;

    /// <summary>From one wagon to the next.</summary>
    public float distance = 700;
    public int mostWagons = 11;
    public BuyManagers games = null!;
    public float smoothDampTime = 0.2f;

    /// <summary>What is said when the train comes, to whoever waits, and to whoever has not drawn it yet.</summary>
    public List<SoundClip> listSound = [];
    public AudioSource? playAudioSource;

    /// <summary>One for each wagon.</summary>
    public List<SoundClip> listclicks = [];
    public AudioSource? playlistclicks;
    public SoundClip? whistle;

    /// <summary>Shown once to a child that comes from its tour of the town, until it has drawn the train itself.</summary>
    public SceneObject? tutorial;

    /// <summary>What parents may want to know of the games.</summary>
    public SceneObject? grownUps;

    /// <summary>Read on the way out of the tutorial.</summary>
    public string textLaodingCut = "";

    /// <summary>The sign of each wagon that it is the one in the middle.</summary>
    [NotInScene]
    public List<SceneObject> selectedItems { get; } = [];

    [NotInScene]
    public List<Button> btnitemindex { get; } = [];

    /// <summary>Where the train stands when this wagon is in the middle.</summary>
    [NotInScene]
    public List<float> itemPositions { get; } = [];

    [NotInScene]
    public int currentSelectedIndex { get; private set; } = -1;

    /// <summary>The train has come to rest, and fingers may draw it.</summary>
    [NotInScene]
    public bool canScrollManually { get; private set; }

    public void ScrollToItem(int index)
    {
        if (canScrollManually && index >= 0 && index < itemPositions.Count)
        {
            scrollRect.Velocity = Vector2.Zero;
            Run(ScrollToPositionAndEnableManual(itemPositions[index]));
            SetSelectedIndex(index);
        }
    }

    public void PlaySpecificClick(int trackIndex)
    {
        if (trackIndex >= 0 && trackIndex < listclicks.Count)
        {
            playlistclicks?.Play(listclicks[trackIndex]);
        }
    }

    public void PlaySpecificTrack(int trackIndex)
    {
        if (trackIndex >= 0 && trackIndex < listSound.Count)
        {
            playAudioSource?.SayWhenQuiet(listSound[trackIndex]);
        }
    }

    /// <summary>Out of the tutorial, on with the tour.</summary>
    public void loadTutorial(string sceneName)
    {
        if (!isLeaving)
        {
            isLeaving = true;
            Store.Set(WayMarks.MenuShown, "1");
            Run(LeaveThroughLoading(sceneName));
        }
    }

    /// <summary>To the town.</summary>
    public void loadscenetestkiri() => Scenes.Load(Town);

    /// <summary>To where the child came from.</summary>
    public void Leave()
    {
        if (ReturnProtocol.CameFrom() == Town)
        {
            loadscenetestkiri();
        }
        else
        {
            ReturnProtocol.LoadSavedScene();
        }
    }

    public void Whistle() => Sounds.PlayAt(whistle);

    public void OpenGrownUps() => grownUps.Switch(true);

    public void CloseGrownUps() => grownUps.Switch(false);

    public void CloseTutorial() => tutorial.Switch(false);

    /// <summary>Before the buttons of the games are wired.</summary>
    protected override void OnCreate()
    {
        Day.Begin();
        games.gamePurchaseDataList = DayPlan.Of(Day.List, mostWagons);
        foreach (var game in games.gamePurchaseDataList)
        {
            Couple(game);
        }
        wagon.ActiveSelf = false;
    }

    protected override void OnStart()
    {
        var isFromTour = Store.Has(WayMarks.WentOn) && !Store.Has(WayMarks.BackFromMenu);
        tutorial.Switch(isFromTour);
        if (isFromTour)
        {
            Store.Set(WayMarks.BackFromMenu, "1");
            // What the hand does is said to brisk children as well.
            playAudioSource?.Play(listSound.ElementAtOrDefault(Pull));
        }
        else
        {
            if (Store.Has(WayMarks.MenuOpened))
            {
                Store.Set("Exitesetatime", "1");
            }
            PlaySpecificTrack(Arrival);
        }
        Run(ComeIn());
    }

    protected override void OnFrame()
    {
        scrollRect.Horizontal = canScrollManually;
        if (canScrollManually)
        {
            UpdateSelectedItems();
        }
        if (IsTaught && scrollRect.IsDragged)
        {
            CloseTutorial();
        }
        var isRead = grownUps is { ActiveSelf: true };
        if (isRead)
        {
            HandTutorial.Here?.PauseTutorial();
        }
        if (patience.IsOver(isLeaving || games.isDownloading || isRead) && currentSelectedIndex >= 0)
        {
            PlaySpecificTrack(IsTaught || (!scrollRect.IsDragged && Chance.OneIn(2)) ? Pull : Ask);
            if (!IsTaught)
            {
                HandTutorial.Here?.Show(btnitemindex[currentSelectedIndex].Object);
            }
        }
    }

    /// <summary>A hand draws the train again and again.</summary>
    private bool IsTaught => tutorial is { ActiveSelf: true };

    /// <summary>The wagons follow the engine, which pulls to the left.</summary>
    private void Couple(GamePurchaseData game)
    {
        var number = btnitemindex.Count;
        var place = (number - (mostWagons - 1) / 2f) * distance;
        var car = GameTile.Create(wagon, content.Object, $"Wagon{number}", game, game.imagepanel);
        car.Need<Element>().AnchoredPosition = wagon.Need<Element>().AnchoredPosition with { X = place };
        car.Child("Body")!.Need<ImageView>().Picture = Content.Picture($"menu/wagon-{Colours[number % Colours.Length]}");
        var sign = car.Child("Lit")!;
        sign.ActiveSelf = false;
        selectedItems.Add(sign);
        itemPositions.Add(-place);
        var button = car.Need<Button>();
        btnitemindex.Add(button);
        button.Clicked += () => Touch(number);
        games.scenes.Add(new GameRow
        {
            loadButton = sign.GetBelow<Button>(inactive: true).First(),
            fillAmountBar = car.Child("Coming")!.Need<ImageView>(),
            Download = car.Child("BackGroundImage/Download"),
        });
    }

    /// <summary>A touch is enough where the wagon stands in the middle already.</summary>
    private void Touch(int number)
    {
        if (number == currentSelectedIndex)
        {
            games.HandleButtonClick(number);
        }
        else
        {
            ScrollToItem(number);
        }
        PlaySpecificClick(number);
    }

    private void UpdateSelectedItems()
    {
        var x = content.AnchoredPosition.X;
        var index = itemPositions.Count == 0 ? -1 : itemPositions.IndexOf(itemPositions.MinBy(place => MathF.Abs(place - x)));
        if (index != currentSelectedIndex)
        {
            SetSelectedIndex(index);
        }
    }

    private void SetSelectedIndex(int index)
    {
        currentSelectedIndex = index;
        for (var i = 0; i < selectedItems.Count; i++)
        {
            selectedItems[i].ActiveSelf = i == index;
        }
    }

    private IEnumerator<Wait> ComeIn()
    {
        yield return Wait.Seconds(EntranceTime);
        animator?.Enabled = false;
        canScrollManually = true;
    }

    private IEnumerator<Wait> ScrollToPositionAndEnableManual(float targetPositionX)
    {
        canScrollManually = false;
        glide = 0;
        while (MathF.Abs(content.AnchoredPosition.X - targetPositionX) > 0.5f)
        {
            content.AnchoredPosition = content.AnchoredPosition with
            {
                X = Smooth.Damp(content.AnchoredPosition.X, targetPositionX, ref glide, smoothDampTime, Clock.Delta),
            };
            yield return Wait.Frame;
        }
        content.AnchoredPosition = content.AnchoredPosition with { X = targetPositionX };
        canScrollManually = true;
        // "Tap the one that you like": the first tap has only brought it here.
        HandTutorial.Here?.Show(btnitemindex[currentSelectedIndex].Object);
    }

    private IEnumerator<Wait> LeaveThroughLoading(string sceneName)
    {
        yield return Wait.Seconds(1);
        (SceneLoader.sceneToLoad, SceneLoader.textsceneToLoad) = (sceneName, textLaodingCut);
        Scenes.Load("LoadinCutScene");
    }
}
