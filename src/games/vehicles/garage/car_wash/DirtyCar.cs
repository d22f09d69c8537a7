namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// What is on a car and comes off it, one layer after the other: dirt, foam, drops, nails and scratches. All places are those of
/// the car's drawing. <code>&lt;DirtyCar carDamagePoses="-130 10 | 84 8" foamPoses="-110 20 | 0 -70" /&gt;</code>
/// </summary>
public sealed class DirtyCar : Component
{
    private const string Own = "car_wash/";

    /// <summary>Units of the figure for one of its drawing, and how far the middle of that is above the ground.</summary>
    private const float Units = 2.5f, Middle = 100;

    /// <summary>As large as the pictures of the dirt.</summary>
    private static readonly Vector2 Size = new(834, 452);

    /// <summary>Between two places where the dirt is counted, in pixels.</summary>
    private const int Apart = 42;

    private const int Nails = 3;

    /// <summary>How strongly the water shows the dirt.</summary>
    private const float Mirrored = 0.7f;

    public GarageCar car = null!;

    /// <summary>Where nails and scratches may be.</summary>
    public Vector2[] carDamagePoses = [];

    public Vector2[] foamPoses = [];

    public SceneObject foam = null!;
    public SceneObject waterDrop = null!;
    public SceneObject nail = null!;
    public SceneObject scratch = null!;

    /// <summary>Seen once the dirt is off.</summary>
    public SceneObject sketch = null!;

    private readonly List<SceneObject> chunks = [];
    private readonly List<(Vector2 Place, int Foam)> left = [];
    private int[] covered = [];
    private SceneObject load = null!;
    private SceneObject mud = null!;
    private SpriteRenderer mirrored = null!;
    private PaintSurface? surface;
    private bool foams = true;
    private Dirt kind = Dirt.Mud;

    public List<SpriteRenderer> foamSprites { get; } = [];

    public List<SpriteRenderer> waterDropSprites { get; } = [];

    /// <summary>Nails that are still in it.</summary>
    public List<Nail> nails { get; } = [];

    public List<SpriteRenderer> generatedCarDamages { get; } = [];

    /// <summary>How much of the dirt is off, from 0 to 1.</summary>
    [NotInScene]
    public float cleanPrograss => covered.Length == 0 ? 0 : 1 - (float)left.Count / covered.Sum();

    public Vector2 Center => mud.Position;

    /// <summary>Where most dirt is left, away from a place.</summary>
    public Vector2? DirtAwayFrom(Vector2 place) =>
        left.Count == 0 ? null : surface!.ToWorld(left.MaxBy(spot => Vector2.DistanceSquared(spot.Place, surface.ToPixels(place))).Place);

    /// <summary>Gets it dirty: a layer with what sits in it, and under it the damages.</summary>
    public void InitiateCarDirts(Dirt dirt, IReadOnlyList<SceneObject> mudChuncks)
    {
        kind = dirt;
        load = new SceneObject("Load", car.body);
        load.Add(new Worn { part = "body", drawn = new Vector2(0, -Middle * Units) });
        load.Position = At(Vector2.Zero);
        mud = new SceneObject("Mud", load);
        mud.Add(new SpriteRenderer { Picture = Look, Tint = Colors[kind], Order = 7 });
        var poses = carDamagePoses.ToList();
        poses.Shuffle();
        for (var i = 0; i < poses.Count; i++)
        {
            var place = At(poses[i]);
            var chunk = mudChuncks[i % mudChuncks.Count].Copy(load, place);
            chunk.Angle = Chance.Range(-25f, 25f);
            chunk.LocalScale = new Vector2(Chance.Range(0.7f, 1.1f));
            chunks.Add(chunk);
            if (i < Nails)
            {
                nails.Add(nail.Copy(load, place).Need<Nail>());
            }
            else
            {
                var made = scratch.Copy(load, place);
                made.Angle = Chance.Range(-65, 65) * 0.4f;
                generatedCarDamages.Add(made.Need<SpriteRenderer>());
            }
        }
        // The water shows it as dirty as it is.
        var inWater = new SceneObject("Mirrored", Need<Twin>().twin);
        inWater.LocalPosition = new Vector2(0, At(Vector2.Zero).Y - car.body.Position.Y);
        mirrored = (SpriteRenderer)inWater.Add(new SpriteRenderer { Picture = Look, Tint = Colors[kind].WithAlpha(Mirrored), Order = 2 });
    }

    /// <summary>Once more it looks out of the water as dirty as it was.</summary>
    public void LookBack(float seconds) => mirrored.FadeTo(Mirrored, 0.4f).Then(() => mirrored.FadeTo(0, 0.6f).After(seconds));

    /// <summary>Somebody has drawn on it.</summary>
    public void ShowSketch()
    {
        var made = sketch.Copy(load, At(carDamagePoses[^1]) + new Vector2(0, 0.2f));
        made.FadeTo(1, 0.6f).From(0);
    }

    /// <summary>The chosen one can be scrubbed.</summary>
    public void GetReady()
    {
        mud.Get<SpriteRenderer>()!.Destroy();
        surface = (PaintSurface)mud.Add(new PaintSurface { Size = Size, Ground = new Color(1, 1, 1, 0), Picture = Look, Tint = Colors[kind], Order = 7 });
        foreach (var pose in foamPoses)
        {
            foamSprites.Add(foam.Copy(load, At(pose)).Need<SpriteRenderer>());
            foamSprites[^1].Alpha = 0;
            foamSprites[^1].Object.LocalScale = Vector2.Zero;
        }
        covered = new int[foamSprites.Count];
        for (var y = Apart / 2; y < Size.Y; y += Apart)
        {
            for (var x = Apart / 2; x < Size.X; x += Apart)
            {
                var place = new Vector2(x, y);
                if (surface.ColorAt(place).Alpha > 0.5f)
                {
                    var world = surface.ToWorld(place);
                    var nearest = foamSprites.IndexOf(foamSprites.MinBy(patch => Math.Abs(patch.Position.X - world.X))!);
                    left.Add((place, nearest));
                    covered[nearest]++;
                }
            }
        }
    }

    /// <summary>Takes off the dirt along a way; foam swells where it was.</summary>
    /// <returns>Whether there was any.</returns>
    public bool Scrub(Vector2 from, Vector2 to, float width)
    {
        if (surface is null || left.Count == 0)
        {
            return false;
        }
        var (start, end) = (surface.ToPixels(from), surface.ToPixels(to));
        surface.Stroke(start, end, new PaintBrush(width, new Color(1, 1, 1)) { Softness = 0.3f, Erases = true });
        var before = left.Count;
        left.RemoveAll(spot => Gap(spot.Place, start, end) < width * 0.46f);
        mirrored.Alpha = Mirrored * (1 - cleanPrograss);
        foreach (var chunk in chunks.Where(chunk => Gap(surface.ToPixels(chunk.Position), start, end) < width * 0.5f).ToList())
        {
            chunks.Remove(chunk);
            SlideOff(chunk);
        }
        return left.Count < before;
    }

    /// <summary>What is left of the dirt goes by itself.</summary>
    public void WashAway()
    {
        left.Clear();
        surface?.FadeTo(0, 0.3f).Then(() => mud.ActiveSelf = false);
        mirrored.FadeTo(0, 0.3f);
        foreach (var chunk in chunks)
        {
            SlideOff(chunk);
        }
        chunks.Clear();
    }

    /// <summary>Two drops are where a patch of foam was.</summary>
    public void Drip(Vector2 from)
    {
        for (var i = 0; i < 2; i++)
        {
            var place = from + new Vector2(Chance.Range(-0.75f, 0.75f) + (i * 2 - 1) * 0.5f, Chance.Range(-0.75f, 0.35f));
            var drop = waterDrop.Copy(load, place).Need<SpriteRenderer>();
            drop.Object.ScaleTo(drop.Object.LocalScale, 0.35f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
            waterDropSprites.Add(drop);
        }
    }

    protected override void OnFrame()
    {
        if (surface is null || !foams)
        {
            return;
        }
        for (var i = 0; i < foamSprites.Count; i++)
        {
            var clean = covered[i] == 0 ? cleanPrograss : 1 - (float)left.Count(spot => spot.Foam == i) / covered[i];
            foamSprites[i].Alpha += (clean - foamSprites[i].Alpha) * FrameConsistentSmoothnes.Smoothness(5);
            foamSprites[i].Object.LocalScale = new Vector2(1.2f * foamSprites[i].Alpha);
        }
        // What the shower rinses off doesn't come again.
        foams = left.Count > 0 || foamSprites.Exists(patch => patch.Alpha < 0.95f);
    }

    private static readonly Dictionary<Dirt, Color> Colors = new()
    {
        [Dirt.Mud] = new Color(0.68f, 0.47f, 0.3f),
        [Dirt.Jam] = new Color(0.85f, 0.16f, 0.3f),
        [Dirt.Leaves] = new Color(0.44f, 0.62f, 0.27f),
        [Dirt.Ink] = new Color(0.28f, 0.24f, 0.72f),
    };

    private Picture Look => Content.Picture($"{Own}dirt-{car.Car.Who}");

    private Vector2 At(Vector2 drawn) => car.body.Need<Puppet>().PlaceOn("body", new Vector2(drawn.X, drawn.Y - Middle) * Units);

    private static void SlideOff(SceneObject chunk)
    {
        chunk.MoveBy(new Vector2(0, -3.2f), 0.7f).Ease(Ease.InQuad);
        chunk.FadeTo(0, 0.7f).Then(() => chunk.Destroy());
    }

    private static float Gap(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var part = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(place, from + way * part);
    }
}
