namespace Velundra.Engine;

/// <summary>A downloaded scene can neither have this component nor call it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotInBundlesAttribute : Attribute;
