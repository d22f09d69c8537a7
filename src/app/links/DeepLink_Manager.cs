using System.Text.RegularExpressions;

namespace Velundra.App;

/// <summary>A reminder was tapped: reports which, and goes where it leads, by the same way as any link.</summary>
public static partial class DeepLink_Manager
{
    /// <summary>The link by which a tapped reminder opens the app.</summary>
    public static string LinkOf(Notice notice) => $"{AppLinks.Scheme}//open?notice={Uri.EscapeDataString(notice.Payload)}";

    /// <summary>Null where the link is none of a reminder's.</summary>
    public static string? Payload(string link) =>
        Notice().Match(link) is { Success: true } found ? Uri.UnescapeDataString(found.Groups[1].Value) : null;

    /// <returns>The scene to open; none for those that only remind.</returns>
    public static string? Open(string payload)
    {
        var fields = payload.Split('|');
        // Anybody can write a link.
        if (fields.Length < 2 || !Id().IsMatch(fields[0]) || !Enum.TryParse<NotificationCategory>(fields[1], out var category))
        {
            return null;
        }
        PostHogPush.TrackNotificationOpened(fields[0], category.ToString());
        return fields.ElementAtOrDefault(2) switch
        {
            "/cinema" => "cinama",
            "/library" => "HomeLibrery 1",
            _ => null,
        };
    }

    [GeneratedRegex("[?&]notice=([^&#]*)")]
    private static partial Regex Notice();

    [GeneratedRegex("^open_notif_[0-9]{1,9}$")]
    private static partial Regex Id();
}
