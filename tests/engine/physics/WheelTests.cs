namespace Velundra.Tests.Engine.Physics;

public class WheelTests
{
    [Fact]
    public void ACarStandsOnItsSpringsAndItsMotorsDriveIt()
    {
        using var play = new Play();
        BodyTests.Ground();
        var (car, wheels) = Car();
        play.Run(3);
        Assert.Equal(new Vector2(0, 0.9f), car.Position, (a, b) => Vector2.Distance(a, b) < 0.12f);
        Assert.Equal(0, car.Object.Angle, 1f);
        var heavy = car.Position.Y;

        foreach (var wheel in wheels)
        {
            (wheel.Speed, wheel.Torque) = (360, 8);
        }
        play.Run(2);
        Assert.InRange(car.Position.X, 2.5f, 5.2f);
        Assert.All(wheels, wheel => Assert.True(wheel.Position.Y > 0.35f));

        // A stiffer spring carries it higher.
        foreach (var wheel in wheels)
        {
            (wheel.Spring, wheel.Torque) = (12, 0);
        }
        play.Run(1);
        Assert.True(car.Position.Y > heavy + 0.005f, $"{heavy} became {car.Position.Y}");
    }

    [Fact]
    public void ACarThatLosesAWheelLiesOnOneSide()
    {
        using var play = new Play();
        BodyTests.Ground();
        var (car, wheels) = Car();
        play.Run(2);
        wheels[0].Object.Destroy();
        play.Run(2);
        Assert.True(MathF.Abs(car.Object.Angle) > 8, "It has come down on one side");
        Assert.Equal(0.8f, Vector2.Distance(wheels[1].Position, car.Object.ToWorld(new Vector2(0, -0.5f))), 0.1f);

        car.Object.Destroy();
        play.Run(1);
        Assert.Equal(0.4f, wheels[1].Position.Y, 0.05f);
    }

    /// <summary>At a quarter of the speed a body makes a step only in every fifth frame.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0.25f)]
    public void WhatGlidesGoesAsFarInEveryFrame(float scale)
    {
        using var play = new Play();
        var body = BodyTests.Box(Vector2.Zero, Vector2.One);
        (body.GravityScale, body.Velocity, body.AngularVelocity) = (0, new Vector2(6, 0), 90);
        var look = new SceneObject("Look", body.Object);
        look.Add<Glide>();
        Clock.Scale = scale;
        play.Run(0.5f);
        for (var i = 0; i < 30; i++)
        {
            var (place, angle) = (look.Position.X, look.Angle);
            play.Run(1f / 60);
            Assert.Equal(0.1f * scale, look.Position.X - place, 0.001f);
            Assert.Equal(1.5f * scale, look.Angle - angle, 0.02f);
        }
    }

    private static (Body Car, Wheel[] Wheels) Car()
    {
        var car = BodyTests.Box(new Vector2(0, 1), new Vector2(2.4f, 0.5f));
        car.Mass = 4;
        var wheels = new[] { -0.8f, 0.8f }.Select(x =>
        {
            var tyre = new SceneObject("Tyre") { Position = new Vector2(x, 0.5f) };
            tyre.Add(new CircleCollider { Radius = 0.4f });
            (tyre.Add<Body>().Mass, tyre.Need<Body>().Friction) = (0.6f, 1.2f);
            return (Wheel)tyre.Add(new Wheel { To = car });
        });
        return (car, [.. wheels]);
    }
}
