using System.Globalization;

namespace Velundra.Services;

/// <summary>A button by which a family asks to be reminded, with the time that is left.</summary>
public abstract class ReminderButton : Component
{
    /// <summary>Earlier versions stored when it was asked for, and not when it comes.</summary>
    private const int EarlierHours = 18;
    private const string Format = "s";

    private Routine? countdown;

    protected abstract string Key { get; }

    protected abstract (string Title, string Text, string End) Words { get; }

    protected abstract (SceneObject? Popup, Button? Button, Label? Timer) Parts { get; }

    /// <summary>A clock that was far ahead for a while must not keep the family waiting until then.</summary>
    private DateTime? Asked => Time(Key) is { } time && time < Clock.Time.AddDays(1) ? time : null;

    private string DueKey => Key + "_due";

    protected bool WasAskedWithin(int hours) => Asked is { } asked && Clock.Time - asked < TimeSpan.FromHours(hours);

    protected void Schedule(int hours)
    {
        // At night nobody is called: what stands there is when it really comes.
        var due = Notification_Manager.NormalizeToAllowedWindow(Clock.Time.AddHours(hours));
        Notices.Add(new Notice(due, Words.Title, Words.Text, ""));
        Store.Set(Key, Clock.Time.ToString(Format, CultureInfo.InvariantCulture));
        Store.Set(DueKey, due.ToString(Format, CultureInfo.InvariantCulture));
        Parts.Popup.Switch(true);
        Count(due - Clock.Time);
    }

    protected override void OnEnable()
    {
        if (Asked is { } asked && (Time(DueKey) ?? asked.AddHours(EarlierHours)) is var due && due > Clock.Time)
        {
            Count(due - Clock.Time);
        }
        else
        {
            Store.Delete(Key);
            Store.Delete(DueKey);
            Parts.Button?.Interactable = true;
        }
    }

    private static DateTime? Time(string key) =>
        DateTime.TryParseExact(Store.Text(key), Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : null;

    private void Count(TimeSpan left)
    {
        Parts.Button?.Interactable = false;
        Stop(countdown);
        countdown = Run(CountDown((int)left.TotalSeconds));
    }

    private IEnumerator<Wait> CountDown(int remaining)
    {
        for (; remaining >= 1; remaining--)
        {
            var time = TimeSpan.FromSeconds(remaining);
            Parts.Timer?.Text = string.Create(CultureInfo.InvariantCulture, $"زمان باقی‌مانده: {(int)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}");
            yield return Wait.Seconds(1);
        }
        Parts.Timer?.Text = Words.End;
        Parts.Button?.Interactable = true;
        Store.Delete(Key);
        Store.Delete(DueKey);
    }
}

/// <summary>Once a day: a reminder for eighteen hours later.</summary>
public sealed class NotificationScheduler : ReminderButton
{
    private const int NOTIFICATION_DELAY_HOURS = 18;

    public SceneObject? Poppup;
    public Button? scheduleButton;
    public Label? timerText;

    protected override string Key => "last_notification_time";

    protected override (string, string, string) Words => ("یادآوری شما", "خواسته بودید خبرتان کنیم: زومی منتظر است.", "یادآوری فرستاده شد.");

    protected override (SceneObject?, Button?, Label?) Parts => (Poppup, scheduleButton, timerText);

    public void OnScheduleClick()
    {
        if (WasAskedWithin(24))
        {
            Log.Info("You can only schedule a notification once per day.");
            return;
        }
        Schedule(NOTIFICATION_DELAY_HOURS);
    }
}

/// <summary>Calls the family to a short game, so many hours later.</summary>
public sealed class MiniGameReminder : ReminderButton
{
    public SceneObject? miniGamePopup;
    public Button? miniGameNotifyButton;
    public Label? miniGameTimerText;

    protected override string Key => "minigame_notif_time";

    protected override (string, string, string) Words => ("وقت بازی رسید!", "خواسته بودید خبرتان کنیم: وقت یک بازی کوتاه است.", "یادآوری فرستاده شد.");

    protected override (SceneObject?, Button?, Label?) Parts => (miniGamePopup, miniGameNotifyButton, miniGameTimerText);

    public bool CanScheduleMiniGameNotif(int hours) => !WasAskedWithin(hours);

    public void ScheduleMiniGameUnlockNotification(int hours)
    {
        if (CanScheduleMiniGameNotif(hours))
        {
            Schedule(hours);
        }
    }
}
