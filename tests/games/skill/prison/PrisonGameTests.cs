using Velundra.Games.Skill.Prison;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Prison;

public class PrisonGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("prisonGame");
        Children.OnlyTaps("prisonGame");
        Children.NeverStops("prisonGame");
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
