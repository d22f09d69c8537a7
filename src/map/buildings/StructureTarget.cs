namespace Velundra.Map;

public enum StructureType
{
    None,
    Home,
    Police,
    IceCream,
    Library,
    Photo,
    Gym,
    Cinema,
}

/// <summary>A house of the town that tasks and the way there can name.</summary>
public sealed class StructureTarget : Component
{
    public StructureType structureType;
    public string locationId = "";

    /// <summary>What stands for it wherever the child is sent there.</summary>
    public Picture? picture;

    public string LocationId => locationId;

    protected override void OnEnable() => TaskGuidanceManager.RegisterTarget(this);

    protected override void OnDisable() => TaskGuidanceManager.UnregisterTarget(this);
}
