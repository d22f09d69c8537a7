namespace Velundra.Games.Daily.Bathroom;

/// <summary>A tool that rubs foam on, wherever it comes and nowhere else. It is done when every region has its foam.</summary>
public abstract class FoamTool : HandTool
{
    public ZumiToothbrushManager ms = null!;

    /// <summary>So near to its tip foam grows.</summary>
    public float brushinInitiateThreshhold = 1;

    /// <summary>How much foam a unit of rubbing makes.</summary>
    public float growth = 0.03f;

    /// <summary>From one rubbing sound to the next, in units of the way.</summary>
    public float velocityInterval = 1.1f;

    /// <summary>So many places may stay without.</summary>
    public int forgiven;

    public ParticleSystem cleaningMiscParticles = null!;
    public SoundClip? rubbing;

    private float way;
    private float inVain;

    /// <summary>All places that it is for.</summary>
    [NotInScene]
    public List<FoamPatch> foams { get; set; } = [];

    /// <summary>How many have enough.</summary>
    public int currentSuccessCount => foams.Count(patch => patch.IsFoamy);

    public bool IsOver => foams.Count > 0 && currentSuccessCount >= foams.Count - forgiven && Left is null;

    /// <summary>The first region that still lacks foam.</summary>
    public string? Left => foams.GroupBy(patch => patch.region).FirstOrDefault(region => region.Count(patch => patch.IsFoamy) * 2 < region.Count())?.Key;

    /// <summary>How far its work is, from 0 to 1.</summary>
    public float Progress => Math.Min(1, foams.Sum(patch => patch.Foaminess) / (foams.Count - forgiven));

    protected override Vector2? ToDo
    {
        get
        {
            var left = Left;
            return foams.Where(patch => !patch.IsFoamy && (left is null || patch.region == left)).MinBy(patch => Vector2.Distance(patch.Place, Tip))?.Place;
        }
    }

    /// <summary>What Zumi says where nothing is to be rubbed.</summary>
    protected abstract string Wrong { get; }

    protected override void Work(Vector2 from, Vector2 to)
    {
        var rubbed = Vector2.Distance(from, to);
        var (hits, isThere) = (false, false);
        foreach (var patch in foams)
        {
            if (Vector2.Distance(patch.Place, to) <= brushinInitiateThreshhold * Help)
            {
                isThere = true;
                hits |= !patch.IsFoamy;
                patch.Lather(rubbed * growth);
            }
        }
        if (!hits)
        {
            inVain += IsHeld ? Clock.Delta : 0;
            if (inVain > 1.6f)
            {
                inVain = -10;
                if (isThere)
                {
                    // Only elsewhere something is left.
                    Find.First<Reminder>()?.AskAgain();
                }
                else
                {
                    ms.Remark(Wrong);
                }
            }
            return;
        }
        inVain = 0;
        Succeed();
        way += rubbed;
        if (way > velocityInterval)
        {
            way = 0;
            cleaningMiscParticles.Position = to;
            cleaningMiscParticles.Play();
            GameSounds.Effects?.PlayOneShot(rubbing);
            Rubbed();
        }
    }

    protected virtual void Rubbed()
    {
    }
}
