/*
 * Builds small scenes of colliders and bodies, lets `Play` run them for a given time and compares
 * where things end up with values worked out by hand. Ground and Box place things so that the sums
 * stay easy: the ground's top lies at the given height, and a box of height 1 rests with its
 * centre 0.5 above it. Positions get a tolerance, because a simulated contact doesn't settle at
 * the exact number. ContactTests uses Ground as well.
 */
namespace Velundra.Tests.Engine.Physics;

public class BodyTests
{
    [Fact]
    public void ATowerOfTwentyBoxesComesToRest()
    {
        using var play = new Play();
        Ground();
        // Each box starts 0.02 above the one below, so the gaps add up: the top box starts at
        // 19.88 and has to settle near 19.5.
        var tower = Enumerable.Range(0, 20).Select(i => Box(new Vector2(0, 0.5f + i * 1.02f), Vector2.One)).ToArray();

        play.Run(8);

        for (var i = 0; i < tower.Length; i++)
        {
            Assert.True(tower[i].IsAsleep, $"box {i} still moves at {tower[i].Velocity}");
            // Each contact may be off by 0.03 and the errors add up on the way to the top, so the
            // lowest box gets 0.03 and the highest 0.6.
            Assert.Equal(0.5f + i, tower[i].Position.Y, 0.03f * (i + 1));
            Assert.Equal(0, tower[i].Object.Angle, 1f);
        }
    }

    [Fact]
    public void TwelveCarsOnTopOfEachOtherStandStillForAMinute()
    {
        using var play = new Play();
        Ground();
        var cars = new List<Body>();
        for (var i = 0; i < 12; i++)
        {
            var top = cars.Count == 0 ? 0 : cars.Max(car => car.Get<Collider>()!.Bounds.Max.Y);
            // The underside is 0.4 below the car's centre, so each car drops 0.6 onto the highest
            // one so far. Every second car sits 0.1 to the side, which keeps the stack from being
            // perfectly straight.
            var car = Car(new Vector2(i % 2 * 0.1f, top + 1));
            cars.Add(car);
            var name = i;
            play.RunUntil(() => car.Get<Collider>()!.Bounds.Min.Y < top + 0.05f, $"car {name} lands", 5);
            // Squashes and stretches the car for eight frames while it stands on the stack, which
            // changes its collider under way. The last value is 1, so it comes to rest in its own
            // shape.
            foreach (var height in new[] { 0.97f, 0.95f, 1, 1.05f, 1.05f, 1.05f, 1.03f, 1 })
            {
                car.Object.LocalScale = new Vector2(1, height);
                play.Run(1 / 60f);
            }
            play.RunUntil(() => IsAtRest(car), $"car {name} at rest", 10);
        }
        var places = cars.Select(car => car.Position).ToArray();

        play.Run(60);

        for (var i = 0; i < cars.Count; i++)
        {
            // Compared with the places before the minute began, so a slow creep counts as well as
            // a fall.
            Assert.True(Vector2.Distance(places[i], cars[i].Position) < 0.02f, $"car {i} went from {places[i]} to {cars[i].Position}");
        }
    }

    [Fact]
    public void EveryFormComesToLieOnALine()
    {
        using var play = new Play();
        new SceneObject("Floor").Add(new EdgeCollider { Points = [new(-9, 0), new(-3, 0), new(0, 0), new(9, 0)] });
        (Collider Form, float Height)[] forms =
        [
            (new CircleCollider { Radius = 0.5f }, 0.5f),
            (new BoxCollider { Size = Vector2.One, EdgeRadius = 0.2f }, 0.7f),
            (new CapsuleCollider { Size = new Vector2(1.5f, 0.8f) }, 0.4f),
            (new PolygonCollider { Points = [.. QueryTests.Horseshoe] }, 1),
        ];
        var bodies = new List<(Body Body, Witness Witness, float Height)>();
        foreach (var (form, height) in forms)
        {
            // The things stand at x = -6, -2, 2 and 6, each with its lowest point 1 above the
            // line. The heights are the distance from centre to underside: for the rounded box 0.5
            // + 0.2 = 0.7.
            var thing = new SceneObject("Thing") { Position = new Vector2(bodies.Count * 4 - 6, height + 1) };
            thing.Add(form);
            bodies.Add((thing.Add<Body>(), thing.Add<Witness>(), height));
        }
        play.Run(4);
        foreach (var (body, witness, height) in bodies)
        {
            Assert.Equal(height, body.Position.Y, 0.025f);
            Assert.True(body.IsAsleep);
            // Exactly one enter: a form that lost the line and found it again while settling would
            // add a leave and a second enter.
            Assert.Equal("enter Floor", witness.Take());
        }
    }

    [Fact]
    public void WhatWasSwitchedOffBeginsAnew()
    {
        using var play = new Play();
        Ground();
        var box = Box(new Vector2(0, 5), Vector2.One);
        play.Run(0.5f);
        // After half a second the box is falling at nearly 5 units a second. Switching it off must
        // forget that speed, while the position set in the meantime must hold.
        box.Object.ActiveSelf = false;
        play.Run(0.5f);
        box.Position = new Vector2(2, 3);
        box.Object.ActiveSelf = true;
        Assert.Equal(Vector2.Zero, box.Velocity);
        play.Run(3);
        Assert.Equal(new Vector2(2, 0.5f), box.Position, Near);
    }

    [Fact]
    public void WhatLosesItsGroundFalls()
    {
        using var play = new Play();
        var ground = Ground();
        var box = Box(new Vector2(0, 0.5f), Vector2.One);
        // The box has to be asleep first, for the point is that moving or destroying the ground
        // wakes a sleeping body.
        play.RunUntil(() => box.IsAsleep, "rest", 3);

        ground.Position -= new Vector2(0, 1);
        play.Run(2);
        Assert.Equal(-0.5f, box.Position.Y, 0.03f);
        Assert.True(box.IsAsleep);

        ground.Destroy();
        play.Run(0.5f);
        // Half a second of free fall is about 1.2 units, which takes the box from -0.5 to about
        // -1.7.
        Assert.True(box.Position.Y < -1);
    }

    [Fact]
    public void ABodyObeysWhoeverMovesIt()
    {
        using var play = new Play();
        // The carrier is moved and turned by 90 degrees, so a velocity or position taken as local
        // to the parent would send the body another way than the world values expected below.
        var carrier = new SceneObject("Carrier") { Position = new Vector2(-5, 2), Angle = 90 };
        var body = Box(new Vector2(0, 5), Vector2.One);
        body.Object.SetParent(carrier);
        body.GravityScale = 0;

        body.Velocity = new Vector2(1, 0);
        play.Run(1);
        Assert.Equal(new Vector2(1, 5), body.Position, Near);

        // Setting the position keeps the velocity: from x = 3 the body goes on to 4 within the
        // second.
        body.Position = new Vector2(3, 3);
        play.Run(1);
        Assert.Equal(new Vector2(4, 3), body.Position, Near);

        body.Velocity = Vector2.Zero;
        body.Mass = 2;
        // An impulse of 4 on a mass of 2 gives 2 units a second, so y goes from 3 to 5. The
        // angular velocity is in degrees a second.
        body.AddImpulse(new Vector2(0, 4));
        body.AngularVelocity = 90;
        play.Run(1);
        Assert.Equal(new Vector2(4, 5), body.Position, Near);
        Assert.Equal(90, body.Object.Angle, 2f);

        // A second as a fixed body must take away the upward speed of 2. The fall then starts from
        // rest at y = 5 and ends near 0.1; with the old speed it would end near 2.1.
        body.Kind = BodyKind.Fixed;
        play.Run(1);
        body.Kind = BodyKind.Dynamic;
        body.GravityScale = 1;
        play.Run(1);
        Assert.Equal(5 - 9.81f / 2, body.Position.Y, 0.2f);
    }

    [Fact]
    public void AKinematicBodyPushesWhatIsInItsWay()
    {
        using var play = new Play();
        Ground();
        var box = Box(new Vector2(1, 0.5f), Vector2.One);
        // Its underside is 0.1 above the ground, so it touches only the box.
        var pusher = Box(new Vector2(-1, 0.6f), Vector2.One);
        pusher.Kind = BodyKind.Kinematic;
        for (var i = 0; i < 60; i++)
        {
            pusher.MoveTo(pusher.Position + new Vector2(0.05f, 0));
            play.Run(1 / 60f);
        }
        // From -1 to 1.5 is 2.5 units, the worth of fifty moves of 0.05, although MoveTo is called
        // sixty times. Don't read the number of calls as the distance.
        Assert.Equal(1.5f, pusher.Position.X, 0.1f);
        Assert.InRange(box.Position.X, 2.4f, 3f);
        var place = pusher.Position;
        // A kinematic body stops when no new MoveTo comes, and doesn't drift on with the speed of
        // the last one.
        play.Run(0.5f);
        Assert.Equal(place, pusher.Position, Near);
    }

    [Fact]
    public void ASignSwingsOnItsNail()
    {
        using var play = new Play();
        var sign = Box(new Vector2(1, 0), new Vector2(2, 0.5f));
        // The anchor is in the sign's own coordinates: its left edge, which is the world's origin.
        // The centre must therefore stay 1 away from the origin and reach y = -1 when it hangs
        // straight down.
        sign.Object.Add(new Hinge { Anchor = new Vector2(-1, 0) });
        var lowest = 0f;
        for (var i = 0; i < 120; i++)
        {
            play.Run(1 / 60f);
            lowest = Math.Min(lowest, sign.Position.Y);
            Assert.Equal(1, sign.Position.Length(), 0.05f);
        }
        Assert.Equal(-1, lowest, 0.05f);
    }

    [Fact]
    public void ALoadRidesOnItsCarrierWithoutBeingMovedTwice()
    {
        using var play = new Play();
        var carrier = Box(new Vector2(-3, 0), new Vector2(3, 0.5f));
        (carrier.Kind, carrier.Velocity) = (BodyKind.Kinematic, new Vector2(1, 0));
        var load = Box(new Vector2(-3, 0.76f), Vector2.One);
        load.Object.SetParent(carrier.Object);
        load.Velocity = new Vector2(1, 0);
        // Both move from x = -3 at 1 unit a second and arrive at 0. If the load were carried by
        // its parent and also moved by its own velocity, it would end near 3.
        play.Run(3);
        Assert.Equal(new Vector2(0, 0), carrier.Position, Near);
        Assert.Equal(new Vector2(0, 0.75f), load.Position, Near);
    }

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.06f;

    /// <summary>
    /// `y` is the height of the top surface, not of the centre; the ground reaches from x = -10 to
    /// 10.
    /// </summary>
    internal static SceneObject Ground(float y = 0)
    {
        var ground = new SceneObject("Ground") { Position = new Vector2(0, y - 0.5f) };
        ground.Add(new BoxCollider { Size = new Vector2(20, 1) });
        return ground;
    }

    internal static Body Box(Vector2 position, Vector2 size)
    {
        var box = new SceneObject("Box") { Position = position };
        box.Add(new BoxCollider { Size = size });
        return box.Add<Body>();
    }

    private static Body Car(Vector2 position)
    {
        var car = new SceneObject("Car") { Position = position };
        // The flat roof is only 0.9 wide while the underside is 2, so each car in the stack
        // balances on a narrow support.
        car.Add(new PolygonCollider
        {
            Points =
            [
                new(-1, -0.4f), new(1, -0.4f), new(1, 0.1f), new(0.6f, 0.15f), new(0.45f, 0.45f), new(-0.45f, 0.45f),
                new(-0.6f, 0.15f), new(-1, 0.1f),
            ],
        });
        var body = car.Add<Body>();
        body.GravityScale = 0.6f;
        return body;
    }

    private static bool IsAtRest(Body body) => body.Velocity.Length() < 0.01f && Math.Abs(body.AngularVelocity) < 1 && body.IsAsleep;
}
