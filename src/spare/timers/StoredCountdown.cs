using System.Globalization;

namespace Velundra.Spare;

/// <summary>
/// Counts down from the first time that any of these ran on this machine. All share that one start, and closing the app
/// changes nothing about it.
/// </summary>
public abstract class StoredCountdown : Component
{
    private const string StartKey = "TimerStartTime";
    private const string DoneKey = "TimerDone";

    /// <summary>Written "12:00:00".</summary>
    public TimeSpan timerDuration = TimeSpan.FromHours(12);

    [NotInScene]
    public bool timerEnded;

    private long shownSeconds = -1;

    public void StartTimer() => Store.Set(StartKey, new DateTimeOffset(Clock.Time).ToString("o", CultureInfo.InvariantCulture));

    /// <summary>Shows whether there is still something to wait for.</summary>
    public void CheckTimer()
    {
        if (Store.Text(StartKey) == "")
        {
            ShowWaiting();
        }
        else if (Remaining() is { } left)
        {
            if (left > TimeSpan.Zero)
            {
                ShowWaiting();
                return;
            }
            Store.Set(DoneKey, 1);
            ShowEnd();
            timerEnded = true;
            shownSeconds = -1;
            ShowTime("00:00:00");
        }
    }

    public void UpdateTimerText()
    {
        if (Remaining() is not { } left)
        {
            return;
        }
        if (left <= TimeSpan.Zero)
        {
            CheckTimer();
            return;
        }
        if ((long)left.TotalSeconds is var seconds && seconds != shownSeconds)
        {
            shownSeconds = seconds;
            ShowTime($"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}");
        }
    }

    /// <summary>The whole time begins again.</summary>
    public void ResetTimer()
    {
        Store.Delete(StartKey);
        Store.Delete(DoneKey);
        timerEnded = false;
        ShowWaiting();
        StartTimer();
    }

    protected override void OnStart()
    {
        if (!Store.Has(StartKey))
        {
            StartTimer();
        }
        CheckTimer();
    }

    protected override void OnFrame()
    {
        if (!timerEnded)
        {
            UpdateTimerText();
        }
    }

    protected abstract void ShowTime(string text);

    protected abstract void ShowEnd();

    protected virtual void ShowWaiting()
    {
    }

    /// <summary>Null while there is no start that one could read.</summary>
    private TimeSpan? Remaining()
    {
        if (!DateTimeOffset.TryParse(Store.Text(StartKey), CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var start))
        {
            return null;
        }
        var now = new DateTimeOffset(Clock.Time);
        if (start > now.AddDays(1))
        {
            // The clock was far ahead for a while: nobody waits until then.
            StartTimer();
            start = now;
        }
        return timerDuration - (now - start);
    }
}
