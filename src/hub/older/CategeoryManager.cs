using System.Globalization;

namespace Velundra.Hub;

/// <summary>One row, which the list names by its number.</summary>
public sealed class CatalogueRow
{
    public ScrollView? tiles;

    /// <summary>Shown until the list has come: what the catalogue has in this section.</summary>
    public string section = "";

    /// <summary>Opens its page.</summary>
    public SceneObject? kind;

    [NotInScene]
    public List<GamePurchaseData> Games { get; set; } = [];
}

/// <summary>
/// A catalogue whose rows come from the makers' server as a short text. Without network or list, the rows of the app itself
/// stay, and nobody sees an empty shelf.
/// </summary>
public sealed class CategeoryManager : Component, INaturalStop
{
    private const string Executed = "Executed-category";
    private const string LastPlayedDate = "LastPlayedDate";
    private const string SelectedGameIndex = "SelectedGameIndex";
    private const string Opening = "OpenCategories";
    private const int DailyGames = 8;
    private const float Patience = 6;

    /// <summary>What the list counts through.</summary>
    public List<GamePurchaseData> games = [];
    public List<CatalogueRow> categeoryParents = [];

    /// <summary>All rows, and the page of one of them that can take their place.</summary>
    public ScrollView? mainScrollRAect;
    public ScrollView? catScrollRect;
    public Animator? catPanelAnim;

    /// <summary>Closes the page.</summary>
    public SceneObject? back;
    public Animator? mainPanelAnim;

    /// <summary>One game for now, and the next one when it was opened.</summary>
    public ScrollView? randomGames;
    public ScrollView? films;
    public SceneObject? tile;
    public SceneObject? loadingScreen;

    /// <summary>The way to the games that can be fetched, where there are any.</summary>
    public SceneObject? downloads;
    public SceneManagerCustom? loader;

    /// <summary>Said on the very first visit.</summary>
    public List<SoundClip> listSound = [];
    public AudioSource? audioSource;

    private bool isOpening;

    /// <summary>So many of the day's games were opened.</summary>
    [NotInScene]
    public int selectedGameIndex { get; private set; }

    private static string Today => Clock.Today.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    public void CheckInternetConnection()
    {
        if (Web.IsConnected && Settings.Text("games.list") is { Length: > 0 } address)
        {
            Run(LoadGames(address));
        }
    }

    /// <summary>A page with everything that a row shows.</summary>
    public void OpenCategory(int categoryIndex)
    {
        if (categeoryParents.ElementAtOrDefault(categoryIndex) is not { Games.Count: > 0 } row || catScrollRect is null)
        {
            return;
        }
        mainScrollRAect?.Object.ActiveSelf = false;
        catScrollRect.Object.ActiveSelf = true;
        back.Switch(true);
        Fill(catScrollRect, row.Games, $"Cat{categoryIndex}");
        catScrollRect.VerticalPosition = 1;
        catPanelAnim?.Play(Opening, 0, 0);
    }

    public void CloseCategory()
    {
        mainScrollRAect?.Object.ActiveSelf = true;
        catScrollRect?.Object.ActiveSelf = false;
        back.Switch(false);
        mainPanelAnim?.Play(Opening, 0, 0);
    }

    /// <summary>The old rows make way only for a list that has something to show.</summary>
    public IEnumerator<Wait> LoadGames(string url)
    {
        loadingScreen.Switch(true);
        var answer = Web.Get(url, Patience, owner: this);
        yield return Wait.On(answer);
        loadingScreen.Switch(false);
        var records = answer.Ok ? Read(answer.Text) : [];
        if (records.Count == 0)
        {
            Log.Info($"The rows of the app stay: {(answer.Ok ? "the list is empty" : answer.Error)}");
            yield break;
        }
        for (var number = 0; number < categeoryParents.Count; number++)
        {
            var own = records.FindAll(record => record.Row == number);
            Fill(categeoryParents[number], [.. own.Select(record => record.Game)], $"Row{number}");
            if (own.Count > 0)
            {
                categeoryParents[number].tiles?.Object.Parent?.Child("textTitle")?.Get<Label>()?.Text = own[^1].Title;
            }
        }
    }

    /// <summary>The day's row moves on.</summary>
    public void OnGameSelected()
    {
        DesignEvents.Send($"funnel:tutorial:level_played:{selectedGameIndex + 1}");
        selectedGameIndex = Math.Min(selectedGameIndex + 1, DailyGames - 1);
        SaveGameState();
    }

    public void SaveGameState()
    {
        Store.Set(SelectedGameIndex, selectedGameIndex);
        Store.Set(LastPlayedDate, Today);
    }

    /// <summary>Every day begins at the first game.</summary>
    public void LoadGameState()
    {
        selectedGameIndex = Store.Text(LastPlayedDate) == Today ? Math.Clamp(Store.Int(SelectedGameIndex), 0, DailyGames - 1) : 0;
        SaveGameState();
    }

    public void loadscene(string sceneName) => Scenes.Load(sceneName);

    protected override void OnStart()
    {
        Day.Begin();
        LoadGameState();
        downloads.Switch(ServerDownloader.HasAny);
        foreach (var row in categeoryParents)
        {
            Fill(row, [.. Catalogue.Section(row.section)], row.section);
        }
        // Those that were opened today already stand at the end.
        var daily = DayPlan.Of(Day.List, DailyGames);
        Fill(randomGames, [.. daily.Skip(selectedGameIndex), .. daily.Take(selectedGameIndex)], "Daily", OnGameSelected);
        Fill(films, [.. Catalogue.Section("film")], "Film");
        if (Store.Int(Executed) == 0)
        {
            Store.Set(Executed, 1);
            audioSource?.Play(listSound.FirstOrDefault());
        }
        CheckInternetConnection();
    }

    protected override void OnQuit() => DesignEvents.Send($"game:exit{selectedGameIndex}");

    /// <summary>Records stand between semicolons: game, row, title of the row and a number. Whatever else comes is left out.</summary>
    private List<(GamePurchaseData Game, int Row, string Title)> Read(string text)
    {
        var records = new List<(GamePurchaseData Game, int Row, string Title)>();
        foreach (var record in text.Split(';'))
        {
            if (record.Split('|') is [var game, var row, var title, ..]
                && int.TryParse(game, CultureInfo.InvariantCulture, out var gameNumber) && games.ElementAtOrDefault(gameNumber) is { CanOpen: true } found
                && int.TryParse(row, CultureInfo.InvariantCulture, out var rowNumber) && rowNumber >= 0 && rowNumber < categeoryParents.Count)
            {
                records.Add((found, rowNumber, title));
            }
        }
        return records;
    }

    private void Fill(CatalogueRow row, List<GamePurchaseData> entries, string name)
    {
        row.Games = entries;
        row.kind.Switch(entries.Count > 0);
        Fill(row.tiles, entries, name);
    }

    /// <summary>An empty row takes no room.</summary>
    private void Fill(ScrollView? row, List<GamePurchaseData> entries, string name, Action? chosen = null)
    {
        if (row?.Content is not { } content || tile is null)
        {
            return;
        }
        GameTile.ClearContent(content.Object);
        if (row != catScrollRect)
        {
            row.Object.Parent.Switch(entries.Count > 0);
        }
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            var card = GameTile.Create(tile, content.Object, $"{name}_{entry.nameScene}", entry, entry.imagepanel);
            GameTile.OnTap(card, () => Run(Open(card, entry, chosen)));
        }
        row.HorizontalPosition = 1;
    }

    private IEnumerator<Wait> Open(SceneObject card, GamePurchaseData entry, Action? chosen)
    {
        if (isOpening)
        {
            yield break;
        }
        isOpening = true;
        GameTile.TriggerClickAnimation(card);
        yield return Wait.Seconds(0.15f);
        chosen?.Invoke();
        if (entry.film is not null)
        {
            loader?.LoadSceneDirectly(DataFilm.Choose(entry.nameScene));
        }
        else
        {
            loader?.focus = card;
            loader?.OnPurchaseButtonClick(entry);
        }
        yield return Wait.Frame;
        yield return Wait.Until(() => loader is not { IsOpening: true } and not { IsCovered: true });
        isOpening = false;
    }
}
