using Velundra.Games.Cooking.Common.Products;
using Velundra.Games.Cooking.Icecream;
using Velundra.Kit;
using Velundra.Tests.Games.Cooking.Common.Products;

namespace Velundra.Tests.Games.Cooking.Icecream;

public sealed class IcecreamGameTests
{
    private static IcecreamGameManager Game => Find.Named<IcecreamGameManager>("GameManager")!;

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void AChildWithMistakes(int seed) => Children.WithMistakes("IcecreamGame", seed);

    [Fact]
    public void AChildWhoOnlyTaps() => Children.OnlyTaps("IcecreamGame", 2);

    [Fact]
    public void AChildWhoNeverStops() => Children.NeverStops("IcecreamGame", 3);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AChildWhoListens(int number) => Children.Listens("IcecreamGame", number: number);

    [Fact]
    public void AChildWhoGuesses() => Children.Guesses("IcecreamGame", number: 2);

    /// <summary>Until it has hatched no ice-cream can be had, and nobody asks for one.</summary>
    [Theory]
    [InlineData(2, "icecream/order")]
    [InlineData(3, "icecream/free")]
    public void TheEggInTheConeComesFirst(int number, string then)
    {
        using var play = new Play("IcecreamGame", number: number);
        play.Run(0.5f);
        Assert.Equal("icecream/egg", Sounds.Said?.Name);
        while (Game.egg.IsInCone)
        {
            play.Tap(Game.egg.Object);
            play.Run(0.2f);
        }
        play.RunUntil(() => Sounds.Said?.Name.StartsWith(then, StringComparison.Ordinal) == true, "the question for a flavour", 3);
    }

    /// <summary>However often it takes another flavour, or the same again: the next step is to let it fall.</summary>
    [Fact]
    public void WhoOnlyTapsOnTheTubsIsShownHowTheScoopFalls()
    {
        using var play = new Play("IcecreamGame");
        play.RunUntil(() => HandTutorial.Here is { IsShowing: false }, "the end of the first hint");
        for (var tap = 0; tap < 5; tap++)
        {
            play.Tap(Game.scopeButton[tap / 2]);
            play.Run(0.8f);
        }
        Assert.True(HandTutorial.Here is { IsShowing: true } hand && hand.NextMove?.Thing == Game.funnel);
    }

    /// <summary>When both scoops lie, Zumi makes room for the sauces, also for who still pulls him to and fro.</summary>
    [Fact]
    public void ZumiLeavesOutOfAHand()
    {
        using var play = new Play("IcecreamGame", number: 3);
        Children.FollowHints(play, () => Game.scopeIndex == 2);
        var place = Game.carrier.Position;
        var finger = play.Press(place);
        for (var step = 1; step <= 90; step++)
        {
            play.Move(finger, place + new Vector2(0.02f * step, 0));
        }
        Assert.False(Game.carrier.Object.ActiveSelf);
    }

    /// <summary>A scoop that the customer doesn't want is the sparrow's; the one that was asked for is wanted still, and its tub alone is empty.</summary>
    [Fact]
    public void AWrongScoopIsEatenAndCounted()
    {
        using var play = new Play();
        CustomerOrder.Place(CustomerOrder.Draw(Product.Icecream));
        play.Open("IcecreamGame");
        play.Run(0.5f);
        var (asked, wrong) = (Game.Asked!.Value, (Game.Asked!.Value + 3) % 10);
        play.Tap(Game.scopeButton[wrong]);
        DropAt(play, away => Math.Abs(away) < 0.8f);
        play.RunUntil(() => !Game._scope[0].Object.IsActive, "an eaten scoop", 6);
        Assert.Equal((0, asked), (Game.scopeIndex, Game.Asked));
        play.Run(0.5f);
        play.Tap(Game.scopeButton[wrong]);
        Assert.False(Game.IsCarrying);
        play.Tap(Game.scopeButton[asked]);
        DropAt(play, away => Math.Abs(away) < 0.8f);
        play.RunUntil(() => Game.scopeIndex == 1, "the first scoop", 4);
    }

    [Fact]
    public void TwoScoopsStandStillAndTheOrderedIceCreamIsServed()
    {
        using var play = new Play();
        var order = new Product(Product.Icecream, 4, 9, 3, 7, 5);
        CustomerOrder.Place(order);
        play.Open("IcecreamGame");
        play.Run(0.5f);

        // The order hangs where the trolley never hides behind it, and empty tongs answer a touch as well.
        Assert.True(Game.orderPaper.Need<Collider>().Bounds.Max.Y < Game.grip.Position.Y - 0.8f);
        var size = Game.carrier.Object.LocalScale;
        play.Tap(new Vector2(-4, -1.5f));
        play.Run(0.1f);
        Assert.NotEqual(size, Game.carrier.Object.LocalScale);

        // A scoop may become another one until it falls; beside the cone it falls in vain.
        play.Tap(Game.scopeButton[1]);
        play.Tap(Game.scopeButton[4]);
        DropAt(play, away => Math.Abs(away) > 2.5f);
        play.RunUntil(() => Game.IsCarrying, "the scoop again", 4);
        Assert.Equal(0, Game.scopeIndex);
        DropAt(play, away => Math.Abs(away) < 0.8f);
        play.RunUntil(() => Game.scopeIndex == 1, "the first scoop", 4);
        play.Run(0.4f);
        play.Tap(Game.scopeButton[9]);
        DropAt(play, away => Math.Abs(away) < 0.8f);
        play.RunUntil(() => Game.scopeIndex == 2, "the second scoop", 4);

        play.Run(0.2f);
        var places = Game._scope.Select(ball => ball.Position).ToArray();
        for (var frame = 0; frame < 20; frame++)
        {
            play.Run(0.01f);
            Assert.Equal(places, Game._scope.Select(ball => ball.Position));
        }
        play.Decorate(3, 7, 5);
        Assert.Equal(order, Game.made.Product);
        play.Finish(takesPhoto: true);
        // The first order ever served shows how one sells from the fridge.
        Assert.Equal((true, null, order), (CustomerOrder.IsServed, CustomerOrder.Pending, Fridge.At(0)));
        Assert.Equal(("IcecreamGame|", "IcecreamGame|"), (Store.Text("Creative"), Store.Text("LittleCook")));
        Assert.Matches(@"^\d+(\.\d+)?\|$", Store.Text("Attention"));
    }

    /// <summary>Says "let go" as soon as the trolley stands like that to the cone.</summary>
    private static void DropAt(Play play, Func<float, bool> isThere)
    {
        play.RunUntil(() => isThere(Game.carrier.Position.X - Game.funnel.Position.X), "the trolley there");
        play.Tap(new Vector2(-4, -1.5f), 0.02f);
    }
}
