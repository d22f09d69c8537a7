/*
 * Checks that the answered card alone settles which road comes, and that the road is laid without
 * gaps; the shared `Children` players cover whole plays. The lookups search the open scene at each
 * use, so a `Play` has to exist before them.
 */
using Velundra.Games.Vehicles.RoadQuiz;

namespace Velundra.Tests.Games.Vehicles.RoadQuiz;

public class RoadQuizTests
{
    private static RoadManager Road => Find.First<RoadManager>()!;

    private static TaxiRide Ride => Find.First<TaxiRide>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("RoadQuiz");
        Children.OnlyTaps("RoadQuiz");
        Children.NeverStops("RoadQuiz");
        Children.Listens("RoadQuiz", number: 3);
        Children.Listens("RoadQuiz", number: 5);
    }

    [Fact]
    public void ThinkingIsQuickerThanGuessing() => Children.Guesses("RoadQuiz");

    [Fact]
    public void WhoAnswersIntoTheQuestionHearsItsEnd() => Assert.Empty(Children.Brisk("RoadQuiz", number: 3).CutLines);

    /// <summary>The first answer decides where the road leads, and it has no gaps on the way.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheAnswerDecidesTheRoad(bool isWrong)
    {
        using var play = new Play("RoadQuiz");
        // Called before the question and again after the answer; in both places it must leave the
        // route to the card.
        Road.SelectRoute(!isWrong);
        play.RunUntil(() => Road.IsAsking, "the question", 12);
        play.Run(0.8f);
        // Reads as `(card.Value == 0) != isWrong`: the card with 0 for the right answer, the first
        // other card for a wrong one.
        play.Tap(Ride.Cards.First(card => card.Value == 0 != isWrong).Object);
        Road.SelectRoute(!isWrong);
        Assert.Equal(isWrong, Road.RouteIsWrong);
        var sawDirt = false;
        for (var i = 0; i < 60; i++)
        {
            play.Run(0.05f);
            // Gathered over 3 seconds, 60 steps of 0.05, since dirt need not be in sight at once.
            sawDirt |= Road.Segments.Any(segment => segment.isDirt);
            Assert.All(Road.Segments.Zip(Road.Segments.Skip(1)), pair => Assert.Equal(Road.segmentHeight, pair.Second.Position.Y - pair.First.Position.Y, 0.01f));
            Assert.True(Road.Segments[0].Position.Y - Road.segmentHeight / 2 <= -Camera.Main.HalfHeight && Road.Segments[^1].Position.Y + Road.segmentHeight / 2 >= Camera.Main.HalfHeight, "The road ends in the picture");
        }
        Assert.Equal(isWrong, sawDirt);
    }
}
