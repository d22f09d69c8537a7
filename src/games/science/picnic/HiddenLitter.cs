namespace Velundra.Games.Science.Picnic;

/// <summary>Lies in the tall grass until the mower comes; after the meal it is to be sorted.</summary>
public sealed class HiddenLitter : Component;
