using Velundra.Games.Vehicles.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.CarCrossing;

public class CarCrossingTests
{
    private static CarCrossing_GameManager Game => Find.First<CarCrossing_GameManager>()!;

    private static CarCrossing_GridManager Grid => Find.First<CarCrossing_GridManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("CarCrossing");
        Children.OnlyTaps("CarCrossing");
        Children.NeverStops("CarCrossing");
        Children.Listens("CarCrossing", number: 5);
        Children.Guesses("CarCrossing");
        Assert.NotNull(Children.Guessing("CarCrossing"));
    }

    /// <summary>The last gorge is as wide as the child is skilled, and the rock that would fill it is gone.</summary>
    [Theory]
    [InlineData(9, 5, 0)]
    [InlineData(10, 4, 3)]
    [InlineData(14, 4, 3)]
    [InlineData(15, 3, 6)]
    public void FewMovesEarnTheWidestBridge(int moves, int columns, int rocks)
    {
        // Cars that lie so that each move sorts one of them.
        using var play = new Play("CarCrossing", seed: 2);
        Children.FollowHints(play, () => Game.step == 2 && Grid.IsFree);
        while (Game.moveCount + Grid.Guide.MovesLeft < moves)
        {
            Game.AddMove();
        }
        Children.FollowHints(play, () => Game.step == 3);
        play.RunUntil(() => Grid.IsFree, "the last gorge", 15);
        Assert.Equal((columns, rocks), (Grid.currentLevel.columns, Grid.currentLevel.removableTile.Count(tile => tile.ActiveSelf)));
        Assert.Equal(75, Find.First<HoldButton>()!.progressPercent);
    }

    /// <summary>From the third play on the first gorge is wider, and takes more moves: a skilled child still earns the widest bridge.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void ALongerWayIsNoMistake(int seed)
    {
        using var play = new Play("CarCrossing", seed, number: 3);
        Children.FollowHints(play, () => Game.step == 3);
        play.RunUntil(() => Grid.IsFree, "the last gorge", 15);
        Assert.Equal((5, 0), (Grid.currentLevel.columns, Game.moveCount));
    }

    /// <summary>"Tap them, they honk", "tap, the hat flies off": who does that and no more has moved nothing.</summary>
    [Theory]
    [InlineData("CarCrossing", 0)]
    [InlineData("RollerCoaster", 3)]
    public void InTheFifthPlayACarAnswersBeforeItMoves(string game, int hats)
    {
        using var play = new Play(game, number: 5);
        play.RunUntil(() => Grid.IsFree, "the cars", 15);
        var cars = Find.All<CarCrossing_Block>().Take(3).ToList();
        var (places, worn) = (cars.ConvertAll(car => car.currentSlot), Hats());
        foreach (var car in cars)
        {
            play.Tap(car.Object);
            play.Run(1.2f);
        }
        Assert.Equal((0, hats), (Game.moveCount, worn - Hats()));
        Assert.Equal(places, cars.ConvertAll(car => car.currentSlot));

        static int Hats() => Find.All<CarCrossing_Block>().Count(car => car.hat is { Picture: not null });
    }

    /// <summary>Drawn out from below, let go on a full stack: it comes back, what lay on it has come down, and nothing is lost.</summary>
    [Fact]
    public void NoCarIsEverLost()
    {
        using var play = new Play("CarCrossing", number: 3);
        play.RunUntil(() => Grid.IsFree, "the cars", 15);
        var column = Enumerable.Range(0, 3).MaxBy(column => Enumerable.Range(0, 5).Count(row => Grid.slotGrid[row, column]!.isOccupied));
        var (car, height) = (Grid.slotGrid[0, column]!.currentBlock!, Enumerable.Range(0, 5).Count(row => Grid.slotGrid[row, column]!.isOccupied));
        var finger = play.Press(car.Position);
        play.Move(finger, car.Position + new Vector2(1, -0.5f));
        play.Run(0.8f);
        Assert.Equal((height - 1, true), (Enumerable.Range(0, 5).Count(row => Grid.slotGrid[row, column]!.isOccupied), Grid.slotGrid[0, column]!.isOccupied));
        play.Move(finger, new Vector2(-8, -4));
        play.Release(finger, new Vector2(-8, -4));
        play.Run(1);
        Assert.Equal(Grid.slotGrid[height - 1, column], car.currentSlot);
        Assert.True(Vector2.Distance(car.currentSlot!.Position, car.Position) < 0.01f);
        Assert.Equal(1, Game.moveCount);
    }

    /// <summary>Cars that help wait until the hand is empty; and whatever has filled the place of the held one, it finds another.</summary>
    [Fact]
    public void AHeldCarComesBackWhateverTheOthersDo()
    {
        using var play = new Play("CarCrossing", number: 3);
        play.RunUntil(() => Grid.IsFree, "the cars", 15);
        var cars = Find.All<CarCrossing_Block>().ToList();
        var car = cars.Find(car => car.currentSlot!.row == 4 || Grid.Top(car.currentSlot.col) is { row: 4 })!;
        var (column, away) = (car.currentSlot!.col, new Vector2(-8, -4));
        cars.Remove(car);
        var finger = play.Press(car.Position);
        play.Move(finger, away);
        play.Run(0.8f);
        var places = cars.ConvertAll(other => other.currentSlot);
        for (var vain = 0; vain < 3; vain++)
        {
            Grid.Guide.Judge(cars[0], places[0]!.col);
        }
        play.Run(2);
        Assert.Equal(places, cars.ConvertAll(other => other.currentSlot));
        foreach (var other in cars.FindAll(other => other.currentSlot!.col != column))
        {
            if (Grid.Top(column) is { } top)
            {
                other.GoTo(top);
            }
        }
        play.Release(finger, away);
        play.RunUntil(() => Grid.IsFree, "the next move", 15);
        Assert.True(Vector2.Distance(car.currentSlot!.Position, car.Position) < 0.01f);
    }

    /// <summary>An arm lies on the glass, and a car is under it.</summary>
    [Fact]
    public void TheOtherHandMayRestOnACar()
    {
        using var play = new Play("CarCrossing");
        play.RunUntil(() => HandTutorial.Here?.NextMove is not null, "the cars", 15);
        play.Press(Grid.slotGrid[0, 0]!.Position);
        play.Run(9);
        Children.FollowHints(play, () => Game.score > 0);
    }

    /// <summary>A mouse lies quite still meanwhile.</summary>
    [Fact]
    public void WhoThinksWithACarInTheHandKeepsIt()
    {
        using var play = new Play("CarCrossing", number: 3);
        play.RunUntil(() => HandTutorial.Here?.NextMove is not null, "the cars", 15);
        var (car, place) = HandTutorial.Here!.NextMove!.Value;
        var finger = play.Press(car.Position);
        play.Move(finger, new Vector2(0, 4));
        play.Run(9);
        play.Move(finger, place!.Position);
        play.Release(finger, place.Position);
        Assert.Equal((place, 1), (car.Need<CarCrossing_Block>().currentSlot?.Object, Game.moveCount));
    }

    /// <summary>Others begin to help just as a lifted car is touched again: it doesn't stay in the air.</summary>
    [Fact]
    public void ALiftedCarSitsDownWhileOthersHelp()
    {
        using var play = new Play("CarCrossing", number: 3);
        play.RunUntil(() => HandTutorial.Here?.NextMove is not null, "the cars", 15);
        var car = HandTutorial.Here!.NextMove!.Value.Thing.Need<CarCrossing_Block>();
        var place = car.currentSlot!;
        play.Tap(car.Object);
        play.Run(0.5f);
        var finger = play.Press(car.Position);
        for (var vain = 0; vain < 3; vain++)
        {
            Grid.Guide.Judge(car, place.col);
        }
        play.Release(finger, car.Position);
        play.Run(0.4f);
        Assert.Equal(place.Position, car.Position);
    }

    /// <summary>A tapped car flies to the only other stack at once. Whoever then taps that stack too, as always, takes nothing from it.</summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    public void TheSecondTapMeansThePlace(float pause)
    {
        using var play = new Play("CarCrossing");
        play.RunUntil(() => HandTutorial.Here?.NextMove is not null, "the cars", 15);
        var (car, place) = HandTutorial.Here!.NextMove!.Value;
        var slot = place!.Need<CarCrossing_Slot>();
        play.Tap(car);
        play.Run(pause);
        play.Tap(Grid.slotGrid[slot.row - 1, slot.col]!.Object);
        play.RunUntil(() => Game.score > 0, "the stack that is done", 2);
    }

    /// <summary>Nothing fits on it. Whoever is one tap out of step would otherwise lift the wrong car for ever.</summary>
    [Fact]
    public void ATapOnAFullStackMeansItsCar()
    {
        // Four stacks, and one of them is full.
        using var play = new Play("RollerCoaster", seed: 3, number: 3);
        play.RunUntil(() => Grid.IsFree, "the cars", 15);
        var columns = Enumerable.Range(0, 4).ToList();
        var car = Grid.slotGrid[4, columns.Find(column => Grid.Top(column) is null)]!.currentBlock!;
        var low = Grid.slotGrid[0, columns.MinBy(column => Grid.Top(column)?.row ?? 5)]!;
        foreach (var touched in new[] { low, car.currentSlot!, low })
        {
            play.Tap(touched.Object);
            play.Run(0.6f);
        }
        Assert.Equal(low.col, car.currentSlot!.col);
    }

    /// <summary>A tap on any car doesn't send the hand away.</summary>
    [Fact]
    public void TheHandShowsItsWholeMoveToWhoTakesAnotherCar()
    {
        using var play = new Play("CarCrossing", number: 3);
        play.RunUntil(() => Grid.IsFree, "the cars", 15);
        var hand = HandTutorial.Here!;
        play.RunUntil(() => hand.IsShowing, "the hand", 15);
        play.Run(0.5f);
        play.Tap(Find.All<CarCrossing_Block>().First(car => car.Object != hand.NextMove!.Value.Thing).Object);
        play.Run(0.5f);
        Assert.True(hand.IsShowing);
    }
}
