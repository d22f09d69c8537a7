/*
 * Plays the car wash from the choice of a car to the end of a round. The static getters look the
 * manager, the chosen car and the tool up anew at each use, so they follow the scene after it is
 * opened again; Dirty needs a car to have been chosen. Some tests let Children.FollowHints bring
 * the game to the wanted step and then take over the finger themselves. Where a finger lets go,
 * the test runs on a little before it looks, as things need time to settle.
 */
using Velundra.Games.Vehicles.Garage;
using Velundra.Games.Vehicles.Garage.CarWash;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Garage.CarWash;

public class CarWashTests
{
    private const string Scene = "CarSelectWorkshop";

    private static GarageManager Row => Find.First<GarageManager>()!;

    private static DirtyCar Dirty => Row.selectedCar!.Need<DirtyCar>();

    private static CarTool? Tool => Find.First<TaskManagement>()!.Tool;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene);
        Children.Listens(Scene, number: 5);
        Children.Fumbles(Scene);
    }

    /// <summary>A finger that goes on leafs through the row and chooses nobody; a tap on who stands there does.</summary>
    [Fact]
    public void ASwipeBringsTheNextCarAndATapChoosesIt()
    {
        using var play = new Play(Scene);
        var (first, row) = (Row.Front!, Row.cars);
        play.Run(0.5f);
        play.Drag(new Vector2(2, -1), new Vector2(-2, -1), 0.15f);
        play.Run(1.2f);
        Assert.Null(Row.selectedCar);
        Assert.Equal(row[2], Row.Front);
        // The swipes follow each other without a pause, and the last car stays in front whichever
        // of them are one too many.
        for (var i = 0; i < 5; i++)
        {
            play.Drag(new Vector2(2, -1), new Vector2(-2, -1), 0.15f);
        }
        play.Run(1);
        Assert.Equal(row[^1], Row.Front);
        play.Tap(new Vector2(0, -1));
        Assert.Equal(row[^1], Row.selectedCar);
        Assert.Equal(row[^1].Car.Who, SelectedCar.Name);
        play.Run(3);
        // The car that stood in front at the start was not chosen, so it must be gone by now.
        Assert.False(first.Object.IsActive, "The others drive off");
    }

    /// <summary>Dirt goes where the sponge was and nowhere else, also under a finger that only rests.</summary>
    [Fact]
    public void DirtGoesWhereTheSpongeWas()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => Tool is SpongControl);
        play.Run(1);
        var center = Dirty.Center;
        // The finger goes down left of the middle and doesn't move, so progress comes from resting
        // alone.
        var finger = play.Press(center + new Vector2(-2.6f, -0.6f));
        Assert.Equal("اسفنج", Find.First<Velundra.Ui.ObjectIdentfier>()!.objectName!.Text);
        play.Run(2.5f);
        Assert.InRange(Dirty.cleanPrograss, 0.1f, 0.5f);
        // Asked from the far left, the dirt it names lies more than 2 right of the middle.
        Assert.True(Dirty.DirtAwayFrom(center + new Vector2(-3, 0))!.Value.X > center.X + 2, "The other side is as dirty as before");
        play.Release(finger, center);
        // Sorted from left to right, so the first patch is the one by the sponge and the last is
        // on the far side.
        var foam = Dirty.foamSprites.OrderBy(patch => patch.Position.X).Select(patch => patch.Alpha).ToList();
        Assert.True(foam[0] > 0.4f && foam[^1] < 0.1f, $"Foam stands at {string.Join(", ", foam)}");
    }

    /// <summary>A finger that takes the sponge from the tray has it in hand; the pliers go for Zumi first.</summary>
    [Fact]
    public void OnlyTheToolThatIsAskedForComes()
    {
        using var play = new Play(Scene);
        play.Tap(new Vector2(0, -1));
        play.RunUntil(() => HandTutorial.Here!.NextMove?.Thing.Name == "SpongeSign", "the question", 8);
        play.Tap(Find.Named("PliersSign")!);
        play.Run(0.3f);
        play.Tap(Find.Named("SpongeSign")!);
        // Neither the wrong tool nor a tap only 0.3 seconds after it puts anything in the hand.
        Assert.Null(Tool);
        play.Run(3);
        // One drag both fetches the sponge and washes with it, without a second press.
        play.Drag(Find.Named("SpongeSign")!.Position, Dirty.Center, 0.6f);
        Assert.IsType<SpongControl>(Tool);
        Assert.True(Dirty.cleanPrograss > 0);
    }

    [Fact]
    public void ANailLetGoBesideTheBucketStaysInThePliers()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => Tool is Pliers { hasTrash: true });
        // A nail in the pliers still counts among the car's nails; it leaves them when it falls
        // into the bucket.
        var (pliers, left) = ((Pliers)Tool!, Dirty.nails.Count);
        play.Drag(pliers.Position, new Vector2(5, 0));
        play.Run(1);
        Assert.True(pliers.hasTrash);
        Assert.Equal((0, left), (pliers.prgrass, Dirty.nails.Count));
        play.Drag(pliers.Position, Find.Named("Bucket")!.Position + new Vector2(0, 1));
        play.Run(0.6f);
        // On the way it may have met another one.
        Assert.InRange(pliers.prgrass, 1, 2);
        // Nothing gets lost: with 4 at first, it is 1 and 3, or 2 and 2 if another was picked up
        // on the way.
        Assert.Equal(left, pliers.prgrass + Dirty.nails.Count);
    }

    /// <summary>Who is clean stands in the arches, over a restart too; when the sixth comes, all get dirty again.</summary>
    [Fact]
    public void TheSixthCleanCarEndsTheRound()
    {
        using var play = new Play();
        // Stored before the scene opens, as the row is made from it. Number 3 is missing, so bibi
        // alone is still dirty.
        Store.Set("CarSelectWorkshop_Clean", "0|1|2|4|5");
        play.Open(Scene);
        Assert.Equal("bibi", Assert.Single(Row.cars).Car.Who);
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        play.RunUntil(() => Find.All<GameSuggestionList>().Count > 0, "what comes next", 40);
        Assert.Equal((1, 1, "bibi"), (Store.Int("Coins"), Store.Int("LastPlayedResult"), SelectedCar.Name));
        play.Open(Scene);
        // The sixth clean car has emptied the list, so a new row stands there instead of none.
        Assert.Equal(4, Row.cars.Count);
    }
}
