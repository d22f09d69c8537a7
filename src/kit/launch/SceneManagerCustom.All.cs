namespace Velundra.Kit;

/// <summary>Fetches all games of its list at once, for a journey without a network.</summary>
public sealed partial class SceneManagerCustom
{
    private const string Counted = "در حال دانلود: {0} از {1}";
    private const string Clearing = "در حال پاک‌سازی فایل‌های قبلی...";
    private const string Done = "عملیات با موفقیت انجام شد.";

    private IEnumerable<GamePurchaseData> Bundles => listgamePurchaseData
        .Where(data => data is { downloadAndLoad: true, sceneBundleName.Length: > 0 })
        .DistinctBy(data => data.sceneBundleName);

    public bool AreAllScenesDownloaded() =>
        listgamePurchaseData.All(data => data is not { downloadAndLoad: true } || IsSceneDownloaded(data.sceneBundleName));

    public void DownloadAllRequiredScenes() => BeginAll(DownloadAll());

    public void DeleteAndRedownloadAllRequiredScenes() => BeginAll(RenewAll());

    /// <summary>Shows nothing but the bar. Where it fails, nothing is recorded.</summary>
    public IEnumerator<Wait> DownloadSceneCoroutine(string bundleName, string downloadURL, int version)
    {
        var entry = new BundleCacheEntry(bundleName);
        var call = currentRequest = Web.Download(downloadURL, entry.File, Bundle.Problem, downloadPatience, owner: this);
        while (!call.IsDone)
        {
            panel?.SetBar(call.Progress, panel?.downloadTxt?.Text ?? "");
            yield return Wait.Frame;
        }
        if (call.Ok)
        {
            entry.Mark(version);
        }
    }

    private void BeginAll(IEnumerator<Wait> steps)
    {
        if (isDownloading)
        {
            CancelDownload();
        }
        if (isOpening)
        {
            return;
        }
        if (IsInternetAvailable())
        {
            Begin(steps);
        }
        else
        {
            ShowInternetError();
        }
    }

    private IEnumerator<Wait> DownloadAll()
    {
        panel?.Show(null);
        panel?.SetBar(0, "");
        foreach (var wait in Fetch([.. Bundles.Where(data => !IsSceneDownloaded(data.sceneBundleName))]))
        {
            yield return wait;
        }
        EndAll();
    }

    private IEnumerator<Wait> RenewAll()
    {
        panel?.Show(null);
        panel?.SetBar(0, Clearing);
        Bundle.UnmountAll();
        yield return Wait.Frame;
        GamePurchaseData[] bundles = [.. Bundles];
        foreach (var data in bundles)
        {
            new BundleCacheEntry(data.sceneBundleName).Forget();
        }
        foreach (var wait in Fetch(bundles))
        {
            yield return wait;
        }
        if (isOpening)
        {
            panel?.SetBar(1, Done);
            yield return Wait.Seconds(0.5f);
        }
        EndAll();
    }

    /// <summary>One after the other. Without a network it ends, and the panel says so.</summary>
    private IEnumerable<Wait> Fetch(GamePurchaseData[] bundles)
    {
        var number = 0;
        foreach (var data in bundles.Where(data => data.serverURL.Length > 0))
        {
            if (!IsInternetAvailable())
            {
                ShowInternetError();
                yield break;
            }
            panel?.SetBar(0, string.Format(Counted, ++number, bundles.Length));
            var answer = Web.Get(data.VersionAddress, timeout: 4, owner: this);
            yield return Wait.On(answer);
            var version = VersionResponse.VersionIn(answer) ?? data.bundleVersion;
            yield return Run(DownloadSceneCoroutine(data.sceneBundleName, data.serverURL, version));
        }
    }

    private void EndAll()
    {
        // A failure has closed the panel already and shows its own.
        if (isOpening)
        {
            isOpening = false;
            panel?.Hide();
        }
    }
}
