namespace Velundra.Engine;

public enum ParticleShape
{
    /// <summary>From one point to all sides.</summary>
    Point,

    /// <summary>From anywhere within <see cref="ParticleSystem.Radius"/>, outwards.</summary>
    Circle,

    /// <summary>From anywhere within <see cref="ParticleSystem.Box"/> to where <see cref="ParticleSystem.Towards"/> points: rain, wind, steam.</summary>
    Box,

    /// <summary>
    /// From a mouth of <see cref="ParticleSystem.Radius"/> to where <see cref="ParticleSystem.Towards"/> points, within
    /// <see cref="ParticleSystem.Spread"/> degrees to either side.
    /// </summary>
    Cone,
}

/// <summary>
/// Many small pictures that fly and fade: confetti, sparkles, water, dust. Two numbers are a range from which every
/// particle draws its own; lists such as SizeOverLife are spread over each particle's life.
/// <code>&lt;ParticleSystem pictures="kit/star" bursts="0 24" lifetime="0.6 1.2" speed="3 6" gravity="9" spin="-200 200" /&gt;</code>
/// Directions are the object's own: they turn with it.
/// </summary>
[InBundles]
public sealed class ParticleSystem : Renderer
{
    private const int MostParticles = 2000;

    /// <summary>So many seconds a downloaded scene may want to have begun earlier.</summary>
    private const float LongestPast = 30;

    /// <summary>So few are drawn anew one by one; more lie close together.</summary>
    private const int FewParticles = 100;

    private readonly ParticleCloud cloud = new();
    private readonly ParticleCloud shown = new();
    private readonly ParticleSheet sheet = new();
    private float time;
    private float owed;
    private Matrix3x2 lastPlace;

    /// <summary>New particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>A moment and how many at once: "0 20", or "0 20 | 0.5 10".</summary>
    public Vector2[] Bursts { get; set; } = [];

    /// <summary>Off, it runs on without new particles: a trail that rests.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Seconds during which particles are born, once or again and again.</summary>
    public float Duration { get; set; } = 1;

    public bool Loop { get; set; }

    public bool PlayOnStart { get; set; } = true;

    /// <summary>Begins as if it had long been running. For loops.</summary>
    public bool Prewarm { get; set; }

    public ParticleShape Shape { get; set; }

    public float Radius { get; set; } = 0.5f;

    public Vector2 Box { get; set; } = Vector2.One;

    /// <summary>Where all from a box or a cone fly: "0 1" is up, "0 -1" down as rain falls, "1 0" to the right.</summary>
    public Vector2 Towards { get; set; } = Vector2.UnitY;

    public float Spread { get; set; } = 25;

    public Vector2 Lifetime { get; set; } = Vector2.One;

    /// <summary>Units a second.</summary>
    public Vector2 Speed { get; set; } = new(2);

    /// <summary>Units of the picture's longer side.</summary>
    public Vector2 Size { get; set; } = new(0.3f);

    /// <summary>How the pictures are turned, in degrees; they fly where they fly.</summary>
    public Vector2 Angle { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Every particle takes one of them.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Every particle takes one of them; without any it is a soft dot.</summary>
    public Picture[] Pictures { get; set => Change(ref field, value); } = [];

    public float[] SizeOverLife { get; set => Change(ref field, value); } = [1];

    public float[] AlphaOverLife { get; set => Change(ref field, value); } = [1, 1, 0];

    public Color[] ColorOverLife { get; set => Change(ref field, value); } = [];

    /// <summary>Units a second, each second, towards the ground.</summary>
    public float Gravity { get; set; }

    /// <summary>1 takes about two thirds of the speed in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Born particles stay behind when the object moves on.</summary>
    public bool InWorld { get; set; } = true;

    /// <summary>Still bears particles.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Something is to be seen or still to come, here or below.</summary>
    public bool IsAlive => IsPlaying || cloud.Count > 0 || AnyBelow(Object, static system => system.IsAlive);

    /// <summary>The longest life a particle can have. With <see cref="Duration"/>, the time the whole effect takes.</summary>
    public float LongestLifetime => Math.Max(Lifetime.X, Lifetime.Y);

    public int Count => cloud.Count;

    protected internal override bool IsInWorldSpace => InWorld;

    protected internal override SKRect? Bounds => shown.Bounds(Largest);

    protected internal override int? Look => Changes;

    protected internal override void AddPieces(List<SKRect> pieces)
    {
        if (shown.Count > FewParticles)
        {
            return;
        }
        foreach (ref readonly var particle in shown.All)
        {
            pieces.Add(particle.Bounds(Largest));
        }
    }

    /// <summary>From the beginning, with all systems below; particles already flying fly on.</summary>
    public void Play() => WithAllBelow(static system => system.Begin());

    /// <summary>No new particles, here and below; those in the air finish their way.</summary>
    public void Stop() => WithAllBelow(static system => system.IsPlaying = false);

    /// <summary>Takes away all particles, here and below.</summary>
    public void Clear() => WithAllBelow(static system => system.cloud.Clear());

    /// <summary>Some particles at once, playing or not.</summary>
    public void Emit(int count)
    {
        lastPlace = Object.World;
        Bear(count, 0);
    }

    public override void Draw(Painter painter) => sheet.Draw(painter, this, shown.All);

    /// <summary>Dust that drifts slowly is seen in steps too small for the eye.</summary>
    internal override void Follow(float pixels, in Matrix3x2 view)
    {
        if (cloud.HasChanged(pixels / Painter.ScaleOf(this, view)))
        {
            shown.Take(cloud);
            Changes++;
        }
    }

    protected internal override void OnEnable()
    {
        if (IsStarted && PlayOnStart)
        {
            Begin();
        }
    }

    protected internal override void OnStart()
    {
        if (PlayOnStart && !IsPlaying)
        {
            Begin();
        }
    }

    protected internal override void OnDisable()
    {
        IsPlaying = false;
        cloud.Clear();
    }

    protected internal override void OnLateFrame() => Advance(Clock.Delta);

    private float Largest => SizeOverLife.Length == 0 ? 1 : SizeOverLife.Max();

    private static bool AnyBelow(SceneObject above, Func<ParticleSystem, bool> holds)
    {
        foreach (var child in above.Children)
        {
            if (child.IsActive && (child.Get<ParticleSystem>() is { } system ? holds(system) : AnyBelow(child, holds)))
            {
                return true;
            }
        }
        return false;
    }

    private void WithAllBelow(Action<ParticleSystem> act)
    {
        act(this);
        foreach (var system in Object.GetBelow<ParticleSystem>())
        {
            if (system != this)
            {
                act(system);
            }
        }
    }

    private void Begin()
    {
        if (!Object.IsActive || !Enabled)
        {
            return;
        }
        IsPlaying = true;
        time = owed = 0;
        lastPlace = Object.World;
        if (Prewarm && Loop)
        {
            var all = Math.Max(Duration, LongestLifetime);
            for (var past = Object.Scene.IsDownloaded ? Math.Min(all, LongestPast) : all; past > 0; past -= 1f / 30)
            {
                Advance(1f / 30);
            }
        }
    }

    private void Advance(float seconds)
    {
        if (cloud.Count > 0)
        {
            cloud.Move(seconds, Pull(), Drag);
        }
        for (var rest = seconds; IsPlaying && rest > 0;)
        {
            var end = Math.Max(Duration, 0.01f);
            var piece = Math.Min(rest, end - time);
            if (Emits)
            {
                BearDuring(time, time + piece);
            }
            rest -= piece;
            time += piece;
            if (time >= end)
            {
                time = 0;
                IsPlaying = Loop;
            }
        }
        lastPlace = Object.World;
    }

    private Vector2 Pull()
    {
        var down = new Vector2(0, -Gravity);
        // Sizes and speeds follow the object's scale, and so must this: on a canvas all three are design pixels.
        return InWorld ? down * Math.Abs(Object.Scale.Y) : Vector2.Transform(down, Matrix3x2.CreateRotation(-Object.Angle * MathF.PI / 180));
    }

    private void BearDuring(float from, float to)
    {
        foreach (var burst in Bursts)
        {
            if (burst.X >= from && burst.X < to)
            {
                Bear((int)burst.Y, 0);
            }
        }
        owed += Rate * (to - from);
        var count = (int)owed;
        owed -= count;
        Bear(count, to - from);
    }

    /// <summary>Spread over the last seconds and the way the object went in them, so that a quick finger draws an even trail.</summary>
    private void Bear(int count, float during)
    {
        count = Math.Min(count, MostParticles - cloud.Count);
        for (var i = 0; i < count; i++)
        {
            var ago = during == 0 ? 0 : (i + 0.5f) / count;
            var (place, direction) = Birthplace();
            var particle = new Particle
            {
                Position = place,
                Velocity = direction * Pick(Speed),
                Age = ago * during,
                Life = Math.Max(0.01f, Pick(Lifetime)),
                Size = Pick(Size),
                Angle = Pick(Angle),
                Spin = Pick(Spin),
                Color = Colors.Length == 0 ? new Color(1, 1, 1) : Chance.Pick(Colors),
                Picture = Pictures.Length < 2 ? 0 : Chance.Range(0, Pictures.Length),
            };
            if (InWorld)
            {
                var world = during == 0 ? Object.World : Matrix3x2.Lerp(Object.World, lastPlace, ago);
                var scale = Object.Scale;
                particle.Position = Vector2.Transform(place, world);
                particle.Velocity = Vector2.TransformNormal(particle.Velocity, world);
                particle.Size *= (Math.Abs(scale.X) + Math.Abs(scale.Y)) / 2;
                particle.Angle += Object.Angle;
            }
            particle.Position += particle.Velocity * particle.Age;
            cloud.Add(particle);
        }
    }

    private (Vector2 Place, Vector2 Direction) Birthplace()
    {
        var ahead = Vector2.Normalize(Towards);
        switch (Shape)
        {
            case ParticleShape.Box:
                return (new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * Box, ahead);
            case ParticleShape.Cone:
                var right = new Vector2(ahead.Y, -ahead.X);
                var aside = Chance.Range(-1f, 1f);
                var slant = Aim(aside * Spread);
                return (right * aside * Radius, ahead * slant.X + right * slant.Y);
            default:
                var outwards = Aim(Chance.Range(0f, 360f));
                // The root spreads them evenly over the disc.
                return (Shape == ParticleShape.Point ? default : outwards * Radius * MathF.Sqrt(Chance.Range(0f, 1f)), outwards);
        }
    }

    private static Vector2 Aim(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin);
    }

    private static float Pick(Vector2 range) => range.X == range.Y ? range.X : Chance.Range(range.X, range.Y);
}
