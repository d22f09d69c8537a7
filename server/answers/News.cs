namespace Velundra.StandIn;

/// <summary>Which versions are outdated, what is announced, and a page to read: files in site/ under other names.</summary>
internal static class News
{
    public static void AddTo(Server server)
    {
        server.Add("/game_versions/api.php", _ => File("versions.json"));
        server.Add("/testServer/data.json", _ => File("announcement-switch.json"));
        server.Add("/testServer/api.php", _ => File("announcement.json"));
        server.Add("/testwebview/testwebview.php", _ => Answer.Text(System.IO.File.ReadAllText(Place("page.html")), "text/html; charset=utf-8"));
    }

    private static Answer File(string name) => Answer.Text(System.IO.File.ReadAllText(Place(name)), "application/json");

    private static string Place(string name) => Path.Combine(Server.Site, name);
}
