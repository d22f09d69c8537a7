using Velundra.Games.Skill.RoofGarden;
using Velundra.Kit;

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

    [Theory]
    [InlineData(0.8f, 7)]
    [InlineData(2.5f, 5)]
    [InlineData(6, 3)]
    public void WhoIsQuickHasMorePotsNextTime(float rest, int pots)
    {
        using var play = new Play("SecondGarden");
        while (Store.Int("Coins") == 0)
        {
            play.RunUntil(() => HandTutorial.Here!.NextMove is not null || Store.Int("Coins") > 0, "the next move");
            play.Run(rest);
            var moves = 1;
            Children.FollowHints(play, () => moves-- == 0 || Store.Int("Coins") > 0);
        }
        Assert.Equal(pots, Store.Int("flowerCount2"));
        play.Open("SecondGarden");
        play.Run(1);
        Assert.Equal(pots, Find.All<FlowerOnDrag>().Count);
    }
}
