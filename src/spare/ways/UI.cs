namespace Velundra.Spare;

/// <summary>Leads to the makers' page in one of two stores, and to where the app is rated there.</summary>
public sealed class UI : Component
{
    public bool isBazaar;

    /// <summary>Of all that the makers have in this store.</summary>
    public string developerPage = "";

    public void MoreGames() => Open(developerPage);

    public void Rate(string PackageName) =>
        Open(Settings.Text(isBazaar ? "bazaar.rating" : "myket.rating").Replace("{package}", Uri.EscapeDataString(PackageName)));

    private static void Open(string address)
    {
        if (!Desktop.OpenLink(address))
        {
            Log.Warn("The store has no page that can be opened here");
        }
    }
}
