/*
 * Builds a single point with a radius, centred on the picture only while the size comes from there
 * too.
 */
namespace Velundra.Engine;

/// <summary>Round; without a radius it covers its object's picture.</summary>
[InBundles]
public sealed class CircleCollider : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    }

    protected override bool TakesPicture => Radius <= 0;

    internal override Form[] Build(SKRect picture)
    {
        // The longer side counts: a picture of 4 by 2 gives 2.
        var radius = TakesPicture ? Math.Max(picture.Width, picture.Height) / 2 : Radius;
        return radius > 0 ? [new Form([Offset + new Vector2(picture.MidX, picture.MidY)], radius)] : [];
    }

    /// <summary>
    /// The larger scale wins, so it stays round: 3 by 1 triples the radius.
    /// </summary>
    internal override float RadiusScale(float across, float up) => Math.Max(across, up);
}
