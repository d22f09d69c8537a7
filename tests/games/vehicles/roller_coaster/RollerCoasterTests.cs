/*
 * Plays the roller coaster by following its hints and checks the rides themselves: the cars on the
 * rail, the loops, the time, the effect of cheering and the picture that is kept. `Manager.step`
 * tells which ride it is, and `Train` gives the speed, the way covered and the arrival that the
 * loops wait for.
 */
using Velundra.Games.Vehicles.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.RollerCoaster;

public class RollerCoasterTests
{
    private static CarCrossing_GameManager Manager => Find.First<CarCrossing_GameManager>()!;

    private static Train Train => Find.First<Train>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("RollerCoaster");
        Children.OnlyTaps("RollerCoaster");
        Children.NeverStops("RollerCoaster");
        Children.Listens("RollerCoaster", number: 5);
        Children.Guesses("RollerCoaster");
        Assert.NotNull(Children.Guessing("RollerCoaster"));
    }

    [Fact]
    public void AHundredPlaysEachWithOtherLuckEndWell()
    {
        for (var luck = 1; luck <= 100; luck++)
        {
            // The number of the play goes round from 1 to 7 with the luck: luck 1 is play 2, luck
            // 6 is play 7, luck 7 is play 1.
            Assert.InRange(Children.Listening("RollerCoaster", luck, number: 1 + luck % 7).Seconds, 30, 100);
        }
    }

    /// <summary>Three rides, with one loop more each time; every car stays on the rail and arrives in time, on a slow machine too.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void TheRideKeepsToTheTrackAndArrives(int pictures)
    {
        using var play = new Play("RollerCoaster");
        for (var ride = 1; ride <= 3; ride++)
        {
            Children.FollowHints(play, () => Manager.step == ride);
            // The track is looked up for each ride, as each has another one with more loops.
            var (track, turns, seconds, moved) = (Find.First<Track>()!, 0, 0f, false);
            var (front, before) = (Train.cars[0], 0f);
            // `IsThere` counts only once the train has moved, so a train that still stands at the
            // end of the last ride doesn't end the loop at once.
            while (!moved || !Train.IsThere)
            {
                Game.Frame(1f / pictures);
                moved |= Train.Speed > 0;
                // The time runs from the first movement, not from the hint that leads to it.
                seconds += moved ? 1f / pictures : 0;
                // A car that goes over its head jumps in angle from near 180 to near -180, say
                // from 170 to -170. Each such jump is one loop.
                turns += before > 90 && front.Angle < -90 ? 1 : 0;
                before = front.Angle;
                for (var i = 0; i < Train.cars.Count; i++)
                {
                    // Car `i` belongs `i` gaps behind the front one, measured along the track.
                    Assert.True(Vector2.Distance(track.At(Train.Way - i * Train.gap).Place, Train.cars[i].Position) < 0.01f, "A car has left the track");
                }
                Assert.True(seconds < 8, "The ride takes too long");
            }
            // Loops and cars for the three rides: (1, 4), (2, 3), (3, 4).
            Assert.Equal((ride, ride == 1 ? 4 : ride == 2 ? 3 : 4), (turns, Train.cars.Count));
        }
    }

    [Fact]
    public void WhoCheersZumiOnArrivesSooner()
    {
        // Cheering has to save at least 1 second, but no more than 4.
        Assert.InRange(Ride(cheers: false) - Ride(cheers: true), 1, 4);

        static double Ride(bool cheers)
        {
            using var play = new Play("RollerCoaster");
            // Both rides are timed from the same speed on, so the way to the start doesn't count.
            Children.FollowHints(play, () => Manager.step == 1 && Train.Speed > 4);
            var begun = Clock.Now;
            while (!Train.IsThere)
            {
                // Both rides go in steps of 0.3 seconds, so their times are equally coarse.
                play.Run(0.3f);
                // A move without a `Place` is a tap and not a drag.
                if (cheers && HandTutorial.Here!.NextMove is { Place: null } move)
                {
                    play.Tap(move.Thing);
                }
            }
            return Clock.Now - begun;
        }
    }

    [Fact]
    public void ThePictureFromTheLoopHangsAtTheBoothNextTime()
    {
        using var play = new Play("RollerCoaster");
        Assert.Null(Find.Named<SpriteRenderer>("OldPicture")!.Picture);
        Children.FollowHints(play, () => Manager.gameOver);
        play.RunUntil(() => Find.Named("Paper") is not null, "the picture", 15);
        // Opened again within the same `Play`, so that what the first visit has kept is still
        // there.
        play.Open("RollerCoaster");
        Assert.NotNull(Find.Named<SpriteRenderer>("OldPicture")!.Picture);
    }
}
