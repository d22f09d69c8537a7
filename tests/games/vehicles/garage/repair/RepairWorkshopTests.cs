/*
 * Plays the repair workshop through its stations: broken parts off and new ones on, wheels and
 * bolts, oil, petrol, and the remote that lifts and lowers the car. A test finds the station or
 * thing it is about, lets the hints lead there and then uses its own finger. The pauses after a
 * hint or a drag matter, as things hop, fall or drive in before they can be taken or counted.
 * Things that come later in the game are looked up with the inactive ones.
 */
using Velundra.Games.Vehicles.Garage;
using Velundra.Games.Vehicles.Garage.Repair;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Garage.Repair;

public class RepairWorkshopTests
{
    private static PartsStation Parts => Find.First<PartsStation>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("RepairWorkshop");
        Children.OnlyTaps("RepairWorkshop", number: 2);
        Children.NeverStops("RepairWorkshop", number: 3);
        Children.Listens("RepairWorkshop");
        Assert.NotNull(Children.Fumbling("RepairWorkshop"));
        Children.Listens("RepairWorkshop", number: 5);
    }

    [Fact]
    public void ThinkingIsQuickerThanGuessing() => Children.Guesses("RepairWorkshop");

    /// <summary>A part counts once, sticks until it is pulled hard, and only its own gap takes the new one.</summary>
    [Fact]
    public void PartsComeOffAndGoOnWhereTheyBelong()
    {
        using var play = new Play("RepairWorkshop");
        // The parts are taken only when they are free, after the car has come to stand.
        play.RunUntil(() => Find.All<CarDamagedPartFinal>().All(one => one.IsFree), "the car on its own wheels", 12);
        play.Run(1);
        var part = Find.All<CarDamagedPartFinal>().First();
        // A pull of about 0.6 leaves the part on; the one of about 3.6 further down tears it off.
        play.Drag(part.Position, part.Position + new Vector2(0.5f, 0.3f));
        play.Run(1);
        Assert.Equal((0, false), (Parts.DamagedPartsGone, part.IsOff));
        play.Drag(part.Position, part.Position + new Vector2(2, 3));
        play.Run(1.5f);
        Assert.Equal(1, Parts.DamagedPartsGone);

        Children.FollowHints(play, () => Find.All<NewCarPartFinal>().Any());
        play.Run(1);
        var spare = Find.All<NewCarPartFinal>().First();
        var (home, own) = (spare.Position, Find.All<PartGap>().First(gap => gap.Part == spare.Part));
        // The gap farthest from its own, so that the drop can't pass for a near hit on the right
        // one.
        play.Drag(home, Find.All<PartGap>().MaxBy(gap => Vector2.Distance(gap.Position, own.Position))!.Position);
        play.Run(3.5f);
        Assert.Equal(0, Parts.DamagedPartsFixed);
        Assert.True(Vector2.Distance(home, spare.Position) < 0.05f, "It hops home and can be tried again");
        // Dragged from home again, which works only because the spare has come back there.
        play.Drag(home, own.Position);
        play.Run(0.6f);
        Assert.Equal(1, Parts.DamagedPartsFixed);
    }

    /// <summary>A quick hand lets go at the bolt before the drill is there, and a small one beside it.</summary>
    [Fact]
    public void AnyHandBringsTheDrillToABolt()
    {
        using var play = new Play("RepairWorkshop");
        var drill = Find.First<TyreStation>()!.allen;
        Children.FollowHints(play, () => drill.targets.Count > 0);
        play.Run(1.5f);
        // The drag takes a tenth of a second, so the drill is still behind when the finger lifts
        // and must go on to the bolt alone.
        play.Drag(drill.Position, drill.targets[0].Position, 0.1f);
        play.RunUntil(() => drill.drailing, "the turning bolt", 2);
        play.Run(2);
        // Each try ends 3 above the drill. It must not be turning before any of them, but after
        // the last allowed miss it turns all the same.
        for (var miss = 0; miss < SmallHand.Patience; miss++)
        {
            Assert.False(drill.drailing);
            play.Drag(drill.Position, drill.Position + new Vector2(0, 3));
            play.Run(0.6f);
        }
        Assert.True(drill.drailing);
    }

    /// <summary>The door is large: however it comes to lie in the crate, it reaches over what still hangs on the pickup.</summary>
    [Theory]
    [InlineData(-20)]
    [InlineData(20)]
    public void ADoorInTheCrateIsInNobodysWay(float tilt)
    {
        using var play = new Play();
        // The store and the decks are set before the scene opens, because it chooses its car and
        // parts from them.
        Store.Set(Plays.Key("RepairWorkshop"), 2);
        // All cars but the pickup have come, and all parts but the mirror.
        for (var others = 0; others < 5; others++)
        {
            // Five draws that refuse 2 leave only that car of the six, so it has to come next; its
            // name is checked below.
            Deck.Draw("repair/cars", 6, car => car != 2);
        }
        Deck.Draw("RepairWorkshop.parts", 4, part => part == 2);
        play.Open("RepairWorkshop");
        play.RunUntil(() => Find.All<CarDamagedPartFinal>().All(one => one.IsFree), "the car on its own wheels", 12);
        play.Run(0.3f);

        var door = Find.All<CarDamagedPartFinal>().First(part => part.Part == "door");
        play.Drag(door.Position, Find.Named("Crate")!.Position);
        play.Run(1.5f);
        Assert.Equal(("pahlavoon", 1), (door.Car.Car.Who, Parts.DamagedPartsGone));
        // The angle is set by hand, to try the door leaning to either side instead of however it
        // happened to fall.
        door.Object.Angle = tilt;
        // The hints must still bring the other two parts into the crate, past the door that lies
        // there.
        Children.FollowHints(play, () => Parts.DamagedPartsGone == 3);
    }

    /// <summary>Pressed once, the remote goes up again: who reaches after it has the car lifted for new wheels all the same, and drives out on the ground.</summary>
    [Fact]
    public void TheRemoteThatLeavesTakesNobodyAlong()
    {
        using var play = new Play("RepairWorkshop");
        var remote = Find.First<JackRemote>(inactive: true)!;
        // Up comes before down, in the order in which the job asks for them.
        foreach (var (wanted, other) in new[] { (remote.upButton, remote.downButton), (remote.downButton, remote.upButton) })
        {
            Children.FollowHints(play, () => HandTutorial.Here?.NextMove?.Thing == wanted);
            play.Run(1.5f);
            play.Tap(wanted);
            // Read after the wanted button but before the other, to see whether the late tap
            // changes it.
            var isLow = remote.jackIsLow;
            play.Run(0.85f);
            play.Tap(other);
            play.Run(0.5f);
            // Low belongs to the down button alone, and the second tap leaves the jack as it was.
            Assert.Equal((wanted == remote.downButton, isLow), (isLow, remote.jackIsLow));
        }
    }

    /// <summary>The level is right when it is let go on green; what was too much drains until it is.</summary>
    [Theory]
    [InlineData(0.7f, false)]
    [InlineData(0.97f, true)]
    public void OilIsRightOnGreen(float until, bool isTooMuch)
    {
        using var play = new Play("RepairWorkshop");
        var meter = Find.First<OilStation>()!.oilMeter;
        Children.FollowHints(play, () => Find.All<OilGallonnFinal>().Any(can => can.canOil));
        play.Run(1);
        var can = Find.All<OilGallonnFinal>().First(can => can.canOil);
        var finger = play.Press(can.Position);
        // Lets go at 0.7, which is green at once, or at 0.97, which is too much and has to drain
        // first.
        play.RunUntil(() => meter.currentScale >= until, "oil", 8);
        play.Release(finger, can.Position);
        play.Run(0.1f);
        Assert.Equal(!isTooMuch, meter.done);
        // Passes at once when the level was right; otherwise the draining has three seconds.
        play.RunUntil(() => meter.done, "green", 3);
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 4);
    }

    [Fact]
    public void WhoHoldsTooLongHearsOfWhatThereIsTooMuch()
    {
        using var play = new Play("RepairWorkshop", number: 3);
        Children.FollowHints(play, () => Find.All<OilGallonnFinal>().Any(can => can.canOil));
        Hold(Find.All<OilGallonnFinal>().First(can => can.canOil).Object, "repair/level-over");
        var pedal = Find.First<GasolineButton>(inactive: true)!.Object;
        Children.FollowHints(play, () => HandTutorial.Here?.NextMove?.Thing == pedal);
        play.Run(1);
        Hold(pedal, "repair/gauge-over");

        // Keeps the finger down until the line is heard, so the warning must come during the
        // press, not after it. The run at the end lets things settle before the next job.
        void Hold(SceneObject thing, string line)
        {
            var finger = play.Press(thing.Position);
            play.RunUntil(() => Sounds.Said?.Name == line, line, 12);
            play.Release(finger, thing.Position);
            play.Run(2);
        }
    }
}
