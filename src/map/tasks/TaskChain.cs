namespace Velundra.Map;

/// <summary>
/// The town's tasks, one after the other. They follow from the catalogue: each game has its turn at a house that suits
/// it, and whoever adds a game adds tasks.
/// </summary>
public static class TaskChain
{
    /// <summary>So long the way is at least before it begins anew, each game then at another house.</summary>
    private const int Shortest = 30;

    private const int Stars = 2;
    private const float Happiness = 30;

    /// <summary>The first of them; null where there is nothing to play. Nobody is sent to a game that goes on for ever.</summary>
    public static TaskDefinition? Build(IEnumerable<GamePurchaseData> games)
    {
        var mixed = Mix(games.Where(game => !game.isEndless && Scenes.CanLoad(game.nameScene))).ToList();
        var tasks = new List<TaskDefinition>();
        var visits = new Dictionary<string, int>();
        for (var round = 0; mixed.Count > 0 && (round == 0 || tasks.Count < Shortest); round++)
        {
            foreach (var game in mixed)
            {
                // The one that has waited longest for a child; the one from which it comes only where there is no other.
                var house = HousesOf(game).MinBy(house => (house == tasks.LastOrDefault()?.TargetLocationId, visits.GetValueOrDefault(house)))!;
                visits[house] = visits.GetValueOrDefault(house) + 1;
                tasks.Add(new TaskDefinition
                {
                    // New games come between the old ones, and each keeps its name.
                    TaskId = $"{game.nameScene}.{round + 1}",
                    TargetLocationId = house,
                    Methode = house is "Home" or "Police" or "IceCream" or "Garage" ? $"Select{house}Games" : "SelectAllGames",
                    Game = game,
                    StarsReward = Stars,
                    HeartHappinessReward = Happiness,
                });
            }
        }
        for (var i = 1; i < tasks.Count; i++)
        {
            tasks[i - 1].NextTask = tasks[i];
        }
        return tasks.FirstOrDefault();
    }

    /// <summary>Its own, or those of its kind; where nobody has said anything, the whole town.</summary>
    private static IEnumerable<string> HousesOf(GamePurchaseData game) =>
        game.houses.Count > 0 ? game.houses
        : Catalogue.Of(game.section) is { houses: { Count: > 0 } its } ? its
        : Catalogue.Sections.SelectMany(section => section.houses).Distinct().DefaultIfEmpty("Home");

    /// <summary>Each kind is spread over the whole way, so that no two days are spent on the same.</summary>
    private static IEnumerable<GamePurchaseData> Mix(IEnumerable<GamePurchaseData> games) => games
        .GroupBy(game => game.section)
        .SelectMany(kind => kind.Select((game, i) => (Game: game, Place: (i + 0.5f) / kind.Count())))
        .OrderBy(one => one.Place)
        .Select(one => one.Game);
}
