/*
 * Builds a disc of twelve sectors and lets the seen pictures wander across it, mirrored from
 * sector to sector. Open lays out the mesh once; after that each frame turns the disc and works
 * out anew which spot of its picture every vertex shows. Both rely on the same vertex order: per
 * sector the middle, then Fine + 1 points on the rim.
 */
namespace Velundra.Games.Science.Microscope;

/// <summary>What the child has seen turns on the dome, mirrored twelve times; a touch whirls it.</summary>
public sealed class Kaleidoscope : Component
{
    private const int Sectors = 12, Fine = 3;

    public float radius = 3.05f;

    private double time;
    private float speed = 0.5f;

    private MeshRenderer Mesh => Need<MeshRenderer>();

    public void Open(IReadOnlyList<string> seen)
    {
        Object.ActiveSelf = true;
        var (vertices, parts) = (new List<Vector2>(), seen.Select(thing => (Picture: Content.Picture($"microscope/seen-{thing}"), Triangles: new List<int>())).ToList());
        for (var sector = 0; sector < Sectors; sector++)
        {
            var middle = vertices.Count;
            vertices.Add(Vector2.Zero);
            for (var i = 0; i <= Fine; i++)
            {
                var angle = (sector + (float)i / Fine) * MathF.Tau / Sectors;
                vertices.Add(radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
                if (i > 0)
                {
                    // Two neighbouring sectors share a picture: with three, sectors 0 and 1 take
                    // the first, 6 and 7 the first again. An empty list would divide by zero here.
                    parts[sector / 2 % parts.Count].Triangles.AddRange([middle, middle + i, middle + i + 1]);
                }
            }
        }
        Mesh.Vertices = [.. vertices];
        Mesh.Parts = parts.ConvertAll(part => new MeshPart { Picture = part.Picture, Triangles = [.. part.Triangles] });
        Object.ScaleTo(1, 0.7f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    protected override void OnPress(Touch touch) => speed = 2.6f;

    protected override void OnFrame()
    {
        // A touch's whirl dies down towards 0.5; the cap at 1 keeps a long frame from
        // overshooting.
        speed += (0.5f - speed) * Math.Min(1, Clock.Delta);
        time += speed * Clock.Delta;
        Object.LocalAngle = (float)(time * 14 % 360);
        var uvs = new Vector2[Mesh.Vertices.Length];
        var middle = new Vector2(0.5f + 0.16f * (float)Math.Cos(time), 0.5f + 0.16f * (float)Math.Sin(time * 1.3f));
        for (var i = 0; i < uvs.Length; i++)
        {
            // Five vertices per sector: index 7 is sector 1, place 1; place -1 is the middle.
            var (sector, place) = (i / (Fine + 2), i % (Fine + 2) - 1);
            // Every second sector is the mirror image of the one before.
            var share = sector % 2 == 0 ? (float)place / Fine : 1 - (float)place / Fine;
            var angle = share * MathF.Tau / Sectors + (float)(time * 0.7 % MathF.Tau);
            // The middle strays at most 0.16 from 0.5, so with 0.33 added the coordinates stay
            // within 0.01 and 0.99.
            uvs[i] = middle + (place < 0 ? 0 : 0.33f) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }
        Mesh.Uvs = uvs;
        Mesh.Changed();
    }
}
