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
    private static List<GamePurchaseData> Mixed()
    {
        var sections = Catalogue.Games.GroupBy(game => game.section).Select(section => section.ToArray()).ToArray();
        var mixed = new List<GamePurchaseData>();
        for (var (turn, last) = (0, -1); last != mixed.Count; turn++)
        {
            last = mixed.Count;
            mixed.AddRange(sections.Where(section => turn < section.Length).Select(section => section[turn]));
        }
        return mixed;
    }
}
