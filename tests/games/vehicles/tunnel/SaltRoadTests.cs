/*
 * Plays the tow truck's tunnel by touch and follows the car chosen after it into the race, the
 * hills and the town's garage. Play opens scenes and moves time on, Find looks up what stands in
 * the active scene, and Arrive joins one scene to the next. The chosen car is compared by its Who,
 * because the object itself is looked up afresh after a change of scene.
 */
using Velundra.Games.Vehicles.CarPlatformer;
using Velundra.Games.Vehicles.Common;
using Velundra.Games.Vehicles.Garage;
using Velundra.Games.Vehicles.Tunnel;

namespace Velundra.Tests.Games.Vehicles.Tunnel;

/// <summary>Through the tunnel to the stable, and with the car that was woken there on to everything that is driven.</summary>
public class SaltRoadTests
{
    private static TowTruck Truck => Find.First<TowTruck>()!;

    /// <summary>Through all three scenes.</summary>
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("TowTruck");
        Children.OnlyTaps("TowTruck");
        Children.NeverStops("TowTruck");
        Children.Listens("TowTruck", number: 5);
    }

    /// <summary>The car chosen at the end of the tunnel drives the race for its star, and after a restart the hills.</summary>
    [Fact]
    public void OneCarGoesFromTheStableToTheSaltRoadAndOverARestartToTheHillsAndTheTown()
    {
        var place = Path.Combine(Path.GetTempPath(), $"car-{Guid.NewGuid()}");
        using (var play = new Play())
        {
            // The store is opened at a place of its own before the first scene, so that the same
            // place can be opened again for the restart below.
            Store.Open(place);
            play.Open("TowTruck");
            Arrive(play, "CarSelect");
            var row = Find.First<GarageManager>()!;
            play.Run(1);
            play.Drag(new Vector2(3, 0), new Vector2(-2, 0), 0.2f);
            play.Run(1.2f);
            var (chosen, sleeps) = (row.Front!, row.cars[0]);
            // One touch does not choose yet: two seconds later selectedCar is still null, and only
            // the second touch on the same spot sets it.
            play.Tap(new Vector2(0, -1));
            play.Run(2);
            Assert.Null(row.selectedCar);
            play.Tap(new Vector2(0, -1));
            Assert.Equal(chosen, row.selectedCar);
            var who = chosen.Car.Who;
            Assert.NotEqual("fandogh", who);
            Assert.True(sleeps.Object.IsActive, "The others sleep on");
            Arrive(play, "CarPlatformer");
            Assert.Equal(who, Find.Named<Car>("Driven")!.Who);
            var race = Find.First<CarPlatformerMapGeneration>()!;
            play.RunUntil(
                () =>
                {
                    // The condition also plays: it touches the car whenever that may race but
                    // stands at speed 0, so a stop on the way does not use up the 240 seconds.
                    if (race.car is { Races: true, carSpeed: 0 })
                    {
                        play.Tap(race.car.Position);
                    }
                    return race.gameWon;
                },
                "the end of the race",
                240);
            // The star of the race is booked under TowTruck, the scene where the journey began,
            // not under CarPlatformer.
            Assert.Equal((1, "TowTruck"), (Store.Int("Coins"), Store.Text("LastWonScene")));

            Store.Close();
            Store.Open(place);
            play.Open("HillDrive");
            Assert.Equal(who, Find.Named<Car>("Driven")!.Who);
            play.Open("mapGarage");
            Assert.Equal(who, Find.Named<Car>("Car")!.Who);
        }
        // Runs after the using block has disposed of the play. The asterisk also takes files whose
        // names go on after that of the store.
        Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(place) + "*").ToList().ForEach(File.Delete);
    }

    [Fact]
    public void TheTunnelSingsTheChildsHornsAndPushingIsQuicker()
    {
        using var play = new Play("TowTruck");
        var tunnel = Find.First<HornTunnel>()!;
        var begun = Clock.Now;
        var towed = Find.Named("Towed")!;
        play.Run(0.3f);
        play.Tap(Truck.truckBody.Position + new Vector2(0, 1));
        play.Tap(towed.Position + new Vector2(0, 1.2f));
        play.Tap(Truck.truckBody.Position + new Vector2(0, 1));
        Assert.Equal(["cars/pahlavoon-horn", "cars/limoo-horn", "cars/pahlavoon-horn"], tunnel.Song.Select(horn => horn.Name));
        while (!Truck.IsAtStop)
        {
            var truck = Truck.truckBody.Position;
            // The truck moves, so its place is read anew in each round. With the truck at x = 10,
            // the finger goes from 9 to 14.
            play.Drag(truck + new Vector2(-1, 1), truck + new Vector2(4, 1), 0.25f);
            play.Run(1.5f);
        }
        Assert.InRange(Clock.Now - begun, 6, 17);
        // The pushes begin near the truck too, yet they must add no horn to the three that were
        // touched.
        Assert.Equal(3, tunnel.Song.Count);
        Arrive(play, "CarSelect");
    }

    private static void Arrive(Play play, string scene)
    {
        play.RunUntil(() => Scenes.Active.Name == scene, scene, 45);
        play.Run(0.5f);
    }
}
