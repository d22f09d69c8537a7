using Velundra.Games.Vehicles.BikeRace;
using Velundra.Games.Vehicles.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.BikeRace;

public class BikeRaceTests
{
    private static BikeRaceGameManager Race => Find.First<BikeRaceGameManager>()!;

    private static BikeRaceQuizManager Quiz => Find.First<BikeRaceQuizManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("BikeRace");
        Children.OnlyTaps("BikeRace");
        Children.NeverStops("BikeRace");
        Children.Listens("BikeRace");
        Children.Listens("BikeRace", number: 5);
    }

    /// <summary>Over so few questions luck counts much: more races than elsewhere tell the difference.</summary>
    [Fact]
    public void ThinkingIsQuickerThanGuessing()
    {
        var seeds = Enumerable.Range(1, 30).ToArray();
        var (thinking, guessing) = (seeds.Average(seed => Children.Listening("BikeRace", seed).Seconds), seeds.Average(seed => Children.Guessing("BikeRace", seed).Seconds));
        Assert.True(guessing > 1.2f * thinking, $"{thinking:0} s of a child who thinks, and {guessing:0} s of one who guesses");
    }

    /// <summary>Rounds, speed and drinks after the answers of a child of five; a dot is a right one.</summary>
    [Theory]
    [InlineData("....", 2.2f, 4)]
    [InlineData("xxx", 0.25f, 0)]
    [InlineData(".x...", 1.95f, 4)]
    [InlineData(".xxxxxxx", 0.25f, 1)]
    public void AWrongAnswerCostsSpeedNeverTheRace(string answers, float speed, int right)
    {
        using var play = new Play("BikeRace", number: 2);
        var smaller = new List<int>();
        foreach (var answer in answers)
        {
            Assert.Equal(0, Store.Int("Coins"));
            play.RunUntil(() => Quiz.Task() is not null, "the next question", 15);
            play.Run(0.7f);
            Assert.True(Race.trackScroller.currentSpeed > 1, "A question has stopped the ride");
            if (Quiz.Question!.type == QuestionType.StarCount)
            {
                smaller.Add(Quiz.Answers.Count(button => button.Value < Quiz.Question.correctAnswer));
            }
            play.Tap(Quiz.Answers.First(button => button.Value == Quiz.Question.correctAnswer == (answer == '.')).Object);
        }
        Assert.Contains(smaller, count => count > 0);
        play.RunUntil(() => Race.trackScroller.finishLineChunk!.ActiveSelf, "the finish line", 12);
        Assert.Equal((answers.Length, right), (Race.Rounds.Answered, Race.Rounds.Right));
        Assert.Equal(speed, Race.SpeedMultiplier, 0.001f);
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 30);
        play.RunUntil(() => Find.First<GameSuggestionList>() is not null, "what comes next", 40);
        Assert.Equal((1, 1), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
    }

    /// <summary>The board rests for some seconds after a mistake: they aren't silent for whoever answers before the question is said to its end.</summary>
    [Fact]
    public void WhoAnswersTooSoonHearsWhyTheBikeSlowsDown()
    {
        using var play = new Play("BikeRace");
        for (var mistakes = 0; mistakes < 3; mistakes++)
        {
            play.RunUntil(() => Quiz.Task() is not null, "the next question", 15);
            play.Run(0.7f);
            play.Tap(Quiz.Answers.First(button => button.Value != Quiz.Question!.correctAnswer).Object);
            play.RunUntil(() => Sounds.Said?.Name.StartsWith("bike_race/slow", StringComparison.Ordinal) == true, "a word about it", 6);
        }
    }

    /// <summary>Whoever looks on sees the whole countdown; whoever rings the bell needn't wait for it.</summary>
    [Fact]
    public void RingingBringsTheStartNearer()
    {
        Assert.InRange(Start(rings: false) - Start(rings: true), 3, 6);

        static double Start(bool rings)
        {
            using var play = new Play("BikeRace");
            var begun = Clock.Now;
            while (Race.trackScroller.currentSpeed == 0)
            {
                Assert.True(Clock.Now < begun + 12, "Nobody sets off");
                play.Run(0.4f);
                if (rings)
                {
                    play.Tap(HandTutorial.Here!.NextMove!.Value.Thing);
                }
            }
            return Clock.Now - begun;
        }
    }

    [Fact]
    public void WhoLeavesOnTheWayHasNotWon()
    {
        using var play = new Play("BikeRace");
        Children.FollowHints(play, () => Race.Rounds.Answered == 2);
        play.Run(3);
        play.Open("KeysGame");
        Assert.Equal((0, 0), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
    }

    [Fact]
    public void TheLandHasNoGaps()
    {
        using var play = new Play("BikeRace");
        play.RunUntil(() => Race.trackScroller.currentSpeed > 5, "the ride", 12);
        Race.trackScroller.SetSpeedSmooth(40, 0.1f, Ease.Linear);
        for (var i = 0; i < 200; i++)
        {
            play.Run(0.05f);
            foreach (var layer in Race.trackScroller.layers)
            {
                var places = layer.pieces.Select(piece => piece.Position.X).Order().ToArray();
                Assert.All(places.Zip(places.Skip(1)), pair => Assert.Equal(layer.calculatedWidth, pair.Second - pair.First, 0.01f));
                Assert.True(places[0] - layer.calculatedWidth / 2 <= -Camera.Main.HalfWidth && places[^1] + layer.calculatedWidth / 2 >= Camera.Main.HalfWidth, $"{layer.layerName} ends in the picture");
            }
        }
    }
}
