using Velundra.App;

namespace Velundra.Hub;

/// <summary>A titled row of tiles.</summary>
public sealed class MiniGameListDatag
{
    public string name = "";
    public ScrollView? scrollRect;

    /// <summary>Without any, the row holds what the catalogue has in these sections.</summary>
    public List<GamePurchaseData> dataMiniGame = [];
    public string[] sections = [];

    internal List<GamePurchaseData> Games => dataMiniGame.Count > 0 ? dataMiniGame : [.. sections.SelectMany(Catalogue.Section)];
}

/// <summary>One of the tabs below the path.</summary>
public sealed class TabMenuNew
{
    public Element? image;

    /// <summary>The label while another tab is chosen.</summary>
    public SceneObject? rtlText;
    public string namePanel = "";
    public SceneObject? backgroundColor;

    /// <summary>The label while this one is chosen.</summary>
    public SceneObject? familly;
    public SceneObject? prowClick;
}
