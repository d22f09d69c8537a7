namespace Velundra.Hub;

/// <summary>The shelf with all games, films and books. A tab without anything to offer stays away.</summary>
public abstract partial class HubManager
{
    private const int Games = 0, Films = 1, Books = 2;

    /// <summary>Earlier versions showed films there, and may have stored it.</summary>
    private static readonly string[] OlderFilmScenes = ["Cinema", "movie1", "movie2", "animation1"];

    /// <summary>Which rows belong to which tab, by their places in the list.</summary>
    private readonly List<int>[] rowsOfTab = [[0, 2, 3, 11, 12, 13, 14], [4, 5, 6], [7, 8]];

    private static readonly string[] TabEvents = ["on_minigame_button_clicked", "on_cinema_button_clicked", "on_library_button_clicked"];

    private readonly Vector2[] defaultSizes = new Vector2[3];
    private bool isShelfFilled;

    /// <summary>The tab for which the child has come home.</summary>
    private Button? wanted;

    public List<MiniGameListDatag> miniGameLists = [];

    /// <summary>The cards of each tab have a colour of their own.</summary>
    public Color[] tabColours = [];

    /// <summary>So many cards a child can look through; what is more goes on in the row below.</summary>
    public int mostInRow = 8;

    /// <summary>One tile of a row.</summary>
    public SceneObject? rowTilePrefab;
    public TabMenuNew minigame = new();
    public TabMenuNew cinama = new();
    public TabMenuNew librery = new();
    public Vector2 minigameSelectedSize;
    public Vector2 cinamaSelectedSize;
    public Vector2 librerySelectedSize;
    public Label? textPanel;
    public SceneObject? panelMenus;
    public SceneObject? cinamalibrery;
    public ScrollView? scrollRectanimationandbook;
    public SceneObject? content1;
    public SceneObject? content2;
    public Button? myButtonBook;
    public Button? myButtonCinma;

    /// <summary>Comes up from below with the rows of the chosen tab.</summary>
    public HubShelf? shelf;

    /// <summary>Beside the shelf's title, for whoever can't read it.</summary>
    public ImageView? spSidebar;
    public Picture? spSidebarSideDownpanelMenus;
    public Picture? spSidebarSideDowncinamalibrery;
    public Picture? spSidebarSideDownplayAnimation;

    private TabMenuNew[] Tabs => [minigame, cinama, librery];

    public void SelectMinigame() => OpenShelf(Games);

    public void SelectCinama() => OpenShelf(Films);

    public void SelectLibrery() => OpenShelf(Books);

    /// <summary>The child is back on the path, among the games.</summary>
    public void OnShelfClosed() => Mark(Games);

    /// <summary>Chooses a tab: 0 games, 1 films, 2 books.</summary>
    public void Apply(int selected)
    {
        Report(TabEvents[selected]);
        Mark(selected);
        textPanel?.Text = Tabs[selected].namePanel;
        if (selected != Games)
        {
            BuildRows(selected);
            SetContent(selected == Films ? content1 : content2);
        }
        SwitchMenu(selected);
    }

    public void SwitchMenu(int menuIndex)
    {
        panelMenus.Switch(menuIndex == Games);
        cinamalibrery.Switch(menuIndex is Films or Books);
        Picture?[] signs = [spSidebarSideDownpanelMenus, spSidebarSideDowncinamalibrery, spSidebarSideDownplayAnimation];
        Show(spSidebar, signs.ElementAtOrDefault(menuIndex));
    }

    /// <summary>The rows of games are built once, so that they stay where the child left them.</summary>
    public void CreateRandomButtonsMiniGameList()
    {
        AddNewSections();
        BuildRows(Games);
    }

    /// <summary>Builds one row; without anything to show, it takes no room.</summary>
    public void CreateRandomButtonsFromMiniGameList(MiniGameListDatag row)
    {
        if (row.scrollRect?.Content is null || rowTilePrefab is null)
        {
            return;
        }
        var games = row.Games;
        var lines = Math.Max(1, (games.Count + mostInRow - 1) / mostInRow);
        var share = (games.Count + lines - 1) / lines;
        foreach (var (line, list) in row.Lines(lines).Index())
        {
            GameTile.ClearContent(list.Content!.Object);
            list.Object.Parent.Switch(games.Count > line * share);
            Fill(row, games, line * share, Math.Min(games.Count, (line + 1) * share), list.Content.Object);
            list.HorizontalPosition = 1;
        }
    }

    /// <summary>A section for which the scene has no row gets one like the last.</summary>
    private void AddNewSections()
    {
        var known = miniGameLists.SelectMany(row => row.sections).ToHashSet();
        var last = rowsOfTab[Games].Select(index => miniGameLists.ElementAtOrDefault(index)).LastOrDefault(row => row?.scrollRect is not null);
        foreach (var section in Catalogue.Games.Select(game => game.section).Distinct().Where(section => last is not null && !known.Contains(section)))
        {
            rowsOfTab[Games].Add(miniGameLists.Count);
            miniGameLists.Add(last!.For(section));
        }
    }

    private void Fill(MiniGameListDatag row, List<GamePurchaseData> games, int from, int to, SceneObject content)
    {
        var tab = Array.FindIndex(rowsOfTab, rows => rows.Contains(miniGameLists.IndexOf(row)));
        for (var i = from; i < to; i++)
        {
            var game = games[i];
            var tile = GameTile.Create(rowTilePrefab!, content, $"MiniGameButton_{row.name}_{i}_{game.nameScene}", game, game.imagepanel);
            tile.Child("BackGroundImage/Play").Switch(!GameTile.NeedsDownload(game));
            if (tab >= 0 && tab < tabColours.Length)
            {
                tile.Child("Clickbtn")?.Get<ImageView>()?.Color = tabColours[tab];
            }
            var number = i;
            GameTile.OnTap(tile, () =>
            {
                if (game.film is not null)
                {
                    OnFilmClicked(tile, game, number);
                    return;
                }
                OnGameClicked(number);
                Run(PlayAnimThenLoadMiniGame(tile, game));
            });
        }
    }

    /// <summary>A game or a book of the shelf was chosen, the how many-th of its row.</summary>
    protected virtual void OnGameClicked(int number)
    {
    }

    /// <summary>A film of the shelf was chosen, the how many-th of its row.</summary>
    protected abstract void OnFilmClicked(SceneObject tile, GamePurchaseData film, int number);

    public void SetContent(SceneObject? content)
    {
        if (scrollRectanimationandbook is not { } list || content is null)
        {
            return;
        }
        list.Content?.Object.Switch(false);
        list.Content = content.Need<Element>();
        content.ActiveSelf = true;
        list.VerticalPosition = 1;
    }

    /// <summary>From a picture book, or from the town's library.</summary>
    protected void Openbook()
    {
        var scene = Store.Text(ReturnProtocol.LeftScene);
        if (Store.Text(WayMarks.TargetCategoryType) == "Library" || ReturnProtocol.ShelfOf(scene) == "Library" || Catalogue.Of(scene) is { section: "book" })
        {
            ComeFor(myButtonBook);
        }
    }

    protected void OpenCinema()
    {
        var scene = Store.Text(ReturnProtocol.LeftScene);
        if (Store.Text(WayMarks.TargetCategoryType) == "Cinema" || ReturnProtocol.ShelfOf(scene) == "Cinema" || OlderFilmScenes.Contains(scene))
        {
            ComeFor(myButtonCinma);
        }
    }

    private void ComeFor(Button? tab)
    {
        wanted = tab;
        Store.Delete(ReturnProtocol.LeftScene);
        Store.Delete(WayMarks.TargetCategoryType);
    }

    /// <summary>The shelf for which the child has come, until it is closed: behind it nobody sees or hears anything else.</summary>
    protected IEnumerator<Wait> ShowWanted()
    {
        if (wanted.Exists() && wanted.Object.IsActive && !IsBusy)
        {
            wanted.Push();
        }
        if (shelf is { Object.ActiveSelf: true })
        {
            yield return Wait.Until(() => shelf is not { Object.ActiveSelf: true });
        }
    }

    /// <summary>Where the child comes from an evening's last book, the morning doesn't begin before the shelf.</summary>
    private static void ForgetShelf()
    {
        Store.Delete(ReturnProtocol.LeftScene);
        if (Store.Text(WayMarks.TargetCategoryType) is "Library" or "Cinema")
        {
            Store.Delete(WayMarks.TargetCategoryType);
        }
    }

    /// <summary>A home opens faster when its closed shelf is still empty.</summary>
    protected virtual void FillShelf() => CreateRandomButtonsMiniGameList();

    private void Mark(int selected)
    {
        Vector2[] selectedSizes = [minigameSelectedSize, cinamaSelectedSize, librerySelectedSize];
        for (var i = 0; i < Tabs.Length; i++)
        {
            var (tab, isChosen) = (Tabs[i], i == selected);
            tab.rtlText.Switch(!isChosen);
            tab.backgroundColor.Switch(isChosen);
            tab.familly.Switch(isChosen);
            tab.prowClick.Switch(isChosen);
            if (tab.image is not null && selectedSizes[i] != Vector2.Zero)
            {
                tab.image.Size = isChosen ? selectedSizes[i] : defaultSizes[i];
            }
        }
    }

    private void OpenShelf(int tab)
    {
        if (!IsOpening)
        {
            if (!isShelfFilled)
            {
                isShelfFilled = true;
                FillShelf();
            }
            Apply(tab);
            shelf?.Open();
        }
    }

    private void BuildRows(int tab)
    {
        foreach (var index in rowsOfTab[tab].Where(index => index < miniGameLists.Count))
        {
            CreateRandomButtonsFromMiniGameList(miniGameLists[index]);
        }
    }

    /// <summary>What a family does not have yet is not shown.</summary>
    private void KeepDefaultSizes()
    {
        for (var i = 0; i < Tabs.Length; i++)
        {
            if (Tabs[i].image is { } image)
            {
                defaultSizes[i] = image.Size;
                image.Object.ActiveSelf = rowsOfTab[i].Any(index => index < miniGameLists.Count && miniGameLists[index].Games.Count > 0);
            }
        }
    }
}
