using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// How long nobody was in the app, wherever in it the child was last. It begins with the app and lives on while scenes come and
/// go; of several, the first one counts.
/// </summary>
public sealed class Absence : Component
{
    private const string LastUse = "LastPlayTime";
    private const string HoursAway = "HoursAway";

    private static Absence? Instance { get => Only<Absence>.Here; set => Only<Absence>.Here = value; }

    /// <summary>All hours since somebody asked last; between them the child may have played.</summary>
    public static float TakeHours()
    {
        var hours = Store.Number(HoursAway);
        Store.Delete(HoursAway);
        return hours;
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
        if (DateTime.TryParse(Store.Text(LastUse), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var last)
            // Else the clock was set back.
            && (Clock.Time - last.ToLocalTime()).TotalHours is > 0 and var hours)
        {
            Store.Set(HoursAway, Store.Number(HoursAway) + (float)hours);
        }
        // Else a crash would make the same hours count twice.
        Remember();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            Remember();
        }
    }

    protected override void OnQuit() => Remember();

    private static void Remember() => Store.Set(LastUse, Clock.Time.ToString("O", CultureInfo.InvariantCulture));
}
