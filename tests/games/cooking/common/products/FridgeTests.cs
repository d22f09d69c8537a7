using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Tests.Games.Cooking.Common.Products;

public sealed class FridgeTests : IDisposable
{
    private static readonly Product Cake = new(Product.Cake, 8, 1, 16, 2, 5, 0);
    private static readonly Product Ice = new(Product.Icecream, 3, 4, -1, 11, 7);
    private static readonly Product Juice = new(Product.Juice, 5, 2, 23, 8, 0xFF8040);

    public FridgeTests() => Store.OpenInMemory();

    [Fact]
    public void ThingsStandAsTheyWereMadeAndAFreedPlaceIsTakenFirst()
    {
        foreach (var made in (Product[])[Cake, Ice, Juice, Cake, Ice, Juice])
        {
            Assert.True(Fridge.Create(made));
        }
        Assert.Equal(Delivery.FridgeFull, CustomerOrder.CheckOrder(Cake, isComplete: true));
        Assert.Equal([Cake, Ice, Juice, Cake, Ice, Juice], Enumerable.Range(0, 6).Select(Fridge.At));
        // Nobody eats up what a customer has ordered, the very first time neither.
        CustomerOrder.Place(Cake);
        Assert.Equal((Delivery.Served, Cake), (CustomerOrder.CheckOrder(Cake, isComplete: true), CustomerOrder.Sold));

        Fridge.DeleteProduct(2);
        Assert.Equal([0, 1, 3, 4, 5], Fridge.Filled);
        // What an older app has left behind in a free place doesn't rub off.
        Store.Set("cakeType2", 1);
        Assert.True(Fridge.Create(Cake));
        Assert.Equal(Cake, Fridge.At(2));
        Assert.Equal((8, 1, 16), (Store.Int("cakeType2"), Store.Int("cakeShape2"), Store.Int("cakeColor2")));

        // What only a later app can make keeps no customer waiting for it.
        Store.Set("fridgeObj1", "pizza");
        Assert.Equal([0, 2, 3, 4, 5], Fridge.Filled);
    }

    /// <param name="knowsFridge">Whether a customer has ever asked for something out of the fridge.</param>
    /// <param name="ordered">The one that was ordered: itself, or another.</param>
    /// <param name="isComplete">Every decoration was chosen.</param>
    /// <param name="expected">What becomes of it.</param>
    /// <param name="isPending">The order waits on.</param>
    [Theory]
    [InlineData(false, true, true, Delivery.ServedAndStored, false)]
    [InlineData(true, true, true, Delivery.Served, false)]
    [InlineData(true, true, false, Delivery.Stored, true)]
    [InlineData(true, false, true, Delivery.Stored, true)]
    public void OnlyWhatWasOrderedGoesToTheCustomer(bool knowsFridge, bool ordered, bool isComplete, Delivery expected, bool isPending)
    {
        CustomerOrder.KnowsFridge = knowsFridge;
        CustomerOrder.Place(ordered ? Juice : new Product(Product.Juice, 5, 2, 22, 8, 0));
        // Nobody's order is replaced.
        CustomerOrder.Place(Cake);
        Assert.Equal(Product.Juice, CustomerOrder.Pending?.Kind);

        // Another glass and another fruit will do.
        var made = new Product(Product.Juice, 1, 2, 23, 8, 0x112233);
        Assert.Equal(expected, CustomerOrder.CheckOrder(made, isComplete));
        Assert.Equal((expected is Delivery.Served or Delivery.ServedAndStored, isPending), (CustomerOrder.IsServed, CustomerOrder.Pending is not null));
        Assert.Equal(expected != Delivery.Served, Fridge.At(0) == made);
    }

    [Fact]
    public void AnOrderThatNoKitchenCanMakeIsForgotten()
    {
        CustomerOrder.Place(new Product(Product.Cake, 8, 1, 16, 2, 99, 0));
        Assert.Null(CustomerOrder.Pending);
        CustomerOrder.Place(Cake);
        Assert.Equal(Cake, CustomerOrder.Pending);
    }

    /// <summary>Each order can be made in its kitchen: no number is without a picture.</summary>
    [Fact]
    public void WhateverIsOrderedExists()
    {
        using var play = new Play("JuiceGame");
        for (var i = 0; i < 60; i++)
        {
            var order = CustomerOrder.Draw(Product.Kinds[i % 3]);
            Assert.All(order.Pictures, picture => Assert.True(Content.HasPicture(picture!), picture));
        }
    }

    [Theory]
    [InlineData(1080, 2400, 540, 1200, 180, 400, 720, 1600)]
    [InlineData(2400, 1080, 1200, 700, 840, 0, 720, 1080)]
    [InlineData(1920, 1080, 100, 500, 0, 0, 720, 1080)]
    [InlineData(1920, 1080, 1900, 500, 1200, 0, 720, 1080)]
    [InlineData(600, 800, 300, 300, 0, 0, 600, 800)]
    public void APhotoIsCutAroundTheProductWithinTheScreen(int width, int height, int x, int y, int left, int bottom, int wide, int high)
    {
        var block = CroppedScreenshot.Block(new(width, height), new(720, 1600), new(x, y));
        Assert.Equal((left, bottom, wide, high), (block.Left, block.Top, block.Width, block.Height));
    }

    public void Dispose() => Store.Close();
}
