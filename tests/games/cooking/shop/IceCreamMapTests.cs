using Velundra.Games.Cooking.Common.Products;
using Velundra.Games.Cooking.Shop;
using Velundra.Kit;
using Velundra.Tests.Games.Cooking.Common.Products;
using Velundra.Tests.Games.Cooking.Juice;

namespace Velundra.Tests.Games.Cooking.Shop;

public sealed class IceCreamMapTests
{
    private static FridgeManager Shop => Find.Named<FridgeManager>("FridgeManager")!;

    /// <summary>Order, kitchen, fridge, customer, thanks; and the next one comes.</summary>
    [Fact]
    public void TheWholeRound()
    {
        using var play = new Play();
        var order = new Product(Product.Juice, 2, 1, 20, 9, 0);
        CustomerOrder.Place(order);
        Store.Set(ReturnProtocol.SavedScene, "ButtonMap");
        play.Open("IceCreamMap");
        WaitForWish(play);
        Assert.Equal((false, order), (Shop.randOrder, Shop.wish.Product));
        play.Tap(Shop._cloud);
        play.Tap(Shop._cloud);
        play.RunUntil(() => Scenes.Active.Name == "JuiceGame", "the kitchen");
        Assert.Equal("IceCreamMap", ReturnProtocol.CameFrom());
        play.Run(0.5f);
        JuiceGameTests.Make(play, order);
        play.Finish();
        // Zumi asks what comes next, and the shop is among it.
        play.RunUntil(() => Find.First<GameSuggestionList>()?.New.Any() == true, "what comes next", 20);
        play.Run(1.5f);
        play.Tap(Find.First<GameSuggestionList>()!.New.First());
        play.RunUntil(() => Scenes.Active.Name == "IceCreamMap", "the shop", 15);

        WaitForWish(play);
        var made = Fridge.At(0);
        Assert.True(Shop.randOrder);
        Assert.Equal((made, made), (Shop.wish.Product, Shop.fridge[0].Product));
        // Beside the customer is not in the customer's hand.
        var (thing, place) = (Shop.fridge[0], Shop.fridge[0].Position);
        var grip = place + new Vector2(0, 0.5f);
        play.Drag(grip, grip + new Vector2(1, 3));
        play.Run(0.5f);
        Assert.Equal((place, made), (thing.Position, Fridge.At(0)));
        play.Drag(grip, Shop.hand.Position);
        play.RunUntil(() => !CustomerOrder.IsSomebodyWaiting, "thanks");
        Assert.Empty(Fridge.Filled);
        Assert.False(Shop.fridge[0].Object.IsActive);
        WaitForWish(play);
        Assert.NotEqual(order, CustomerOrder.Pending);
        Assert.Equal("ButtonMap", ReturnProtocol.CameFrom());
    }

    /// <summary>On the first visit Zumi explains the shop, and the customer waits politely; then he finishes what he says to the order, too.</summary>
    [Fact]
    public void NobodyTalksIntoAnothersWords()
    {
        using var play = new Play("IceCreamMap");
        WaitForWish(play);
        play.RunUntil(() => Sounds.Said is null, "silence");
        play.Tap(Shop._cloud);
        play.RunUntil(() => Scenes.Active.Name != "IceCreamMap", "the kitchen");
        play.Run(0.5f);
        Assert.Empty(play.CutLines);
    }

    /// <summary>Each kitchen makes its own kind. Whoever leaves it in the middle leaves no trace, and the order waits.</summary>
    [Theory]
    [InlineData(Product.Cake, "CakeGame")]
    [InlineData(Product.Icecream, "IcecreamGame")]
    [InlineData(Product.Juice, "JuiceGame")]
    public void AnOrderOutlivesAVisitToItsKitchen(string kind, string kitchen)
    {
        using var play = new Play();
        CustomerOrder.Place(CustomerOrder.Draw(kind));
        CustomerOrder.IsSomebodyWaiting = true;
        var order = CustomerOrder.Pending;
        play.Open("IceCreamMap");
        play.Run(0.5f);
        play.Tap(Shop._cloud);
        play.RunUntil(() => Scenes.Active.Name == kitchen, kitchen);
        play.Run(0.5f);
        Assert.Equal(order, Find.First<ProductKitchen>()!.wanted.Product);
        var hint = Find.Named<HandTutorial>("HandTutorial")!.NextMove!.Value.Thing;
        play.Tap(hint);
        var held = play.Press(hint.Position);
        play.Press(Find.Named("HoldToExit")!.Position);
        play.RunUntil(() => Scenes.Active.Name != kitchen, "the way out", 5);
        play.Release(held, Vector2.Zero);
        play.Run(0.5f);
        Assert.Equal((order, false), (CustomerOrder.Pending, Store.Has("LastPlayedResult")));
        Assert.Empty(Fridge.Filled);
    }

    /// <summary>The hand knows the order: a child that does just what it shows serves the customer.</summary>
    /// <param name="kind">What is ordered.</param>
    /// <param name="kitchen">Where it is made.</param>
    [Theory]
    [InlineData(Product.Cake, "CakeGame")]
    [InlineData(Product.Icecream, "IcecreamGame")]
    [InlineData(Product.Juice, "JuiceGame")]
    public void WhoFollowsTheHandServesTheCustomer(string kind, string kitchen)
    {
        using var play = new Play();
        CustomerOrder.Place(CustomerOrder.Draw(kind));
        play.Open(kitchen);
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        for (var moves = 0; Store.Int("Coins") == 0; moves++)
        {
            Assert.True(moves < 200, "no star");
            if (hand.NextMove is { } move)
            {
                play.Tap(move.Thing);
            }
            play.Run(0.7f);
        }
        Assert.True(CustomerOrder.IsServed);
    }

    [Fact]
    public void OnlyWhatLooksLikeTheWishIsTakenAndTheWishOutlivesTheVisit()
    {
        using var play = new Play();
        var (cake, other) = (new Product(Product.Cake, 8, 1, 16, 2, 5, 0), new Product(Product.Cake, 8, 1, 16, 2, 5, 1));
        foreach (var product in (Product[])[cake, other, cake, other, cake, other])
        {
            Fridge.Create(product);
        }
        // With a full fridge everybody wants something out of it.
        play.Open("IceCreamMap");
        WaitForWish(play);
        Assert.True(Shop.randOrder);
        // The first who wants something out of the fridge; Zumi tells how that goes.
        play.RunUntil(() => Sounds.Said?.Name == "shop/fridge", "Zumi's word on the fridge");
        var wish = Shop.wish.Product!;
        play.Tap(Shop._cloud);
        play.Run(2);
        Assert.Equal("IceCreamMap", Scenes.Active.Name);

        // Whoever leaves in the middle finds the same customer with the same wish.
        play.Open("Gallery");
        play.Open("IceCreamMap");
        WaitForWish(play);
        Assert.Equal(wish, Shop.wish.Product);
        var wrong = Shop.fridge.Find(place => place.Product != wish)!;
        play.Tap(wrong.Position + new Vector2(0, 0.5f));
        play.Run(1.5f);
        Assert.Equal(6, Fridge.Filled.Count);
        // Of equal cakes any will do, and two at once are one too many.
        var right = Shop.fridge.FindAll(place => place.Product == wish);
        var hands = right.Take(2).Select(place => play.Press(place.Position + new Vector2(0, 0.5f))).ToArray();
        foreach (var hand in hands)
        {
            play.Move(hand, Shop.hand.Position);
        }
        foreach (var hand in hands)
        {
            play.Release(hand, Shop.hand.Position);
        }
        play.Run(6);
        Assert.Equal(5, Fridge.Filled.Count);
        Assert.Equal(right[1].Product, Fridge.At(right[1].spot));
    }

    [Fact]
    public void WhoLeavesASecondAfterASaleIsNotAskedAgain()
    {
        using var play = new Play();
        for (var slot = 0; slot < Fridge.Slots; slot++)
        {
            Fridge.Create(new Product(Product.Cake, slot, 1, 16, 2, 5, 0));
        }
        play.Open("IceCreamMap");
        WaitForWish(play);
        play.Drag(Shop.fridge.Find(place => place.IsWanted)!.Position + new Vector2(0, 0.5f), Shop.hand.Position);
        play.Run(1);
        Assert.Equal(5, Fridge.Filled.Count);
        play.Open("Gallery");
        play.Open("IceCreamMap");
        play.Run(0.1f);
        Assert.False(Shop.IsAsking);
    }

    /// <summary>Whoever honks need not wait for the next customer.</summary>
    [Fact]
    public void TheHornBringsTheNextCustomer()
    {
        using var play = new Play("IceCreamMap");
        WaitForWish(play);
        var (before, horn) = (Shop.customers.Latest, Find.Named("Horn")!);
        Shop._cloud.ActiveSelf = false;
        Shop.customers.Run(Shop.customers.Arrive(60));
        play.Run(2);
        Assert.Equal(before, Shop.customers.Latest);
        play.Tap(horn);
        play.Run(0.1f);
        Assert.NotEqual(before, Shop.customers.Latest);
    }

    /// <summary>A later order needs no fridge: the customer eats what the kitchen has made, and goes.</summary>
    [Fact]
    public void AServedCustomerSaysThanksAtOnce()
    {
        using var play = new Play();
        CustomerOrder.KnowsFridge = true;
        CustomerOrder.IsSomebodyWaiting = true;
        var ice = new Product(Product.Icecream, 2, 6, 0, 3, 1);
        CustomerOrder.Place(ice);
        Assert.Equal(Delivery.Served, CustomerOrder.CheckOrder(ice, isComplete: true));
        play.Open("IceCreamMap");
        play.Run(0.6f);
        Assert.Equal(ice, Shop.plate.Product);
        play.RunUntil(() => !CustomerOrder.IsServed, "thanks", 5);
        Assert.Empty(Fridge.Filled);
        WaitForWish(play);
    }

    private static void WaitForWish(Play play)
    {
        play.RunUntil(() => Shop.IsAsking, "a customer's wish", 15);
        play.Run(0.5f);
    }
}
