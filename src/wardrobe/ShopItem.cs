namespace Velundra.Wardrobe;

/// <summary>One of the clothes in the shop. Its place in the list is its number in the store.</summary>
public sealed class ShopItem
{
    public string itemName = "";

    /// <summary>Its tile on the rope; the rest is found below it.</summary>
    public SceneObject? item;

    /// <summary>It costs stars; all else is there for everybody.</summary>
    public bool key;
    public int cost;

    /// <summary>What Zumi says when he tries it on.</summary>
    public SoundClip? words;

    [NotInScene]
    public Button? btn { get; set; }

    /// <summary>Marks of what isn't the child's yet: beside the clothes, and on them.</summary>
    [NotInScene]
    public SceneObject? keyObj { get; set; }

    [NotInScene]
    public SceneObject? clothesKeyObj { get; set; }

    [NotInScene]
    public Label? statusText { get; set; }

    /// <summary>Grows and shrinks when the stars are enough.</summary>
    [NotInScene]
    public SceneObject? textRoot { get; set; }

    /// <summary>Turns behind what is new or can be bought.</summary>
    [NotInScene]
    public SceneObject? peObj { get; set; }

    internal bool IsThere { get; private set; }

    /// <summary>Its number in the store, and where that says that it is the child's.</summary>
    internal int Index { get; private set; }

    internal string UnlockedKey { get; private set; } = "";

    internal bool IsUnlocked
    {
        get => Store.Int(UnlockedKey) == 1;
        set => Store.Set(UnlockedKey, value ? 1 : 0);
    }

    /// <summary>What its tile says now; nothing before the first time.</summary>
    internal bool? LooksUnlocked { get; set; }

    internal void FindParts(int index)
    {
        Index = index;
        UnlockedKey = Clothes.UnlockedKey(index);
        IsThere = item.Exists();
        btn = item?.Child("Btn")?.Get<Button>();
        keyObj = item?.Child("key");
        clothesKeyObj = item?.Child("clothes/key");
        statusText = item?.GetBelow<Label>(inactive: true).FirstOrDefault();
        textRoot = item?.Child("text");
        peObj = item?.Child("Pe");
    }
}
