namespace Velundra.Games.Cooking.Common.Products;

/// <summary>The shop's fridge: six finished products that stay as they were made until somebody buys them.</summary>
public static class Fridge
{
    public const int Slots = 6;

    private const string Occupied = "fridgeObj";

    private static readonly Dictionary<string, string[]> Keys = new()
    {
        [Product.Cake] = ["cakeType", "cakeShape", "cakeColor", "cakeFirstLayer", "cakeSecondLayer", "cakeThirdLayer"],
        [Product.Icecream] = ["IcecreamScope1", "IcecreamScope2", "IcecreamLayer1", "IcecreamLayer2", "IcecreamLayer3"],
        [Product.Juice] = ["JuiceGlass", "JuiceFruit", "JuiceStraw", "JuiceUmb", "JuiceColor"],
    };

    public static IReadOnlyList<int> Filled => [.. Enumerable.Range(0, Slots).Where(slot => !IsFree(slot))];

    public static bool IsFull => Filled.Count == Slots;

    public static Product? At(int slot) => Read(Store.Text($"{Occupied}{slot}"), key => $"{key}{slot}");

    /// <summary>Into the first free place. False where there is none.</summary>
    public static bool Create(Product product)
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            if (IsFree(slot))
            {
                // Its kind comes last: until then the place counts as free.
                Write(product, key => $"{key}{slot}");
                Store.Set($"{Occupied}{slot}", product.Kind);
                return true;
            }
        }
        return false;
    }

    public static void DeleteProduct(int slot)
    {
        var kind = Store.Text($"{Occupied}{slot}");
        Store.Delete($"{Occupied}{slot}");
        foreach (var key in Keys.GetValueOrDefault(kind, []))
        {
            Store.Delete($"{key}{slot}");
        }
    }

    /// <summary>Also where something lies that nobody here can make: a customer who asked for it would wait for ever.</summary>
    private static bool IsFree(int slot) => !Keys.ContainsKey(Store.Text($"{Occupied}{slot}"));

    internal static Product? Read(string kind, Func<string, string> name) =>
        Keys.TryGetValue(kind, out var keys) ? new Product(kind, [.. keys.Select(key => Store.Int(name(key)))]) : null;

    internal static void Write(Product product, Func<string, string> name)
    {
        foreach (var (key, value) in Keys[product.Kind].Zip(product.Values))
        {
            Store.Set(name(key), value);
        }
    }
}
