namespace Velundra.App;

/// <summary>
/// How a child comes back from a game: the launcher remembers the scene it came from, a win leaves its mark, and the
/// hub reads both.
/// </summary>
public static class ReturnProtocol
{
    public const string SavedScene = "SavedScene";
    public const string LastPlayedResult = "LastPlayedResult";
    public const string Coins = "Coins";

    /// <summary>The scenes a game may return to; a remembered game or an unknown name is not followed.</summary>
    public static IReadOnlyList<string> HubReturnScenes { get; } =
        ["Home", "_CategoryORS", "Category", "MapPolice", "IceCreamMap", "mapGarage"];

    /// <summary>Written only when a game was won: whoever leaves early earns no day star.</summary>
    public static void MarkWon() => Store.Set(LastPlayedResult, 1);

    public static void GrantStar() => Store.Set(Coins, Store.Int(Coins) + 1);

    /// <summary>Back to where the child came from.</summary>
    public static void LoadSavedScene(string sceneToLoadKey = SavedScene)
    {
        var scene = Store.Text(sceneToLoadKey);
        if (HubReturnScenes.Contains(scene) && Scenes.CanLoad(scene))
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
        foreach (var scene in (string[])["_CategoryORS", "Category"])
        {
            if (Scenes.CanLoad(scene))
            {
                Scenes.Load(scene);
                return;
            }
        }
        Log.Error("Neither _CategoryORS nor Category can be loaded");
    }
}
