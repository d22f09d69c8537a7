namespace Velundra.Games.Science.Picnic;

/// <summary>Dishes of a kind, and where one of them goes.</summary>
public sealed class PlacementSection
{
    public string sectionName = "";
    public List<string> itemPool = [];
    public DropPlace finalTargetPoint = null!;
    public SoundClip? ask;
}
