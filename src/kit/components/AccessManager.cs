namespace Velundra.Kit;

/// <summary>Marks an object.</summary>
public sealed class AccessManager : Component;
