using Velundra.Games.Vehicles.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Garage;

public class WorkshopTests
{
    /// <summary>Hand and voice ask for the same, early enough to do it; who pushes without being asked is spared both.</summary>
    [Theory]
    [InlineData("RepairWorkshop", false)]
    [InlineData("CraneWorkshop", false)]
    [InlineData("CraneWorkshop", true)]
    public void WhoOnlyWatchesTheTruckIsAskedToPushIt(string game, bool pushes)
    {
        using var play = new Play(game);
        var truck = Find.First<TowTruck>()!;
        if (pushes)
        {
            play.Drag(truck.truckBody.Position, truck.truckBody.Position + new Vector2(3, 0), 0.3f);
        }
        play.RunUntil(() => Sounds.Said is not null, "a word", 2);
        Assert.Equal((!pushes, !pushes), (Sounds.Said!.Name == "towing/push", HandTutorial.Here!.IsShowing));
        play.RunUntil(() => Sounds.Said is { } line && line.Name.Contains("/start"), "the greeting", 2);
        Assert.False(truck.IsAtStop);
    }
}
