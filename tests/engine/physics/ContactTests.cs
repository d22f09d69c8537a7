/*
 * Checks which contacts are reported, when and how often, by putting a `Witness` on an object and
 * comparing the text it has gathered. Take also empties the record, so each check sees only what
 * came since the one before. Most scenes consist of triggers without a body, which overlap without
 * pushing each other. Steps advances the game in frames of the fixed physics length, so a check
 * can follow a known number of steps.
 */
namespace Velundra.Tests.Engine.Physics;

public class ContactTests
{
    private const float Step = Clock.FixedDelta;

    [Fact]
    public void WhatIsMovedByHandEntersStaysAndLeaves()
    {
        using var play = new Play();
        var box = Area("Box", Vector2.Zero);
        var piece = Area("Piece", new Vector2(5, 0));
        var (atBox, atPiece) = (box.Add<Witness>(), piece.Add<Witness>());
        Steps(2);
        Assert.Equal("", atBox.Take());

        // The boxes are 1 wide and now 0.9 apart, so they overlap by 0.1.
        piece.Position = new Vector2(0.9f, 0);
        Steps(1);
        Assert.Equal(("enter Piece", "enter Box"), (atBox.Take(), atPiece.Take()));
        // The normal points from the other object towards the one that hears of it: the piece is
        // on the right, so the box is told (-1, 0).
        Assert.Equal(new Vector2(-1, 0), atBox.Last.Normal);

        Steps(10);
        // The step that brought the enter doesn't count as a stay, so ten more steps give exactly
        // ten.
        Assert.Equal((10, 10), (atBox.Stays, atPiece.Stays));

        piece.Position = new Vector2(5, 0);
        Steps(1);
        Assert.Equal(("leave Piece", "leave Box"), (atBox.Take(), atPiece.Take()));
    }

    [Fact]
    public void SwitchesAndTheEndCountAsComingAndGoing()
    {
        using var play = new Play();
        var box = Area("Box", Vector2.Zero).Add<Witness>();
        var piece = Area("Piece", Vector2.Zero);
        var collider = piece.Need<BoxCollider>();
        Steps(1);
        Assert.Equal("enter Piece", box.Take());

        collider.Enabled = false;
        Steps(1);
        Assert.Equal("leave Piece", box.Take());
        collider.Enabled = true;
        Steps(1);
        Assert.Equal("enter Piece", box.Take());

        (collider.Enabled, collider.Enabled) = (false, true);
        // Off and on again between two steps leaves the collider as it was, yet it must be
        // reported as a leave and a new enter.
        Steps(1);
        Assert.Equal("leave Piece, enter Piece", box.Take());

        piece.ActiveSelf = false;
        Steps(1);
        Assert.Equal("leave Piece", box.Take());
        piece.ActiveSelf = true;
        Steps(1);
        piece.Destroy();
        Steps(1);
        Assert.Equal("enter Piece, leave Piece", box.Take());

        // The other object is destroyed from within the call that reports it. The leave must still
        // come, and only once in the three steps.
        box.Answer = other => other.Object.Destroy();
        Area("Second", Vector2.Zero).Add<Witness>();
        Steps(3);
        Assert.Equal("enter Second, leave Second", box.Take());
    }

    [Fact]
    public void SomeNeverMeet()
    {
        using var play = new Play();
        var box = Area("Box", Vector2.Zero).Add<Witness>();
        // Three reasons for silence at the same spot: two colliders on one object, two layers that
        // ignore each other, and a form without any height.
        box.Object.Add(new CircleCollider { Radius = 1 });
        var ghost = Area("Ghost", Vector2.Zero);
        ghost.Layer = 7;
        Layers.Ignore(0, 7);
        var flat = Area("Flat", Vector2.Zero);
        flat.LocalScale = new Vector2(1, 0);
        Steps(2);
        Assert.Equal("", box.Take());

        Layers.Ignore(0, 7, false);
        flat.LocalScale = Vector2.One;
        Steps(1);
        // Splitting yields one piece more than there are matches. Ghost is heard twice, once for
        // each collider on the box, so contacts count per pair of colliders and not per object.
        Assert.Equal(2, box.Take().Split("enter Ghost").Length - 1);
    }

    [Fact]
    public void ABodyHearsOfAllItsPartsAndOfTheShortestKnock()
    {
        using var play = new Play();
        BodyTests.Ground();
        var ball = new SceneObject("Ball") { Position = new Vector2(0, 3) };
        var body = ball.Add(new Body { Bounce = 0.8f });
        var witness = ball.Add<Witness>();
        var skin = new SceneObject("Skin", ball);
        // Both circles sit on a child, while the body and the witness are on the parent, which
        // must hear of them. The smaller circle ends 0.3 inside the larger one, so it doesn't
        // reach the ground.
        skin.Add(new CircleCollider { Radius = 0.5f });
        skin.Add(new CircleCollider { Radius = 0.2f, IsTrigger = true });

        play.RunUntil(() => witness.Last.Speed > 0, "the knock", 2);

        Assert.Equal(Vector2.UnitY, witness.Last.Normal);
        // The ball falls 2.5 units until its edge touches: the root of 2 * 9.81 * 2.5 is about 7.
        // A bounce of 0.8 sends it up at 5.6, and 0.1 seconds later about 4.6 is left, hence the
        // limit of 4.
        Assert.Equal(7, witness.Last.Speed, 0.3f);
        Assert.Equal(0, witness.Last.Point.Y, 0.1f);
        play.Run(0.1f);
        Assert.True(((Body)body).Velocity.Y > 4);
        Assert.Equal("enter Ground, leave Ground", witness.Take());
    }

    [Fact]
    public void AFullSceneCostsLittleAndLeavesNoGarbage()
    {
        using var play = new Play();
        for (var i = 0; i < 300; i++)
        {
            // Rows of 20 with 0.95 between boxes 1 wide, so each overlaps its neighbours at the
            // sides and corners and has contacts in each step.
            Area($"{i}", new Vector2(i % 20, i / 20) * 0.95f).Add<Witness>();
        }
        // The enters are over after these steps, so only lasting contacts are measured.
        Steps(5);
        // 2000 over 50 steps is 40 a step, too little for even one allocation for each of the 300
        // areas.
        Assert.InRange(Garbage.Of(() => Steps(50)), 0, 2000);
    }

    private static SceneObject Area(string name, Vector2 position)
    {
        var thing = new SceneObject(name) { Position = position };
        thing.Add(new BoxCollider { Size = Vector2.One, IsTrigger = true });
        return thing;
    }

    private static void Steps(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Game.Frame(Step);
        }
    }
}
