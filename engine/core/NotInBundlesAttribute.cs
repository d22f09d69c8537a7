namespace Velundra.Engine;

/// <summary>Of a game's own classes: a downloaded scene can neither have this one nor call it, or can't set this member.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotInBundlesAttribute : Attribute;
