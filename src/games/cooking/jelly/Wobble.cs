namespace Velundra.Games.Cooking.Jelly;

/// <summary>
/// A jelly that really wobbles: layers of it lie upon each other, and each is drawn by its neighbours as by springs. Its
/// foot stands still; moving its plate or poking it sets it swinging. What lies in it swings along.
/// </summary>
public sealed class Wobble : Component
{
    private const int Layers = 10;
    private const int Columns = 6;
    private const int StepsPerStep = 5;

    /// <summary>Between neighbouring layers; a stiff jelly trembles quickly.</summary>
    public float stiffness = 7500;

    /// <summary>How soon it comes to rest.</summary>
    public float damping = 1.1f;

    /// <summary>Up and down.</summary>
    public float bounce = 260;

    /// <summary>How it is woken.</summary>
    public Vector2 kick = new(7, 3);

    public SoundClip? sound;

    private readonly float[] sway = new float[Layers + 1];
    private readonly float[] pace = new float[Layers + 1];
    private readonly Dictionary<SceneObject, Vector2> homes = [];
    private MeshRenderer mesh = null!;
    private SpriteRenderer still = null!;
    private Picture? picture;
    private Vector2 lastPlace;
    private Vector2 lastSpeed;
    private float stretch;
    private float stretchPace;

    /// <summary>A finger has set it swinging.</summary>
    [NotInScene]
    public bool WasPoked { get; private set; }

    private bool IsCalm =>
        Math.Abs(stretch) < 0.002f && Math.Abs(stretchPace) < 0.02f
        && Array.TrueForAll(sway, side => Math.Abs(side) < 0.004f) && Array.TrueForAll(pace, speed => Math.Abs(speed) < 0.06f);

    private float Height => (picture?.Height ?? 1) / Screen.PixelsPerUnit;

    private float Width => (picture?.Width ?? 1) / Screen.PixelsPerUnit;

    /// <summary>How the jelly looks. Its foot stands on the object's place.</summary>
    public void Fill(Picture look)
    {
        picture = still.Picture = look;
        Build(look);
        Show();
    }

    /// <summary>Pushes at a height from 0 to 1; most there, less above and below.</summary>
    public void Poke(float height, Vector2 push)
    {
        for (var i = 1; i <= Layers; i++)
        {
            pace[i] += push.X * MathF.Exp(-4 * MathF.Pow((float)i / Layers - height, 2)) * i / Layers;
        }
        stretchPace += push.Y;
    }

    /// <summary>Something more lies in it, and swings along.</summary>
    public void Carry(SceneObject thing) => homes[thing] = thing.LocalPosition;

    protected override void OnCreate()
    {
        mesh = Need<MeshRenderer>();
        still = Need<SpriteRenderer>();
        foreach (var child in Object.Children)
        {
            homes[child] = child.LocalPosition;
        }
    }

    protected override void OnStart() => lastPlace = Position;

    protected override void OnEnable()
    {
        Poke(1, kick);
        Show();
    }

    protected override void OnStep()
    {
        var speed = (Position - lastPlace) / Clock.FixedDelta;
        var jerk = speed - lastSpeed;
        (lastPlace, lastSpeed) = (Position, speed);
        const float seconds = Clock.FixedDelta / StepsPerStep;
        for (var i = 1; i <= Layers; i++)
        {
            pace[i] -= jerk.X;
        }
        stretchPace -= jerk.Y;
        for (var step = 0; step < StepsPerStep; step++)
        {
            for (var i = 1; i <= Layers; i++)
            {
                var above = i < Layers ? sway[i + 1] - sway[i] : 0;
                pace[i] += (stiffness * (sway[i - 1] - sway[i] + above) - damping * pace[i]) * seconds;
            }
            for (var i = 1; i <= Layers; i++)
            {
                sway[i] += pace[i] * seconds;
            }
            stretchPace -= (bounce * stretch + 2 * damping * stretchPace) * seconds;
            stretch = Math.Clamp(stretch + stretchPace * seconds, -0.3f, 0.3f);
        }
    }

    protected override void OnFrame()
    {
        if (IsCalm)
        {
            Array.Clear(sway);
            Array.Clear(pace);
            (stretch, stretchPace) = (0, 0);
        }
        Show();
    }

    protected override void OnPress(Touch touch)
    {
        var place = Object.ToLocal(touch.World);
        Poke(Math.Clamp(place.Y / Height, 0.2f, 1), new Vector2(place.X > 0 ? -6 : 6, -1.6f));
        GameSounds.Effects?.PlayOneShot(sound);
        WasPoked = true;
    }

    /// <summary>Where a point of the resting jelly is now. What grows higher grows thinner.</summary>
    private Vector2 Moved(Vector2 point)
    {
        var layer = Math.Clamp(point.Y / Height, 0, 1) * Layers;
        var below = Math.Min((int)layer, Layers - 1);
        var side = sway[below] + (sway[below + 1] - sway[below]) * (layer - below);
        // A foot that sticks to its plate keeps its width.
        var thinner = 1 - 0.5f * stretch * Math.Min(1, layer / 3);
        return new Vector2(point.X * thinner + side, point.Y * (1 + stretch));
    }

    private void Show()
    {
        if (picture is null)
        {
            return;
        }
        // At rest it is a plain picture, which costs nothing to show.
        still.Visible = IsCalm;
        mesh.Enabled = !still.Visible;
        for (var (i, row) = (0, 0); row <= Layers; row++)
        {
            for (var column = 0; column <= Columns; column++)
            {
                mesh.Vertices[i++] = Moved(new Vector2(((float)column / Columns - 0.5f) * Width, (float)row / Layers * Height));
            }
        }
        mesh.Changed();
        foreach (var (thing, home) in homes)
        {
            thing.LocalPosition = Moved(home);
        }
    }

    private void Build(Picture picture)
    {
        mesh.Vertices = new Vector2[(Layers + 1) * (Columns + 1)];
        mesh.Uvs = new Vector2[mesh.Vertices.Length];
        var triangles = new List<int>();
        for (var (i, row) = (0, 0); row <= Layers; row++)
        {
            for (var column = 0; column <= Columns; column++, i++)
            {
                mesh.Uvs[i] = new Vector2((float)column / Columns, (float)row / Layers);
                if (row < Layers && column < Columns)
                {
                    triangles.AddRange([i, i + 1, i + Columns + 1, i + 1, i + Columns + 2, i + Columns + 1]);
                }
            }
        }
        mesh.Parts = [new MeshPart { Triangles = [.. triangles], Picture = picture, Repeats = false }];
    }
}
