/*
 * Checks that people keep their feeling, their footing and their way while several things are
 * asked of them at once. Most tests give orders to a Person, let time run, and read the outcome
 * from the Puppet on the same object, by the places of its parts or the names of its mouth and
 * lids. The last one compares two drawn pictures of the town instead.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit;

public class PersonTests
{
    [Fact]
    public void AFeelingStaysInTheFaceWhateverThePersonDoes()
    {
        using var play = new Play("People");
        var mother = Find.Named("Mother")!.Need<Person>();
        var puppet = mother.Need<Puppet>();

        mother.Feel(Feeling.Sad);
        mother.Wave();
        play.Run(0.6f);
        Assert.Equal(("sad", "sad"), (puppet.Mouth, puppet.Lids));
        // Y grows upwards, so a hand higher than the arm it hangs on means a raised arm.
        Assert.True(puppet.PlaceOf("hand-right").Y > puppet.PlaceOf("arm-right").Y, "She does not wave");

        mother.Feel(Feeling.Calm);
        play.Run(3);
        Assert.Equal(("smile", "", ""), (puppet.Mouth, puppet.Lids, puppet.Mood));
    }

    [Theory]
    [InlineData("Father")]
    [InlineData("Girl")]
    [InlineData("Grandmother")]
    public void FeetStayWhereTheyStandWhileSomebodyWalks(string name)
    {
        using var play = new Play("People");
        var person = Find.Named(name)!.Need<Person>();
        var puppet = person.Need<Puppet>();
        var there = person.Position + new Vector2(4, 0);

        var walk = person.WalkTo(there);
        // Half a second brings the walk into its stride before the feet are measured.
        play.Run(0.5f);
        var slid = 0f;
        for (var i = 0; i < 50; i++)
        {
            var (left, right) = (puppet.PlaceOf("foot-left"), puppet.PlaceOf("foot-right"));
            play.Run(1 / 60f);
            // The lower foot before the step is the one that stands, so only its sideways shift is
            // added up. Over 50 frames the sum may reach 0.4, though the person covers far more
            // ground.
            slid += Math.Abs(left.Y < right.Y ? puppet.PlaceOf("foot-left").X - left.X : puppet.PlaceOf("foot-right").X - right.X);
        }
        Assert.InRange(slid, 0, 0.4f);
        play.RunUntil(() => walk.IsDone, "the arrival", 8);
        Assert.Equal((there, "front"), (person.Position, puppet.View));
    }

    /// <summary>A child taps on whoever comes along; the game waits for that one.</summary>
    [Fact]
    public void WhoeverWalksGoesOnWalkingAndWavesOnArrival()
    {
        using var play = new Play("People");
        var boy = Find.Named("Boy")!.Need<Person>();
        var there = boy.Position + new Vector2(4, 0);
        var walk = boy.WalkTo(there);
        // Six taps, 0.2 seconds apart, fall within the walk. Each asks for a wave and a feeling,
        // and neither may end the walk or shift its goal.
        for (var tap = 0; tap < 6; tap++)
        {
            play.Run(0.2f);
            boy.Wave();
            boy.Feel(Feeling.Glad);
        }
        play.RunUntil(() => walk.IsDone, "the arrival", 8);
        Assert.Equal(there, boy.Position);
        play.Run(0.6f);
        var puppet = boy.Need<Puppet>();
        Assert.True(puppet.PlaceOf("hand-right").Y > puppet.PlaceOf("arm-right").Y, "He does not wave");
    }

    /// <summary>While the town opens, its people may be late; a single picture of it has no second chance.</summary>
    [Fact]
    public void TheFirstPictureOfTheTownHasItsPeople()
    {
        using var play = new Play("Map");
        play.Run(1);
        var first = Draw();
        foreach (var puppet in Find.All<Puppet>())
        {
            // No time runs between the two pictures, so the hidden puppets alone make the
            // difference. More than 5000 of the 518400 pixels, about one in a hundred, must
            // change.
            puppet.Alpha = 0;
        }
        Assert.True(first.Zip(Draw()).Count(pixel => pixel.First != pixel.Second) > 5000, "Nobody is in the picture");
    }

    /// <summary>
    /// Draws the current state without moving time on, and returns the colours as an array that
    /// outlives the surface they came from.
    /// </summary>
    private static SKColor[] Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(960, 540));
        Game.Draw(surface.Canvas, 960, 540);
        using var image = surface.Snapshot();
        using var picture = SKBitmap.FromImage(image);
        return picture.Pixels;
    }
}
