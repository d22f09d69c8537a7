using Velundra.Ui;

namespace Velundra.Spare;

/// <summary>A button that leads to the app's page in its store.</summary>
public sealed class RateUs : Component
{
    public void OpenBazaarPage()
    {
        var page = Settings.Text("bazaar.rating").Replace("{package}", Uri.EscapeDataString(Settings.Text("app.edition")));
        ParentGateController.Ask(() =>
        {
            if (!Desktop.OpenLink(page))
            {
                Log.Warn("Failed to open Bazaar page: it has no address here");
            }
        });
    }
}
