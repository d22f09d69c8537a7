using Velundra.Games.Skill.SeasonTrain;

namespace Velundra.Tests.Games.Skill.SeasonTrain;

public class SeasonsGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("SeasonsGame");
        Children.OnlyTaps("SeasonsGame");
        Children.NeverStops("SeasonsGame");
        Children.Listens("SeasonsGame");
        Children.Listens("SeasonsGame", number: 3);
        Children.Listens("SeasonsGame", number: 5);
        Children.Guesses("SeasonsGame");
    }

    /// <summary>Each luck lays out other things; whatever is asked for lies there, and only once.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void OneOfFourThingsBelongsToTheSeasonAndAnotherOneCostsThreeSeconds(int seed)
    {
        using var play = new Play("SeasonsGame", seed);
        play.Run(2);
        var game = Find.First<SeasonSRespawner>()!;
        var things = Find.All<SeasonDragAndDrop>().ToList();
        Assert.Equal(4, things.Count);
        Assert.Single(things, thing => game.carton.Takes(thing.Object));
        var other = things.Find(thing => !game.carton.Takes(thing.Object))!;
        var (home, played, at) = (other.Position, game.time1, Clock.Now);

        play.Drag(home, game.carton.Position);
        play.Run(1);

        Assert.Equal(home, other.Position);
        Assert.Equal(3, game.time1 - played - (Clock.Now - at), 1);
    }
}
