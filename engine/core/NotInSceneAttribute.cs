namespace Velundra.Engine;

/// <summary>This public member is running state: scene files can't set it and copies don't take it over.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotInSceneAttribute : Attribute;
