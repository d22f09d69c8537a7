namespace Velundra.Engine;

/// <summary>Some triangles of a mesh, drawn with one picture or none.</summary>
public sealed class MeshPart
{
    /// <summary>Three numbers of vertices for each triangle.</summary>
    public int[] Triangles { get; set; } = [];

    public Picture? Picture { get; set; }

    public Color Tint { get; set; } = new(1, 1, 1);

    /// <summary>Beyond its edge the picture begins again; else its edge goes on.</summary>
    public bool Repeats { get; set; } = true;

    /// <summary>Moves the picture, in its own sizes.</summary>
    public Vector2 Offset { get; set; }

    internal TriangleSheet Sheet { get; } = new();
}

/// <summary>
/// Free triangles with pictures on them: roads, water, ground. Fill the arrays and parts, and call <see cref="Changed"/>
/// whenever something in them is new.
/// </summary>
[InBundles]
public sealed class MeshRenderer : Renderer
{
    private bool hasChanged = true;

    [NotInScene]
    public Vector2[] Vertices { get; set; } = [];

    /// <summary>For each vertex its place in the picture: 0 0 is the lower left, 1 1 the upper right.</summary>
    [NotInScene]
    public Vector2[] Uvs { get; set; } = [];

    /// <summary>For each vertex, or none for white.</summary>
    [NotInScene]
    public Color[] Colors { get; set; } = [];

    [NotInScene]
    public List<MeshPart> Parts { get; set; } = [];

    protected internal override SKRect? Bounds => Vertices.Length == 0 ? SKRect.Empty : Engine.Bounds.Around(Vertices).ToRect();

    protected internal override int? Look
    {
        get
        {
            var look = Changes;
            foreach (var part in Parts)
            {
                look = HashCode.Combine(look, part.Picture?.Look, part.Tint, part.Repeats);
            }
            return look;
        }
    }

    public void Changed()
    {
        hasChanged = true;
        Changes++;
    }

    public override void Draw(Painter painter)
    {
        if (FittedPictures.Shown?.DrawShape(painter, this) == true)
        {
            return;
        }
        foreach (var part in Parts)
        {
            if (hasChanged)
            {
                Build(part);
            }
            part.Sheet.Draw(painter, part.Picture, part.Repeats, part.Tint);
        }
        hasChanged = false;
    }

    protected internal override void OnDestroy()
    {
        foreach (var part in Parts)
        {
            part.Sheet.Free();
        }
    }

    private void Build(MeshPart part)
    {
        part.Sheet.Clear();
        var size = new Vector2(part.Picture?.Width ?? 0, part.Picture?.Height ?? 0);
        for (var i = 0; i < Vertices.Length; i++)
        {
            var uv = (i < Uvs.Length ? Uvs[i] : default) + part.Offset;
            part.Sheet.Add(Vertices[i], new Vector2(uv.X, 1 - uv.Y) * size, i < Colors.Length ? Colors[i] : new Color(1, 1, 1));
        }
        for (var i = 0; i + 2 < part.Triangles.Length; i += 3)
        {
            part.Sheet.Triangle(part.Triangles[i], part.Triangles[i + 1], part.Triangles[i + 2]);
        }
    }
}
