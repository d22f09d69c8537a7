using Velundra.Kit;

namespace Velundra.Tests.Kit;

public class ZumiTests
{
    [Fact]
    public void CheeringLeavesTheGroundAndEndsOnItsFeet()
    {
        using var play = new Play("Zumi");
        var zumi = Find.First<Zumi>()!;
        var puppet = zumi.Need<Puppet>();
        var animator = zumi.Need<Animator>();

        zumi.Cheer();
        play.RunUntil(() => puppet.Rise > 100, "the jump", 1);
        play.RunUntil(() => animator.State.Name == "Idle", "standing again", 4);
        play.Run(0.3f);
        Assert.Equal((0, 1, ""), (puppet.Rise, puppet.Stretch, puppet.Front));

        // What games ask for by name.
        foreach (var trigger in new[] { "Idle", "Hi", "Happy", "Talking", "Think", "Sad", "Surprised", "Clap", "Sleep" })
        {
            animator.Trigger(trigger);
            play.Run(2 / 60f);
            Assert.Equal(trigger, animator.State.Name);
        }
    }

    [Fact]
    public void ThePawPointsWhereItShould()
    {
        using var play = new Play("Zumi");
        var zumi = Find.First<Zumi>()!;
        var puppet = zumi.Need<Puppet>();
        foreach (var (at, arm) in new[] { (new Vector2(-6, 4), "left"), (new Vector2(-5, -1), "left"), (new Vector2(5, 2), "right") })
        {
            zumi.Point(at);
            play.Run(1.6f);
            var shoulder = puppet.PlaceOf($"arm-{arm}");
            var reached = Vector2.Normalize(puppet.PlaceOf($"hand-{arm}") - shoulder);
            Assert.True(Vector2.Dot(reached, Vector2.Normalize(at - shoulder)) > 0.9f, $"{arm} points along {reached} to reach {at}");
        }
    }

    [Fact]
    public void ItWalksThereWithoutSlidingAndTurnsBackToTheChild()
    {
        using var play = new Play("Zumi");
        var zumi = Find.First<Zumi>()!;
        var puppet = zumi.Need<Puppet>();

        var walk = zumi.WalkTo(new Vector2(-3, 0));
        play.Run(1);
        Assert.Equal(("side", true), (puppet.View, puppet.FacesLeft));
        // The foot that is down stays where it is while the body passes over it.
        var slid = 0f;
        for (var i = 0; i < 50; i++)
        {
            var before = (Left: puppet.PlaceOf("foot-left"), Right: puppet.PlaceOf("foot-right"));
            play.Run(1 / 60f);
            var after = (Left: puppet.PlaceOf("foot-left"), Right: puppet.PlaceOf("foot-right"));
            var lower = before.Left.Y < before.Right.Y ? after.Left.X - before.Left.X : after.Right.X - before.Right.X;
            slid += Math.Abs(lower);
        }
        Assert.InRange(slid, 0, 0.45f);

        play.RunUntil(() => walk.IsDone, "the arrival", 5);
        Assert.Equal((new Vector2(-3, 0), "front"), (zumi.Position, puppet.View));
    }

    [Theory]
    [InlineData("end/next1", true)]
    [InlineData("Audio/CorrectVoices/CorrectVoice1", false)]
    public void TheMouthMovesWithZumisOwnLinesWhoeverPlaysThem(string line, bool moves)
    {
        using var play = new Play("Zumi");
        var puppet = Find.First<Puppet>()!;
        new SceneObject("Player").Add<AudioSource>().Play(Content.Sound(line));

        var mouths = new HashSet<string>();
        for (var i = 0; i < 60; i++)
        {
            play.Run(1 / 60f);
            mouths.Add(puppet.MouthNow ?? "closed");
        }
        Assert.Equal(moves, mouths.Contains("open"));
    }
}
