/*
 * Drives the cars of the "Cars" scene by hand and checks what their puppets, sounds and stored
 * choice do. A test opens a Play, changes positions or taps, lets game time run, then reads the
 * joints, the animator state or the store. Time moves through the play, so a value is read only
 * after a run.
 */
using Velundra.Games.Vehicles.Common;

namespace Velundra.Tests.Games.Vehicles.Common;

public class CarTests
{
    [Fact]
    public void WheelsTurnAsFarAsTheCarGoesAndTheBodyLeansWithThePush()
    {
        using var play = new Play("Cars");
        foreach (var car in Find.All<Car>())
        {
            var puppet = car.Need<Puppet>();
            var radius = puppet.PlaceOf("wheel-front").Y - car.Position.Y;
            var (wheel, body, most) = (puppet.Joint("wheel-front"), puppet.Joint("body"), 0f);
            var (before, turned, speed) = (wheel.Turn, 0f, 0f);
            for (var i = 0; i < 60; i++)
            {
                speed = Math.Min(4, speed + 0.2f);
                car.Position += new Vector2(speed / 60, 0);
                play.Run(1f / 60);
                // Adding 720 before the remainder keeps the step positive where the angle wraps:
                // from 350 to 5 gives -345 + 720 = 375, so 15 degrees.
                turned += (wheel.Turn - before + 720) % 360;
                before = wheel.Turn;
                most = Math.Min(most, body.MoreTurn);
            }
            var way = turned * MathF.PI / 180 * radius;
            // Speed grows by 0.2 for 20 frames, 42 / 60 = 0.7 units, then 40 frames at 4 add 2.67:
            // together 3.37.
            Assert.Equal(3.37f, way, 0.1f);
            Assert.True(most < -1.5f, $"{car.Who} doesn't rear up: {most}");
        }
    }

    [Fact]
    public void EachOfThemAnswersATouchInItsOwnWay()
    {
        using var play = new Play("Cars");
        foreach (var car in Find.All<Car>())
        {
            var seen = new HashSet<string>();
            for (var i = 0; i < 3; i++)
            {
                play.Tap(car.Object);
                play.Run(0.1f);
                seen.Add(car.Need<Animator>().State.Name);
                play.RunUntil(() => Sounds.Said is not null, $"{car.Who} speaks", 3);
                play.RunUntil(() => Sounds.Said is null, $"{car.Who} has spoken", 8);
                play.Run(1);
            }
            Assert.Equal(["Honk", car.Who], seen.Order(StringComparer.OrdinalIgnoreCase).OrderBy(name => name != "Honk"));
        }
    }

    [Fact]
    public void TheChosenCarIsTheSameInEveryScene()
    {
        using var play = new Play();
        Assert.Equal("fandogh", SelectedCar.Name);
        SelectedCar.Name = "bibi";
        Assert.Equal(3, Store.Int("SelectedCar"));
        // 99 belongs to no car, and reading the name still gives one.
        Store.Set("SelectedCar", 99);
        Assert.Equal("nokhodi", SelectedCar.Name);
    }
}
