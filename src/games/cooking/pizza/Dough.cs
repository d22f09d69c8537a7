namespace Velundra.Games.Cooking.Pizza;

/// <summary>
/// A ball of dough that the child kneads and spreads. Under the first strokes it gives way and springs back; then every
/// stroke pushes its rim outwards where the finger goes, until it is flat and round, or nearly so: its form is the child's.
/// </summary>
public sealed class Dough : Component
{
    private const int Sectors = 40;

    /// <summary>Of a picture's width, what the dough's radius takes.</summary>
    private const float InPicture = 300 / 680f;

    /// <summary>Units of a finger's way that knead it.</summary>
    private const float Kneading = 4.4f;

    /// <summary>When so much of the way is done, the rest of it gives way, too.</summary>
    private const float Enough = 0.9f;

    /// <summary>The last ring lies beyond the edge, in the soft end of the picture.</summary>
    private static readonly float[] Rings = [0.5f, 0.84f, 1.03f];

    public Picture? lump;
    public Picture? sheet;

    /// <summary>Its radius as a ball, and spread.</summary>
    public float ball = 1.35f;
    public float full = 2.98f;

    /// <summary>The hollow under the finger.</summary>
    public SpriteRenderer? dent;
    public SceneObject? shadow;
    public ParticleSystem? flour;
    public SoundClip? sound;

    /// <summary>From its middle to where it is least spread: for the hint hand.</summary>
    public SceneObject? from;
    public SceneObject? to;

    private readonly float[] rim = new float[Sectors];
    private readonly float[] seen = new float[Sectors];
    private readonly float[] pace = new float[Sectors];
    private readonly Grip grip = new(Grip.AllFingers);
    private MeshRenderer mesh = null!;
    private double heardAt;

    /// <summary>From 0 to 1.</summary>
    [NotInScene]
    public float Kneaded { get; private set; }

    [NotInScene]
    public bool IsSpread { get; private set; }

    private float Spread => (rim.Average() - ball) / (full - ball);

    protected override void OnCreate()
    {
        mesh = Need<MeshRenderer>();
        Array.Fill(rim, ball);
        Array.Fill(seen, 0.2f);
        Build();
        Show();
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsSpread && grip.Take(touch))
        {
            Squeeze(Object.ToLocal(touch.World), -2.2f);
            Hear();
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Holds(touch))
        {
            if (grip.Stroke(touch, out var last))
            {
                var at = Object.ToLocal(last);
                Rub(at, Object.ToLocal(touch.World) - at);
            }
            dent!.Position = touch.World;
            dent.Alpha = Math.Min(1, dent.Alpha + 6 * Clock.Delta);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap && !IsSpread)
        {
            Pat(Object.ToLocal(touch.World));
        }
    }

    protected override void OnFrame()
    {
        if (!grip.IsHeld)
        {
            dent!.Alpha = Math.Max(0, dent.Alpha - 4 * Clock.Delta);
        }
        for (var i = 0; i < Sectors; i++)
        {
            var beside = (seen[(i + 1) % Sectors] + seen[(i + Sectors - 1) % Sectors]) / 2;
            pace[i] += (190 * (rim[i] - seen[i]) + 260 * (beside - seen[i]) - 13 * pace[i]) * Clock.Delta;
        }
        for (var i = 0; i < Sectors; i++)
        {
            seen[i] = Math.Clamp(seen[i] + pace[i] * Clock.Delta, 0.1f, full * 1.06f);
        }
        Show();
    }

    private static Vector2 Direction(int sector)
    {
        var (sin, cos) = MathF.SinCos(2 * MathF.PI * sector / Sectors);
        return new Vector2(cos, sin);
    }

    private void Rub(Vector2 at, Vector2 way)
    {
        var length = Math.Min(way.Length(), 1.5f);
        HandTutorial.Here?.Succeed();
        Hear();
        if (Kneaded < 1)
        {
            Kneaded = Math.Min(1, Kneaded + length / Kneading);
            Squeeze(way * 2, 9 * length);
        }
        else
        {
            Push(at + way * 1.5f, 0.8f * length, 0.17f * length);
        }
    }

    /// <summary>A tap is as good as a stroke.</summary>
    private void Pat(Vector2 at)
    {
        if (Kneaded < 1)
        {
            Kneaded = Math.Min(1, Kneaded + 0.26f);
            Squeeze(at, 5);
        }
        else
        {
            Push(at, 0.5f, 0.24f);
        }
    }

    /// <summary>It gives way towards there and springs back.</summary>
    private void Squeeze(Vector2 towards, float strength)
    {
        var aim = towards == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(towards);
        for (var i = 0; i < Sectors; i++)
        {
            var along = Vector2.Dot(Direction(i), aim);
            pace[i] += strength * (along * along - 0.4f);
        }
    }

    /// <param name="towards">Where the finger pushes.</param>
    /// <param name="there">How far the rim gives way there.</param>
    /// <param name="everywhere">And all about.</param>
    private void Push(Vector2 towards, float there, float everywhere)
    {
        var aim = towards == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(towards);
        for (var i = 0; i < Sectors; i++)
        {
            var near = Math.Max(0, Vector2.Dot(Direction(i), aim));
            rim[i] = Math.Min(full, rim[i] + there * near * near * near + everywhere);
        }
        Aim();
        if (Spread >= Enough)
        {
            IsSpread = true;
            grip.LetGo();
            for (var i = 0; i < Sectors; i++)
            {
                rim[i] = Math.Max(rim[i], full * 0.96f);
            }
        }
    }

    private void Aim()
    {
        var least = Array.IndexOf(rim, rim.Min());
        from!.Position = Object.ToWorld(Vector2.Zero);
        to!.Position = Object.ToWorld(Direction(least) * full);
    }

    private void Hear()
    {
        if (Clock.Now > heardAt)
        {
            heardAt = Clock.Now + 0.3;
            GameSounds.Effects?.PlayOneShot(sound);
            flour!.Position = dent!.Position;
            flour.Play();
        }
    }

    private void Build()
    {
        mesh.Vertices = new Vector2[1 + Rings.Length * Sectors];
        mesh.Uvs = new Vector2[mesh.Vertices.Length];
        mesh.Uvs[0] = new Vector2(0.5f);
        var triangles = new List<int>();
        for (var (vertex, ring) = (1, 0); ring < Rings.Length; ring++)
        {
            for (var i = 0; i < Sectors; i++, vertex++)
            {
                mesh.Uvs[vertex] = new Vector2(0.5f) + Direction(i) * InPicture * Rings[ring];
                var next = i == Sectors - 1 ? vertex + 1 - Sectors : vertex + 1;
                triangles.AddRange(ring == 0 ? [0, vertex, next] : [vertex - Sectors, vertex, next, vertex - Sectors, next, next - Sectors]);
            }
        }
        int[] all = [.. triangles];
        mesh.Parts = [new MeshPart { Triangles = all, Picture = lump, Repeats = false }, new MeshPart { Triangles = all, Picture = sheet, Repeats = false }];
    }

    private void Show()
    {
        for (var (vertex, ring) = (1, 0); ring < Rings.Length; ring++)
        {
            for (var i = 0; i < Sectors; i++, vertex++)
            {
                mesh.Vertices[vertex] = Direction(i) * seen[i] * Rings[ring];
            }
        }
        // The flatter it is, the more it looks like a sheet with a rim.
        mesh.Parts[1].Tint = new Color(1, 1, 1, Math.Clamp(1.5f * Spread - 0.25f, 0, 1));
        mesh.Changed();
        shadow?.LocalScale = new Vector2(seen.Average() / full);
    }
}
