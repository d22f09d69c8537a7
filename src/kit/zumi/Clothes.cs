namespace Velundra.Kit;

/// <summary>Zumi's clothes as the store knows them: by name, by their places in the shop, and some by the ids under which they are given as gifts.</summary>
public static class Clothes
{
    /// <summary>The place in the shop of what he wears.</summary>
    public const string Selected = "SelectedShirt";

    /// <summary>Every digit is the id of a gift that the child has.</summary>
    public const string Collected = "ShirtsCollected";

    /// <summary>The gifts whose clothes a wardrobe has already brought out. The wardrobes write it differently and read both ways.</summary>
    public const string Processed = "ShirtsCollected_Processed";

    /// <summary>What costs more is never a gift.</summary>
    private const int DearestGift = 69;

    private static readonly OutfitType[] ByShopIndex =
    [
        OutfitType.Swim, OutfitType.Orange, OutfitType.Police, OutfitType.Blue, OutfitType.Swim2, OutfitType.Violet,
        OutfitType.Dojo, OutfitType.Dojo2, OutfitType.Green, OutfitType.Painter, OutfitType.cowboy, OutfitType.showman,
        OutfitType.Gentelman, OutfitType.Sleep, OutfitType.Chef, OutfitType.SpaceMan, OutfitType.Sport, OutfitType.Firefighter,
        OutfitType.Shepherd, OutfitType.Chador, OutfitType.Hero, OutfitType.Dino, OutfitType.Singer,
    ];

    /// <summary>The shop's index for each gift.</summary>
    private static readonly int[] Gifts = [4, 0, 2, 14, 13, 16, 7, 6, 5, 15];

    /// <summary>What hangs at that place of the shop; nowhere is what Zumi wears by himself.</summary>
    public static OutfitType InShop(int index) => ByShopIndex.ElementAtOrDefault(index);

    /// <summary>Its place in the shop; -1 is none.</summary>
    public static int ShopIndex(OutfitType outfit) => Array.IndexOf(ByShopIndex, outfit);

    public static OutfitType OfGift(int id) => InShop(ShopIndexOfGift(id));

    /// <summary>Its place in the shop; -1 is none.</summary>
    public static int ShopIndexOfGift(int id) => id >= 0 && id < Gifts.Length ? Gifts[id] : -1;

    /// <summary>The outfit of that name, in small letters or large.</summary>
    public static OutfitType? Named(string name) =>
        Enum.TryParse(name, ignoreCase: true, out OutfitType outfit) && Enum.IsDefined(outfit) ? outfit : null;

    /// <summary>The gifts stored under a key, in their order.</summary>
    public static List<int> Ids(string key) => [.. Store.Text(key).Where(char.IsAsciiDigit).Select(digit => digit - '0')];

    /// <summary>Where the store says that what hangs at that place of the shop is the child's, and that it was paid for.</summary>
    public static string UnlockedKey(int shopIndex) => $"ShopUnlocked_{shopIndex}";

    public static string BoughtKey(int shopIndex) => $"ShopCoinPurchased_{shopIndex}";

    /// <summary>First the clothes, then the stars: whoever is cut off in between has both, and never neither.</summary>
    public static void Purchase(int shopIndex, int cost)
    {
        Store.Set(UnlockedKey(shopIndex), 1);
        Store.Set(BoughtKey(shopIndex), 1);
        if (cost <= DearestGift)
        {
            Buy(shopIndex);
        }
        Store.Set(ReturnProtocol.Coins, Math.Max(0, Store.Int(ReturnProtocol.Coins) - cost));
    }

    /// <summary>No box brings it again. Only some of the clothes are ever given.</summary>
    public static void Collect(int shopIndex) => Note(Collected, shopIndex);

    /// <summary>What was bought is no gift any more, and no wardrobe brings it out as one.</summary>
    public static void Buy(int shopIndex)
    {
        Collect(shopIndex);
        Note(Processed, shopIndex);
    }

    private static void Note(string key, int shopIndex)
    {
        var id = Array.IndexOf(Gifts, shopIndex);
        if (id >= 0 && !Ids(key).Contains(id))
        {
            Store.Set(key, $"{Store.Text(key)}{id}");
        }
    }
}
