using Velundra.Games.Skill.Donuts;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Donuts;

public class DonutGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("DonutGame");
        Children.OnlyTaps("DonutGame");
        Children.NeverStops("DonutGame");
        Children.Listens("DonutGame");
    }

    [Fact]
    public void APlateTakesOneDonutOfEachKind()
    {
        using var play = new Play("DonutGame");
        play.Run(2);
        var dish = Find.Named<DonutChecker>("Dish1")!;
        var donuts = Find.All<DonutDragger>();
        Assert.Equal(8, donuts.Count);
        var same = donuts.Where(donut => donut.Object.Tag == donuts[0].Object.Tag).ToList();
        var other = donuts.First(donut => donut.Object.Tag != donuts[0].Object.Tag);
        var home = same[1].Position;

        play.Drag(same[0].Position, dish.Position);
        play.Run(0.5f);
        Assert.InRange(same[0].Position.X - dish.Position.X, -0.5f, 0.5f);
        play.Drag(home, dish.Position);
        play.Run(1);
        play.Drag(other.Position, dish.Position);
        play.Run(0.5f);

        Assert.True(same[0].IsAtHome);
        Assert.False(same[1].IsAtHome);
        Assert.Equal(home, same[1].Position);
        Assert.True(other.IsAtHome);
        Assert.False(dish.Need<DropPlace>().IsOpen);
    }
}
