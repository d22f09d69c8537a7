namespace Velundra.Kit;

/// <summary>A game's button with all that shows its download.</summary>
public sealed class GameRow
{
    public Button? loadButton;
    public ImageView? fillAmountBar;

    /// <summary>The sign of what is still to be fetched.</summary>
    public SceneObject? Download;
}

/// <summary>A row of games, each with its own button. What is not on the machine is fetched first and waits there for the next touch.</summary>
public sealed class BuyManagers : GameButtons
{
    public List<GamePurchaseData> gamePurchaseDataList = [];
    public List<GameRow> scenes = [];
    public SceneObject? InternetCheck;

    /// <summary>Said when a download begins, and to whoever asks for another one meanwhile.</summary>
    public SoundClip? darhallDowload;
    public SoundClip? Montazarbemanid;

    protected override SceneObject? Trouble => InternetCheck;

    public void HandleButtonClick(int sceneIndex)
    {
        if (gamePurchaseDataList.ElementAtOrDefault(sceneIndex) is not { } game)
        {
            Log.Warn($"There is no game {sceneIndex}");
        }
        else if (IsHere(game))
        {
            Find.First<SceneManagerCustom>()?.focus = scenes[sceneIndex].loadButton?.Object;
            Open(game);
        }
        else
        {
            StartDownload(sceneIndex);
        }
    }

    public void StartDownload(int sceneIndex)
    {
        if (isDownloading)
        {
            Sounds.PlayAt(Montazarbemanid);
            return;
        }
        if (IsInternetAvailable())
        {
            Sounds.PlayAt(darhallDowload);
        }
        var row = scenes[sceneIndex];
        Run(DownloadAndSaveAssetBundle(gamePurchaseDataList[sceneIndex], row.fillAmountBar, isHere => row.Download.Switch(!isHere)));
    }

    protected override void OnStart()
    {
        Bundle.UnmountAll();
        for (var i = 0; i < Math.Min(scenes.Count, gamePurchaseDataList.Count); i++)
        {
            var number = i;
            scenes[i].loadButton?.Clicked += () => HandleButtonClick(number);
            scenes[i].Download.Switch(!IsHere(gamePurchaseDataList[i]));
            scenes[i].fillAmountBar?.Object.ActiveSelf = false;
        }
        ReturnProtocol.SaveCurrentScene();
    }
}
