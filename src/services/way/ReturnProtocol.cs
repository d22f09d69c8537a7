namespace Velundra.Services;

/// <summary>
/// How a child comes back from a game: the launcher remembers the scene it came from, a win leaves its mark, and the
/// hub reads both.
/// </summary>
public static class ReturnProtocol
{
    public const string SavedScene = "SavedScene";
    public const string LastPlayedScene = "LastPlayedScene";
    public const string LastPlayedIndex = "LastPlayedIndex";
    public const string LastPlayedResult = "LastPlayedResult";
    public const string LastWonScene = "LastWonScene";
    public const string Coins = "Coins";

    /// <summary>The book or film from which the child comes home: its shelf opens again.</summary>
    public const string LeftScene = "SavedSceneName_CategoryORS";

    /// <summary>The family's reminders know what a child has begun and not won yet.</summary>
    public const string UnfinishedSession = "unfinished_session";

    /// <summary>With a scene's name: where the child was before it.</summary>
    private const string EnteredFrom = "EnteredFrom";

    /// <summary>Whether games lead back to it, as gamesReturn="yes" in its first line says; a game or an unknown name is not followed.</summary>
    public static bool IsHub(string scene) => Scenes.Says(scene, "gamesReturn") == "yes";

    /// <summary>Which shelf of the home offers the same as this place: "Library" or "Cinema", as shelf="Cinema" in its first line says.</summary>
    public static string ShelfOf(string scene) => Scenes.Says(scene, "shelf");

    /// <summary>
    /// Called before a game opens. From one game on to the next, the way back still leads to where the first was chosen.
    /// </summary>
    public static void SaveCurrentScene()
    {
        var scene = Scenes.Active.Name;
        if (IsHub(scene) || !Catalogue.Has(scene))
        {
            var before = Store.Text(SavedScene);
            if (before != scene)
            {
                Store.Set(EnteredFrom + scene, before);
            }
            Store.Set(SavedScene, scene);
        }
    }

    /// <summary>Where the child came from. A place whose games lead back to it, such as the shop, is itself left to the one before.</summary>
    public static string CameFrom(string key = SavedScene)
    {
        var scene = Store.Text(key);
        return scene == Scenes.Active.Name ? Store.Text(EnteredFrom + scene) : scene;
    }

    /// <summary>
    /// Somebody is there and plays: has touched this scene, or those before it, where a play leads through several. What a game did by
    /// itself has earned nothing.
    /// </summary>
    public static bool WasPlayed => Scenes.Active.WasTouched || Catalogue.ResolveSceneName(Scenes.Active.Name) != Scenes.Active.Name;

    /// <summary>Written only when a game was won: whoever leaves early earns no day star.</summary>
    public static void MarkWon()
    {
        // From one game on to the next: an earlier win that no hub has seen yet keeps its star.
        Day.Begin();
        Store.Set(LastPlayedResult, 1);
        Store.Delete(UnfinishedSession);
        Store.Set(LastWonScene, Catalogue.ResolveSceneName(Scenes.Active.Name));
        SceneFlowManager.Instance?.GameWon();
    }

    public static void GrantStar() => Store.Set(Coins, Store.Int(Coins) + 1);

    /// <summary>Back to where the child came from; home, where the day's play is over.</summary>
    public static void LoadSavedScene(string sceneToLoadKey = SavedScene)
    {
        if (SceneFlowManager.Instance?.LeadBack() == true)
        {
            return;
        }
        var scene = CameFrom(sceneToLoadKey);
        if (IsHub(scene) && !PlayTime.IsOver)
        {
            Scenes.Load(scene);
        }
        else
        {
            LoadDefaultCategoryScene();
        }
    }

    public static void LoadDefaultCategoryScene()
    {
        if (SceneFlowManager.Instance?.LeadBack() == true)
        {
            return;
        }
        if (Scenes.CanLoad("_CategoryORS"))
        {
            Scenes.Load("_CategoryORS");
        }
        else if (Scenes.CanLoad("Category"))
        {
            Log.Warn("There is no scene _CategoryORS; Category opens in its place");
            Scenes.Load("Category");
        }
        else
        {
            Log.Error("Neither _CategoryORS nor Category can be loaded");
            // No child stays where there is nothing left to do.
            if (Catalogue.All.FirstOrDefault(game => Scenes.CanLoad(game.nameScene)) is { } game)
            {
                Scenes.Load(game.nameScene);
            }
        }
    }
}
