namespace Velundra.Games.Science.OceanAnimals;

/// <summary>
/// An animal that swims in its own way: its picture bends, and it goes its own small way about its place. In the dark it is
/// only a shade; light near it, of a finger or of Zumi, lets it flare up in its own colour.
/// </summary>
public sealed class SeaAnimal : Component
{
    private const int Columns = 10, Rows = 6;

    /// <summary>How far light reaches.</summary>
    private const float Reach = 2.9f;

    /// <summary>How slowly it drifts in its sleep.</summary>
    private const float Dozing = 0.25f;
    private static readonly Color Shade = new(0.3f, 0.42f, 0.74f);

    public SpriteRenderer halo = null!;

    /// <summary>In the dark not even its shade can be seen.</summary>
    public bool hides;

    private readonly List<Vector2> still = [];
    private MeshRenderer mesh = null!;
    private MeshPart part = null!;
    private Vector2 home;
    private Vector2 size;
    private double time;
    private float lit;
    private float puffed;

    [NotInScene]
    public SeaKind Kind { get; private set; } = null!;

    /// <summary>It stays where others put it.</summary>
    [NotInScene]
    public bool IsLed { get; set; }

    /// <summary>No light wakes it before its turn.</summary>
    [NotInScene]
    public bool Sleeps { get; set; }

    /// <summary>It shines by itself.</summary>
    [NotInScene]
    public bool IsAwake { get; set; }

    /// <summary>Who hides is there only in the light.</summary>
    public bool IsSeen => !hides || lit > 0.2f;

    /// <param name="kind">Who it is.</param>
    /// <param name="widest">In units; larger ones are shown smaller.</param>
    public void Be(SeaKind kind, float widest = 5)
    {
        Kind = kind;
        Object.Name = kind.Name;
        home = LocalPosition;
        time = Chance.Range(0, 9f);
        mesh = Need<MeshRenderer>();
        var picture = kind.Picture;
        size = new Vector2(picture.Width, picture.Height) / Screen.PixelsPerUnit;
        size *= Math.Min(1, widest / size.X);
        var (uvs, triangles) = (new List<Vector2>(), new List<int>());
        for (var i = 0; i < (Columns + 1) * (Rows + 1); i++)
        {
            var (x, y) = (i % (Columns + 1), i / (Columns + 1));
            uvs.Add(new Vector2((float)x / Columns, (float)y / Rows));
            still.Add((uvs[i] - new Vector2(0.5f)) * size);
            if (x < Columns && y < Rows)
            {
                triangles.AddRange([i, i + 1, i + Columns + 1, i + 1, i + Columns + 2, i + Columns + 1]);
            }
        }
        part = new MeshPart { Picture = picture, Triangles = [.. triangles], Repeats = false };
        (mesh.Vertices, mesh.Uvs, mesh.Parts) = ([.. still], [.. uvs], [part]);
        halo.Object.LocalScale = new Vector2(Math.Max(size.X, size.Y) / 2.3f);
        Shine();
    }

    /// <summary>Touched, it starts: one swells to a ball, the others dart.</summary>
    public void Startle()
    {
        puffed = 1;
        lit = 1;
    }

    /// <summary>In this frame it comes a little nearer to somebody, and makes its home there.</summary>
    public void SwimTo(Vector2 place, float speed)
    {
        var way = place - Position;
        if (!IsLed && way.Length() > 0.1f)
        {
            var step = Vector2.Normalize(way) * speed * Clock.Delta;
            Position += step;
            home += step;
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (Sleeps && !IsAwake)
        {
            Object.Hop(0.05f);
        }
        else
        {
            Startle();
        }
    }

    protected override void OnFrame()
    {
        if (Kind is null || MathF.Abs(Position.Y - Camera.Main.Position.Y) > Camera.Main.HalfHeightSeen + 3)
        {
            return;
        }
        puffed = Math.Max(0, puffed - Clock.Delta * 0.8f);
        time += Clock.Delta * (Sleeps && !IsAwake ? Dozing : 1 + (Kind.Way == SeaWay.Boat ? 0 : 2 * puffed));
        if (!IsLed)
        {
            Wander();
        }
        for (var i = 0; i < still.Count; i++)
        {
            mesh.Vertices[i] = still[i] + Bend(mesh.Uvs[i].X, mesh.Uvs[i].Y) * size;
        }
        var wanted = IsAwake || (!Sleeps && Light.IsNear(Position, Reach)) ? 1 : 0;
        lit += (wanted - lit) * Math.Min(1, Clock.Delta * (wanted > lit ? 6 : 0.9f));
        Shine();
        mesh.Changed();
    }

    private void Shine()
    {
        part.Tint = new Color(Mix(Shade.Red), Mix(Shade.Green), Mix(Shade.Blue), hides ? 0.05f + 0.95f * lit : 1);
        halo.Tint = Kind.Light.WithAlpha(0.75f * lit);
    }

    private float Mix(float dark) => dark + (1 - dark) * lit;

    /// <summary>Each way has its own pace and reach, to and fro about its home.</summary>
    private void Wander()
    {
        var (pace, reach) = Kind.Way switch
        {
            SeaWay.Waves => (0.9f, new Vector2(1.1f, 0.55f)),
            SeaWay.Wings => (0.55f, new Vector2(0.8f, 0.25f)),
            SeaWay.Lazy => (0.3f, new Vector2(0.6f, 0.12f)),
            SeaWay.Tail => (0.28f, new Vector2(0.7f, 0.1f)),
            SeaWay.Arms => (0.8f, new Vector2(0.15f, 0.5f)),
            SeaWay.Skirt => (0.5f, new Vector2(0.5f, 0.1f)),
            SeaWay.Waggle => (1.7f, new Vector2(0.6f, 0.2f)),
            SeaWay.Upright => (0.4f, new Vector2(0.25f, 0.2f)),
            SeaWay.Cloth => (0.6f, new Vector2(0.9f, 0.2f)),
            SeaWay.Boat => (0.5f, new Vector2(0.35f, 0.15f)),
            SeaWay.Roll => (1, new Vector2(0.9f, 0.35f)),
            SeaWay.Long => (0.35f, new Vector2(0.7f, 0.06f)),
            SeaWay.Strokes => (0.8f, new Vector2(0.7f, 0.12f)),
            _ => (1.1f, new Vector2(0.7f, 0.3f)),
        };
        LocalPosition = home + reach * new Vector2((float)Math.Sin(time * pace), (float)Math.Sin(time * pace * 2));
        // It turns round where its way does. Who is seen from the side shows its other side.
        var ahead = (float)Math.Cos(time * pace);
        var facing = MathF.Abs(ahead) < 0.16f ? ahead / 0.16f : MathF.Sign(ahead);
        var swelling = Kind.Way == SeaWay.Boat ? 0.85f + 0.4f * MathF.Sin(MathF.PI * Math.Min(1, puffed)) : 1;
        Object.LocalScale = new Vector2(Kind.Way is SeaWay.Arms or SeaWay.Upright ? 1 : MathF.CopySign(Math.Max(0.15f, MathF.Abs(facing)), facing), 1) * swelling;
        Object.LocalAngle = Kind.Way switch
        {
            SeaWay.Waves => 14 * (float)Math.Cos(time * pace * 2) * facing,
            SeaWay.Roll => 24 * (float)Math.Sin(time * pace * 1.5f),
            SeaWay.Upright => 5 * (float)Math.Sin(time),
            _ => 0,
        };
    }

    /// <summary>How far a point of the picture is moved, in shares of its size.</summary>
    /// <param name="along">From the tail, 0, to the head.</param>
    /// <param name="up">From below to above.</param>
    private Vector2 Bend(float along, float up)
    {
        var (tail, edge, down) = ((1 - along) * (1 - along), MathF.Abs(up - 0.5f) * 2, 1 - up);
        return Kind.Way switch
        {
            SeaWay.Waves => new Vector2(0, 0.26f * tail * (float)Math.Sin(time * 5 + along * 3)),
            SeaWay.Wings => new Vector2(-0.13f * edge * edge * (float)Math.Sin(time * 2.6f), (0.5f - up) * edge * 0.28f * (1 + (float)Math.Cos(time * 2.6f))),
            SeaWay.Lazy => new Vector2(0, 0.2f * tail * (float)Math.Sin(time * 1.7f + along * 2)),
            SeaWay.Tail => new Vector2(0.12f * tail * (float)Math.Sin(time * 2), 0.03f * (float)Math.Sin(time * 2 + along * 4)),
            SeaWay.Arms => new Vector2(0.09f * down * down * (float)Math.Sin(time * 2.6f + down * 5 + along * 3), 0.06f * down * (float)Math.Sin(time * 2.6f)),
            SeaWay.Skirt => new Vector2(0, 0.09f * edge * edge * (float)Math.Sin(time * 7 + along * 13)),
            SeaWay.Waggle => new Vector2(0.1f * (0.6f - along) * (float)Math.Sin(time * 10), 0.04f * (float)Math.Sin(time * 10 + along * 5)),
            SeaWay.Upright => new Vector2(along < 0.35f && edge < 0.4f ? 0.05f * (float)Math.Sin(time * 26) : 0.02f * (float)Math.Sin(time * 1.4f + up * 4), 0),
            SeaWay.Cloth => new Vector2(0, 0.11f * edge * (float)Math.Sin(time * 3.6f - along * 7)),
            SeaWay.Boat => new Vector2(0.1f * tail * tail * (float)Math.Sin(time * 13), 0),
            SeaWay.Roll => new Vector2(0.1f * tail * (float)Math.Sin(time * 6), 0.1f * tail * (float)Math.Sin(time * 3)),
            SeaWay.Long => new Vector2(0.06f * tail * (float)Math.Sin(time * 1.6f), 0.09f * tail * (float)Math.Sin(time * 1.6f + along * 4)),
            SeaWay.Strokes => new Vector2(0.14f * tail * (float)Math.Sin(time * 6), 0),
            _ => new Vector2(0.04f * (float)Math.Sin(time * 4 + up * 8), 0.08f * (float)Math.Sin(time * 3 + along * 7)),
        };
    }
}
