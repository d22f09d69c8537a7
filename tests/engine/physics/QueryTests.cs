/*
 * Asks the physics for what lies at a point, on a ray, in a circle or in a box, and checks
 * colliders' bounds, distances and closest points. Most checks come right after a change with no
 * frame between, so a query has to see the positions, scales and pictures as they are now. The
 * engine's class is written with its full name because plain `Physics` would mean this namespace.
 */
namespace Velundra.Tests.Engine.Physics;

public class QueryTests
{
    /// <summary>
    /// Runs counterclockwise, with a gap between the arms from x = -1 to 1 above y = 0. The form is
    /// hollow, so a collider that filled it out to its convex hull would be found in the gap.
    /// </summary>
    internal static readonly Vector2[] Horseshoe =
        [new(-2, -1), new(2, -1), new(2, 2), new(1, 2), new(1, 0), new(-1, 0), new(-1, 2), new(-2, 2)];

    /// <summary>
    /// Each row has a point just inside and one outside, in the object's own coordinates. For the
    /// circle (0.7, 0.7) is 0.99 from the centre and (0.72, 0.72) is 1.02. For the round box (1.4,
    /// 1.4) is about 0.57 from the inner corner (1, 1), more than the edge radius of 0.5.
    /// </summary>
    public static TheoryData<string, Collider, Vector2, Vector2> Forms => new()
    {
        { "circle", new CircleCollider { Radius = 1 }, new(0.7f, 0.7f), new(0.72f, 0.72f) },
        { "box", new BoxCollider { Size = new(4, 2) }, new(1.9f, 0.9f), new(0, 1.1f) },
        { "round box", new BoxCollider { Size = new(2, 2), EdgeRadius = 0.5f }, new(1.4f, 0), new(1.4f, 1.4f) },
        { "box beside", new BoxCollider { Size = new(1, 1), Offset = new(3, 0) }, new(3.4f, 0), new(0, 0) },
        { "capsule", new CapsuleCollider { Size = new(1, 3) }, new(0, 1.4f), new(0.45f, 1.4f) },
        { "horseshoe arm", new PolygonCollider { Points = Horseshoe }, new(1.5f, 1.5f), new(0, 0.5f) },
        { "clockwise", new PolygonCollider { Points = [.. Horseshoe.Reverse()] }, new(0, -0.5f), new(0, 1.5f) },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void FormsFollowTheirObject(string name, Collider form, Vector2 inside, Vector2 outside)
    {
        using var play = new Play();
        var parent = new SceneObject("Parent");
        var thing = new SceneObject(name, parent);
        thing.Add(form);
        // The second scale mirrors x and the third y. Either one reverses the direction in which a
        // polygon's points run, which must not turn its inside out.
        foreach (var scale in new[] { Vector2.One, new Vector2(-2, 2), new Vector2(0.5f, -0.5f) })
        {
            (parent.Position, parent.Angle, thing.LocalScale) = (new Vector2(3, -2), 30, scale);
            Assert.Same(form, Velundra.Engine.Physics.At(thing.ToWorld(inside)));
            Assert.Null(Velundra.Engine.Physics.At(thing.ToWorld(outside)));
            Assert.True(form.Bounds.Contains(thing.ToWorld(inside)));
        }
        // At a scale of zero the form can't be hit, but its bounds must still shrink to the
        // object's position, also for the box with an offset.
        thing.LocalScale = Vector2.Zero;
        Assert.Null(Velundra.Engine.Physics.At(thing.Position));
        Assert.Equal(thing.Position, form.Bounds.Center);
    }

    [Fact]
    public void AColliderWithoutASizeTakesThatOfItsPicture()
    {
        using var play = new Play();
        var thing = new SceneObject("Card");
        var sprite = thing.Add(new SpriteRenderer { Picture = Card(216, 108) }) as SpriteRenderer;
        var box = (Collider)thing.Add(new BoxCollider());
        var circle = (Collider)thing.Add(new CircleCollider());
        // 108 pixels make one unit, so the card is 2 by 1. The circle takes the longer side as its
        // diameter, which makes its bounds 2 by 2.
        Assert.Equal(new Vector2(2, 1), box.Bounds.Size);
        Assert.Equal(new Vector2(2, 2), circle.Bounds.Size);
        // The colliders aren't told of the new picture; their size has to follow the renderer.
        sprite!.Picture = Card(108, 324);
        Assert.Equal(new Vector2(1, 3), box.Bounds.Size);
        sprite.Picture = null;
        Assert.Null(Velundra.Engine.Physics.At(Vector2.Zero));
    }

    [Fact]
    public void DistancesAreTrueOutsideAndInside()
    {
        using var play = new Play();
        var water = Place(new BoxCollider { Size = new Vector2(10, 2) }, Vector2.Zero);
        var feet = Place(new CircleCollider { Radius = 0.5f }, new Vector2(0, 2));
        // The water's surface is at y = 1 and the circle's lowest point at 1.5.
        Assert.Equal(0.5f, water.DistanceTo(feet), 0.001f);

        feet.Position = new Vector2(0, 1);
        // With its centre on the surface the circle reaches 0.5 into the water, and the distance
        // turns negative by that depth.
        Assert.Equal(-0.5f, water.DistanceTo(feet), 0.001f);
        Assert.Equal(new Vector2(3, 1), water.ClosestPoint(new Vector2(3, 4)));
        // A point that is already inside comes back unchanged and isn't moved to the edge.
        Assert.Equal(new Vector2(3, 0.5f), water.ClosestPoint(new Vector2(3, 0.5f)));
    }

    [Fact]
    public void RaysAndCirclesFindWhatLiesThere()
    {
        using var play = new Play();
        var ball = Place(new CircleCollider { Radius = 1 }, new Vector2(5, 0));
        var wall = Place(new BoxCollider { Size = new Vector2(1, 4) }, new Vector2(8, 0));
        wall.Object.Layer = 3;

        // The direction is 2 long, yet the distance must be 4 in world units, from the origin to
        // the ball's near side, so the length of the direction must not matter.
        var hit = Velundra.Engine.Physics.Ray(Vector2.Zero, new Vector2(2, 0))!.Value;
        Assert.Same(ball, hit.Collider);
        Assert.Equal(4, hit.Distance, 0.001f);
        Assert.Equal(-1, hit.Normal.X, 0.001f);
        Assert.Null(Velundra.Engine.Physics.Ray(Vector2.Zero, Vector2.UnitX, 3.9f));
        Assert.Null(Velundra.Engine.Physics.Ray(new Vector2(0, 2.1f), Vector2.UnitX));
        // The ball lies in front of the wall but on another layer, so the mask lets the ray pass
        // through it.
        Assert.Same(wall, Velundra.Engine.Physics.Ray(Vector2.Zero, Vector2.UnitX, mask: Layers.Mask(3))?.Collider);
        // A ray without direction or length still finds the collider it starts in.
        Assert.Same(ball, Velundra.Engine.Physics.Ray(new Vector2(5, 0), Vector2.Zero, 0)?.Collider);

        // The wall ends at y = 2, exactly 1 below the circle's centre: touching counts as a hit,
        // and a radius of 0.9 falls short.
        Assert.Equal([wall], Velundra.Engine.Physics.InCircle(new Vector2(8, 3), 1));
        Assert.Empty(Velundra.Engine.Physics.InCircle(new Vector2(8, 3), 0.9f));
        // This comparison minds the order: the wall is expected before the ball, although the ball
        // was made first.
        Assert.Equal([wall, ball], Velundra.Engine.Physics.InBox(new Vector2(6, 0), new Vector2(4, 1)));
        ball.Position = new Vector2(0, 50);
        Assert.Equal([wall], Velundra.Engine.Physics.InBox(new Vector2(6, 0), new Vector2(4, 1)));
    }

    private static Picture Card(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        // The image can outlive the bitmap disposed of here, because FromBitmap copies the pixels
        // of a bitmap that may still change.
        return new Picture("card", SKImage.FromBitmap(bitmap));
    }

    private static Collider Place(Collider collider, Vector2 position) =>
        (Collider)new SceneObject("Thing") { Position = position }.Add(collider);
}
