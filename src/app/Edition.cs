namespace Velundra.App;

/// <summary>The same program runs as the main store edition and as others; settings.ini says which.</summary>
public static class Edition
{
    public static bool IsMain => Settings.Text("app.edition", MainEditionAppId) == MainEditionAppId;

    private static string MainEditionAppId => Settings.Text("app.main-edition", "velundra");
}
