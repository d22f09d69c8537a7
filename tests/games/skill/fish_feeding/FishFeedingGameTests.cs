using Velundra.Games.Skill.FishFeeding;

namespace Velundra.Tests.Games.Skill.FishFeeding;

public class FishFeedingGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("FishFeedingGame");
        Children.OnlyTaps("FishFeedingGame");
        Children.NeverStops("FishFeedingGame");
        Children.Listens("FishFeedingGame", number: 3);
        Children.Guesses("FishFeedingGame", number: 5);
    }

    [Fact]
    public void AFishRefusesWhatIsTooLargeForIt()
    {
        using var play = new Play("FishFeedingGame");
        play.Run(2);
        var manager = Find.Named<FishGameController>("GameManager")!;
        var small = Find.All<FoodChecker>().MinBy(fish => fish.Object.Scale.X)!;
        var large = Find.All<FoodDragger>().MaxBy(piece => piece.Object.Scale.X)!;
        var (played, at) = (manager.time1, Clock.Now);

        play.Drag(large.Position, small.Position);
        play.Run(1);

        Assert.True(small.IsHungry);
        Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);
    }
}
