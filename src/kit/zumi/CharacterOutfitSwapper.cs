namespace Velundra.Kit;

/// <summary>
/// Dresses Zumi. He comes in what the child chose for him, unless his scene dresses him; a game that needs him as a
/// cook or a policeman calls <see cref="ApplyOutfit"/> when it starts.
/// </summary>
public sealed class CharacterOutfitSwapper : Component
{
    private const string SavedOutfit = "Selected_Character_Outfit";

    private OutfitType lastOutfit;

    /// <summary>Sprites whose pictures change with the outfit; the puppet's own clothes need no mention.</summary>
    public List<SpriteRenderer> targetMaterials = [];

    /// <summary>Of each outfit, only the first entry counts.</summary>
    public List<OutfitData> outfits = [];

    /// <summary>There only while he wears what is his own.</summary>
    public List<SceneObject> defaultExtraObjects = [];

    public OutfitType currentOutfit;

    /// <summary>What the child chose to see Zumi in, everywhere.</summary>
    public static OutfitType Chosen
    {
        get => Saved ?? OutfitType.Default;
        set
        {
            Store.Set(SavedOutfit, value.ToString());
            Store.Set(Clothes.Selected, Clothes.ShopIndex(value));
        }
    }

    /// <summary>Nothing until something was chosen.</summary>
    public static OutfitType? Saved => Clothes.Named(Store.Text(SavedOutfit));

    public OutfitType CurrentOutfit => currentOutfit;

    public void ApplyOutfit(OutfitType outfitType)
    {
        (currentOutfit, lastOutfit) = (outfitType, outfitType);
        Get<Puppet>()?.Outfit = outfitType == OutfitType.Default ? "" : outfitType.ToString();
        var active = outfits.Find(data => data.outfitType == outfitType);
        var fallback = outfits.Find(data => data.outfitType == OutfitType.Default);
        if (active is null && fallback is null)
        {
            return;
        }
        UpdateVisualObjectsVisibility(active, isDefaultActive: outfitType == OutfitType.Default);
        foreach (var material in targetMaterials.Where(material => material.Exists()))
        {
            var name = material.Object.Name;
            // What no outfit has a picture for stays as it is.
            material.Picture = OutfitTextures.FindStrictMatchingTexture(name, active?.textures)
                ?? OutfitTextures.FindStrictMatchingTexture(name, fallback?.textures)
                ?? material.Picture;
        }
    }

    /// <summary>Lists every sprite of the figure once.</summary>
    public void AutoCollectMaterials()
    {
        targetMaterials.Clear();
        targetMaterials.AddRange(Object.GetBelow<SpriteRenderer>(inactive: true));
    }

    protected override void OnCreate()
    {
        lastOutfit = currentOutfit;
        if (lastOutfit == OutfitType.Default && Get<Puppet>() is { Outfit: "" } && Chosen != OutfitType.Default)
        {
            ApplyOutfit(Chosen);
        }
    }

    private void UpdateVisualObjectsVisibility(OutfitData? active, bool isDefaultActive)
    {
        var keep = active is null ? [] : Things(active).ToHashSet();
        foreach (var thing in outfits.SelectMany(Things).Distinct())
        {
            thing.ActiveSelf = keep.Contains(thing);
        }
        foreach (var thing in defaultExtraObjects.Where(thing => thing.Exists()))
        {
            thing.ActiveSelf = isDefaultActive;
        }
    }

    private static IEnumerable<SceneObject> Things(OutfitData data) =>
        data.accessoryObjects.Prepend(data.hatObject).Where(thing => thing.Exists()).Select(thing => thing!);
}
