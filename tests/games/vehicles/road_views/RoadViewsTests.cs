/*
 * Taps the two surface buttons and checks the song that grows from them, then asks the road
 * directly for changes that it has to refuse. `SingingRoad` keeps the list of pieces, and its
 * `road` makes one change at a time.
 */
using Velundra.Games.Vehicles.RoadViews;

namespace Velundra.Tests.Games.Vehicles.RoadViews;

public class RoadViewsTests
{
    private static SingingRoad Singing => Find.First<SingingRoad>()!;

    /// <summary>Each press waits for the change before it; after eight pieces the road sings them all, and a new song can begin.</summary>
    [Fact]
    public void TheRoadSingsTheChildsSongAndTheRosesOpen()
    {
        using var play = new Play("RoadViews");
        play.Run(3);
        // True is gravel, false is smooth.
        bool[] song = [false, true, true, false, true, false, false, true];
        for (var i = 0; i < song.Length; i += 2)
        {
            play.Tap(Find.Named(song[i] ? "GravelButton" : "SmoothButton")!);
            // Tapped with no time between, so the second has to wait for the first and still be
            // counted.
            play.Tap(Find.Named(song[i + 1] ? "GravelButton" : "SmoothButton")!);
            play.RunUntil(() => Singing.Song.Count == i + 2 && !Singing.road.isTransitioning, "both surfaces", 3);
            Assert.Equal(song[i + 1], Singing.road.IsDirt);
        }
        Assert.Equal(song, Singing.Song);
        Assert.All(Singing.roses, rose => Assert.True(rose.IsOpen));
        play.Run(1);
        Assert.True(Singing.IsSinging);
        play.RunUntil(() => !Singing.IsSinging, "room for another song", 40);
        play.Tap(Find.Named("SmoothButton")!);
        play.Run(1);
        // One piece, not nine: the tap after the singing begins a new list.
        Assert.Single(Singing.Song);
    }

    [Fact]
    public void WhatTheRoadLacksItDoesNotChangeTo()
    {
        using var play = new Play("RoadViews");
        play.Run(3);
        var road = Singing.road;
        road.dirtRoadSprite = null;
        Assert.False(road.TransitionToDirtRoad());
        // Accepted, so the refusal before it hasn't left the road busy.
        Assert.True(road.TransitionToNormalRoad());
        Assert.False(road.TransitionToNormalRoad(), "One change at a time");
    }
}
