namespace Velundra.Engine;

/// <summary>A rectangle; without a size it covers its object's picture.</summary>
[InBundles]
public sealed class BoxCollider : Collider
{
    public Vector2 Size
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Lies around the size and rounds the corners.</summary>
    public float EdgeRadius
    {
        get;
        set => Change(ref field, value);
    }

    protected override bool TakesPicture => Size.X <= 0 || Size.Y <= 0;

    internal override Form[] Build(SKRect picture)
    {
        var size = TakesPicture ? new Vector2(picture.Width, picture.Height) : Size;
        if (size.X <= 0 || size.Y <= 0)
        {
            return [];
        }
        var (center, half) = (Offset + new Vector2(picture.MidX, picture.MidY), size / 2);
        var other = new Vector2(half.X, -half.Y);
        return [new Form([center - half, center + other, center + half, center - other], EdgeRadius)];
    }
}
