using Velundra.Games.Skill.Prison;

namespace Velundra.Tests.Games.Skill.Prison;

public class PrisonGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("prisonGame");
        Children.OnlyTaps("prisonGame");
        Children.NeverStops("prisonGame");
        Children.Listens("prisonGame");
        Children.Listens("prisonGame", number: 5);
        Children.Guesses("prisonGame", number: 3);
    }

    /// <summary>The second is let go while he still wears the first, and one more when the face is complete.</summary>
    [Fact]
    public void TwoWrongNosesAtOnceAreWornOneAfterTheOther()
    {
        using var play = new Play("prisonGame");
        var manager = Find.Named<ManagerfararZendan>("GameManager")!;
        Children.FollowHints(play, () => Find.All<FaceChoice>().Any(choice => choice.Object.Tag == "bini"));
        play.Run(1);
        var wrong = Find.All<FaceChoice>().Where(choice => choice.Object.Tag == "").ToList();
        var right = Find.All<FaceChoice>().Single(choice => choice.Object.Tag == "bini");

        var first = play.Press(wrong[0].Position);
        var second = play.Press(wrong[1].Position);
        var third = play.Press(right.Position);
        foreach (var (finger, delay) in new[] { (first, 0.2f), (third, 0.1f), (second, 0.1f) })
        {
            play.Move(finger, manager.poster.Position);
            play.Release(finger, manager.poster.Position);
            play.Run(delay);
        }
        play.Run(2);

        Assert.Equal(manager.bini.pictures[manager.bini.Correct], manager.bini.laid.Picture);
    }

    [Fact]
    public void AWrongPartIsWornForAMomentOnly()
    {
        using var play = new Play("prisonGame");
        play.Run(1.5f);
        var manager = Find.Named<ManagerfararZendan>("GameManager")!;
        var wrong = Find.All<FaceChoice>().First(choice => choice.Object.Tag == "");

        play.Drag(wrong.Position, manager.poster.Position);
        play.Run(0.3f);
        Assert.Equal(manager.cheshm.pictures[wrong.Number], manager.cheshm.laid.Picture);
        play.Run(1.2f);
        Assert.Null(manager.cheshm.laid.Picture);

        play.Drag(Find.All<FaceChoice>().Single(choice => choice.Object.Tag == "cheshm").Position, manager.poster.Position);
        play.Run(1.5f);
        Assert.Equal(manager.cheshm.pictures[manager.cheshm.Correct], manager.cheshm.laid.Picture);
        Assert.Single(Find.All<FaceChoice>(), choice => choice.Object.Tag == "sibil");
    }
}
