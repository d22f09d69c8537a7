namespace Velundra.Kit;

/// <summary>
/// Buttons that fetch their games themselves and show on the button how far that is. What is on the machine opens by the
/// launcher, which renews it and tells when it can't be opened.
/// </summary>
public abstract class GameButtons : Component
{
    private const float Patience = 15, AnswerTime = 5;

    /// <summary>Something of this visit is being fetched.</summary>
    [NotInScene]
    public bool isDownloading { get; protected set; }

    /// <summary>Tells a child kindly that its game has not come.</summary>
    protected abstract SceneObject? Trouble { get; }

    public static bool IsInternetAvailable() => Web.IsConnected;

    /// <summary>A touch opens it at once.</summary>
    protected static bool IsHere(GamePurchaseData game) => Scenes.CanLoad(game.sceneFileName) || new BundleCacheEntry(game.sceneBundleName).IsDownloaded;

    protected static void Open(GamePurchaseData game)
    {
        if (game.nameScene.Length == 0)
        {
            Log.Warn("There is no scene to open");
        }
        else if (Find.First<SceneManagerCustom>() is { } launcher)
        {
            launcher.OnPurchaseButtonClick(game);
        }
        else
        {
            Scenes.Load(game.nameScene);
        }
    }

    /// <summary>Ends with the scene, and leaves nothing of what was not whole.</summary>
    /// <param name="game">What to fetch.</param>
    /// <param name="bar">Fills from 0 to 1, and is seen only meanwhile.</param>
    /// <param name="then">True when the game is on the machine.</param>
    protected IEnumerator<Wait> DownloadAndSaveAssetBundle(GamePurchaseData game, ImageView? bar, Action<bool>? then = null)
    {
        var entry = new BundleCacheEntry(game.sceneBundleName);
        isDownloading = true;
        bar?.Object.ActiveSelf = true;
        bar?.FillAmount = 0;
        if (IsInternetAvailable() && game.VersionAddress.Length > 0)
        {
            var question = VersionQuestion.Ask(game, AnswerTime);
            yield return Wait.Until(() => question.IsAnswered);
        }
        var call = IsInternetAvailable() ? Web.Download(game.serverURL, entry.File, Bundle.Problem, Patience, owner: this) : null;
        while (call is { IsDone: false })
        {
            bar?.FillAmount = call.Progress;
            yield return Wait.Frame;
        }
        isDownloading = false;
        bar?.Object.ActiveSelf = false;
        var isHere = call is { Ok: true };
        if (isHere)
        {
            entry.Mark(VersionQuestion.Offered(game.sceneBundleName) ?? game.bundleVersion);
        }
        else
        {
            Log.Warn($"{game.nameScene} did not arrive: {call?.Error ?? Web.NotReachable}");
            Trouble.Switch(true);
        }
        then?.Invoke(isHere);
    }
}
