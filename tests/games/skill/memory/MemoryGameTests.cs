using Velundra.Games.Skill.Memory;

namespace Velundra.Tests.Games.Skill.Memory;

public class MemoryGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("memoryGame", next: Twin);
        Children.OnlyTaps("memoryGame", next: Twin);
        Children.NeverStops("memoryGame", next: Twin);
    }

    [Fact]
    public void TwoDifferentCardsTurnBackAndTwinsLeave()
    {
        using var play = new Play("memoryGame");
        play.Run(1.5f);
        var cards = Find.All<PuzzleCard>().ToList();
        Assert.True(cards.TrueForAll(card => card.IsOpen));
        play.Tap(cards[0].Object);
        play.Run(0.4f);
        Assert.False(cards.Exists(card => card.IsOpen));

        var other = cards.Find(card => card.Face != cards[0].Face)!;
        play.Tap(cards[0].Object);
        play.Tap(other.Object);
        play.Run(1.5f);
        Assert.False(cards[0].IsOpen || other.IsOpen);

        play.Tap(cards[0].Object);
        play.Tap(cards.Find(card => card != cards[0] && card.Face == cards[0].Face)!.Object);
        play.Run(1.5f);
        Assert.Equal(2, cards.Count(card => card.IsFound));
    }

    /// <summary>Somebody with a perfect memory.</summary>
    private static (SceneObject Thing, SceneObject? Place)? Twin()
    {
        var cards = Find.All<PuzzleCard>().Where(card => !card.IsFound).ToList();
        var open = cards.FindAll(card => card.IsOpen);
        var next = open.Count == 1 ? cards.Find(card => card != open[0] && card.Face == open[0].Face) : cards.FirstOrDefault();
        return next is null ? null : (next.Object, null);
    }
}
