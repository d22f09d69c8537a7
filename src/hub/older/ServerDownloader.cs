namespace Velundra.Hub;

/// <summary>All games that don't come with the app, each with a button that fetches it, and one that plays it when it is there.</summary>
public sealed class ServerDownloader : GameButtons
{
    private readonly List<(GamePurchaseData Game, SceneObject Card)> scenes = [];

    /// <summary>One game, to copy. Its buttons are "Fetch" and "Play", its signs "Coming", "Missing" and "Here".</summary>
    public SceneObject card = null!;
    public Element list = null!;
    public SceneObject? checkInternet;

    /// <summary>Whether there is anything to fetch at all.</summary>
    public static bool HasAny => Catalogue.All.Any(game => game.downloadAndLoad);

    protected override SceneObject? Trouble => checkInternet;

    public void StartDownload(int sceneIndex)
    {
        if (isDownloading || scenes.ElementAtOrDefault(sceneIndex) is not { Card: { } wanted } row)
        {
            return;
        }
        wanted.Child("Fetch").Switch(false);
        wanted.Child("Missing").Switch(false);
        Run(DownloadAndSaveAssetBundle(row.Game, wanted.Child("Coming")?.Get<ImageView>(), _ => Show(row.Game, wanted)));
    }

    public void LoadScene(int sceneIndex)
    {
        if (scenes.ElementAtOrDefault(sceneIndex) is { Game: { } game } && IsHere(game))
        {
            Open(game);
        }
    }

    public void laodscene(string name) => Scenes.Load(name);

    protected override void OnStart()
    {
        card.ActiveSelf = false;
        foreach (var game in Catalogue.All.Where(game => game.downloadAndLoad))
        {
            var number = scenes.Count;
            var copy = GameTile.Create(card, list.Object, $"Take_{game.nameScene}", game, game.imagepanel);
            copy.ActiveSelf = true;
            copy.Child("Fetch")!.Need<Button>().Clicked += () => StartDownload(number);
            copy.Child("Play")!.Need<Button>().Clicked += () => LoadScene(number);
            copy.Child("Coming").Switch(false);
            scenes.Add((game, copy));
            Show(game, copy);
        }
        if (scenes.Count == 0)
        {
            // All games came with the app: they are on the page before this one.
            CallLater(() => laodscene("LegacyCatalogue"), 0.5f);
        }
    }

    private static void Show(GamePurchaseData game, SceneObject card)
    {
        var isHere = IsHere(game);
        card.Child("Fetch").Switch(!isHere);
        card.Child("Missing").Switch(!isHere);
        card.Child("Play").Switch(isHere);
        card.Child("Here").Switch(isHere);
    }
}
