namespace Velundra.Kit;

/// <summary>What a scene adds to an outfit: things that are there only while it is worn, and pictures for other figures.</summary>
public sealed class OutfitData
{
    public OutfitType outfitType;
    public SceneObject? hatObject;
    public List<SceneObject> accessoryObjects = [];

    /// <summary>Candidates for the swapper's <see cref="CharacterOutfitSwapper.targetMaterials"/>, chosen by their names.</summary>
    public List<Picture> textures = [];
}
