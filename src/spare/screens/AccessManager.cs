namespace Velundra.Spare;

/// <summary>Marks an object.</summary>
public sealed class AccessManager : Component;
