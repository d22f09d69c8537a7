using Velundra.Games.Skill.SeasonTrain;
using Velundra.Kit;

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

    /// <summary>Seven questions take their time; that is no reason for a lower mark.</summary>
    [Fact]
    public void WhoHearsEveryQuestionOutHasTheFullMark() => Assert.Equal(100, Children.Listening("SeasonsGame", seed: 4, number: 3).Score);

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

    /// <summary>A hand that takes something ends only the counting up of what lies there.</summary>
    [Fact]
    public void WhoTakesAThingBeforeTheQuestionHearsItAllTheSame()
    {
        using var play = new Play("SeasonsGame");
        play.Run(3);
        play.Tap(Find.All<SeasonDragAndDrop>().First().Object);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("season_train/ask-") == true, "the question", 6);
    }

    /// <summary>The last three halts have the same question, and it means another season each time.</summary>
    [Fact]
    public void WhoAnswersIntoTheQuestionHearsItAgainAtTheNextHalt()
    {
        using var play = new Play("SeasonsGame");
        var game = Find.First<SeasonSRespawner>()!;
        var (asked, last) = (0, Sounds.Said);
        play.Seen += () =>
        {
            asked += Sounds.Said == game.askHere && last != game.askHere ? 1 : 0;
            last = Sounds.Said;
        };
        Children.FollowHints(play, () =>
        {
            play.Run(5);
            return Store.Int("Coins") == 1;
        });
        Assert.Equal(3, asked);
    }

    [Fact]
    public void WhoSeesOnlyLateWhatLiesUnderTheLeavesIsAskedThen()
    {
        using var play = new Play("SeasonsGame", number: 3);
        var hand = HandTutorial.Here!;
        Children.FollowHints(play, () => hand.NextMove?.Thing.Get<Cover>() is not null);
        play.Run(18);
        Children.FollowHints(play, () => hand.NextMove?.Thing.Get<SeasonDragAndDrop>() is not null);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("season_train/ask-icon") == true, "the question", 9);
    }

    /// <summary>He tells of the cat; what belongs into the suitcase is asked for when that has gone.</summary>
    [Fact]
    public void WhoHasAskedZumiStillHearsTheQuestion()
    {
        using var play = new Play("SeasonsGame", number: 2);
        play.Run(10);
        play.Tap(Find.Named("Zumi")!);
        play.RunUntil(() => Sounds.Said == Find.First<Stowaway>()!.told, "the word about the cat", 1);
        play.Run(5);
        play.Tap(Find.First<Stowaway>()!.Object);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("season_train/ask-icon") == true, "the question", 9);
    }
}
