using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.FirstAid;

/// <summary>
/// Zumi has come down the mountain, and something hurts. The child gives him what helps, and it is really put on him. What
/// he needs he thinks of: first as a picture, then as a shadow, then one has to look at him. In the end it is always the knee.
/// </summary>
public sealed class GameManagerHelp : ClassicSkillGame
{
    private const int Steps = 3;
    private static readonly Color Shadow = new(0.36f, 0.25f, 0.42f);

    /// <summary>All that can be offered; the first is the plaster.</summary>
    public List<SceneObject> LoadObjectSenario = [];

    /// <summary>Where the things of a step lie.</summary>
    public List<SceneObject> tr = [];

    /// <summary>How a task begins; which thing it is, in their order; how it ends, and the praise.</summary>
    public SoundClip[] Startgame = [];
    public SoundClip[] centergame = [];
    public SoundClip[] endgame = [];

    /// <summary>Plays when something has helped.</summary>
    public ParticleSystem? LoadParticell;

    /// <summary>The thing that he needs costs no time, however often it comes near him.</summary>
    public bool boolcall = true;

    /// <summary>What he thinks of.</summary>
    public SceneObject? thought;
    public SpriteRenderer? thoughtOf;

    /// <summary>On the plaster, in the end.</summary>
    public List<SceneObject> paintings = [];
    public SceneObject? butterfly;
    public SceneObject? knee;
    public SoundClip? painting;
    public SoundClip? painted;
    public SoundClip? flying;
    public SoundClip? wings;

    private readonly List<SceneObject> instantiatedObjects = [];
    private Puppet puppet = null!;
    private Routine? narration;
    private SceneObject? wanted;
    private DragObjectHelp? helped;
    private int taggedObjectIndex = -1;

    /// <summary>How high the butterfly has carried him, in units of his drawing.</summary>
    private float lift;

    protected override IReadOnlyList<string> Skills => ["Memory", "PersonalSkill", "SocialSkill"];

    protected override IReadOnlyList<string> Badges => ["MedicalHero"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 3;

    /// <summary>Says once more what he needs.</summary>
    public void StartSound()
    {
        Stop(narration);
        narration = Run(PlaySequentialSounds());
    }

    /// <summary>Something has been taken: that would be nice to have.</summary>
    public void Reach(Vector2 thing) => zumi?.Point(thing);

    /// <summary>He has what he needs.</summary>
    public void boolup(DragObjectHelp thing)
    {
        helped = thing;
        Stop(narration);
        thing.ailment.Switch(false);
        if (thing.worn is { } worn)
        {
            worn.ActiveSelf = true;
            worn.PunchScale(0.3f, 0.6f, 4);
        }
        GameSounds.Effects?.PlayOneShot(thing.help);
        LoadParticell?.Object.Position = thing.Position;
        LoadParticell?.Play();
        thought.Switch(false);
        foreach (var one in instantiatedObjects)
        {
            one.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => one.Destroy());
        }
        instantiatedObjects.Clear();
    }

    protected override void OnCreate() => puppet = Need<Puppet>();

    protected override void OnStart()
    {
        base.OnStart();
        Run(TryPlayAudio());
        PlayStages(Steps, GenerateRandomObjects, () => helped is not null, TimeThkhir);
    }

    protected override void PointHint() => Hint?.GetObject(wanted, Object);

    /// <summary>Whatever else comes near him costs time.</summary>
    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Get<DragObjectHelp>() is not null && !(boolcall && other.Object.Tag == "man"))
        {
            AddTime();
        }
    }

    /// <summary>As long as something hurts, it shows in his face; and who flies has lost the ground.</summary>
    protected override void OnLateFrame()
    {
        if (helped is null && zumi is { IsTalking: false })
        {
            (puppet.MouthNow, puppet.LidsNow) = ("sad", "sad");
        }
        if (lift > 0)
        {
            puppet.Rise = lift;
        }
    }

    /// <summary>Everybody has painted something on the plaster, and a butterfly takes it for a flower.</summary>
    protected override float Finale()
    {
        Run(Fly());
        return 7.2f;
    }

    private void GenerateRandomObjects(int stage)
    {
        helped = null;
        var isLast = stage == Steps - 1;
        taggedObjectIndex = isLast ? 0 : 1 + Deck.Draw("FirstAid.needs", LoadObjectSenario.Count - 1);
        var others = Enumerable.Range(0, LoadObjectSenario.Count).Where(i => i != taggedObjectIndex).ToList();
        others.Shuffle();
        List<int> offered = [taggedObjectIndex, .. others.Take(tr.Count - 1)];
        offered.Shuffle();
        for (var p = 0; p < offered.Count; p++)
        {
            var thing = LoadObjectSenario[offered[p]].Copy(null, tr[p].Position);
            thing.Need<ComeIn>().delay = 0.1f + p * 0.15f;
            instantiatedObjects.Add(thing);
            if (offered[p] == taggedObjectIndex)
            {
                thing.Tag = "man";
                wanted = thing;
            }
        }
        wanted?.Get<DragObjectHelp>()?.ailment.Switch(true);
        thought.Switch(!isLast);
        thoughtOf?.Picture = wanted?.Get<SpriteRenderer>()?.Picture;
        thoughtOf?.Tint = stage == 0 ? new Color(1, 1, 1) : Shadow;
        PointHint();
        StartSound();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private IEnumerator<Wait> PlaySequentialSounds()
    {
        yield return Wait.Seconds(0.5f);
        yield return Speech.Silence();
        foreach (var line in new[] { Deck.Draw(Startgame), centergame.ElementAtOrDefault(taggedObjectIndex), Deck.Draw([.. endgame.Take(3)]) })
        {
            audioSource1?.Play(line);
            yield return Wait.Seconds(line?.Length ?? 0);
        }
    }

    /// <summary>Between two steps.</summary>
    private float TimeThkhir(int stage)
    {
        CallLater(() => winzumy.SayWhenQuiet(helped?.relief), 0.9f);
        if (stage == 0)
        {
            audioSource1.SayWhenQuiet(endgame.ElementAtOrDefault(3));
        }
        return 3.2f;
    }

    private IEnumerator<Wait> Fly()
    {
        winzumy.SayWhenQuiet(helped?.relief);
        yield return Wait.Seconds(1.2f);
        foreach (var one in paintings)
        {
            one.ActiveSelf = true;
            GameSounds.Effects?.PlayOneShot(painting);
            yield return Wait.Seconds(0.4f);
        }
        winzumy.SayWhenQuiet(painted);
        if (butterfly is null || knee is null)
        {
            yield break;
        }
        butterfly.ActiveSelf = true;
        yield return butterfly.JumpTo(knee.Position + new Vector2(0, 0.5f), 1.6f, 1.5f).Ease(Ease.InOutSine);
        zumi?.Wonder();
        yield return Wait.Seconds(0.5f);
        GameSounds.Effects?.PlayOneShot(wings);
        winzumy.SayWhenQuiet(flying);
        this.Change(0, -16, 0.8f, lean => puppet.Lean = lean);
        this.Change(1, 1500, 2.8f, height => lift = height).Ease(Ease.InQuad);
        for (var left = 3f; left > 0; left -= Clock.Delta)
        {
            butterfly.Position = knee.Position + new Vector2(0, 0.5f);
            yield return Wait.Frame;
        }
    }
}
