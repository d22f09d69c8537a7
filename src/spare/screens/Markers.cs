namespace Velundra.Spare;

/// <summary>Tells that a button has the look of the house. It does nothing.</summary>
public sealed class VelundraButton : Component;

/// <summary>Tells that a list has the look of the house. It does nothing.</summary>
public sealed class VelundryaPlusScroll : Component;
