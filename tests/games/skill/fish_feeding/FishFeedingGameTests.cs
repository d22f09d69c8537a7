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

    /// <summary>"Put the party hat on a fish!": on any, also one that sleeps.</summary>
    [Fact]
    public void TheHatWaitsForAFishToTheEnd()
    {
        using var play = new Play("FishFeedingGame", number: 3);
        for (var tries = 0; tries < 12 && !Find.All<FoodChecker>().Any(fish => fish.IsAsleep); tries++)
        {
            play.Run(1.5f);
            foreach (var fish in Find.All<FoodChecker>().Where(fish => fish is { IsHungry: true, IsAsleep: false }).ToList())
            {
                play.Drag(Find.All<FoodDragger>().First(piece => piece.Object.Tag == fish.FoodName).Position, fish.Position);
            }
        }
        play.Run(1.5f);
        var guest = Find.All<FoodChecker>().First(fish => fish.IsAsleep);
        play.Drag(Find.First<PartyHat>()!.Position, guest.Position);
        Assert.Equal((true, false, 0), (guest.HasHat, guest.IsAsleep, Find.First<FishGameController>()!.WrongMoves));
    }
}
