using Velundra.App;

namespace Velundra.Hub;

/// <summary>
/// The day's activities where a hub names none of its own: as many as the gift needs stars, of different kinds, and
/// others every day until all games of the catalogue had their turn.
/// </summary>
public static class DayPlan
{
    public static List<GamePurchaseData> For(int day)
    {
        var games = Mixed();
        var count = Math.Min(Day.StarsForGift, games.Count);
        // Where all games are there every day, at least each day begins with another one.
        var first = (long)day * (games.Count > count ? count : 1);
        // A list's last element is the first to play.
        return [.. Enumerable.Range(0, count).Select(i => games[(int)((first + count - 1 - i) % games.Count)])];
    }

    /// <summary>The first of every section, then the second of every section, and so on.</summary>
    private static List<GamePurchaseData> Mixed() =>
    [
        .. Catalogue.All.Where(game => game.section is not ("film" or "book"))
            .GroupBy(game => game.section)
            .SelectMany(section => section.Select((game, turn) => (Game: game, Turn: turn)))
            .OrderBy(one => one.Turn)
            .Select(one => one.Game),
    ];
}
