namespace Velundra.Games.Daily.Bathroom;

/// <summary>The shower slides along its rail. Foam under it runs down and is gone.</summary>
public sealed class ZumiShowerController : HandTool
{
    /// <summary>Of each of its waters, in a second.</summary>
    private const float Drops = 70;

    public ZumiToothbrushManager ms = null!;
    public List<ParticleSystem> waterParticle = [];
    public SoundClip? showerAudioCLip;

    /// <summary>How far to both sides it rinses.</summary>
    public float width = 0.8f;

    /// <summary>How fast foam melts, and how fast it runs down.</summary>
    public float melting = 1.5f;
    public float sliding = 0.9f;

    /// <summary>So many places may keep some; it runs off by itself.</summary>
    public int forgiven = 5;

    [NotInScene]
    public List<FoamPatch> bathFoams { get; set; } = [];

    public int currentSuccessCount => bathFoams.Count(patch => patch.IsRinsed);

    /// <summary>How far its work is, from 0 to 1.</summary>
    public float Progress => Math.Min(1, bathFoams.Sum(patch => 1 - patch.Foaminess) / (bathFoams.Count - forgiven));

    public bool IsOver => currentSuccessCount >= bathFoams.Count - forgiven;

    /// <summary>There is something to rinse where it is now.</summary>
    public bool HasFoam => bathFoams.Exists(patch => !patch.IsRinsed && IsUnder(patch));

    protected override Vector2? ToDo => bathFoams.Where(patch => !patch.IsRinsed).MinBy(patch => Math.Abs(patch.Place.X - Position.X))?.Place;

    protected override Vector2 Aim(Vector2 place) => new(place.X, Home.Y);

    protected override Vector2 Rub(double time) => new((float)Math.Sin(time * 6) * 0.5f, 0);

    protected override void PickUp() => GameSounds.Effects?.PlayOneShot(ms.itemPickupClip);

    protected override void PutDown() => ms.dialogue.Hush();

    protected override void Work(Vector2 from, Vector2 to)
    {
        foreach (var patch in bathFoams)
        {
            if (patch.Size > 0 && IsUnder(patch))
            {
                if (!patch.IsRinsed)
                {
                    Succeed();
                }
                patch.Rinse(melting, sliding);
                ms.dialogue.Hum(ms.spongetickleClip);
            }
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Pour(Works);
    }

    protected override void OnDisable() => Pour(false);

    private bool IsUnder(FoamPatch patch) => Math.Abs(patch.Place.X - Position.X) <= width;

    private void Pour(bool runs)
    {
        foreach (var water in waterParticle)
        {
            water.Rate = runs ? Drops : 0;
        }
        if (runs && GameSounds.Trail is { Clip: null } silent)
        {
            silent.Play(showerAudioCLip);
        }
        else if (!runs && GameSounds.Trail is { Clip: not null } sound && sound.Clip == showerAudioCLip)
        {
            sound.Clip = null;
        }
    }
}
