namespace Velundra.App;

/// <summary>Shows reminders when their time has come: in the app while it is put away, else in a helper that the system wakes.</summary>
public static class Reminding
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(20);

    /// <summary>Where the plan can't be written, it names them again.</summary>
    private static readonly HashSet<Notice> Shown = [];

    internal static TimeSpan LookEvery { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>While the app runs. What is tapped arrives as a link.</summary>
    public static IDisposable Watch()
    {
        var isShowing = 0;
        return new Timer(
            async _ =>
            {
                if (!Game.IsPaused || Interlocked.Exchange(ref isShowing, 1) == 1)
                {
                    return;
                }
                if (await Show(() => Game.IsPaused) is { } link)
                {
                    AppLinks.Add(link);
                    _ = Desktop.ComeForward();
                }
                Volatile.Write(ref isShowing, 0);
            },
            null, LookEvery, LookEvery);
    }

    /// <summary>Desktops read the common kinds of pictures, and ours is none of them.</summary>
    private static string? FileOf(string picture)
    {
        picture = Content.HasPicture(picture) ? picture : "look/big-star";
        var place = Folders.DataFile("notices", $"{picture.Replace('/', '-')}.png");
        try
        {
            if (!File.Exists(place))
            {
                using var data = Content.Picture(picture).Image.Encode(SKEncodedImageFormat.Png, 100);
                File.WriteAllBytes(place, data.ToArray());
            }
            return place;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Shows all that is due, one after another.</summary>
    /// <param name="isMissed">Nobody has the app open.</param>
    /// <param name="tries">So often a desktop is asked that can't show them yet: it may only just be starting.</param>
    /// <returns>The link of the one that was tapped, if any: whoever comes has heard the others, too.</returns>
    public static async Task<string?> Show(Func<bool> isMissed, int tries = 1)
    {
        while (isMissed() && Notices.TakeDue(DateTime.Now) is { } notice && Shown.Add(notice))
        {
            switch (await DesktopNotices.Show(notice.Title, notice.Body, "باز کردن", FileOf(notice.Picture), Patience))
            {
                case true:
                    return DeepLink_Manager.LinkOf(notice);
                case null:
                    Shown.Remove(notice);
                    Notices.GiveBack(notice);
                    if (--tries == 0)
                    {
                        return null;
                    }
                    await Task.Delay(LookEvery);
                    break;
            }
        }
        return null;
    }
}
