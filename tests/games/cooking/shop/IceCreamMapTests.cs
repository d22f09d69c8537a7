using Velundra.Games.Cooking.Common.Products;
using Velundra.Games.Cooking.Shop;

namespace Velundra.Tests.Games.Cooking.Shop;

public sealed class IceCreamMapTests
{
    private static FridgeManager Shop => Find.Named<FridgeManager>("FridgeManager")!;

    private static Dictionary<string, string> Kitchens => new() { [Product.Cake] = "CakeGame", [Product.Icecream] = "IcecreamGame", [Product.Juice] = "JuiceGame" };

    /// <summary>Order, kitchen, fridge, customer, thanks; and the next one comes.</summary>
    /// <param name="seed">The luck.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheWholeRound(int seed)
    {
        using var play = new Play("IceCreamMap", seed);
        WaitForWish(play);
        Assert.False(Shop.randOrder);
        var order = CustomerOrder.Pending!;
        Assert.Equal(order, Shop.wish.Product);
        play.Tap(Shop._cloud);
        play.Tap(Shop._cloud);
        play.RunUntil(() => Scenes.Active.Name == Kitchens[order.Kind], "the kitchen");

        // How each kitchen makes it, its own tests tell.
        Assert.Equal(Delivery.ServedAndStored, CustomerOrder.Deliver(order, isComplete: true));
        play.Open("IceCreamMap");
        WaitForWish(play);
        Assert.True(Shop.randOrder);
        Assert.Equal(order, Shop.fridge[0].Product);

        // Beside the customer is not in the customer's hand.
        var (thing, place) = (Shop.fridge[0], Shop.fridge[0].Position);
        play.Drag(place + new Vector2(0, 0.5f), place + new Vector2(1, 3));
        play.Run(0.5f);
        Assert.Equal((place, order), (thing.Position, Fridge.At(0)));
        play.Drag(place + new Vector2(0, 0.5f), Shop.hand.Position);
        play.RunUntil(() => !CustomerOrder.IsSomebodyWaiting, "thanks");
        Assert.Empty(Fridge.Filled);
        Assert.False(Shop.fridge[0].Object.IsActive);
        WaitForWish(play);
        Assert.NotEqual(order, CustomerOrder.Pending);
    }

    [Fact]
    public void OnlyWhatLooksLikeTheWishIsTakenAndTheWishOutlivesTheVisit()
    {
        using var play = new Play();
        var (cake, other) = (new Product(Product.Cake, 8, 1, 16, 2, 5, 0), new Product(Product.Cake, 8, 1, 16, 2, 5, 1));
        foreach (var product in (Product[])[cake, other, cake, other, cake, other])
        {
            Fridge.Put(product);
        }
        // With a full fridge everybody wants something out of it.
        play.Open("IceCreamMap");
        WaitForWish(play);
        Assert.True(Shop.randOrder);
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

    /// <summary>A later order needs no fridge: the customer eats what the kitchen has made, and goes.</summary>
    [Fact]
    public void AServedCustomerSaysThanksAtOnce()
    {
        using var play = new Play();
        CustomerOrder.KnowsFridge = true;
        CustomerOrder.IsSomebodyWaiting = true;
        var ice = new Product(Product.Icecream, 2, 6, 0, 3, 1);
        CustomerOrder.Place(ice);
        Assert.Equal(Delivery.Served, CustomerOrder.Deliver(ice, isComplete: true));
        play.Open("IceCreamMap");
        play.Run(0.6f);
        Assert.Equal(ice, Shop.plate.Product);
        play.RunUntil(() => !CustomerOrder.IsSomebodyWaiting, "thanks", 5);
        Assert.False(CustomerOrder.IsServed);
        Assert.Empty(Fridge.Filled);
        WaitForWish(play);
    }

    private static void WaitForWish(Play play)
    {
        play.RunUntil(() => Shop.IsAsking, "a customer's wish", 15);
        play.Run(0.5f);
    }
}
