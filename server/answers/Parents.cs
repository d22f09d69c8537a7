using System.Text.RegularExpressions;

namespace Velundra.StandIn;

/// <summary>What parents find in their home: files in site/, where its pictures lie as well. The questions on feelings are the app's own.</summary>
internal static partial class Parents
{
    private static readonly string Emotions = Path.Combine(Server.Site, "..", "..", "src", "parents", "emotions");

    /// <summary>Older pages want their pictures in the text itself.</summary>
    private static string Hello => Convert.ToBase64String(File.ReadAllBytes(Path.Combine(Server.Site, "pictures", "hello.png")));

    public static void AddTo(Server server)
    {
        server.Add("/Parents/home-feed", _ => Text("home-feed.txt"));
        server.Add("/Parents/banners", _ => Text("parents-banners.txt"));
        server.Add("/Parents/counsellors", _ => Answer.Text(File.ReadAllText(Path.Combine(Server.Site, "home-feed.txt")).Split('@')[2]));
        server.Add("/Parents/banner-row", _ => Answer.Text($"{Hello}|KeysGame;{Hello}|Map;"));
        server.Add("/Parents/banner", _ => Answer.Text($"{Hello}|Map;"));
        server.Add("/Parents/get_story_icons.php", _ => Answer.Text($"{Hello}|1|سلام;{Hello}|2|فردا;"));
        server.Add("/Parents/story", request => Answer.Text(request["storyID"] == "1" ? $"{Hello}|;{Hello}|;" : $"{Hello}|;"));
        server.Add("/Parents/questions", _ => Answer.Text(Questions()));
    }

    /// <summary>From afar their pictures come in the text itself.</summary>
    private static string Questions() => PictureName().Replace(
        File.ReadAllText(Path.Combine(Emotions, "questions.json")),
        name => Convert.ToBase64String(File.ReadAllBytes(Path.Combine(Emotions, "pictures", name.Groups[1].Value + ".webp"))));

    [GeneratedRegex("emotions/(answer-[0-9-]+)")]
    private static partial Regex PictureName();

    private static Answer Text(string file) => Answer.Text(File.ReadAllText(Path.Combine(Server.Site, file)));
}
