namespace Velundra.Hub;

/// <summary>One book of a set, or the cover under which the set lies on the shelf.</summary>
public sealed class databookMinigames
{
    public SceneObject? bookGame;
    public SceneObject? titleGame;
    public GamePurchaseData? DatagamePurchaseData;

    /// <summary>True for the cover, which opens the set; false for a book, which opens itself.</summary>
    public bool bookGameOrMinigame;

    /// <summary>A cover that is no book itself.</summary>
    public string name = "";
    public Picture? picture;

    internal GamePurchaseData? Data => DatagamePurchaseData ?? (bookGameOrMinigame && name.Length > 0 ? new GamePurchaseData { titlegame = name } : null);
}
