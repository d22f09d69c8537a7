/*
 * Plays the harbour workshop, where a crane carries a car, broken parts go into a bin and a nozzle
 * goes to the tank. Harbour finds the manager of the open scene, and the tests reach the crane,
 * the bin and the nozzle through it. Each one first waits or follows the hints to the step it is
 * about, then drags or taps by itself and compares positions with the place where the thing
 * belongs.
 */
using Velundra.Games.Vehicles.Garage.Crane;

namespace Velundra.Tests.Games.Vehicles.Garage.Crane;

public class CraneWorkshopTests
{
    private static CarRepairWorkshopMnagaer Harbour => Find.First<CarRepairWorkshopMnagaer>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("CraneWorkshop");
        Children.OnlyTaps("CraneWorkshop", number: 2);
        Children.NeverStops("CraneWorkshop", number: 3);
        Children.Listens("CraneWorkshop");
        Assert.NotNull(Children.Fumbling("CraneWorkshop"));
        Children.Listens("CraneWorkshop", seed: 2, number: 5);
    }

    [Fact]
    public void ThinkingIsQuickerThanGuessing() => Children.Guesses("CraneWorkshop");

    /// <summary>Dropped beside the bin a part goes back to the car, and can be torn off again.</summary>
    [Fact]
    public void APartBesideTheBinGoesBackToTheCar()
    {
        using var play = new Play("CraneWorkshop");
        play.RunUntil(() => Find.All<DamagedPart>().All(one => one.IsFree), "the car on its own wheels", 12);
        play.Run(1);
        var part = Find.All<DamagedPart>().First(one => one.Part == "door");
        // Twice, as the part must be free to be taken again after its first way back.
        for (var times = 0; times < 2; times++)
        {
            play.Drag(part.Position, part.Position + new Vector2(0, 4));
            Assert.Equal("در", Find.First<Velundra.Ui.ObjectIdentfier>()!.objectName!.Text);
            play.Run(1);
            Assert.Equal((0, false), (Harbour.damagedPartsRemoved, part.IsOff));
            // Measured against the car's own place for the door, not against where the drag began.
            Assert.Equal(part.Car.PlaceOf("door").X, part.Position.X, 0.1f);
        }
        play.Drag(part.Position, Harbour.bin.Position);
        play.Run(1);
        Assert.Equal(1, Harbour.damagedPartsRemoved);
    }

    /// <summary>The tank that the nozzle belongs in is there to be seen.</summary>
    [Fact]
    public void TheCarShowsItsTankToTheNozzle()
    {
        using var play = new Play("CraneWorkshop");
        // Only once the nozzle is wanted does the tank have to be seen, at the very spot that the
        // nozzle aims for.
        Children.FollowHints(play, () => Harbour.fns.IsWanted);
        Assert.True(Harbour.filler.IsActive);
        Assert.True(Vector2.Distance(Harbour.filler.Position, Harbour.fns.filler.Position) < 0.1f);
    }

    /// <summary>Each flight ends with the car on the quay under the crane, however much it was swung.</summary>
    [Fact]
    public void ASwungCarComesDownWhereItBelongs()
    {
        using var play = new Play("CraneWorkshop");
        var (crane, car) = (Harbour.magnetScript, Harbour.Car);
        Children.FollowHints(play, () => crane.gotCar);
        // The height at the moment when the magnet takes hold, to compare with after the landing.
        var ground = car.Position.Y;
        play.RunUntil(() => crane.magnet.Position.Y > 2.5f, "the car in the air", 4);
        while (crane.gotCar)
        {
            // Aimed from where the body is now, since it swings; the run after it moves time on,
            // so that the flight can end.
            play.Tap(car.body.Position + new Vector2(-2, 2));
            play.Run(0.1f);
        }
        // Makes sure that the taps did swing the car; otherwise a quiet flight would pass too.
        Assert.True(crane.Pushes > 3);
        play.Run(0.5f);
        Assert.Equal(crane.Position.X, car.Position.X, 0.01f);
        Assert.Equal(ground, car.Position.Y, 0.1f);
        Assert.Equal(0, car.Object.Angle, 0.1f);
    }
}
