using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// When the family puts the app away, this plans how it is reminded in the next thirty days; when it comes back, the plan
/// is dropped. It lives as long as the app.
/// </summary>
public sealed class Notification_Manager : Component
{
    private const string PlayHistory = "play_history";
    private const string DayFormat = "yyyy-MM-dd";
    private const int DaysKept = 7, DaysAhead = 30;

    /// <summary>How texts speak of the child, the longer forms first.</summary>
    private static readonly string[] ForChild =
    [
        "فرزند عزیزتان", "فرزندتان", "فرزندتون جان", "فرزندت جان", "فرزند عزیزتون جان", "فرزند عزیزت جان", "فرزندتون", "فرزندت", "فرزند عزیزتون", "فرزند عزیزت",
    ];

    public List<NotificationRule> allRules = [];
    public List<NotificationContent> allContents = [];

    private bool notificationScheduled;

    private static bool HasEnteredCinema => Store.Int(WayMarks.EnteredCinema) == 1;

    private static bool HasEnteredLibrary => Store.Int(WayMarks.EnteredLibrary) == 1;

    /// <summary>Somebody plays: nobody has to be reminded, and the next time the app is put away counts anew.</summary>
    public void ResetNotificationFlowOnPlay()
    {
        notificationScheduled = false;
        RecordPlaySession();
        Notices.Plan([]);
    }

    /// <summary>Seven in the morning for whatever falls into the night.</summary>
    public static DateTime NormalizeToAllowedWindow(DateTime time) => time.Hour switch
    {
        < Notices.QuietHourEnd => time.Date.AddHours(Notices.QuietHourEnd),
        >= Notices.QuietHourStart => time.Date.AddDays(1).AddHours(Notices.QuietHourEnd),
        _ => time,
    };

    public static string Personalize(string text)
    {
        if (ChildProfile.Name is { Length: > 0 } name)
        {
            foreach (var form in ForChild)
            {
                text = text.Replace(form, name + " جان");
            }
        }
        return text;
    }

    /// <summary>All that is planned now, in the order of its days.</summary>
    public List<Notice> Evaluate(DateTime now)
    {
        var planned = new List<(DateTime Time, NotificationRule Rule)>();
        foreach (var (trigger, time) in Triggers(now))
        {
            var fitting = allRules.FindAll(rule => rule.trigger == trigger && IsCategoryAgeAppropriate(rule.category));
            if (fitting.Count > 0)
            {
                planned.Add((time, Chance.Pick(fitting)));
            }
        }
        return [.. planned.Where(one => one.Time > now).GroupBy(one => one.Time.Date).OrderBy(day => day.Key).SelectMany(Arbitrate)];
    }

    protected override void OnCreate()
    {
        allRules = allRules.Count > 0 ? allRules : NoticeTexts.Rules();
        allContents = allContents.Count > 0 ? allContents : NoticeTexts.Contents();
    }

    protected override void OnStart() => ResetNotificationFlowOnPlay();

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            PlanOnce();
        }
        else
        {
            ResetNotificationFlowOnPlay();
        }
    }

    protected override void OnQuit()
    {
        PlanOnce();
        // The system's timers take a moment; the window is gone already.
        Notices.Finish();
    }

    private static int AgeGroup => ChildProfile.AgeGroup ?? 2;

    private static bool IsCategoryAgeAppropriate(NotificationCategory category) => category switch
    {
        NotificationCategory.IterateRetention => AgeGroup >= 4,
        NotificationCategory.Retention => AgeGroup <= 3,
        _ => true,
    };

    private static IEnumerable<(TriggerType Trigger, DateTime Time)> Triggers(DateTime now)
    {
        if (Store.Int(ReturnProtocol.UnfinishedSession) == 1)
        {
            var began = DateTime.TryParse(Store.Text(WayMarks.LastSessionTime), CultureInfo.InvariantCulture, out var last) ? last : now;
            yield return (TriggerType.UnfinishedSession, NormalizeToAllowedWindow(began.AddHours(2)));
        }
        yield return (TriggerType.RecentActiveUsers, NormalizeToAllowedWindow(now.AddHours(18)));
        (TriggerType Trigger, int Days)[] later =
        [
            (TriggerType.EarlyChurnRisk, 3), (TriggerType.ContentEngagement, 7), (TriggerType.ContentEngagement, 10),
            (TriggerType.FeatureEngagement, 14), (TriggerType.FeatureEngagement, 18), (TriggerType.FeatureEngagement, 22),
            (TriggerType.FeatureEngagement, 26), (TriggerType.DormantUsers, DaysAhead),
        ];
        foreach (var (trigger, days) in later)
        {
            yield return (trigger, NormalizeToAllowedWindow(now.AddDays(days)));
        }
        for (var day = 1; day <= DaysAhead; day++)
        {
            if (NormalizeToAllowedWindow(now.AddDays(day)) is { DayOfWeek: DayOfWeek.Thursday } thursday)
            {
                yield return (TriggerType.Weekend, thursday);
            }
        }
        if (Store.Int(WayMarks.UpdateAvailable) == 1)
        {
            yield return (TriggerType.UpdateAvailable, NormalizeToAllowedWindow(now.AddHours(1)));
        }
        if (HasPlayedAtLeastTwoDaysInLast7Days(now))
        {
            yield return (TriggerType.ActiveSubscribers, NormalizeToAllowedWindow(now.AddHours(1)));
            if (!HasEnteredCinema || !HasEnteredLibrary)
            {
                yield return (TriggerType.FeatureNonAdopters, NormalizeToAllowedWindow(now.AddHours(2)));
            }
        }
    }

    private static bool HasPlayedAtLeastTwoDaysInLast7Days(DateTime now) => DaysPlayed(now).Count() >= 2;

    private static IEnumerable<DateTime> DaysPlayed(DateTime now) => Store.Text(PlayHistory).Split(',')
        .Select(day => DateTime.TryParseExact(day, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : DateTime.MinValue)
        .Where(day => (now.Date - day).TotalDays is >= 0 and <= DaysKept);

    private static void RecordPlaySession() => Store.Set(PlayHistory, string.Join(',', DaysPlayed(Clock.Time).Append(Clock.Time.Date).Distinct()
        .Select(day => day.ToString(DayFormat, CultureInfo.InvariantCulture))));

    /// <summary>The most important first, each kind once, and no more than the day may have.</summary>
    private IEnumerable<Notice> Arbitrate(IEnumerable<(DateTime Time, NotificationRule Rule)> day)
    {
        var used = new HashSet<NotificationCategory>();
        foreach (var (time, rule) in day.OrderBy(one => one.Rule.tier))
        {
            if (used.Count < Notices.MostPerDay && !used.Contains(rule.category) && PickContentForCategory(rule.category, rule.trigger) is { } content)
            {
                used.Add(rule.category);
                var route = content.deepLink == "" ? "" : "|" + content.deepLink;
                var evening = content.onlyAtNight && time.Hour is < 20 or > 22 ? time.Date.AddHours(21) : time;
                yield return new Notice(evening, Personalize(content.title), Personalize(content.body), $"open_notif_{content.id}|{content.categories[0]}{route}", content.thumbnail);
            }
        }
    }

    private NotificationContent? PickContentForCategory(NotificationCategory category, TriggerType trigger)
    {
        var fitting = allContents.FindAll(content => content.enabled && content.categories.Contains(category)
            && IsCategoryAgeAppropriate(category)
            && (content.allowedTriggers.Length == 0 || content.allowedTriggers.Contains(trigger))
            && !(content.deepLink == "/cinema" && (HasEnteredCinema || !Scenes.CanLoad("cinama")))
            && !(content.deepLink == "/library" && (HasEnteredLibrary || !Scenes.CanLoad("HomeLibrery 1"))));
        return fitting.Count > 0 ? Chance.Pick(fitting) : null;
    }

    private void PlanOnce()
    {
        if (!notificationScheduled)
        {
            notificationScheduled = true;
            Notices.Plan(Evaluate(Clock.Time));
        }
    }
}
