using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>All ways of the town, with cars, people and animals about, and with some who ask for help.</summary>
public sealed class TownWaysTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Every_way_through_all_tasks_ends_in_the_house_to_which_it_leads(int seed)
    {
        Chance.Seed(seed);
        play.Open("Map");
        play.RunUntil(() => Find.First<MapEntryGreeting>() is { IsGreetingCompleted: true }, "Zumi's greeting", 20);
        var luck = new Random(seed);
        for (var tasks = TaskManager.Instance!; tasks.CurrentLoopCount == 0;)
        {
            var house = TownChild.House;
            TownChild.GoToTask(play, luck);
            // Played and won, he stands before the door again.
            Find.First<CategorizedGameSuggestionManager>()!.CloseSuggestionPanel();
            tasks.CompleteActiveTask();
            TownChild.Zumi.Position = house.returnExitPoint!.Position;
            house.MarkReturnedFromFlow();
            play.Run(2);
        }
        // Who greets him is heard to the end.
        Assert.DoesNotContain(play.CutLines, line => line.StartsWith("town/hello", StringComparison.Ordinal));
    }
}
