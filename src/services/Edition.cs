namespace Velundra.Services;

/// <summary>The same program runs as the main store edition and as others; settings.ini says which.</summary>
public static class Edition
{
    public static bool IsMain => Settings.Text("app.edition", MainEditionAppId) == MainEditionAppId;

    public static string Version { get; } = typeof(Edition).Assembly.GetName().Version!.ToString(3);

    public static string Platform { get; } =
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    private static string MainEditionAppId => Settings.Text("app.main-edition", "velundra");
}
