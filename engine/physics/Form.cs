namespace Velundra.Engine;

/// <summary>
/// The one form that all colliders are made of: a point, a line or a convex polygon (counter-clockwise), with a
/// radius around it. It is described in its object's space and placed in the world whenever the object has moved.
/// </summary>
internal sealed class Form
{
    private readonly Vector2[] own;
    private readonly float ownRadius;

    public Form(Vector2[] points, float radius)
    {
        (own, ownRadius) = (points, radius);
        Points = new Vector2[points.Length];
        Normals = new Vector2[points.Length switch { 1 => 0, 2 => 4, _ => points.Length }];
        Place(Matrix3x2.Identity, 1);
    }

    public Vector2[] Points { get; }

    /// <summary>The ways out: across every edge; of a line also beyond its ends.</summary>
    public Vector2[] Normals { get; }

    public float Radius { get; private set; }

    public Bounds Bounds { get; private set; }

    public void Place(in Matrix3x2 world, float radiusScale)
    {
        Radius = ownRadius * radiusScale;
        var isMirrored = world.GetDeterminant() < 0;
        for (var i = 0; i < own.Length; i++)
        {
            Points[i] = Vector2.Transform(own[isMirrored ? own.Length - 1 - i : i], world);
        }
        Bounds = Bounds.Around(Points).Grown(Radius);
        FindNormals();
    }

    private void FindNormals()
    {
        if (Points.Length == 2)
        {
            var along = Unit(Points[1] - Points[0]);
            var across = new Vector2(along.Y, -along.X);
            (Normals[0], Normals[1], Normals[2], Normals[3]) = (across, -across, along, -along);
            return;
        }
        for (var i = 0; i < Normals.Length; i++)
        {
            var edge = Unit(Points[(i + 1) % Points.Length] - Points[i]);
            Normals[i] = new Vector2(edge.Y, -edge.X);
        }
    }

    private static Vector2 Unit(Vector2 way)
    {
        var length = way.Length();
        return length > 1e-7f ? way / length : Vector2.Zero;
    }
}
