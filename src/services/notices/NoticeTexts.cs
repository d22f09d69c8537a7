namespace Velundra.Services;

/// <summary>Why a family is reminded.</summary>
public enum TriggerType
{
    ActiveToday,
    UnfinishedSession,
    RecentActiveUsers,
    EarlyChurnRisk,
    ContentEngagement,
    FeatureEngagement,
    DormantUsers,
    ActiveFreeUsers,
    ActiveSubscribers,
    FeatureNonAdopters,
    InterestBasedSegments,
    UpdateAvailable,
    Weekend,
}

public enum NotificationCategory
{
    HabitBuilding,
    Retention,
    Winback,
    ParentEngagement,
    ContentDiscovery,
    FeatureDiscovery,
    EducationalBenefits,
    EducationalTips,
    Conversion,
    Events,
    SoftRetention,
    ChildProgression,
    Update,
    IterateRetention,
}

/// <summary>The lower, the more important.</summary>
public enum Tier
{
    Tier1,
    Tier2,
    Tier3,
}

public sealed record NotificationRule(TriggerType trigger, NotificationCategory category, Tier tier);

/// <param name="allowedTriggers">None allows all.</param>
/// <param name="deepLink">"/cinema", "/library" or nothing.</param>
/// <param name="thumbnail">The picture beside it, by name; without one it is a star.</param>
/// <param name="enabled">Off, it is never chosen.</param>
public sealed record NotificationContent(
    int id,
    NotificationCategory[] categories,
    TriggerType[] allowedTriggers,
    string title,
    string body,
    string deepLink = "",
    bool onlyAtNight = false,
    string thumbnail = "",
    bool enabled = true);

/// <summary>Reads both lists that stand beside this file.</summary>
public static class NoticeTexts
{
    public static List<NotificationRule> Rules() =>
    [
        .. Content.Table("notices/rules").Select(columns => new NotificationRule(
            Enum.Parse<TriggerType>(columns[0]), Enum.Parse<NotificationCategory>(columns[1]), Enum.Parse<Tier>(columns[2]))),
    ];

    public static List<NotificationContent> Contents() =>
    [
        .. Content.Table("notices/contents").Select(columns => new NotificationContent(
            int.Parse(columns[0], System.Globalization.CultureInfo.InvariantCulture),
            Names<NotificationCategory>(columns[1]),
            Names<TriggerType>(columns[2]),
            columns[3],
            columns[4],
            columns.ElementAtOrDefault(5) ?? "",
            columns.ElementAtOrDefault(6) == "night",
            columns.ElementAtOrDefault(7) ?? "",
            columns.ElementAtOrDefault(8) != "off")),
    ];

    private static T[] Names<T>(string text)
        where T : struct => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<T>)];
}
