namespace Velundra.Games.Vehicles.Common;

/// <summary>A mesh of rows one above the other, each with one of a few pictures. Nothing is made anew when it changes.</summary>
public sealed class RowMesh
{
    private readonly MeshRenderer renderer;

    public RowMesh(MeshRenderer renderer, int rows, params Picture?[] pictures)
    {
        this.renderer = renderer;
        (renderer.Vertices, renderer.Uvs) = (new Vector2[rows * 4], new Vector2[rows * 4]);
        foreach (var picture in pictures)
        {
            renderer.Parts.Add(new MeshPart { Picture = picture, Triangles = new int[rows * 6] });
        }
    }

    public Picture? this[int part]
    {
        get => renderer.Parts[part].Picture;
        set => renderer.Parts[part].Picture = value;
    }

    public void Set(int row, int part, in Edge low, in Edge high)
    {
        var first = row * 4;
        Put(first, low);
        Put(first + 2, high);
        for (var i = 0; i < renderer.Parts.Count; i++)
        {
            // In the other pictures the row has no size.
            var corners = renderer.Parts[i].Triangles.AsSpan(row * 6, 6);
            corners.Fill(first);
            if (i == part)
            {
                (corners[1], corners[2], corners[3], corners[4], corners[5]) = (first + 2, first + 1, first + 1, first + 2, first + 3);
            }
        }
    }

    public void Show() => renderer.Changed();

    private void Put(int at, in Edge edge)
    {
        (renderer.Vertices[at], renderer.Vertices[at + 1]) = (new(-edge.Half, edge.Y), new(edge.Half, edge.Y));
        (renderer.Uvs[at], renderer.Uvs[at + 1]) = (new(edge.Left, edge.V), new(edge.Right, edge.V));
    }

    /// <param name="Y">Its height.</param>
    /// <param name="Half">Half its width.</param>
    /// <param name="Left">Which part of the picture lies there: from Left to Right across it, at V along it.</param>
    public readonly record struct Edge(float Y, float Half, float Left, float Right, float V);
}
