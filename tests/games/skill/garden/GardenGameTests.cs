using Velundra.Games.Skill.Garden;

namespace Velundra.Tests.Games.Skill.Garden;

public class GardenGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("gardenGame");
        Children.OnlyTaps("gardenGame");
        Children.NeverStops("gardenGame");
        Children.Listens("gardenGame");
        Children.Listens("gardenGame", number: 3);
        Children.Listens("gardenGame", number: 5);
        Children.Guesses("gardenGame");
    }

    [Fact]
    public void AFlowerOfAnotherColourStaysPaleAndCostsTwoSeconds()
    {
        using var play = new Play("gardenGame");
        play.Run(2);
        var manager = Find.Named<Garden1GameController>("GameManager")!;
        var wanted = Find.Named<Velundra.Kit.HandTutorial>("HandTutorial")!.NextMove!.Value.Thing;
        var other = Find.All<FlowerOnClick>().First(flower => flower.Object.Tag != wanted.Tag);
        var (played, at) = (manager.time1, Clock.Now);

        play.Tap(other.Object);
        play.Run(2);
        play.Tap(wanted);
        play.Run(0.5f);

        Assert.False(other.IsAwake);
        Assert.True(wanted.Need<FlowerOnClick>().IsAwake);
        Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);
    }
}
