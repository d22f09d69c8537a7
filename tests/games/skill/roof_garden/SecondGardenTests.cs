using Velundra.Games.Skill.RoofGarden;

namespace Velundra.Tests.Games.Skill.RoofGarden;

public class SecondGardenTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("SecondGarden");
        Children.OnlyTaps("SecondGarden");
        Children.NeverStops("SecondGarden");
        Children.Listens("SecondGarden");
        Children.Listens("SecondGarden", number: 3);
        Children.Listens("SecondGarden", number: 5);
        Children.Guesses("SecondGarden");
    }

    [Fact]
    public void TheWrongToolHelpsNobody()
    {
        using var play = new Play("SecondGarden");
        play.Run(1.5f);
        var pot = Find.All<FlowerOnDrag>().First(one => one.Tag == "water");

        play.Drag(Find.Named("Manure")!.Position, pot.Position);
        play.Run(1.5f);
        Assert.True(pot.NeedsSomething);

        play.Drag(Find.Named("Sprinkler")!.Position, pot.Position);
        play.Run(1.5f);
        Assert.False(pot.NeedsSomething);
    }
}
