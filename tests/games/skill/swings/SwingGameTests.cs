using Velundra.Games.Skill.Swings;

namespace Velundra.Tests.Games.Skill.Swings;

public class SwingGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("SwingGame");
        Children.OnlyTaps("SwingGame");
        Children.NeverStops("SwingGame");
        Children.Listens("SwingGame", number: 5);
        Children.Guesses("SwingGame");
    }

    [Fact]
    public void AMouldThatDoesntFitGoesBackToItsSwingAndCostsNoTime()
    {
        using var play = new Play("SwingGame");
        var game = Find.First<SwingGameController>()!;
        play.Run(2);
        var wrong = Find.All<ShapeOnClick>().First(piece => !game.trspown.Takes(piece.Object));
        var home = wrong.Position;
        var (played, at) = (game.time1, Clock.Now);

        play.Drag(home, game.trspown.Position);
        play.Run(1);

        Assert.True(Vector2.Distance(home, wrong.Position) < 0.4f, $"It is at {wrong.Position} instead of {home}");
        Assert.Equal(Clock.Now - at, game.time1 - played, 2);
    }

    /// <summary>One of them is another mould than the one that is asked for then.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoRestsOnAMouldBeforeAnythingIsAskedHasNotErred(int mould)
    {
        using var play = new Play("SwingGame");
        var game = Find.First<SwingGameController>()!;
        play.Run(1);
        Assert.False(game.trspown.IsOpen);
        var place = Find.All<ShapeOnClick>().ElementAt(mould).Position;
        var finger = play.Press(place);
        play.Run(0.8f);
        play.Release(finger, place);
        play.RunUntil(() => game.trspown.IsOpen, "the print", 2);
        play.Run(1);
        Assert.Equal(0, game.WrongMoves);
    }

    /// <summary>Whether it was carried or tapped there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMouldThatDoesntFitWakesACrabWhichWantsToBePattedAway(bool byTap)
    {
        using var play = new Play("SwingGame");
        var game = Find.First<SwingGameController>()!;
        play.RunUntil(() => game.trspown.IsOpen, "the print", 9);
        play.Run(0.5f);
        var wrong = Find.All<ShapeOnClick>().First(piece => !game.trspown.Takes(piece.Object));
        if (byTap)
        {
            play.Tap(wrong.Object);
        }
        else
        {
            play.Drag(wrong.Position, game.trspown.Position);
        }
        play.RunUntil(() => game.crab.IsThere, "the crab", 2);
        Assert.False(game.trspown.IsOpen);
        Children.FollowHints(play, () => !game.crab.IsThere);
        Assert.True(game.trspown.IsOpen);
    }

    /// <summary>Who only guesses has fewer to choose from in the end.</summary>
    [Fact]
    public void ABigCrabTakesTheMouldAlong()
    {
        using var play = new Play("SwingGame");
        var game = Find.First<SwingGameController>()!;
        play.RunUntil(() => game.trspown.IsOpen, "the print", 9);
        play.Run(0.5f);
        var wrong = Find.All<ShapeOnClick>().First(piece => !game.trspown.Takes(piece.Object));
        for (var time = 0; time < 3; time++)
        {
            Assert.True(wrong.Exists());
            play.Drag(wrong.Position, game.trspown.Position);
            play.RunUntil(() => game.crab.IsThere, "the crab", 2);
            Children.FollowHints(play, () => !game.crab.IsThere);
            play.Run(2);
        }
        Assert.False(wrong.Exists());
        Children.FollowHints(play, () => game.hasWon);
    }

    [Theory]
    [InlineData(0, 41, 5)]
    [InlineData(0, 50, 3)]
    [InlineData(3, 75, 2)]
    [InlineData(5, 80, 3)]
    public void TheChildsPaceDecidesHowManySwingsAreTakenNextTime(int before, float seconds, int after)
    {
        using var play = new Play();
        if (before > 0)
        {
            Store.Set("shapeCount", before);
        }
        play.Open("SwingGame");
        Assert.Equal(Math.Max(2, before), Find.All<ShapeOnClick>().Count());
        var game = Find.First<SwingGameController>()!;

        game.elapsedTime = seconds;
        game.RateLevel();

        Assert.Equal(after, Store.Int("shapeCount"));
    }
}
