using Velundra.Games.Skill.Apples;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Apples;

public class BasketGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("BasketGame");
        Children.OnlyTaps("BasketGame");
        Children.NeverStops("BasketGame");
    }

    [Fact]
    public void TheWishGrowsWithAQuickChildAndAWrongAppleCostsTwoSeconds()
    {
        using var play = new Play("BasketGame", 2);
        var manager = Find.Named<AppleSpawner>("GameManager")!;
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        play.RunUntil(() => hand.NextMove is not null, "the first wish");
        play.Run(1);
        var basket = manager.basket.Object;
        var wished = hand.NextMove!.Value.Thing.Tag;
        var other = Find.All<AppleDragger>().First(apple => apple.Object.Tag != wished);
        var (home, before, at) = (other.Position, manager.time1, Clock.Now);

        play.Drag(other.Position, basket.Position);
        play.Run(1);

        Assert.Equal(home, other.Position);
        Assert.Equal(2, manager.time1 - before - (Clock.Now - at), 1);

        while (Store.Int("Coins") == 0)
        {
            if (hand.NextMove is { Place: { } place } move)
            {
                play.Drag(move.Thing.Position, place.Position);
            }
            play.Run(0.3f);
        }
        Assert.Equal(10, Store.Int("appleCount"));
        Assert.Equal("BasketGame|", Store.Text("MathGenius"));
        Assert.StartsWith("100|", Store.Text("Attention"), StringComparison.Ordinal);
    }
}
