/*
 * Plays the tyre scene with simulated touches and checks what comes back: the paired tyres, the
 * pump that docks at a wheel, and the spoken lines. A test opens its own scene in a `Play`, then
 * takes turns between touching and letting time run until a state is reached or a limit of seconds
 * is over. `FollowHints` brings the game quickly to the stage that a test is about, and plain taps
 * and drags do the part under test.
 */
using Velundra.Games.Vehicles.Garage.Tyres;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Garage.Tyres;

public class TyreChangeTests
{
    /// <summary>
    /// Looked up anew at each use, so it belongs to the scene that is open now; a `Play` has to be
    /// opened first.
    /// </summary>
    private static TIreChangeGameManager Game => Find.First<TIreChangeGameManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("TyreChange");
        Children.OnlyTaps("TyreChange");
        Children.NeverStops("TyreChange");
        Children.Listens("TyreChange", number: 5);
        Assert.NotNull(Children.Guessing("TyreChange"));
    }

    /// <summary>Five strokes fill a tyre, each with the handle all the way down; a resting finger lets the pump go by itself.</summary>
    [Fact]
    public void ATyreFillsStrokeByStroke()
    {
        using var play = new Play("TyreChange");
        var (pump, tires, hand) = (Game.airPump, Game.tires, HandTutorial.Here!);
        play.Run(0.5f);
        // The height on the flat tyre, kept for the comparison at the end of the test.
        var flat = Game.Car.Position.Y;
        var (fish, moon) = (Game.designs[0], Game.designs[4]);
        play.Tap(fish.Object);
        play.RunUntil(() => Game.Chooses, "the shuffled rack", 2);
        play.Tap(moon.Object);
        play.RunUntil(() => Game.Chooses, "the wheel without the wrong tyre", 3);
        Assert.False(Game.HasTwin);
        // The first tyre again: fish, moon, fish. The moon was sent away without counting as a
        // twin, so this tap makes the pair.
        play.Tap(fish.Object);
        play.Run(2);
        play.Tap(Find.Named("Trumpet")!);
        play.Run(3.5f);
        Assert.False(pump.Object.IsActive, "A trumpet fills no tyre");
        play.Tap(Find.Named("PumpToTake")!);
        play.RunUntil(() => pump.IsReady, "the pump", 4);
        play.Drag(pump.Position, new Vector2(6, 3));
        play.Run(1);
        Assert.False(pump.isPumping, "Let go elsewhere it goes home");
        play.Drag(pump.Position, tires[1].pumpingPos.Position);
        play.RunUntil(() => pump.targetTire == tires[1], "the docked pump", 2);
        play.Run(0.4f);
        for (var stroke = 1; stroke <= 3; stroke++)
        {
            // Asked again for each stroke, so the drag goes where the hint itself points at that
            // moment.
            var (handle, down) = hand.NextMove!.Value;
            play.Drag(handle.Position, down!.Position, 0.2f);
            play.Run(0.3f);
            // Air grows by 0.3 a stroke, 0.3, 0.6 and then 0.9, compared to three decimals.
            Assert.Equal(0.3f * stroke, tires[1].air, 3);
        }
        var finger = play.Press(new Vector2(0, 3));
        play.RunUntil(() => tires[1].isDone, "a full tyre", 4);
        play.Release(finger, new Vector2(0, 3));
        // Both have to be false: the other tyre got no air, and the pump has let go of the full
        // one.
        Assert.False(tires[0].isDone || pump.isPumping);
        play.Run(1.5f);
        Assert.True(Game.Car.Position.Y > flat + 0.05f, "The car stands higher");
    }

    /// <summary>A quick hand lets go at the wheel before the pump is there, and a small one beside it.</summary>
    [Fact]
    public void AnyHandBringsThePumpToTheWheel()
    {
        using var play = new Play("TyreChange");
        var (pump, tires) = (Game.airPump, Game.tires);
        Children.FollowHints(play, () => pump.IsReady);
        play.Drag(pump.Position, tires[1].pumpingPos.Position, 0.1f);
        play.RunUntil(() => pump.targetTire == tires[1], "the docked pump", 2);
        // With this wheel full, `tires[0]` is the one left for the pump to find.
        Children.FollowHints(play, () => tires[1].isDone && pump.IsReady);
        // The check stands before each miss, so fewer misses than `Patience` must not dock the
        // pump; after the last one it has to.
        for (var miss = 0; miss < SmallHand.Patience; miss++)
        {
            Assert.False(pump.isPumping);
            play.Drag(pump.Position, new Vector2(6, 3));
            play.Run(1);
        }
        Assert.Equal(tires[0], pump.targetTire);
    }

    /// <summary>It would stand on the cloth, just where the child is to print.</summary>
    [Fact]
    public void ThePumpLeavesAlsoWhileAHandLiesOnIt()
    {
        using var play = new Play("TyreChange");
        var pump = Game.airPump;
        Children.FollowHints(play, () => Array.TrueForAll(Game.tires, tire => tire.isDone));
        play.RunUntil(() => pump.IsReady, "the pump at its place", 2);
        // The finger isn't released, so it still lies there while the pump has to leave.
        play.Press(pump.Position);
        play.RunUntil(() => !pump.IsReady, "the cloth", 15);
        play.Run(2);
        Assert.True(pump.Position.X > Camera.Main.Position.X + Camera.Main.HalfWidth);
    }

    /// <summary>The joke about the wrong thing comes after that thing's name, not in its place.</summary>
    [Fact]
    public void WhatWasWrongIsHeard()
    {
        using var play = new Play("TyreChange");
        play.Run(8);
        play.Tap(Game.designs[0].Object);
        play.RunUntil(() => Sounds.Said?.Name == "tyres/twin", "the task", 5);
        // Silence first, so that the line awaited next can only have begun after the next tap.
        play.RunUntil(() => Sounds.Said is null, "silence", 5);
        play.Tap(Game.designs[4].Object);
        play.RunUntil(() => Sounds.Said?.Name is "tyres/odd1" or "tyres/odd2", "the joke about the pair", 3);
        play.RunUntil(() => Game.Chooses && Sounds.Said is null, "silence", 8);
        play.Tap(Game.designs[0].Object);
        play.RunUntil(() => Sounds.Said?.Name == "tyres/wind", "the question", 5);
        play.RunUntil(() => Sounds.Said is null, "silence", 5);
        play.Tap(Find.Named("Trumpet")!);
        play.RunUntil(() => Sounds.Said?.Name == "tyres/trumpet", "the joke about the trumpet", 4);
    }
}
