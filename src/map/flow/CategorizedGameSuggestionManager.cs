namespace Velundra.Map;

/// <summary>
/// Behind the door of a house three games wait, of the kind that belongs there. What the child has chosen today already
/// comes back only when little else is left. Its object is switched off until a house opens it.
/// </summary>
public sealed class CategorizedGameSuggestionManager : GameCards
{
    private const int Slots = 3;

    /// <summary>Empty: what the catalogue has of the kinds that suit the house.</summary>
    public List<GamePurchaseData> homeGames = [];
    public List<GamePurchaseData> policeGames = [];
    public List<GamePurchaseData> iceCreamGames = [];
    public List<GamePurchaseData> garageGames = [];

    public SceneObject? game1;
    public SceneObject? game2;
    public SceneObject? game3;

    private GamePurchaseData? wanted;

    /// <summary>Games are on offer: then nobody in the town talks of anything else.</summary>
    public static bool IsOpen => Find.First<CategorizedGameSuggestionManager>() is not null;

    protected override bool MayChooseAlone => !PlayTime.IsOver;

    public void SelectHomeGames() => ProcessAndSetupCategory(Games(homeGames, "daily", "skill"));

    public void SelectPoliceGames() => ProcessAndSetupCategory(Games(policeGames, "skill"));

    public void SelectIceCreamGames() => ProcessAndSetupCategory(Games(iceCreamGames, "cooking"));

    public void SelectGarageGames() => ProcessAndSetupCategory(Games(garageGames, "vehicles"));

    public void SelectAllGames() => ProcessAndSetupCategory(Games([.. homeGames.Concat(policeGames).Concat(iceCreamGames).Concat(garageGames).Distinct()]));

    /// <summary>By the operation's name, as tasks have it.</summary>
    /// <param name="games">SelectHomeGames and its kin.</param>
    /// <param name="first">A game that is surely among them.</param>
    public bool Select(string games, GamePurchaseData? first)
    {
        Action? select = games switch
        {
            nameof(SelectHomeGames) => SelectHomeGames,
            nameof(SelectPoliceGames) => SelectPoliceGames,
            nameof(SelectIceCreamGames) => SelectIceCreamGames,
            nameof(SelectGarageGames) => SelectGarageGames,
            nameof(SelectAllGames) => SelectAllGames,
            _ => null,
        };
        wanted = first;
        select?.Invoke();
        wanted = null;
        return select is not null;
    }

    /// <summary>The child wants none of them.</summary>
    public void CloseSuggestionPanel()
    {
        TownFlow.Instance?.ConsumePostTaskFlow();
        MapPlayerReturnState.Instance?.Clear();
        Object.ActiveSelf = false;
    }

    public void CloseDownloadPanel()
    {
        panelDownloadManager.Switch(false);
        CloseSuggestionPanel();
    }

    protected override void OnDisable()
    {
        panelDownloadManager.Switch(false);
        StopAll();
        isProcessingClick = false;
    }

    protected override void Opening(GamePurchaseData game)
    {
        PostHogClient.Track("selected_minigame_from_map", ("minigame_name", game.nameScene), ("time_spent", TaskGuidanceManager.Instance?.timer ?? 0));
        base.Opening(game);
    }

    /// <summary>Of these kinds; where there are too few to choose from, others join them.</summary>
    private static List<GamePurchaseData> Games(List<GamePurchaseData> given, params string[] sections)
    {
        if (given.FindAll(game => game.CanBeOffered) is { Count: > 0 } named)
        {
            return named;
        }
        var all = Catalogue.Games.Where(game => game.CanBeOffered && Scenes.CanLoad(game.nameScene)).ToList();
        var own = all.Where(game => sections.Length == 0 || sections.Contains(game.section)).ToList();
        return own.Count >= Slots ? own : all;
    }

    private void ProcessAndSetupCategory(List<GamePurchaseData> games)
    {
        InitializeSlots();
        StopAll();
        // What he said of the way is no longer the matter.
        VoiceManager_Map.Instance?.StopGuidance();
        isProcessingClick = false;
        if (games.Count == 0)
        {
            Log.Error("⚠️ لیست ورودی برای این دسته‌بندی خالی است (Count = 0)!");
            Cards.ForEach(card => card.Object.ActiveSelf = false);
            return;
        }
        var clicked = SuggestionClickLog.Read();
        var pool = games.Where(game => !clicked.Contains(game.nameScene)).ToList();
        pool = pool.Count <= 2 ? [.. games] : pool;
        pool.Shuffle();
        if (wanted is not null)
        {
            // In any of the three places, so that the others are looked at, too.
            pool.Remove(wanted);
            pool.Insert(Chance.Range(0, Math.Min(Slots, pool.Count + 1)), wanted);
        }
        for (var i = 0; i < Cards.Count; i++)
        {
            var card = Cards[i];
            card.Object.ActiveSelf = true;
            card.Fill(pool[i % pool.Count], () => HandleSelection(card));
        }
        Ask();
    }

    private void InitializeSlots()
    {
        if (Cards.Count > 0)
        {
            return;
        }
        SceneObject?[] cards = [game1, game2, game3];
        SceneObject?[] starts = [startPos1, startPos2, startPos3];
        for (var i = 0; i < Slots; i++)
        {
            if (cards[i] is { } card)
            {
                Cards.Add(new SuggestionCard(card, starts[i], i, this));
            }
        }
        SuggestionClickLog.CheckDailyReset();
    }
}
