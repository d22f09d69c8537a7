namespace Velundra.Kit;

/// <summary>
/// After a won game Zumi asks what to play next: two other games, or the same again. Whoever can't decide gets one of
/// the two after a while. Its object is switched off until then.
/// </summary>
public sealed class GameSuggestionList : GameCards, INaturalStop
{
    /// <summary>None: the catalogue's games of the same section, and others where those are few.</summary>
    public List<GamePurchaseData> gamesToSuggestVelundra = [];

    public SceneObject? game1;
    public SceneObject? game2;
    public SceneObject? gameAgain;

    private bool hasStarted;

    [NotInScene]
    public List<GamePurchaseData> activeGameList { get; private set; } = [];

    /// <summary>The button that leads home.</summary>
    public void loadscene() => ReturnProtocol.LoadDefaultCategoryScene();

    protected override bool MayChooseAlone => !PlayTime.IsOver;

    protected override bool IsAgain(SceneObject card) => card == gameAgain;

    protected override void OnEnable()
    {
        if (hasStarted)
        {
            CheckTimeLimitAndHandle();
        }
    }

    protected override void OnStart()
    {
        hasStarted = true;
        if (CheckTimeLimitAndHandle())
        {
            return;
        }
        activeGameList = gamesToSuggestVelundra.FindAll(game => game is { CanBeOffered: true }) is { Count: > 0 } named ? named : FromCatalogue();
        SuggestionClickLog.CheckDailyReset();
        SetupSuggestions();
    }

    private static List<GamePurchaseData> FromCatalogue()
    {
        var games = Catalogue.Games.Where(game => game.CanBeOffered).ToList();
        var own = Catalogue.Of(Catalogue.ResolveSceneName(Scenes.Active.Name))?.section;
        var alike = games.Where(game => game.section == own).ToList();
        return alike.Count > 3 ? alike : games;
    }

    private bool CheckTimeLimitAndHandle()
    {
        if (!PlayTime.IsOver)
        {
            return false;
        }
        // The star flies to the others at home, and there the child is told.
        StopAll();
        loadscene();
        return true;
    }

    private void SetupSuggestions()
    {
        var current = Catalogue.ResolveSceneName(Scenes.Active.Name);
        var replay = activeGameList.Find(game => game?.nameScene == current);
        gameAgain.Switch(replay is not null);
        var others = activeGameList.Where(game => game is not null && !ReferenceEquals(game, replay)).ToList();
        var clicked = SuggestionClickLog.Read();
        var candidates = others.Where(game => !clicked.Contains(game.nameScene)).ToList();
        if (candidates.Count <= 1)
        {
            candidates = others;
        }
        candidates.Shuffle();
        SetupSlot(game1, startPos1, 0, candidates.ElementAtOrDefault(0));
        SetupSlot(game2, startPos2, 1, candidates.ElementAtOrDefault(1));
        SetupSlot(gameAgain, startPos3, 2, replay);
        if (Cards.Count == 0)
        {
            Log.Error("Active game list خالی است!");
            loadscene();
            return;
        }
        Ask();
    }

    private void SetupSlot(SceneObject? thing, SceneObject? start, int slot, GamePurchaseData? game)
    {
        if (thing is null)
        {
            return;
        }
        // An empty card would be a promise that nothing keeps.
        thing.Switch(game is not null);
        if (game is not null)
        {
            var card = new SuggestionCard(thing, start, slot, this);
            Cards.Add(card);
            card.Fill(game, () => HandleSelection(card));
        }
    }
}
