namespace Velundra.Kit;

/// <summary>Leads to the app's pages in one of two stores. Their addresses stand in settings.ini.</summary>
public sealed class UI : Component
{
    public bool isBazaar;

    private string Store => isBazaar ? "bazaar" : "myket";

    public void MoreGames() => Open(Settings.Text($"{Store}.developer"));

    public void Rate(string PackageName) =>
        Open(Settings.Text($"{Store}.rating").Replace("{package}", Uri.EscapeDataString(PackageName)));

    private static void Open(string address)
    {
        if (!Desktop.OpenLink(address))
        {
            Log.Warn("The store has no page that can be opened here");
        }
    }
}
