namespace Velundra.Hub;

/// <summary>One day's list and where its path is built.</summary>
public sealed class Fehrest
{
    public ScrollView? scrollrect;

    /// <summary>In the order in which they stand, the last one being the first to play. Empty, the catalogue gives others every day.</summary>
    public List<GamePurchaseData> gamePurchaseDataList = [];
}
