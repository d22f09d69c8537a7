namespace Velundra.Wardrobe;

/// <summary>One of the clothes on the rail.</summary>
public sealed class ItemProw
{
    /// <summary>Another name under which it may be stored.</summary>
    public string itemName = "";
    public SceneObject? item;
    public OutfitType outfitType;

    /// <summary>Always the child's, whatever it costs.</summary>
    public bool key;

    /// <summary>In stars.</summary>
    public int cost;

    /// <summary>Its place in the shop, under which it is stored; its place in the list if the scene says nothing.</summary>
    public int stableIndex = -1;
    public Button? btn;

    /// <summary>The price tag, and the number on it.</summary>
    public SceneObject? keyStarObj;
    public Label? keyStarText;

    /// <summary>What Zumi says in it; without, he says something that fits all.</summary>
    public SoundClip? words;

    public bool IsCalled(string name) =>
        new[] { item?.Name, itemName, outfitType.ToString() }.Contains(name, StringComparer.OrdinalIgnoreCase);
}
