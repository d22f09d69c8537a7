using Velundra.Games.Skill.Jobs;

namespace Velundra.Tests.Games.Skill.Jobs;

public class JobsGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("JobsGame");
        Children.OnlyTaps("JobsGame");
        Children.NeverStops("JobsGame");
        Children.Listens("JobsGame");
        Children.Listens("JobsGame", number: 5);
        Children.Guesses("JobsGame");
    }

    [Fact]
    public void AToolOfTheOtherJobCostsTwoSecondsAndGoesBack()
    {
        using var play = new Play("JobsGame");
        play.Run(2);
        var manager = Find.First<JobGameController>()!;
        var tool = Find.All<ObjectDragger>().First();
        var other = Find.All<JobBox>().Single(box => box.Object.Tag != tool.Object.Tag);
        var (home, played, at) = (tool.Position, manager.time1, Clock.Now);

        play.Drag(home, other.Position);
        play.Run(1);

        Assert.Equal(home, tool.Position);
        Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);
    }
}
