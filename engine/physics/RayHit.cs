namespace Velundra.Engine;

/// <param name="Normal">Out of the collider that was hit.</param>
public readonly record struct RayHit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);
