using Velundra.Games.Skill.Wool;

namespace Velundra.Tests.Games.Skill.Wool;

public class BallsGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("ballsGame");
        Children.OnlyTaps("ballsGame");
        Children.NeverStops("ballsGame");
        Children.Guesses("ballsGame");
        Children.Listens("ballsGame", number: 3);
        Children.OnlyTaps("ballsGame", number: 5);
    }

    /// <summary>One ball is drawn away, all others follow on their thread, and nobody lies behind Zumi afterwards.</summary>
    [Fact]
    public void WoolOnAThreadGoesBackToWhereItLay()
    {
        using var play = new Play("ballsGame");
        Children.FollowHints(play, () => Find.All<LineRenderer>().Any(line => line.Object.Name.StartsWith("Thread", StringComparison.Ordinal) && line.Object.IsActive));
        play.Run(3);
        var balls = Find.All<DragDropBally>().ToList();
        var places = balls.ConvertAll(ball => ball.Position);
        foreach (var (ball, place) in balls.Zip(places).ToList())
        {
            play.Drag(place, new Vector2(7.5f, 3), 0.6f);
            play.Run(1.2f);
        }
        Assert.All(balls.Zip(places), pair => Assert.Equal(0, Vector2.Distance(pair.First.Position, pair.Second), 3));
    }

    [Theory]
    [InlineData(null, 9)]
    [InlineData(30f, 12)]
    [InlineData(45f, 9)]
    [InlineData(45.1f, 6)]
    public void WhoWasQuickFindsMoreWool(float? lastTime, int balls)
    {
        using var play = new Play();
        if (lastTime is { } seconds)
        {
            Store.Set("LastGameTime", seconds);
        }
        play.Open("ballsGame");
        play.Run(0.5f);
        Assert.Equal(balls, Find.All<DragDropBally>().Count());
    }

    [Fact]
    public void EachVatHasWoolWhenThereIsMuch()
    {
        for (var i = 0; i < 200; i++)
        {
            var counts = ManagerBalyMnia.Counts(9 + i % 2 * 3, 3);
            Assert.Equal(9 + i % 2 * 3, counts.Sum());
            Assert.All(counts, count => Assert.True(count > 0));
        }
    }
}
