namespace Velundra.Engine;

/// <summary>A form that can be touched and that notices other forms.</summary>
public abstract class Collider : Component
{
    public bool IsTrigger { get; set; }

    public Vector2 Offset { get; set; }

    public abstract bool Contains(Vector2 world);

    internal override void Enter() => Colliders.Add(this);

    internal override void Leave() => Colliders.Remove(this);
}
