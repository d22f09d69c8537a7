namespace Velundra.Engine;

/// <summary>How two colliders touch, as the one that is being told sees it.</summary>
/// <param name="Normal">Away from the other one.</param>
/// <param name="Speed">At which they met; what is moved by hand has none.</param>
public readonly record struct Contact(Collider Own, Collider Other, Vector2 Point, Vector2 Normal, float Speed)
{
    /// <summary>Good while a contact callback runs.</summary>
    public static Contact Now { get; internal set; }

    internal Contact FromOtherSide => new(Other, Own, Point, -Normal, Speed);
}
