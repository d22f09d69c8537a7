using System.Globalization;

namespace Velundra.Kit;

/// <summary>The games that a child has chosen from a suggestion today, so that the next ones are others.</summary>
public static class SuggestionClickLog
{
    private const string LastDate = "Suggestion_LastDate";
    private const string ClickedScenes = "Suggestion_ClickedScenes";
    private const char Delimiter = '|';

    public static IReadOnlySet<string> Read() => Names().ToHashSet();

    public static void Register(string scene)
    {
        var names = Names();
        if (scene != "" && !names.Contains(scene))
        {
            Store.Set(ClickedScenes, string.Join(Delimiter, names.Append(scene)));
        }
    }

    /// <summary>A new day begins with everything on offer.</summary>
    public static void CheckDailyReset()
    {
        var today = Clock.Today.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        if (Store.Text(LastDate) != today)
        {
            Store.Set(LastDate, today);
            Store.Set(ClickedScenes, "");
        }
    }

    private static string[] Names() =>
        [.. Store.Text(ClickedScenes).Split(Delimiter, StringSplitOptions.RemoveEmptyEntries).Distinct()];
}
