namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>The sheep that come along: they float in a bow over the car, and at bedtime they leap over it, to be counted.</summary>
public sealed class Dream : Component
{
    /// <summary>How far the bow of them reaches from the middle of the car: higher up they would fly behind the plates.</summary>
    private static readonly Vector2 Bow = new(4, 2.8f);

    /// <summary>Over the dark, as the night lights.</summary>
    private const int Lit = 44;

    public SceneObject car = null!;
    public GroundManager ground = null!;
    public AudioSource zumi = null!;

    /// <summary>Told with the first sheep.</summary>
    public SoundClip? line;
    public SoundClip? taken;
    public SoundClip? leap;

    private readonly List<DreamSheep> flock = [];
    private readonly List<Vector2> offsets = [];
    private bool isBedtime;

    /// <summary>What floats is never quite still.</summary>
    public static float Sway(float place) => 0.25f * (float)Math.Sin(Clock.Now * 1.7f + place);

    public void Add(DreamSheep sheep)
    {
        flock.Add(sheep);
        offsets.Add(sheep.Position - car.Position);
        Sounds.PlayAt(taken, sheep.Position, 0.7f, MathF.Pow(2, flock.Count * 2 / 12f));
        if (flock.Count == 1)
        {
            zumi.Remark(line);
        }
    }

    /// <summary>One after the other over the car, and each has its number; wait for it with <c>yield return</c>.</summary>
    public IEnumerator<Wait> Leap()
    {
        isBedtime = true;
        for (var i = 0; i < flock.Count; i++)
        {
            var sheep = flock[i];
            sheep.Need<Puppet>().Order = Lit;
            Sounds.PlayAt(leap, sheep.Position, 0.7f);
            GameSounds.Narrator?.Play(Content.Sound($"Audio/Numbers/{i + 1}"));
            sheep.Object.JumpTo(car.Position + Place(i) * new Vector2(-1, 1), 1.6f, 1);
            yield return Wait.Seconds(0.8f);
            sheep.Need<Animal>().Do("Sleep");
        }
    }

    protected override void OnLateFrame()
    {
        if (isBedtime)
        {
            return;
        }
        for (var i = 0; i < flock.Count; i++)
        {
            offsets[i] += (Place(i) + new Vector2(0, Sway(i)) - offsets[i]) * Math.Min(1, 4 * Clock.Delta);
            flock[i].Position = car.Position + offsets[i];
        }
    }

    /// <summary>From the middle of the car.</summary>
    private static Vector2 Place(int number)
    {
        var angle = MathF.PI * (0.8f - number * 0.19f);
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Bow + new Vector2(0, 0.3f);
    }
}
