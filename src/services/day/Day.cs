using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// The child's day: its list of activities, what was won, and how many stars there are. Every hub calls
/// <see cref="Begin"/> before anything else, so it doesn't matter which one opens first after a game or after a night.
/// </summary>
public static class Day
{
    public const int StarsForGift = 5;

    private const string LastDate = "KEY_LAST_DATE";
    private const string OlderLastDate = "MyGame_LastPlayedDate";
    private const string ListIndex = "MyGame_CurrentFehrestIndex";
    private const string UnlockedIndex = "MyGame_UnlockedIndex";
    private const string ClickScore = "MyGame_ClickScore";
    private const string LevelComplete = "MyGame_LevelComplete";
    private const string GiftCollected = "HasCollectedShirtGift";
    private const string WonScenes = "MyGame_WonToday";
    private const string LeftStars = "MyGame_StarsLeft";
    private const string GiftsLeft = "MyGame_GiftsLeft";
    private const char Between = '|';

    /// <summary>Counts on from day to day; each hub wraps it by the number of its own lists.</summary>
    public static int List => Math.Max(0, Store.Int(ListIndex));

    /// <summary>Won today and not yet given for a gift.</summary>
    public static int Stars
    {
        get => Math.Max(0, Store.Int(ClickScore));
        set
        {
            Store.Set(ClickScore, Math.Max(0, value));
            Store.Set(LevelComplete, HasFiveStars ? 1 : 0);
        }
    }

    public static bool HasFiveStars => Stars >= StarsForGift;

    /// <summary>A gift is there to be opened: today's, or one that was earned before and waits.</summary>
    public static bool HasGift => HasFiveStars || Store.Int(GiftsLeft) > 0;

    /// <summary>How many of the day's stars are seen in their row; further ones go into the jar at once.</summary>
    public static int StarsInRow => Math.Min(Stars, StarsForGift);

    /// <summary>A shirt was chosen since the day began.</summary>
    public static bool HasCollectedGift => Store.Int(GiftCollected) == 1;

    /// <summary>Midnight has passed since the day was begun, perhaps while the machine slept.</summary>
    public static bool IsOver => Store.Text(LastDate) is { Length: > 0 } last && last != Today;

    /// <summary>First the new day, then the game that was won: a win around midnight counts for the morning.</summary>
    /// <returns>The scene whose win has just been credited; null if there was none.</returns>
    public static string? Begin()
    {
        BeginNewDay();
        return CreditWin();
    }

    public static void AddStars(int amount) => Stars = (int)Math.Clamp((long)Stars + amount, 0, int.MaxValue);

    /// <summary>Whether this game was won today.</summary>
    public static bool IsWon(string scene) => Won().Contains(scene);

    /// <summary>The stars that were still in their row when their day was over: they belong into the jar. Told once.</summary>
    public static int TakeLeftStars()
    {
        var left = Store.Int(LeftStars);
        Store.Delete(LeftStars);
        return left;
    }

    /// <summary>As if a night had passed.</summary>
    public static void GoToNextDay()
    {
        Store.Set(LastDate, "over");
        Begin();
    }

    /// <summary>A shirt was chosen. What waited from another day is given first, and today's stars stay in their row.</summary>
    /// <returns>The stars of the row that were given for it.</returns>
    public static int CollectGift()
    {
        Store.Set(GiftCollected, 1);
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
        var last = Store.Text(LastDate);
        last = last.Length > 0 ? last : Store.Text(OlderLastDate);
        Store.Set(LastDate, today);
        Store.Set(OlderLastDate, today);
        if (last.Length == 0)
        {
            Stars = Stars;
        }
        else if (last != today)
        {
            Store.Set(ListIndex, List == int.MaxValue ? 0 : List + 1);
            Store.Set(LeftStars, StarsInRow);
            if (HasFiveStars)
            {
                // Nobody has opened it: it is the first thing of the new day.
                Store.Set(GiftsLeft, Store.Int(GiftsLeft) + 1);
            }
            Stars = 0;
            Store.Set(UnlockedIndex, 0);
            Store.Delete(GiftCollected);
            Store.Delete(WonScenes);
            Store.Delete(ReturnProtocol.LastPlayedScene);
            Store.Delete(ReturnProtocol.LastPlayedIndex);
        }
    }

    private static string? CreditWin()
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
            if (scene.Length > 0 && !IsWon(scene))
            {
                Store.Set(WonScenes, string.Join(Between, Won().Append(scene)));
            }
        }
        Store.Delete(ReturnProtocol.LastPlayedResult);
        Store.Delete(ReturnProtocol.LastWonScene);
        return isWon ? scene : null;
    }

    private static string[] Won() => Store.Text(WonScenes).Split(Between, StringSplitOptions.RemoveEmptyEntries);
}
