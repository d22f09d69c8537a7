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

    private static readonly Dictionary<string, string[]> Houses = new()
    {
        ["skill"] = ["Police", "School", "FireStation", "Home", "Farm", "Library"],
        ["cooking"] = ["IceCream", "Bazaar", "Home"],
        ["vehicles"] = ["Garage", "FireStation", "Farm"],
        ["science"] = ["School", "Hospital", "Library", "Farm"],
        ["art"] = ["Bazaar", "School", "Mosque", "Home"],
        ["daily"] = ["Home", "Hospital", "Cinema"],
    };

    /// <summary>The first of them; null where there is nothing to play.</summary>
    public static TaskDefinition? Build(IEnumerable<GamePurchaseData> games)
    {
        var mixed = Mix([.. games.Where(game => Scenes.CanLoad(game.nameScene))]);
        var tasks = new List<TaskDefinition>();
        for (var round = 0; mixed.Count > 0 && (round == 0 || tasks.Count < Shortest); round++)
        {
            foreach (var game in mixed)
            {
                var houses = Houses.GetValueOrDefault(game.section) ?? Houses["skill"];
                var house = houses[round % houses.Length];
                if (house == tasks.LastOrDefault()?.TargetLocationId)
                {
                    house = houses[(round + 1) % houses.Length];
                }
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

    /// <summary>One of each kind after the other, so that no two days are spent on the same.</summary>
    private static List<GamePurchaseData> Mix(List<GamePurchaseData> games)
    {
        var kinds = games.GroupBy(game => game.section).ToList();
        var most = kinds.Count == 0 ? 0 : kinds.Max(kind => kind.Count());
        return [.. Enumerable.Range(0, most).SelectMany(i => kinds.Select(kind => kind.ElementAtOrDefault(i))).OfType<GamePurchaseData>()];
    }
}
