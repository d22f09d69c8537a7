/*
 * Plays the carrot field with one or more fingers and checks when a carrot may grow, be pulled out
 * and keep the watering can. Each test lets the scene run for a second, finds the carrots by name
 * and then presses and runs time, since water flows only while a finger stays down. A finger that
 * is never released goes on resting until the play ends.
 */
using Velundra.Games.Science.Farm;

namespace Velundra.Tests.Games.Science.Farm;

public class FarmGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("FarmGame");
        Children.OnlyTaps("FarmGame");
        Children.NeverStops("FarmGame");
        Children.Listens("FarmGame");
        Children.Listens("FarmGame", number: 5);
        Children.Guesses("FarmGame");
    }

    [Fact]
    public void ACarrotGrowsOnlyUnderWaterAndComesOutOnlyWhenItHasGrown()
    {
        using var play = new Play("FarmGame");
        play.Run(1);
        var (first, second) = (Find.Named<CarrotTarget>("Carrot1")!, Find.Named<CarrotTarget>("Carrot2")!);
        // A dry carrot must refuse, even when it is asked directly and not by a tap.
        first.Harvest();
        Assert.False(first.isHarvesting);
        var small = first.Handle.LocalScale.Y;

        var finger = play.Press(first.Position);
        play.Run(0.8f);
        // After 0.8 seconds it has grown visibly but isn't full; the 1.5 seconds that follow
        // finish it.
        Assert.InRange(first.Handle.LocalScale.Y, small + 0.1f, 0.95f);
        // A drop may fall on the can's way over.
        Assert.InRange(second.CurrentWater, 0, 0.1f);
        play.Run(1.5f);
        play.Release(finger, first.Position);

        Assert.True(first.IsWatered);
        play.Tap(first.Handle);
        play.Run(2);
        Assert.True(first.IsHarvested);
        // One carrot pulled out by itself must not start the harvest phase for the whole field.
        Assert.False(Find.First<WateringStep>()!.isHarvestPhase);
    }

    /// <summary>The thumb that holds the tablet gets the can as well, and gives it away; who pours keeps it.</summary>
    [Fact]
    public void AThumbAtTheEdgeKeepsNobodyFromWatering()
    {
        using var play = new Play("FarmGame");
        play.Run(1);
        // This thumb is never lifted, so it rests there through everything that follows.
        play.Press(new Vector2(-9, -1));
        play.Run(2);
        var (first, second) = (Find.Named<CarrotTarget>("Carrot1")!, Find.Named<CarrotTarget>("Carrot2")!);
        play.Press(first.Position);
        play.Run(1.2f);
        // A third finger on the other carrot must not draw the can away from the one that is
        // pouring.
        play.Press(second.Position);
        play.RunUntil(() => first.IsWatered, "a watered carrot", 3);
        Assert.False(second.IsWatered);
    }
}
