using Velundra.Kit;

namespace Velundra.Tests.Kit.Motion;

public sealed class FollowTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Ride=<Object name=\"Main Camera\"><Camera size=\"5\" /><FollowCamera target=\"Car\" offset=\"0 1\" ahead=\"0.5\" from=\"-20 -10\" to=\"200 10\" /></Object>"
        + "<Object name=\"Car\" /><Object name=\"Sky\" at=\"1 0\"><Parallax share=\"0.75 1\" every=\"864\" /></Object>"
        + "<Object name=\"Ring\"><Track closed=\"true\" points=\"3 0 | 0 1 | -3 0 | 0 -1\" /></Object>",
        "Rack=<Object name=\"Rack\" at=\"0 1\"><Body kind=\"Kinematic\" /><BoxCollider size=\"4 0.4\" /><Catcher takes=\"mouse\" /></Object>");

    private Play? play;

    public void Dispose()
    {
        play?.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void TheCameraLooksAheadAndStaysInItsWorldWhileTheLandLiesFar()
    {
        play = new Play("Ride");
        var (camera, car, sky) = (Camera.Main, Find.Named("Car")!, Find.Named("Sky")!);
        Assert.Equal(1, camera.Position.Y);
        for (var i = 0; i < 300; i++)
        {
            car.Position += new Vector2(0.1f, 0);
            play.Run(1f / 60);
            Assert.InRange(sky.Position.X - camera.Position.X, -3.01f, 5.01f);
        }
        // At 6 units a second, half a second ahead.
        Assert.Equal(car.Position.X + 3, camera.Position.X, 0.05f);

        car.Position = new Vector2(500, 300);
        play.Run(0.1f);
        Assert.Equal(new Vector2(200 - camera.HalfWidth, 5), camera.Position);
        car.Position = new Vector2(195, 0);
        play.Run(3);
        var rest = camera.Position;
        play.Run(0.1f);
        Assert.Equal(rest, camera.Position);
    }

    [Fact]
    public void ARingHasNoEnd()
    {
        play = new Play("Ride");
        var ring = Find.First<Track>()!;
        for (var way = -ring.Length; way < ring.Length * 2; way += 0.1f)
        {
            Assert.Equal(0.1f, Vector2.Distance(ring.At(way).Place, ring.At(way + 0.1f).Place), 0.012f);
        }
    }

    [Fact]
    public void WhatFallsOnARackRidesAlongAndCarriesTheNext()
    {
        play = new Play("Rack");
        var rack = Find.First<Catcher>()!;
        var (first, second, stranger) = (Fall("mouse", 2), Fall("mouse", 3.5f), Fall("cat", 5));
        play.Run(1.6f);
        Assert.Equal([first, second], rack.Load);
        for (var i = 0; i < 60; i++)
        {
            rack.Need<Body>().MoveTo(rack.Position + new Vector2(i < 30 ? 0.2f : -0.2f, 0));
            play.Run(1f / 60);
        }
        Assert.Equal(new Vector2(0, 0.7f), first.Position - rack.Position, (a, b) => Vector2.Distance(a, b) < 0.06f);
        Assert.Equal(new Vector2(0, 1.7f), second.Position - rack.Position, (a, b) => Vector2.Distance(a, b) < 0.06f);
        Assert.True(stranger.Position.Y < rack.Position.Y + 1.5f, "The stranger has fallen off");
    }

    private static SceneObject Fall(string tag, float height)
    {
        var thing = new SceneObject(tag) { Tag = tag, Position = new Vector2(0, height) };
        thing.Add(new BoxCollider { Size = Vector2.One });
        thing.Add<Body>();
        return thing;
    }
}
