namespace Velundra.App;

/// <summary>Shows reminders when their time has come: in the app while it is put away, else in a helper that the system wakes.</summary>
public static class Reminding
{
    /// <summary>Where the plan can't be written, they still stand in it.</summary>
    private static readonly HashSet<Notice> Shown = [];

    internal static TimeSpan LookEvery { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>While the app runs. What is tapped arrives as a link.</summary>
    /// <param name="closing">Cancelled when it ends.</param>
    public static async Task Watch(CancellationToken closing)
    {
        while (!closing.IsCancellationRequested)
        {
            await Task.Delay(LookEvery, closing).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (await Show(() => Game.IsPaused, closing: closing) is { } link)
            {
                AppLinks.Add(link);
                _ = Desktop.ComeForward();
            }
        }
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

    /// <summary>Shows all that is due, and what comes due while somebody may still tap one. What they say of today is over at midnight.</summary>
    /// <param name="isMissed">Nobody has the app open.</param>
    /// <param name="tries">So often a desktop is asked that can't show them yet: it may only just be starting.</param>
    /// <param name="closing">Cancelled when nobody listens any more.</param>
    /// <returns>The link of the one that was tapped, if any: whoever comes has seen the others, too.</returns>
    public static async Task<string?> Show(Func<bool> isMissed, int tries = 1, CancellationToken closing = default)
    {
        using var listening = CancellationTokenSource.CreateLinkedTokenSource(closing);
        var (day, answers) = (Clock.Today, new Dictionary<Task<bool>, Notice>());
        try
        {
            while (!closing.IsCancellationRequested && Clock.Today == day && isMissed())
            {
                var isReady = await ShowDue(answers, listening.Token);
                if (answers.Count == 0 && (isReady || --tries == 0))
                {
                    return null;
                }
                // They may be there all day, and each look costs the disk something.
                var look = Task.Delay(answers.Count == 0 ? LookEvery : 10 * LookEvery, listening.Token);
                await Task.WhenAny([look, .. answers.Keys]);
                foreach (var (answer, notice) in answers.Where(one => one.Key.IsCompleted).ToArray())
                {
                    answers.Remove(answer);
                    if (await answer)
                    {
                        return DeepLink_Manager.LinkOf(notice);
                    }
                }
            }
            return null;
        }
        finally
        {
            await listening.CancelAsync();
            await Task.WhenAll(answers.Keys);
        }
    }

    /// <returns>False where the desktop can't show them yet.</returns>
    private static async Task<bool> ShowDue(Dictionary<Task<bool>, Notice> answers, CancellationToken listening)
    {
        while (Notices.TakeDue(Clock.Time, Shown) is { } notice)
        {
            if (await DesktopNotices.Show(notice.Title, notice.Body, "باز کردن", FileOf(notice.Picture), listening) is not { } answer)
            {
                Notices.GiveBack(notice);
                return false;
            }
            Shown.Add(notice);
            answers.Add(answer, notice);
        }
        return true;
    }
}
