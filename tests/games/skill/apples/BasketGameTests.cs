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
        Children.Listens("BasketGame");
        Children.Listens("BasketGame", number: 5);
        Children.Guesses("BasketGame");
    }

    /// <summary>The donkey thinks of apples: who puts one there has given it to him.</summary>
    [Fact]
    public void AnAppleForTheThoughtIsOneForTheBasket()
    {
        using var play = new Play("BasketGame");
        Children.FollowHints(play, () => HandTutorial.Here?.NextMove?.Place is not null);
        play.Run(1);
        var apple = HandTutorial.Here!.NextMove!.Value.Thing;
        play.Drag(apple.Position, Find.First<AppleWish>()!.Position);
        Assert.False(apple.Exists());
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
            else if (hand.NextMove is { } leaf)
            {
                play.Tap(leaf.Thing);
            }
            play.Run(0.3f);
        }
        Assert.Equal(6, Store.Int("appleCount"));
        Assert.Equal("BasketGame|", Store.Text("MathGenius"));
        Assert.StartsWith("100|", Store.Text("Attention"), StringComparison.Ordinal);
    }

    /// <summary>Nobody has to carry nine: the donkey has some already, and the child counts on.</summary>
    [Fact]
    public void OfALargeWishFourAreLeftToTheChild()
    {
        using var play = new Play("BasketGame");
        Store.Set("appleCount", 10);
        Scenes.Load("BasketGame");
        play.Run(2);
        var manager = Find.First<AppleSpawner>()!;
        var carried = 0;
        manager.basket.Need<DropPlace>().Taken += _ => carried++;
        Children.FollowHints(play, () => manager.hasWon);
        Assert.InRange(manager.basket.heap!.Object.Children.Count, 6, 9);
        Assert.InRange(carried, 9, 12);
    }

    [Fact]
    public void AWishBeyondAllCountingIsNone()
    {
        using var play = new Play();
        Store.Set("appleCount", int.MaxValue);
        play.Open("BasketGame");
        Assert.Empty(Find.First<AppleSpawner>()!.basket.heap!.Object.Children);
    }
}
