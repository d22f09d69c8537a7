namespace Velundra.Hub;

/// <summary>
/// The day's activities where a hub names none of its own: as many as the gift needs stars, of different kinds, and
/// others every day until all games of the catalogue had their turn.
/// </summary>
public static class DayPlan
{
    /// <summary>A list's last element is the first to play.</summary>
    public static List<GamePurchaseData> For(int day)
    {
        var games = Of(day, Day.STARS_REQUIRED_FOR_GIFT);
        games.Reverse();
        return games;
    }

    /// <summary>So many in the order of the day: first those of the path, then others.</summary>
    public static List<GamePurchaseData> Of(int day, int most)
    {
        var games = Mixed();
        // Where all games are there every day, at least each day begins with another one.
        var first = (long)day * (games.Count > Day.STARS_REQUIRED_FOR_GIFT ? Day.STARS_REQUIRED_FOR_GIFT : 1);
        return [.. Enumerable.Range(0, games.Count).Select(i => games[(int)((first + i) % games.Count)]).Where(game => game.CanBeOffered).Take(most)];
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
