using System.Globalization;
using Velundra.Ui;

namespace Velundra.Hub;

/// <summary>What every hub does: it begins the day, builds today's path, and takes the child from a tile to its game.</summary>
public abstract partial class HubManager : Component, INaturalStop
{
    private const float ClickTime = 0.15f;

    private const string ClickedToPlay = "ClickedToPlay";

    /// <summary>Zumi has told how things go here.</summary>
    protected const string FirstCategoryEntered = "FirstCategoryEntered";

    /// <summary>In whose light the land was made.</summary>
    private readonly string hour = Landscape.Hour;

    /// <summary>The lists of the days, one after the other.</summary>
    public List<Fehrest> fehrestHa = [];

    /// <summary>One place on the path.</summary>
    public SceneObject? _buttioniUiPrefab;

    public ScrollControllerAnimator? scrollControllerAniamtor;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;
    public StarProgressUI? starProgressUI;
    public HubGuide? guide;

    /// <summary>The path, from the first activity on.</summary>
    [NotInScene]
    public List<SceneObject> createdButtons { get; } = [];

    /// <summary>The game whose win this visit has brought a star for.</summary>
    [NotInScene]
    public string? JustWon { get; private set; }

    /// <summary>A game is being opened.</summary>
    [NotInScene]
    public bool IsOpening { get; private set; }

    /// <summary>The child comes from an activity of the path, won or not.</summary>
    [NotInScene]
    public bool IsBackFromPath { get; private set; }

    /// <summary>The activity that comes next; null when all are won.</summary>
    [NotInScene]
    public Signpost? NextPost => createdButtons.Select(button => button.Get<Signpost>()).FirstOrDefault(post => post is { IsNext: true });

    /// <summary>A gift waits, and it can be had here.</summary>
    [NotInScene]
    public bool ShowsGift => Day.HasGift && starProgressUI is { Object.IsActive: true };

    /// <summary>Nobody should speak in between.</summary>
    [NotInScene]
    public virtual bool IsBusy => IsOpening || IsWatching || shelf is { Object.ActiveSelf: true } || Covers.Scene;

    /// <summary>A star is on its way, or a grown-up stands at the gate.</summary>
    [NotInScene]
    public virtual bool IsUnderWay => guide is { IsCounting: true } || (JustWon is not null && guide is { HasCounted: false }) || Covers.Scene;

    /// <summary>A film covers the shelf.</summary>
    [NotInScene]
    public virtual bool IsWatching => false;

    /// <summary>Today's activities in the order of their list.</summary>
    protected List<GamePurchaseData> Activities => TodaysList is { gamePurchaseDataList.Count: > 0 } list
        ? list.gamePurchaseDataList.FindAll(game => game is null or { CanOpen: true })
        : DayPlan.For(Day.List);

    protected Fehrest? TodaysList => fehrestHa.Count > 0 ? fehrestHa[Day.List % fehrestHa.Count] : null;

    /// <summary>For the list element with this number, no button is made.</summary>
    protected virtual int LeftOut => -1;

    /// <summary>From the touch of a tile on the path until its game opens.</summary>
    protected virtual float PathClickTime => ClickTime;

    /// <summary>The gift for five stars.</summary>
    public abstract void OnGiftButtonClicked();

    public void SaveCurrentScene() => Store.Set(sceneToLoadKey, Scenes.Active.Name);

    public void CheckNewDayAndAdvance() => JustWon = Day.Begin() ?? JustWon;

    /// <summary>Stars from elsewhere; on a new day they are its first.</summary>
    public void AddSavedStars(int amount)
    {
        if (amount > 0)
        {
            CheckNewDayAndAdvance();
            Day.AddStars(amount);
            starProgressUI?.LoadSavedStarsAnimated();
        }
    }

    /// <summary>The list's last element is button 0, where the path begins.</summary>
    public void CreateButtonsFromCurrentFehrest()
    {
        if (TodaysList?.scrollrect?.Content is not { } content)
        {
            return;
        }
        if (_buttioniUiPrefab is null)
        {
            Log.Error("_buttioniUiPrefab is null.");
            return;
        }
        GameTile.ClearContent(content.Object);
        createdButtons.Clear();
        var games = Activities;
        for (var i = games.Count - 1; i >= 0; i--)
        {
            if (i == LeftOut || games[i] is not { } game)
            {
                continue;
            }
            var number = games.Count - 1 - i;
            var button = GameTile.Create(TemplateOf(number) ?? _buttioniUiPrefab, content.Object, $"Button_{game.nameScene}", game, game._category ?? game.imagepanel);
            button.SiblingIndex = 0;
            GameTile.OnTap(button, () =>
            {
                OnPathClicked(button);
                Run(PlayAnimThenLoadScenePopulateSingle(button, game, number, PathClickTime));
            });
            createdButtons.Add(button);
            Stand(button, game, number);
        }
        ScrollToLastPlayed(content);
    }

    /// <summary>From the path: the hub will know where the child was.</summary>
    public IEnumerator<Wait> PlayAnimThenLoadScenePopulateSingle(SceneObject button, GamePurchaseData game, int number, float delay) =>
        Open(button, game, delay, isOnPath: true, () =>
        {
            // A game that remembers how far the child has come may begin anew from here: pathForgets="…" in its first line.
            Store.Delete(Scenes.Says(game.nameScene, "pathForgets"));
            Store.Set(ReturnProtocol.LastPlayedScene, game.nameScene);
            Store.Set(ReturnProtocol.LastPlayedIndex, number);
            Store.Set(ClickedToPlay, 1);
            Store.Set(WayMarks.LastSessionTime, Clock.WallClock().ToString(CultureInfo.InvariantCulture));
            Store.Set(ReturnProtocol.UnfinishedSession, 1);
        });

    /// <summary>From a list of games.</summary>
    public IEnumerator<Wait> PlayAnimThenLoadMiniGame(SceneObject button, GamePurchaseData game, float delay = ClickTime) =>
        Open(button, game, delay, isOnPath: false, null);

    public void LoadSceneWithDownloadCheck(GamePurchaseData? game)
    {
        SaveCurrentScene();
        if (game is not { nameScene.Length: > 0 })
        {
            Log.Error("There is no scene to open");
            return;
        }
        if (game.section == "book")
        {
            Report("book_clicked", ("title", game.titlegame), ("Lock", false));
        }
        if (Find.First<SceneManagerCustom>() is not { } launcher)
        {
            Scenes.Load(game.nameScene);
            return;
        }
        launcher.gamePurchaseData = game;
        launcher.ManageScenePurchase_category();
    }

    /// <summary>Which way a child takes, for the makers. Only today's home tells them.</summary>
    protected virtual void Report(string eventName, params (string Key, object? Value)[] properties)
    {
    }

    /// <summary>A place of the path that looks different; null for one like all others.</summary>
    protected virtual SceneObject? TemplateOf(int number) => null;

    protected virtual void OnPathClicked(SceneObject button)
    {
    }

    /// <summary>The star of the game that was just won flies first, and the gift that it brings is not covered by anything.</summary>
    protected IEnumerator<Wait> ComeHome()
    {
        if (JustWon is not null && guide is not null)
        {
            yield return guide.BringStar(createdButtons.Find(button => button.Name == $"Button_{JustWon}"));
            if (Day.HasGift || PlayTime.IsOver)
            {
                yield break;
            }
        }
        yield return Run(ShowWanted());
        Welcome();
    }

    /// <summary>Zumi says hello, or what to do now to whoever has heard him already.</summary>
    protected virtual void Welcome()
    {
        if (JustWon is null)
        {
            guide?.Greet();
        }
        else if (!IsBusy)
        {
            guide?.Remind();
        }
    }

    /// <summary>
    /// A home that lay open over night greets the child with the new day, in the evening the sun has gone, and in a window that was
    /// turned it takes the other shape.
    /// </summary>
    private void WatchDay()
    {
        var isQuiet = Touches.AreAtRest && Sounds.Said is null;
        if (!IsBusy && (Day.IsOver || (isQuiet && (hour != Landscape.Hour || !Screen.FitsWindow))))
        {
            Scenes.Load(Scenes.Active.Name);
        }
    }

    /// <summary>Before any component of the scene starts.</summary>
    protected override void OnCreate()
    {
        CheckNewDayAndAdvance();
        if (PlayTime.IsOver)
        {
            ForgetShelf();
        }
        CallEvery(WatchDay, 1, 1);
        KeepDefaultSizes();
        closeCategories?.Clicked += loadCategoriesexit;
    }

    protected override void OnStart()
    {
        Bundle.UnmountAll();
        IsBackFromPath = Store.Int(ClickedToPlay) == 1;
        Store.Delete(ClickedToPlay);
        CheckNewDayAndAdvance();
    }

    /// <summary>Puts a new button to its place on the path.</summary>
    private void Stand(SceneObject button, GamePurchaseData game, int number)
    {
        button.Need<Element>().AnchoredPosition = Trail.At(number).Disc;
        if (button.Get<Signpost>() is { } post)
        {
            (post.Hub, post.Number) = (this, number);
            // The first that is not won yet comes next.
            var isWon = Day.IsWon(game.nameScene);
            post.Show(isWon, !isWon && NextPost is null);
        }
    }

    /// <summary>A path longer than the view glides to the activity that comes next.</summary>
    protected void ShowNextPost()
    {
        if (NextPost is { } next && createdButtons.Count > 0 && scrollControllerAniamtor is { positions.Count: > 0 })
        {
            scrollControllerAniamtor.MoveToIndex(createdButtons.Count - 1 - createdButtons.IndexOf(next.Object), false);
        }
    }

    /// <summary>A path longer than the view glides to where the child was.</summary>
    private void ScrollToLastPlayed(Element content)
    {
        var numbers = createdButtons.Select(button => button.Get<Signpost>()?.Number ?? 0).ToArray();
        var hidden = numbers.Length == 0 ? 0 : Trail.Hidden(numbers[^1]);
        content.Size = content.Size with { X = Screen.Width + hidden };
        // With nothing to scroll, fingers reach the land behind.
        TodaysList!.scrollrect!.Need<Graphic>().CatchesTouches = hidden > 0;
        if (hidden > 0 && scrollControllerAniamtor is not null)
        {
            scrollControllerAniamtor.positions = [.. numbers.Reverse().Select(number => Math.Clamp(Screen.Width / 2 - Trail.X(number), 0, hidden))];
            var last = Math.Clamp(Store.Int(ReturnProtocol.LastPlayedIndex), 0, numbers.Length - 1);
            scrollControllerAniamtor.MoveToIndex(numbers.Length - 1 - last, false);
        }
    }

    /// <summary>One game at a time: until it opens, or its launcher has given up, further taps do nothing.</summary>
    /// <param name="remember">What the hub must know when the child comes back.</param>
    /// <param name="open">Where it isn't opened as games are.</param>
    protected IEnumerator<Wait> Open(SceneObject button, GamePurchaseData game, float delay, bool isOnPath, Action? remember, Action? open = null)
    {
        if (IsOpening || !PlayTime.MayBegin())
        {
            yield break;
        }
        IsOpening = true;
        GameTile.TriggerClickAnimation(button);
        yield return Wait.Seconds(delay);
        if (game.nameScene.Length > 0)
        {
            remember?.Invoke();
            Find.First<SceneManagerCustom>()?.focus = button;
            (open ?? (() => LoadSceneWithDownloadCheck(game)))();
        }
        if (isOnPath)
        {
            Report("minigame_clicked", ("title", game.titlegame), ("Lock", false));
        }
        yield return Wait.Frame;
        if (Find.First<SceneManagerCustom>() is { } launcher)
        {
            yield return Wait.Until(() => launcher is { IsOpening: false, IsCovered: false });
        }
        IsOpening = false;
    }
}
