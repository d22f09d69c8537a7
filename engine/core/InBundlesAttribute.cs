namespace Velundra.Engine;

/// <summary>
/// A downloaded scene can have this component, and call it. Whatever the engine and the app offer is closed to such scenes
/// without it; a game's own classes are open to them unless they say <see cref="NotInBundlesAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InBundlesAttribute : Attribute;
