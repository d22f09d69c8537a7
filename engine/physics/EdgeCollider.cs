namespace Velundra.Engine;

/// <summary>A line of any length: ground, walls, the rim of a bowl. It has no inside.</summary>
[InBundles]
public sealed class EdgeCollider : Collider
{
    /// <summary>Set it anew to change it.</summary>
    public Vector2[] Points
    {
        get;
        set => Change(ref field, value);
    } = [];

    public float EdgeRadius
    {
        get;
        set => Change(ref field, value);
    }

    internal override Form[] Build(SKRect picture)
    {
        var parts = new Form[Math.Max(Points.Length - 1, 0)];
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = new Form([Points[i] + Offset, Points[i + 1] + Offset], EdgeRadius);
        }
        return parts;
    }
}
