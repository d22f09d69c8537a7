namespace Velundra.StandIn;

/// <summary>What parents find in their home: files in site/, where its pictures lie as well.</summary>
internal static class Parents
{
    public static void AddTo(Server server)
    {
        server.Add("/Parents/home-feed", _ => Text("home-feed.txt"));
        server.Add("/Parents/banners", _ => Text("parents-banners.txt"));
    }

    private static Answer Text(string file) => Answer.Text(File.ReadAllText(Path.Combine(Server.Site, file)));
}
