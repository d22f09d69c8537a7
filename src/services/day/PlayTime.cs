using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// How long a child may play each day, as its grown-ups have chosen, and how much of today is used. It lasts over restarts
/// and begins anew at midnight. Each day keeps its own count: whoever moves the machine's clock on and back finds today as it
/// was. <see cref="TimeLimitTimer"/> counts; everybody else asks here.
/// </summary>
public static class PlayTime
{
    private const string MinutesKey = "timeLimitMinutes";

    /// <summary>Earlier versions stored a place in <see cref="EarlierChoices"/>.</summary>
    private const string ChoiceKey = "timeLimitIndex";
    private const string DateKey = "timeLimitDate";
    private const string UsedKey = "timeUsedToday";
    private const string OverKey = "timeOver";

    /// <summary>Other days and what was played on them: "2026-03-02 600 1", with "|" between.</summary>
    private const string OthersKey = "timeUsedOnOtherDays";
    private const int MostOthers = 14;

    private static readonly int[] EarlierChoices = [0, 10, 30, 60, 120];

    /// <summary>Minutes of a day among which the grown-ups choose; the first is no limit. All that shows them is made of this list.</summary>
    public static IReadOnlyList<int> Choices { get; } = [0, 10, 30, 60, 120];

    /// <summary>Of a day; 0 is no limit.</summary>
    public static int Minutes => Store.Has(MinutesKey) ? Math.Max(0, Store.Int(MinutesKey)) : EarlierChoices.ElementAtOrDefault(Store.Int(ChoiceKey));

    /// <summary>Which of the choices holds, or comes nearest to what was chosen when there were others; 0 is no limit.</summary>
    public static int Choice => Minutes is > 0 and var minutes ? Enumerable.Range(1, Choices.Count - 1).MinBy(one => Math.Abs(Choices[one] - minutes)) : 0;

    /// <summary>Seconds of a day; 0 where there is no limit.</summary>
    public static float Limit => Minutes * 60;

    /// <summary>Seconds played today.</summary>
    public static float Used
    {
        get
        {
            ResetIfNewDay();
            return Store.Number(UsedKey);
        }
        set => Store.Set(UsedKey, value);
    }

    /// <summary>Nothing new is begun any more today.</summary>
    public static bool IsOver
    {
        get
        {
            ResetIfNewDay();
            return Store.Int(OverKey) == 1;
        }
        set => Store.Set(OverKey, value ? 1 : 0);
    }

    /// <summary>Asked before a game, a film or a book begins. When the day's play time is over, the child hears so in its place.</summary>
    public static bool MayBegin() => !IsOver || TimeLimitTimer.Instance?.EndDay() != true;

    public static float SecondsOf(int choice) => Choices.ElementAtOrDefault(choice) * 60;

    /// <summary>A grown-up has chosen. Today's count begins anew with it, so a new choice gives time at once.</summary>
    public static void Choose(int choice)
    {
        Store.Set(MinutesKey, Choices.ElementAtOrDefault(choice));
        Store.Set(DateKey, Today);
        Store.Delete(OthersKey);
        Used = 0;
        IsOver = false;
        TimeLimitTimer.Instance?.ResetAndStartTimer();
    }

    /// <summary>Also while the app runs: yesterday's end is no end for today.</summary>
    private static void ResetIfNewDay()
    {
        var today = Today;
        var before = Store.Text(DateKey, today);
        if (before == today)
        {
            return;
        }
        var others = Store.Text(OthersKey).Split('|', StringSplitOptions.RemoveEmptyEntries).ToList();
        var known = others.Find(day => day.StartsWith(today, StringComparison.Ordinal))?.Split(' ');
        others.RemoveAll(day => day.StartsWith(today, StringComparison.Ordinal));
        others.Add(string.Create(CultureInfo.InvariantCulture, $"{before} {Store.Number(UsedKey):0} {Store.Int(OverKey)}"));
        Store.Set(OthersKey, string.Join('|', others.TakeLast(MostOthers)));
        Store.Set(DateKey, today);
        Used = float.TryParse(known?.ElementAtOrDefault(1), CultureInfo.InvariantCulture, out var used) ? used : 0;
        IsOver = known?.ElementAtOrDefault(2) == "1";
    }

    private static string Today => Clock.Today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}
