using Velundra.Games.Skill.Sofa;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Sofa;

public class SofaGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("SofaGame");
        Children.OnlyTaps("SofaGame");
        Children.NeverStops("SofaGame");
        Children.Guesses("SofaGame");
        Children.Listens("SofaGame", number: 3);
        Children.OnlyTaps("SofaGame", number: 5);
    }

    [Fact]
    public void ACushionOnAStrangeShadeCostsTwoSecondsAndOneOnTheRugNothing()
    {
        using var play = new Play("SofaGame");
        play.Run(2);
        var manager = Find.Named<SofaGameManager>("GameManager")!;
        var cushion = Find.First<ShapeDragger>()!;
        var strange = Find.All<DropPlace>().First(shade => !shade.Takes(cushion.Object));
        var home = cushion.Position;

        foreach (var (to, cost) in new[] { (home + new Vector2(0.9f, 0), 0f), (strange.Position, 2f) })
        {
            var (played, at) = (manager.time1, Clock.Now);
            play.Drag(home, to, 0.6f);
            play.Run(1);
            Assert.Equal(home, cushion.Position);
            Assert.Equal(cost, manager.time1 - played - (Clock.Now - at), 1);
        }
    }
}
