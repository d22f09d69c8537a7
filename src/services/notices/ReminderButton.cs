using System.Globalization;

namespace Velundra.Services;

/// <summary>A button by which a family asks to be reminded, with the time that is left.</summary>
public abstract class ReminderButton : Component
{
    private const int ShownHours = 18;
    private const string Format = "s";

    private Routine? countdown;

    protected abstract string Key { get; }

    protected abstract (string Title, string Text, string End) Words { get; }

    protected abstract (SceneObject? Popup, Button? Button, Label? Timer) Parts { get; }

    /// <summary>A clock that was far ahead for a while must not keep the family waiting until then.</summary>
    private DateTime? Asked =>
        DateTime.TryParseExact(Store.Text(Key), Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) && time < Clock.Time.AddDays(1)
            ? time
            : null;

    protected bool WasAskedWithin(int hours) => Asked is { } asked && Clock.Time - asked < TimeSpan.FromHours(hours);

    protected void Schedule(int hours)
    {
        Notices.Add(new Notice(Notification_Manager.NormalizeToAllowedWindow(Clock.Time.AddHours(hours)), Words.Title, Words.Text, ""));
        Store.Set(Key, Clock.Time.ToString(Format, CultureInfo.InvariantCulture));
        Parts.Popup.Switch(true);
        Count(TimeSpan.FromHours(hours));
    }

    protected override void OnEnable()
    {
        if (WasAskedWithin(ShownHours))
        {
            Count(TimeSpan.FromHours(ShownHours) - (Clock.Time - Asked!.Value));
        }
        else
        {
            Store.Delete(Key);
            Parts.Button?.Interactable = true;
        }
    }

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
            Parts.Timer?.Text = string.Create(CultureInfo.InvariantCulture, $"زمان باقیمانده: {(int)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}");
            yield return Wait.Seconds(1);
        }
        Parts.Timer?.Text = Words.End;
        Parts.Button?.Interactable = true;
        Store.Delete(Key);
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

    protected override (string, string, string) Words => (
        "⏰ ۱۸ ساعت گذشت!", "۱۸ ساعت از آخرین کلیک شما گذشت، این نوتیف برایت ارسال شد.", "✅ زمان تموم شد! نوتیف باید ارسال بشه.");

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

/// <summary>Says when a game can be played again.</summary>
public sealed class MiniGameReminder : ReminderButton
{
    public SceneObject? miniGamePopup;
    public Button? miniGameNotifyButton;
    public Label? miniGameTimerText;

    protected override string Key => "minigame_notif_time";

    protected override (string, string, string) Words => ("⚡ وقت بازی رسید!", "بازی‌ها دوباره روشن شدن… بیا یه دور دیگه با هم بازی کنیم! 🎮", "زمان تموم شد!");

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
