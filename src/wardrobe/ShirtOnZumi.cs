namespace Velundra.Wardrobe;

/// <summary>While it is there, Zumi wears it, here and everywhere.</summary>
public sealed class ShirtOnZumi : Component
{
    public CharacterOutfitSwapper zumi = null!;
    public OutfitType outfit;

    protected override void OnEnable()
    {
        zumi.ApplyOutfit(outfit);
        CharacterOutfitSwapper.Chosen = outfit;
    }

    protected override void OnDisable()
    {
        // Another one may be on already.
        if (zumi.Exists() && zumi.CurrentOutfit == outfit && CharacterOutfitSwapper.Chosen != outfit)
        {
            zumi.ApplyOutfit(CharacterOutfitSwapper.Chosen);
        }
    }
}
