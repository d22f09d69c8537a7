namespace Velundra.App;

/// <summary>The steps from the tap to the game.</summary>
public sealed partial class SceneManagerCustom
{
    private const string Downloading = "در حال دانلود...";
    private const string DownloadedShare = "در حال دانلود: %{0}";
    private const string Preparing = "در حال آماده‌سازی بازی...";
    private const float BundleBar = 2.5f;
    private const float DirectBar = 2;

    /// <summary>The whole way from the tap to the game.</summary>
    public IEnumerator<Wait> EnsureVersionAndProceed(GamePurchaseData data)
    {
        var stored = new BundleCacheEntry(data.sceneBundleName);
        if (!IsInternetAvailable() && !stored.IsDownloaded && !IsPartOfApp(data))
        {
            ShowInternetError();
            yield break;
        }
        ShowPanel(data);
        int? offered = null;
        if (IsInternetAvailable() && data.VersionAddress.Length > 0)
        {
            SetBar(0, Preparing);
            var answer = Web.Get(data.VersionAddress, versionPatience, owner: this);
            yield return Wait.On(answer);
            offered = VersionResponse.VersionIn(answer);
        }
        if (!stored.IsDownloaded && IsPartOfApp(data))
        {
            foreach (var wait in FillBar(DirectBar))
            {
                yield return wait;
            }
            OpenScene(data.sceneFileName);
            yield break;
        }
        var isFresh = false;
        if (!stored.IsDownloaded || offered > stored.Version)
        {
            foreach (var wait in Download(data.sceneBundleName, data.serverURL, VersionOf(offered ?? -1, data)))
            {
                yield return wait;
            }
            // Where only the new version failed to come, the child plays the one that is there.
            if (!stored.IsDownloaded)
            {
                ShowFailure(currentRequest);
                yield break;
            }
            isFresh = currentRequest is { Ok: true };
        }
        foreach (var wait in OpenStored(data.sceneBundleName, data.sceneFileName, isFresh ? null : data))
        {
            yield return wait;
        }
    }

    private static bool IsPartOfApp(GamePurchaseData data) =>
        // A game to be downloaded may be there all the same, as in a checkout; without a server that is the only way to it.
        (!data.downloadAndLoad || data.serverURL.Length == 0) && Scenes.CanLoad(data.sceneFileName);

    private static int VersionOf(int offered, GamePurchaseData? data) => offered >= 1 ? offered : data?.bundleVersion ?? 1;

    private IEnumerable<Wait> Download(string bundleName, string address, int version)
    {
        isDownloading = true;
        currentDownloadCoroutine = road;
        SetBar(0, Downloading);
        PlaySound(0);
        var entry = new BundleCacheEntry(bundleName);
        currentRequest = Web.Download(address, entry.File, Bundle.Problem, downloadPatience, owner: this);
        while (!currentRequest.IsDone)
        {
            SetBar(currentRequest.Progress, string.Format(DownloadedShare, (int)(currentRequest.Progress * 100)));
            yield return Wait.Frame;
        }
        if (currentRequest.Ok)
        {
            entry.Mark(version);
        }
        else
        {
            Log.Warn($"{bundleName} did not arrive: {currentRequest.Error}");
        }
        EndDownload();
    }

    private void EndDownload()
    {
        isDownloading = false;
        currentDownloadCoroutine = null;
    }

    /// <param name="bundleName">Under which it is stored.</param>
    /// <param name="sceneFileName">What to open of it.</param>
    /// <param name="source">From where a damaged or lost file can be fetched anew.</param>
    private IEnumerable<Wait> OpenStored(string bundleName, string sceneFileName, GamePurchaseData? source)
    {
        ShowPanel(source);
        var entry = new BundleCacheEntry(bundleName);
        var opening = Bundle.OpenInBackground(entry.File);
        foreach (var wait in FillBar(BundleBar))
        {
            yield return wait;
        }
        yield return Wait.On(opening);
        if (opening.Bundle is { } bundle && bundle.Scenes.Contains(sceneFileName))
        {
            OpenScene(sceneFileName, bundle);
            yield break;
        }
        // A mark without a good file would keep the child from this game for ever.
        Log.Warn($"The stored game {bundleName} can't be opened: {opening.Problem ?? $"it has no scene {sceneFileName}"}");
        entry.Forget();
        if (source is null)
        {
            ShowInternetError();
            yield break;
        }
        for (var again = EnsureVersionAndProceed(source); again.MoveNext();)
        {
            yield return again.Current;
        }
    }

    private IEnumerable<Wait> FillBar(float seconds)
    {
        PlaySound(2);
        for (var elapsed = 0f; elapsed < seconds; elapsed += Clock.Delta)
        {
            SetBar(elapsed / seconds, Preparing);
            yield return Wait.Frame;
        }
        SetBar(1, Preparing);
        yield return Wait.Seconds(0.2f);
    }

    private void OpenScene(string scene, Bundle? bundle = null)
    {
        if (bundle is not null)
        {
            Bundle.UnmountAll();
            bundle.Mount();
        }
        if (!Scenes.CanLoad(scene))
        {
            Log.Error($"There is no scene {scene}");
            isOpening = false;
            downloadAlert.Switch(false);
            return;
        }
        // From here on every tap comes too late.
        isOpening = true;
        SaveCurrentScene();
        Scenes.Load(scene);
    }
}
