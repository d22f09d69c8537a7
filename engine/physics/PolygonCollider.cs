using nkast.Aether.Physics2D.Common.Decomposition;
using Vertices = nkast.Aether.Physics2D.Common.Vertices;

namespace Velundra.Engine;

/// <summary>Any outline that doesn't cross itself, dents included.</summary>
[InBundles]
public sealed class PolygonCollider : Collider
{
    private const int MostCorners = 8;

    /// <summary>Set it anew to change it.</summary>
    public Vector2[] Points
    {
        get;
        set => Change(ref field, value);
    } = [];

    internal override Form[] Build(SKRect picture)
    {
        var outline = new Vertices(Points.Length);
        foreach (var point in Points)
        {
            outline.Add(new(point.X + Offset.X, point.Y + Offset.Y));
        }
        if (outline.Count < 3)
        {
            return [];
        }
        outline.ForceCounterClockWise();
        List<Vertices> parts = outline.Count <= MostCorners && outline.IsConvex()
            ? [outline]
            : Triangulate.ConvexPartition(outline, TriangulationAlgorithm.Earclip);
        return [.. parts.Where(part => part.Count >= 3).Select(ToForm)];
    }

    private static Form ToForm(Vertices part)
    {
        part.ForceCounterClockWise();
        return new Form([.. part.Select(point => new Vector2(point.X, point.Y))], 0);
    }
}
