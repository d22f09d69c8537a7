namespace Velundra.Kit;

/// <summary>What Zumi can wear. The names are stored, and are those of the drawn outfits.</summary>
public enum OutfitType
{
    Default,
    Nude,
    SpaceMan,
    Police,
    Dojo,
    Chef,
    Swim,
    cowboy,
    showman,
    Gentelman,
    Sport,
    Painter,
    Sleep,
    Swim2,
    Orange,
    Blue,
    Violet,
    Green,
    Dojo2,
    Firefighter,
    Shepherd,
    Chador,
    Hero,
    Dino,
    Singer,
}
