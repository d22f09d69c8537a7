namespace Velundra.Spare;

/// <summary>Calls the family back soon after it has put the app away, once.</summary>
public sealed class OfflineNotification : Component
{
    private const float Delay = 10;

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            Schedule();
        }
    }

    protected override void OnQuit()
    {
        Schedule();
        Notices.Finish();
    }

    private static void Schedule() =>
        Notices.Add(new Notice(Clock.Time.AddSeconds(Delay), "دلم برات تنگ شده! 😢", "برگرد داخل بازی و جایزه‌های ویژه بگیر!", ""));
}

/// <summary>A friendly word each hour from half a day on, as far as the day may have so many.</summary>
public sealed class NotificationTest : Component
{
    private const int FirstHour = 12;

    public List<string> notificationMessages = [.. (Content.Text("notices/series") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries)];

    protected override void OnStart()
    {
        for (var i = 0; i < notificationMessages.Count; i++)
        {
            Notices.Add(new Notice(Clock.Time.AddHours(FirstHour + i), "ولوندرا", notificationMessages[i], ""));
        }
    }
}
