namespace Velundra.Kit;

/// <summary>The steps from the tap to the game.</summary>
public sealed partial class SceneManagerCustom
{
    private const string Downloading = "در حال دانلود...";
    private const string DownloadedShare = "در حال دانلود: %{0}";
    private const string Preparing = "در حال آماده‌سازی بازی...";

    /// <summary>The whole way from the tap to the game. What is on the machine opens at once; only a download is waited for.</summary>
    public IEnumerator<Wait> EnsureVersionAndProceed(GamePurchaseData data)
    {
        if (Content.HasOwnScene(data.sceneFileName))
        {
            LeadTo(data.sceneFileName, null);
            yield break;
        }
        var stored = new BundleCacheEntry(data.sceneBundleName);
        if (!stored.IsDownloaded && (data.serverURL.Length == 0 || !IsInternetAvailable()))
        {
            ShowError(data.serverURL.Length == 0 ? LaunchTrouble.Broken : LaunchTrouble.NoNetwork);
            yield break;
        }
        int? offered = null;
        if (IsInternetAvailable() && data.VersionAddress.Length > 0)
        {
            if (!stored.IsDownloaded)
            {
                panel?.Show(data);
                panel?.SetBar(0, Preparing);
            }
            var question = VersionQuestion.Ask(data, versionPatience);
            var atLatest = Clock.UnscaledNow + (stored.IsDownloaded ? storedPatience : versionPatience);
            yield return Wait.Until(() => question.IsAnswered || Clock.UnscaledNow >= atLatest);
            offered = VersionQuestion.Offered(data.sceneBundleName);
        }
        var isFresh = false;
        if (!stored.IsDownloaded || offered > stored.Version)
        {
            panel?.Show(data);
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
            panel?.PlaySound(2);
        }
        foreach (var wait in OpenStored(data.sceneBundleName, data.sceneFileName, isFresh ? null : data))
        {
            yield return wait;
        }
    }

    private static int VersionOf(int offered, GamePurchaseData? data) => offered >= 1 ? offered : data?.bundleVersion ?? 1;

    private IEnumerable<Wait> Download(string bundleName, string address, int version)
    {
        isDownloading = true;
        currentDownloadCoroutine = road;
        panel?.SetBar(0, Downloading);
        panel?.PlaySound(0);
        var entry = new BundleCacheEntry(bundleName);
        currentRequest = Web.Download(address, entry.File, Bundle.Problem, entry.IsDownloaded ? renewalPatience : downloadPatience, owner: this);
        while (!currentRequest.IsDone)
        {
            panel?.SetBar(currentRequest.Progress, string.Format(DownloadedShare, (int)(currentRequest.Progress * 100)));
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
        var entry = new BundleCacheEntry(bundleName);
        var opening = Bundle.OpenInBackground(entry.File);
        yield return Wait.On(opening);
        if (opening.Bundle is { } bundle && bundle.Scenes.Contains(sceneFileName))
        {
            LeadTo(sceneFileName, bundle);
            yield break;
        }
        // A mark without a good file would keep the child from this game for ever.
        Log.Warn($"The stored game {bundleName} can't be opened: {opening.Problem ?? $"it has no scene {sceneFileName}"}");
        entry.Forget();
        if (source is null)
        {
            ShowError(LaunchTrouble.Broken);
            yield break;
        }
        for (var again = EnsureVersionAndProceed(source); again.MoveNext();)
        {
            yield return again.Current;
        }
    }

    /// <summary>Behind the curtain, where there is one.</summary>
    private void LeadTo(string scene, Bundle? bundle)
    {
        if (curtain is null)
        {
            OpenScene(scene, bundle);
            return;
        }
        if (bundle is null)
        {
            Scenes.Expect(scene);
        }
        curtain.Close(focus.Exists() ? Camera.Main.ToScreen(focus.Position) : Touches.First?.Screen, () =>
        {
            OpenScene(scene, bundle);
            return isOpening;
        });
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
            Log.Warn($"There is no scene {scene}");
            ShowError(LaunchTrouble.Broken);
            return;
        }
        // From here on every tap comes too late.
        isOpening = true;
        SaveCurrentScene();
        Scenes.Load(scene);
    }
}
