namespace Velundra.Engine;

/// <summary>A stick with round ends, standing or lying as its size says: good for figures that walk.</summary>
[InBundles]
public sealed class CapsuleCollider : Collider
{
    public Vector2 Size
    {
        get;
        set => Change(ref field, value);
    } = new(1, 2);

    internal override Form[] Build(SKRect picture)
    {
        var radius = Math.Min(Size.X, Size.Y) / 2;
        var end = Size / 2 - new Vector2(radius);
        if (radius <= 0)
        {
            return [];
        }
        return end == Vector2.Zero ? [new Form([Offset], radius)] : [new Form([Offset - end, Offset + end], radius)];
    }

    internal override float RadiusScale(float across, float up) => Size.Y > Size.X ? across : up;
}
