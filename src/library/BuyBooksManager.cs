namespace Velundra.Library;

/// <summary>The shelf: a touched book slides out and opens. Without a list of its own it holds every book of the catalogue.</summary>
public sealed class BuyBooksManager : GameButtons, INaturalStop
{
    private const string Executed = "Executed";
    private const float SlideTime = 0.2f;

    /// <summary>Where the child was before it came to the shelf.</summary>
    private const string CameFrom = "SavedScene_HomeLibrery 1";

    private static readonly Vector2 Out = new(60, -40);

    private readonly Dictionary<int, bool> isInForwardPosition = [];
    private readonly Patience patience = new(10);
    private bool isAnimating;

    public List<GamePurchaseData> gamePurchaseDataList = [];
    public List<SceneData> sceneDataList = [];

    /// <summary>A book, and the boards on which they stand, each with room for so many.</summary>
    public SceneObject? bookPrefab;
    public List<Element> boards = [];
    public int booksOnABoard = 5;

    /// <summary>Books can't be fetched now.</summary>
    public SceneObject? CheckInternet;
    public Zumi? zumi;

    /// <summary>What he says at the very first visit, and later.</summary>
    public SoundClip? tutorial;
    public SoundClip[] questions = [];

    /// <summary>That a book is coming, and that one thing comes after the other.</summary>
    public SoundClip? darhallDowload;
    public SoundClip? Montazarbemanid;
    public Button? singleSceneLoadButton;
    public string singleSceneNameToLoad = "";
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    protected override SceneObject? Trouble => CheckInternet;

    public void ExecuteOnce()
    {
        if (Store.Int(Executed) == 0)
        {
            Store.Set(Executed, 1);
            CallLater(() => zumi?.Say(tutorial), 0.4f);
        }
        else if (questions.Length > 0)
        {
            CallLater(() => zumi?.Say(Deck.Draw(questions)), 0.8f);
        }
        Store.Set(WayMarks.EnteredLibrary, 1);
    }

    /// <summary>At rest it slides out and opens; one that stayed out goes back first.</summary>
    public IEnumerator<Wait> ToggleButtonPosition(Button button, int index)
    {
        if (isAnimating)
        {
            yield break;
        }
        isAnimating = true;
        var book = button.Object.Need<Element>();
        var isOut = isInForwardPosition[index];
        yield return book.MoveTo(book.AnchoredPosition + (isOut ? -Out : Out), SlideTime);
        isInForwardPosition[index] = !isOut;
        isAnimating = false;
        if (!isOut)
        {
            SaveCurrentScene();
            Find.First<SceneManagerCustom>()?.focus = button.Object;
            LoadSceneWithDownloadCheck(gamePurchaseDataList[index]);
        }
    }

    public void LoadSceneWithDownloadCheck(GamePurchaseData? data)
    {
        if (data is not { nameScene.Length: > 0 })
        {
            Log.Error("There is no book to open");
        }
        else if (data.downloadAndLoad)
        {
            Open(data);
        }
        else if (PlayTime.MayBegin())
        {
            LoadScene(data.nameScene);
        }
    }

    /// <summary>Opens a book that is here.</summary>
    public void LoadScene(string sceneName) => Scenes.Load(sceneName);

    /// <summary>For a button of the scene: the book shows how much of it has come, and opens as soon as it is there.</summary>
    public void LoadAndDownload(int index)
    {
        var data = gamePurchaseDataList[index];
        if (isDownloading)
        {
            zumi?.Say(Montazarbemanid);
        }
        else if (IsHere(data))
        {
            LoadSceneWithDownloadCheck(data);
        }
        else
        {
            if (IsInternetAvailable())
            {
                zumi?.Say(darhallDowload);
            }
            Run(DownloadAndSaveAssetBundle(data, sceneDataList[index].fillAmountBar, isHere =>
            {
                sceneDataList[index].downloadSprite.Switch(!isHere);
                if (isHere)
                {
                    LoadSceneWithDownloadCheck(data);
                }
            }));
        }
    }

    public void LoadSingleSceneWithAnimation(string sceneName) => Run(AnimateAndLoadSingleScene(sceneName));

    public IEnumerator<Wait> AnimateAndLoadSingleScene(string sceneName)
    {
        if (isAnimating || singleSceneLoadButton is null)
        {
            yield break;
        }
        isAnimating = true;
        var button = singleSceneLoadButton.Object.Need<Element>();
        yield return button.MoveTo(button.AnchoredPosition + Out, SlideTime).Ease(Ease.Linear);
        isAnimating = false;
        Scenes.Load(sceneName);
    }

    public void SaveCurrentScene() => Store.Set(sceneToLoadKey, Scenes.Active.Name);

    /// <summary>Back to where the child was before.</summary>
    public void LoadSavedScene()
    {
        StarloomAnalytics.TrackGameCompleted();
        ReturnProtocol.LoadSavedScene(CameFrom);
    }

    public void OscillateKeycod(SceneObject target) => target.TurnTo(0, 0.5f).From(30).Ease(Ease.OutBounce);

    protected override void OnCreate()
    {
        // Books leave the shelf's own name there.
        if (Store.Text(sceneToLoadKey) != Scenes.Active.Name)
        {
            Store.Set(CameFrom, Store.Text(sceneToLoadKey));
        }
        if (gamePurchaseDataList.Count == 0)
        {
            gamePurchaseDataList = [.. Catalogue.Section("book")];
        }
        for (var i = sceneDataList.Count; i < gamePurchaseDataList.Count && bookPrefab is not null && i / booksOnABoard < boards.Count; i++)
        {
            sceneDataList.Add(PutOnBoard(gamePurchaseDataList[i], boards[i / booksOnABoard]));
        }
    }

    protected override void OnStart()
    {
        ExecuteOnce();
        Bundle.UnmountAll();
        singleSceneLoadButton?.Clicked += () => LoadSingleSceneWithAnimation(singleSceneNameToLoad);
        for (var i = 0; i < sceneDataList.Count; i++)
        {
            var (index, book) = (i, sceneDataList[i]);
            isInForwardPosition[i] = false;
            book.downloadSprite.Switch(!IsHere(gamePurchaseDataList[i]));
            book.fillAmountBar?.Object.ActiveSelf = false;
            book.loadAndDownload?.Object.ActiveSelf = true;
            book.loadAndDownload?.Clicked += () =>
            {
                DesignEvents.Send($"Plus_LoadAndDownload_Clicked:Index_{index}");
                Run(ToggleButtonPosition(book.loadAndDownload, index));
            };
        }
    }

    /// <summary>Whoever waits is asked again, and the hand takes a book.</summary>
    protected override void OnFrame()
    {
        if (patience.IsOver(isAnimating || isDownloading) && questions.Length > 0)
        {
            zumi?.Say(Deck.Draw(questions));
            if (Chance.Pick(sceneDataList).loadAndDownload is { } book)
            {
                HandTutorial.Here?.Show(book.Object);
            }
        }
    }

    private SceneData PutOnBoard(GamePurchaseData data, Element board)
    {
        var place = bookPrefab!.Copy(board.Object);
        place.Name = $"Place_{data.nameScene}";
        var book = place.Child("Book")!;
        book.Name = data.nameScene;
        book.Child("Face/Cover")?.Get<ImageView>()?.Picture = data.cover ?? data.imagepanel;
        return new SceneData { downloadSprite = book.Child("Face/Download"), loadAndDownload = book.Need<Button>() };
    }
}
