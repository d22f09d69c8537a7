namespace Velundra.Games.Art.Colouring;

/// <summary>A part of a painted page comes alive: it leans and comes back a few times, while its surroundings stay as they are.</summary>
public sealed class Nodding : Component
{
    private const int Cells = 14;

    private readonly List<Vector2> still = [];
    private MeshRenderer mesh = null!;
    private Vector2 nod;
    private float age;
    private float seconds;

    /// <param name="page">The whole page, as it is painted.</param>
    /// <param name="sheet">Its size, in pixels.</param>
    /// <param name="middle">Of what moves.</param>
    /// <param name="size">How much of the page is moved.</param>
    /// <param name="by">How far, and where to.</param>
    /// <param name="time">Seconds.</param>
    public void Begin(Picture page, Vector2 sheet, Vector2 middle, Vector2 size, Vector2 by, float time)
    {
        Object.ActiveSelf = true;
        (nod, seconds, age) = (by / Screen.PixelsPerUnit, time, 0);
        still.Clear();
        var uvs = new List<Vector2>();
        var triangles = new List<int>();
        for (var i = 0; i < (Cells + 1) * (Cells + 1); i++)
        {
            var (x, y) = (i % (Cells + 1), i / (Cells + 1));
            var place = middle + (new Vector2(x, y) / Cells - new Vector2(0.5f)) * size;
            still.Add((place - sheet / 2) / Screen.PixelsPerUnit);
            uvs.Add(place / sheet);
            if (x < Cells && y < Cells)
            {
                triangles.AddRange([i, i + 1, i + Cells + 1, i + 1, i + Cells + 2, i + Cells + 1]);
            }
        }
        (mesh.Vertices, mesh.Uvs) = ([.. still], [.. uvs]);
        mesh.Parts = [new MeshPart { Picture = page, Triangles = [.. triangles], Repeats = false }];
        mesh.Changed();
    }

    protected override void OnCreate() => mesh = Need<MeshRenderer>();

    protected override void OnFrame()
    {
        age += Clock.Delta;
        if (age >= seconds)
        {
            Object.ActiveSelf = false;
            return;
        }
        var far = MathF.Sin(age * 9) * MathF.Sin(MathF.PI * age / seconds);
        for (var i = 0; i < still.Count; i++)
        {
            var (across, up) = (i % (Cells + 1) / (float)Cells, i / (Cells + 1) / (float)Cells);
            // At its edge nothing moves, so that it never parts from the page.
            var share = MathF.Sin(MathF.PI * across) * MathF.Sin(MathF.PI * up);
            mesh.Vertices[i] = still[i] + nod * far * share;
        }
        mesh.Changed();
    }
}
