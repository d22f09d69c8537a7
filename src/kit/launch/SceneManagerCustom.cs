namespace Velundra.Kit;

public enum SceneLoadMode
{
    LoadFromBundle,
    LoadDirectly,
    DownloadRequired,
}

/// <summary>
/// Opens what a child chose. Put &lt;Use template="Launcher" /&gt; into the scene, and call
/// <c>Find.First&lt;SceneManagerCustom&gt;()?.OnPurchaseButtonClick(game)</c>. It shows the game's banner at once,
/// fetches or renews the game where that is needed, and opens it. Only one at a time: further taps do nothing.
/// </summary>
public sealed partial class SceneManagerCustom : Component
{
    /// <summary>Until Zumi has said what is wrong.</summary>
    private const float BrokenTime = 6;

    private Routine? road;
    private Routine? comingHome;
    private bool isOpening;

    public GamePurchaseData? gamePurchaseData;

    /// <summary>For fetching all of them at once.</summary>
    public List<GamePurchaseData> listgamePurchaseData = [];

    /// <summary>Closes over this scene and opens on the game.</summary>
    public SceneCurtain? curtain;

    /// <summary>What the child sees meanwhile.</summary>
    public LaunchPanel? panel;

    /// <summary>Seconds that a server has to tell its version.</summary>
    public float versionPatience = 5;

    /// <summary>The same when the game is stored already; a later answer counts the next time.</summary>
    public float storedPatience = 0.3f;

    /// <summary>Seconds without a single byte after which a download has failed.</summary>
    public float downloadPatience = 15;

    /// <summary>The same when an older version of the game is stored: the child plays that one.</summary>
    public float renewalPatience = 1.5f;

    /// <summary>From the tap until the game is there or has failed.</summary>
    public bool IsOpening => isOpening;

    /// <summary>The child sees nothing but the panel: a game is fetched, or doesn't come.</summary>
    public bool IsCovered => panel is { IsShown: true };

    /// <summary>What was tapped: there the picture closes.</summary>
    [NotInScene]
    public SceneObject? focus;

    [NotInScene]
    public bool isDownloading { get; private set; }

    [NotInScene]
    public Routine? currentDownloadCoroutine { get; private set; }

    [NotInScene]
    public WebCall? currentRequest { get; private set; }

    [NotInScene]
    public string lastBundleName { get; private set; } = "";

    [NotInScene]
    public string lastDownloadURL { get; private set; } = "";

    [NotInScene]
    public GamePurchaseData? lastPurchaseData { get; private set; }

    public static void SaveCurrentScene() => ReturnProtocol.SaveCurrentScene();

    public static bool IsInternetAvailable() => Web.IsConnected;

    public static bool IsSceneDownloaded(string bundleName) => new BundleCacheEntry(bundleName).IsDownloaded;

    public static int GetLocalBundleVersion(string bundleName) => new BundleCacheEntry(bundleName).Version;

    public static void SaveBundleVersion(string bundleName, int version) =>
        Store.Set(BundleCacheEntry.BundleVersionKeyPrefix + bundleName, version);

    public static SceneLoadMode ResolveLoadMode(GamePurchaseData? data) => data switch
    {
        null => SceneLoadMode.LoadDirectly,
        { downloadAndLoad: true } when IsSceneDownloaded(data.sceneBundleName) => SceneLoadMode.LoadFromBundle,
        { downloadAndLoad: false } when Scenes.CanLoad(data.sceneFileName) => SceneLoadMode.LoadDirectly,
        _ => SceneLoadMode.DownloadRequired,
    };

    public void OnPurchaseButtonClick(GamePurchaseData gd)
    {
        gamePurchaseData = gd;
        ManageScenePurchase();
    }

    public void ManageScenePurchase() => ShowFakeLoadingAndLoad(gamePurchaseData);

    public void ManageScenePurchase_category() => ManageScenePurchase();

    public void ShowFakeLoadingAndLoad(GamePurchaseData? data)
    {
        if (data is not null)
        {
            ApplyResolvedLoad(data);
        }
    }

    public void ApplyResolvedLoad(GamePurchaseData? data)
    {
        if (data is null)
        {
            Log.Error("No game was given to the launcher");
        }
        else if (!isOpening && PlayTime.MayBegin())
        {
            if (Catalogue.Has(data.nameScene))
            {
                StarloomAnalytics.TrackGameClick(data.nameScene);
            }
            Remember(data.sceneBundleName, data.serverURL, data);
            Begin(EnsureVersionAndProceed(data));
        }
    }

    /// <summary>No panel, no check.</summary>
    public void LoadSceneDirectly(string sceneName)
    {
        if (!isOpening)
        {
            OpenScene(sceneName);
        }
    }

    /// <summary>For a game that is known to be stored: nobody is asked for a newer version.</summary>
    public void LoadSceneFromDownloadedBundleWithFakeLoading(string bundleName, string sceneFileName)
    {
        if (!isOpening)
        {
            Begin(OpenStored(bundleName, sceneFileName, RecordOf(bundleName)).GetEnumerator());
        }
    }

    /// <summary>At once, without a panel.</summary>
    public void LoadSceneFromDownloadedBundle(string bundleName, string sceneFileName)
    {
        var entry = new BundleCacheEntry(bundleName);
        if (isOpening)
        {
            return;
        }
        if (!File.Exists(entry.File))
        {
            Log.Error($"There is no stored game {entry.File}");
            ShowError(LaunchTrouble.Broken);
        }
        else if (Bundle.Open(entry.File) is { } bundle)
        {
            OpenScene(sceneFileName, bundle);
        }
        else
        {
            ShowError(LaunchTrouble.Broken);
        }
    }

    /// <summary>Without a panel, while the scene plays on.</summary>
    public void LoadSceneFromBundle(string bundleName, string sceneFileName)
    {
        if (!isOpening)
        {
            Begin(InBackground());
        }

        IEnumerator<Wait> InBackground()
        {
            var opening = Bundle.OpenInBackground(new BundleCacheEntry(bundleName).File);
            yield return Wait.On(opening);
            if (opening.Bundle is { } bundle)
            {
                OpenScene(sceneFileName, bundle);
            }
            else
            {
                Log.Error($"The stored game {bundleName} can't be opened: {opening.Problem}");
                ShowError(LaunchTrouble.Broken);
            }
        }
    }

    public void DownloadScene(string bundleName, string downloadURL) => DownloadScene(bundleName, downloadURL, gamePurchaseData, -1);

    /// <param name="bundleName">Under which it is stored.</param>
    /// <param name="downloadURL">Where it lies.</param>
    /// <param name="pData">What it is; without it, the scene is called like the bundle.</param>
    /// <param name="newVersion">What the server said, or less than 1 for what the catalogue says.</param>
    public void DownloadScene(string bundleName, string downloadURL, GamePurchaseData? pData, int newVersion)
    {
        if (isOpening)
        {
            return;
        }
        var data = pData ?? gamePurchaseData;
        Remember(bundleName, downloadURL, data);
        Begin(DownloadAndOpen());

        IEnumerator<Wait> DownloadAndOpen()
        {
            panel?.Show(data);
            foreach (var wait in Download(bundleName, downloadURL, VersionOf(newVersion, data)))
            {
                yield return wait;
            }
            if (currentRequest is not { Ok: true })
            {
                ShowFailure(currentRequest);
                yield break;
            }
            foreach (var wait in OpenStored(bundleName, data?.sceneFileName ?? bundleName, null))
            {
                yield return wait;
            }
        }
    }

    /// <summary>The child did not want to wait.</summary>
    public void Close()
    {
        Abandon();
        Stop(comingHome);
        panel?.Close();
    }

    public void CancelDownload()
    {
        if (isDownloading)
        {
            Abandon();
        }
        panel?.SetBar(0, "");
        panel?.Hide();
    }

    public void RetryDownload()
    {
        panel?.HideError();
        if (lastPurchaseData is not null)
        {
            ApplyResolvedLoad(lastPurchaseData);
        }
        else if (lastBundleName.Length > 0 && lastDownloadURL.Length > 0)
        {
            DownloadScene(lastBundleName, lastDownloadURL);
        }
    }

    /// <summary>The scene that it has asked for can't be opened; see <see cref="KindWord"/>.</summary>
    internal void TellBroken() => ShowError(LaunchTrouble.Broken);

    public void ShowInternetError() => ShowError(LaunchTrouble.NoNetwork);

    private void ShowFailure(WebCall? call) => ShowError(call?.Error switch
    {
        null or Web.NotReachable => LaunchTrouble.NoNetwork,
        Web.NoRoom => LaunchTrouble.NoRoom,
        _ => LaunchTrouble.Incomplete,
    });

    private void ShowError(LaunchTrouble trouble)
    {
        isOpening = false;
        panel?.ShowError(trouble);
        if (trouble == LaunchTrouble.Broken)
        {
            comingHome = Run(ComeHome());
        }
    }

    /// <summary>Trying again would not help, and nobody has to find the way back.</summary>
    private IEnumerator<Wait> ComeHome()
    {
        yield return Wait.Seconds(BrokenTime);
        comingHome = null;
        Close();
        if (!ReturnProtocol.IsHub(Scenes.Active.Name))
        {
            ReturnProtocol.LoadSavedScene();
        }
    }

    private void Begin(IEnumerator<Wait> steps)
    {
        isOpening = true;
        road = Run(steps);
    }

    /// <summary>Whatever was on its way ends; what is stored stays as it was.</summary>
    private void Abandon()
    {
        Stop(road);
        currentRequest?.Cancel();
        EndDownload();
        isOpening = false;
    }

    private void Remember(string bundleName, string address, GamePurchaseData? data) =>
        (lastBundleName, lastDownloadURL, lastPurchaseData) = (bundleName, address, data);

    private GamePurchaseData? RecordOf(string bundleName) =>
        gamePurchaseData?.sceneBundleName == bundleName ? gamePurchaseData : null;
}
