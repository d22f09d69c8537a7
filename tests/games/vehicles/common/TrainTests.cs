/*
 * Sends a train of three cars over a track with two loops, for nine seconds at 60 and at 20
 * pictures a second, to show that its arrival and turns don't depend on the frame rate.
 */
using Velundra.Games.Vehicles.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Common;

public class TrainTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void ThreeCarsGoThroughTwoLoopsAndArrive(int pictures)
    {
        using var play = new Play();
        var rail = new SceneObject("Rail").Add(new Track
        {
            points = [new(-8, 0), new(0, 0), new(6, 5), new(14, 0), new(22, 0), new(28, 3), new(36, 0), new(44, 0)],
            loops = [new(3, 2.5f), new(6, 2)],
        });
        var train = (Train)new SceneObject("Train").Add(new Train
        {
            track = (Track)rail,
            cars = [new("Car1"), new("Car2"), new("Car3")],
            stop = 82,
        });
        var (turns, arrivals) = (0, 0);
        train.Arrived += () => arrivals++;
        for (var frame = 0; frame < 9 * pictures; frame++)
        {
            var before = train.cars[2].Angle;
            Game.Frame(1f / pictures);
            // A loop takes the angle past 180, where it jumps from above 90 to below -90; the last
            // car must do so twice.
            turns += before > 90 && train.cars[2].Angle < -90 ? 1 : 0;
        }
        Assert.Equal((true, 2, 1), (train.IsThere, turns, arrivals));
    }
}
