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

    /// <summary>What no kitchen can make would be asked for for ever: it counts as none.</summary>
    public static Product? Pending => Fridge.Read(Store.Text(Kind), KeyOf) is { CanBeMade: true } order ? order : null;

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

    /// <summary>Something new of a kind; nothing is wanted again before all has been.</summary>
    public static Product Draw(string kind)
    {
        int Any(int value) => Product.Any(kind, value);
        switch (kind)
        {
            case Product.Cake:
                var flavour = Any(0);
                return new Product(kind, flavour, Any(1), Colors[flavour], Any(3), Any(4), Any(5));
            case Product.Icecream:
                return new Product(kind, Any(0), Any(1), Any(2), Any(3), Any(4));
            default:
                return new Product(kind, Any(0), Any(1), Any(2), Any(3), 0);
        }
    }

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
    public static Delivery CheckOrder(Product made, bool isComplete)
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
        // Where there is no room for it, the customer takes it along at once.
        return Fridge.Create(made) ? isWanted ? Delivery.ServedAndStored : Delivery.Stored : isWanted ? Delivery.Served : Delivery.FridgeFull;
    }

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
