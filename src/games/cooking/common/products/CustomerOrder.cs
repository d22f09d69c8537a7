namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// What the waiting customer wants to have made, and how far that is. It outlives scenes and restarts: a customer who was not
/// served keeps asking for the same.
/// </summary>
public static class CustomerOrder
{
    private const string Kind = "CustOrder";

    /// <summary>Which colour a cake of each flavour has: gold, rose, blue, red or green.</summary>
    private static readonly int[] Colors = [16, 16, 4, 20, 8, 4, 20, 4, 16, 12];

    public static int Flavours => Colors.Length;

    public static Product? Pending => Fridge.Read(Store.Text(Kind), KeyOf);

    /// <summary>Somebody stands before the counter.</summary>
    public static bool IsSomebodyWaiting
    {
        get => Store.Int("Order") == 1;
        set => Store.Set("Order", value ? 1 : 0);
    }

    /// <summary>A kitchen has made just what was ordered.</summary>
    public static bool IsServed
    {
        get => Store.Int("ProductSold") == 1;
        set => Store.Set("ProductSold", value ? 1 : 0);
    }

    /// <summary>A customer has already asked for something out of the fridge.</summary>
    public static bool KnowsFridge
    {
        get => Store.Int("IcecreamDialog2") == 1;
        set => Store.Set("IcecreamDialog2", value ? 1 : 0);
    }

    /// <summary>What the customer was served, until the shop has seen it eaten.</summary>
    public static Product? Sold => Fridge.Read(Store.Text("SoldObj"), key => $"Sold{key}");

    public static int ColorOf(int flavour) => Colors[flavour];

    /// <summary>Something new of a kind; nobody wants the same twice in a row.</summary>
    public static Product Draw(string kind) => kind switch
    {
        Product.Cake => Cake(shape: Deck.Draw("Order.shape", 4), flavour: Deck.Draw("Order.flavour", Flavours)),
        Product.Icecream => new Product(kind, Deck.Draw("Order.scoop1", 10), Deck.Draw("Order.scoop2", 10), Chance.Range(0, 8), Chance.Range(0, 12), Chance.Range(0, 8)),
        _ => new Product(kind, Deck.Draw("Order.glass", 6), Chance.Range(0, 6), Chance.Range(0, 24), Chance.Range(0, 12), 0),
    };

    /// <summary>A pending order is never replaced.</summary>
    public static void Place(Product order)
    {
        if (Pending is null)
        {
            Fridge.Write(order, KeyOf);
            Store.Set(Kind, order.Kind);
        }
    }

    /// <summary>
    /// A kitchen has finished: what was ordered goes to the customer, all else into the fridge. The first order ever served
    /// goes there as well, so that the shop can show how one sells from it.
    /// </summary>
    /// <param name="made">The product.</param>
    /// <param name="isComplete">Whether every decoration was chosen.</param>
    public static Delivery Deliver(Product made, bool isComplete)
    {
        var isWanted = isComplete && Pending?.LooksLike(made) == true;
        if (isWanted)
        {
            IsServed = true;
            Fridge.Write(made, key => $"Sold{key}");
            Store.Set("SoldObj", made.Kind);
            Store.Set(Kind, "");
            if (KnowsFridge)
            {
                return Delivery.Served;
            }
        }
        return Fridge.Put(made) ? isWanted ? Delivery.ServedAndStored : Delivery.Stored : Delivery.FridgeFull;
    }

    private static Product Cake(int shape, int flavour) =>
        new(Product.Cake, flavour, shape, Colors[flavour], Chance.Range(0, 6), Chance.Range(0, 8), Chance.Range(0, 8));

    private static string KeyOf(string key) => $"Cust{char.ToUpperInvariant(key[0])}{key[1..]}";
}

public enum Delivery
{
    Served,
    ServedAndStored,
    Stored,

    /// <summary>There was no room for it.</summary>
    FridgeFull,
}
