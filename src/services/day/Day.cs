using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// The child's day: its list of activities, what was won, and how many stars there are. Every hub calls
/// <see cref="Begin"/> before anything else, so it doesn't matter which one opens first after a game or after a night.
/// </summary>
public static class Day
{
    public const int STARS_REQUIRED_FOR_GIFT = 5;

    private const string KEY_LAST_DATE = "KEY_LAST_DATE";
    private const string OlderLastDate = "MyGame_LastPlayedDate";
    private const string KEY_CURRENT_FEHREST_INDEX = "MyGame_CurrentFehrestIndex";
    public const string UnlockedIndex = "MyGame_UnlockedIndex";
    private const string SAVED_STARS_KEY = "MyGame_ClickScore";
    private const string STARS_COMPLETE_KEY = "MyGame_LevelComplete";
    private const string STAR_GIFT_COLLECTED_KEY = "HasCollectedShirtGift";
    private const string WonScenes = "MyGame_WonToday";
    private const string AsideScenes = "MyGame_AsideToday";
    private const string LeftStars = "MyGame_StarsLeft";
    private const string GiftsLeft = "MyGame_GiftsLeft";
    private const char Between = '|';

    /// <summary>Other days and what stood in <see cref="OfDay"/> then, one in a line: a machine's clock can be wrong for a while.</summary>
    private const string OtherDays = "MyGame_OtherDays";
    private const int MostOthers = 7;

    /// <summary>The last day that is whole among the others.</summary>
    private const string KeptDay = "MyGame_KeptDay";

    /// <summary>In place of a date: this day is over, whatever the clock says.</summary>
    private const string Over = "over";

    /// <summary>What belongs to one day alone.</summary>
    private static readonly string[] OfDay = [KEY_CURRENT_FEHREST_INDEX, SAVED_STARS_KEY, STAR_GIFT_COLLECTED_KEY, UnlockedIndex, WonScenes, AsideScenes];

    /// <summary>Counts on from day to day; each hub wraps it by the number of its own lists.</summary>
    public static int List => Math.Max(0, Store.Int(KEY_CURRENT_FEHREST_INDEX));

    /// <summary>Won today and not yet given for a gift.</summary>
    public static int Stars
    {
        get => Math.Max(0, Store.Int(SAVED_STARS_KEY));
        set
        {
            Store.Set(SAVED_STARS_KEY, Math.Max(0, value));
            Store.Set(STARS_COMPLETE_KEY, HasFiveStars ? 1 : 0);
        }
    }

    /// <summary>The game that is just won makes the row full, which no hub has seen yet: at home a gift waits.</summary>
    public static bool IsRowJustFilled => Stars == STARS_REQUIRED_FOR_GIFT - 1 && Store.Int(ReturnProtocol.LastPlayedResult) == 1;

    public static bool HasFiveStars => Stars >= STARS_REQUIRED_FOR_GIFT;

    /// <summary>A gift is there to be opened: today's, or one that was earned before and waits.</summary>
    public static bool HasGift => HasFiveStars || Store.Int(GiftsLeft) > 0;

    /// <summary>How many of the day's stars are seen in their row; further ones go into the jar at once.</summary>
    public static int StarsInRow => Math.Min(Stars, STARS_REQUIRED_FOR_GIFT);

    /// <summary>A shirt was chosen since the day began.</summary>
    public static bool HasCollectedStarGiftToday => Store.Int(STAR_GIFT_COLLECTED_KEY) == 1;

    /// <summary>Midnight has passed since the day was begun, perhaps while the machine slept.</summary>
    public static bool IsOver => Store.Text(KEY_LAST_DATE) is { Length: > 0 } last && last != Today;

    /// <summary>First the new day, then the game that was won: a win around midnight counts for the morning.</summary>
    /// <returns>The scene whose win has just been credited; null if there was none.</returns>
    public static string? Begin()
    {
        BeginNewDay();
        return CheckWinAndAddStar();
    }

    public static void AddStars(int amount) => Stars = (int)Math.Clamp((long)Stars + amount, 0, int.MaxValue);

    /// <summary>Whether this game was won today.</summary>
    public static bool IsWon(string scene) => Listed(WonScenes).Contains(scene);

    /// <summary>This game can't be won here today, as it has no camera: on the path another one takes its place.</summary>
    public static void SetAside(string scene) => Note(AsideScenes, scene);

    public static bool IsAside(string scene) => Listed(AsideScenes).Contains(scene);

    /// <summary>Stars that were given for a gift before anybody saw them leave their row.</summary>
    public static void LeaveStars(int count) => Store.Set(LeftStars, count);

    /// <summary>The stars that were last seen in their row and belong into the jar: their day was over, or they were given. Told once.</summary>
    public static int TakeLeftStars()
    {
        var left = Store.Int(LeftStars);
        Store.Delete(LeftStars);
        return left;
    }

    /// <summary>As if a night had passed.</summary>
    public static void GoToNextDay()
    {
        Store.Set(KEY_LAST_DATE, Over);
        Begin();
    }

    /// <summary>A shirt was chosen. What waited from another day is given first, and today's stars stay in their row.</summary>
    /// <returns>The stars of the row that were given for it.</returns>
    public static int CollectGift()
    {
        Store.Set(STAR_GIFT_COLLECTED_KEY, 1);
        if (Store.Int(GiftsLeft) is > 0 and var left)
        {
            Store.Set(GiftsLeft, left - 1);
            return 0;
        }
        var given = StarsInRow;
        Stars = 0;
        return given;
    }

    /// <summary>Always by the same calendar, whatever language the machine speaks.</summary>
    private static string Today => Clock.Today.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    private static void BeginNewDay()
    {
        var today = Today;
        var last = Store.Text(KEY_LAST_DATE);
        last = last.Length > 0 ? last : Store.Text(OlderLastDate);
        // The program was killed on the way to another day, perhaps a wrong one.
        var isKept = Store.Text(KeptDay) == last;
        if (last.Length == 0)
        {
            Stars = Stars;
        }
        else if (last != today || isKept)
        {
            if (!isKept)
            {
                Keep(last, today);
                Store.Set(KeptDay, last);
            }
            GoTo(today, isNew: last == Over);
        }
        Store.Set(OlderLastDate, today);
        // Last of all: who is cut off before that begins the day once more, and everything is still there.
        Store.Set(KEY_LAST_DATE, today);
        Store.Delete(KeptDay);
    }

    /// <summary>The day is left: the clock may come back to it, as it may now to another one.</summary>
    private static void Keep(string last, string today)
    {
        if (IsRowJustFilled)
        {
            // The app was closed before any hub saw the fifth star: it belongs to the gift that was earned with it.
            CheckWinAndAddStar();
        }
        Store.Set(LeftStars, StarsInRow);
        if (HasFiveStars)
        {
            // Nobody has opened it: it is the first thing of the new day.
            Store.Set(GiftsLeft, Store.Int(GiftsLeft) + 1);
            Stars = 0;
        }
        var days = ReadOtherDays().Where(day => day[0] != last).OrderBy(day => day[0] == today).TakeLast(MostOthers - 1);
        Store.Set(OtherDays, string.Join('\n', days.Append([last, .. OfDay.Select(key => Store.Text(key))]).Select(day => string.Join('\t', day))));
    }

    private static void GoTo(string today, bool isNew)
    {
        var days = ReadOtherDays();
        if (!isNew && days.Find(day => day[0] == today) is { } known)
        {
            // The clock was wrong, and this day has been before: all is as it was.
            for (var i = 0; i < OfDay.Length; i++)
            {
                Store.Set(OfDay[i], known.ElementAtOrDefault(i + 1) ?? "");
            }
        }
        else
        {
            // After the newest list, not after that of the day which the clock has just left. After the last number they begin anew.
            var lists = days.Select(day => int.TryParse(day.ElementAtOrDefault(1), out var list) ? Math.Max(0, list) : 0);
            Store.Set(KEY_CURRENT_FEHREST_INDEX, lists.Where(list => list < int.MaxValue).DefaultIfEmpty(-1).Max() + 1);
            ResetDailyStarProgress();
            Store.Set(UnlockedIndex, 0);
            Store.Delete(WonScenes);
            Store.Delete(AsideScenes);
        }
        Store.Delete(ReturnProtocol.LastPlayedScene);
        Store.Delete(ReturnProtocol.LastPlayedIndex);
    }

    private static List<string[]> ReadOtherDays() =>
        [.. Store.Text(OtherDays).Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(day => day.Split('\t'))];

    private static void ResetDailyStarProgress()
    {
        Stars = 0;
        Store.Delete(STAR_GIFT_COLLECTED_KEY);
    }

    private static string? CheckWinAndAddStar()
    {
        if (!Store.Has(ReturnProtocol.LastPlayedResult))
        {
            return null;
        }
        var isWon = Store.Int(ReturnProtocol.LastPlayedResult) == 1;
        var scene = Store.Text(ReturnProtocol.LastWonScene);
        if (isWon)
        {
            // Before the mark goes: a program that is killed between the two must not lose the star.
            AddStars(1);
            Note(WonScenes, scene);
        }
        Store.Delete(ReturnProtocol.LastPlayedResult);
        Store.Delete(ReturnProtocol.LastWonScene);
        return isWon ? scene : null;
    }

    private static void Note(string key, string scene)
    {
        if (scene.Length > 0 && Listed(key) is var listed && !listed.Contains(scene))
        {
            Store.Set(key, string.Join(Between, listed.Append(scene)));
        }
    }

    private static string[] Listed(string key) => Store.Text(key).Split(Between, StringSplitOptions.RemoveEmptyEntries);
}
