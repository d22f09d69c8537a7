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

    /// <summary>Others hide from a sneeze, but a finger finds them where they stood.</summary>
    [Theory]
    [InlineData(0.25f)]
    [InlineData(0.5f)]
    [InlineData(0.95f)]
    public void WhoTapsAlongTheBedsWakesAllThatAreLookedFor(float pause)
    {
        using var play = new Play("gardenGame");
        play.Run(2);
        var wanted = Find.Named<Velundra.Kit.HandTutorial>("HandTutorial")!.NextMove!.Value.Thing.Tag;
        var places = Find.All<FlowerOnClick>().Select(flower => (Flower: flower, flower.Position)).OrderBy(one => one.Flower.Object.Tag == wanted).ThenBy(one => one.Position.X).ToList();

        foreach (var (_, place) in places)
        {
            play.Tap(place);
            play.Run(pause);
        }

        Assert.All(places, one => Assert.Equal(one.Flower.Object.Tag == wanted, one.Flower.IsAwake));
    }
}
