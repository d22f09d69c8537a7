using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.FirstAid;

/// <summary>
/// Zumi has come down the mountain, and something hurts. The child gives him what helps, and it is really put on him. What
/// he needs he thinks of: first as a picture, then as a shadow, then one has to look at him. In the end it is always the knee,
/// and its plaster gets stickers.
/// </summary>
public sealed partial class GameManagerHelp : ClassicSkillGame
{
    /// <summary>What each of these plays brings.</summary>
    private const int Burrs = 2, Hiccups = 3, Guests = 5;

    /// <summary>So many things ail him in each step.</summary>
    private static readonly int[] Needs = [2, 2, 1];

    /// <summary>So long he wears as a hat what doesn't help, and so much longer what comes after that.</summary>
    private const float Silliness = 2.8f, MoreSilliness = 0.6f;

    /// <summary>Even who only guesses gets to the end.</summary>
    private const int MostHats = 5;

    private static readonly Color Shadow = new(0.36f, 0.25f, 0.42f);

    /// <summary>All that can be offered; the first is the plaster.</summary>
    public List<SceneObject> LoadObjectSenario = [];

    /// <summary>Where the things of a step lie; and closer together, where there are more of them in later plays.</summary>
    public List<SceneObject> tr = [];
    public List<SceneObject> closer = [];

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

    /// <summary>On his head, whatever it may be.</summary>
    public SpriteRenderer hat = null!;
    public SoundClip[] silly = [];

    public FewTouches hiccups = null!;
    public SoundClip? hiccup;
    public Patient donkey = null!;

    private readonly List<SceneObject> instantiatedObjects = [];
    private Puppet puppet = null!;
    private Routine? narration;
    private SceneObject? wanted;
    private DragObjectHelp? helped;
    private int taggedObjectIndex = -1;
    private int step;
    private int left;

    /// <summary>Hats since something last helped.</summary>
    private int hats;

    protected override IReadOnlyList<string> Skills => ["Memory", "PersonalSkill", "SocialSkill"];

    protected override IReadOnlyList<string> Badges => ["MedicalHero"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 3;

    /// <summary>Says once more what he needs.</summary>
    public void StartSound()
    {
        if (wanted.Exists() && helped is null && narration is not { IsDone: false })
        {
            narration = Run(PlaySequentialSounds());
        }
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
        Run(GoOn());
    }

    /// <summary>That doesn't help, but it makes a fine hat.</summary>
    public IEnumerator<Wait> Try(SceneObject thing)
    {
        var place = Need<DropPlace>();
        place.IsBusy = true;
        hat.Picture = thing.Need<SpriteRenderer>().Picture;
        hat.Object.ActiveSelf = true;
        hat.Object.ScaleTo(0.75f, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        zumi?.Wonder();
        winzumy.Remark(silly);
        yield return Wait.Seconds(Silliness + Math.Min(hats++, MostHats) * MoreSilliness);
        hat.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack);
        place.IsBusy = false;
    }

    protected override void OnCreate() => puppet = Need<Puppet>();

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        donkey.Object.ActiveSelf = Plays.Bring(Burrs);
        Run(TryPlayAudio());
        PlayStages(Needs.Length, GenerateRandomObjects, () => left == 0, TimeThkhir);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        hiccups.IsAwaited ? (hiccups.Hand, null)
        : step == 1 && wanted is null && donkey.Next is { } burr ? (burr, null)
        : wanted.Exists() ? (wanted, Object)
        : default;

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

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() => hiccups.IsAwaited ? hiccups.task
        : step == 1 && wanted is null && donkey.Next is not null ? donkey.task
        : !wanted.Exists() ? null
        : wanted.Get<Painting>() is null ? centergame.ElementAtOrDefault(taggedObjectIndex) : paint;

    private void GenerateRandomObjects(int stage)
    {
        (step, left, wanted) = (stage, Needs[stage], null);
        Run(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        if (step == 1 && Plays.Bring(Burrs))
        {
            yield return Run(donkey.Await());
        }
        if (step == 2 && Plays.Bring(Hiccups))
        {
            yield return Run(Hiccup());
        }
        Offer();
    }

    private IEnumerator<Wait> Hiccup()
    {
        var patting = Run(hiccups.Await());
        while (hiccups.IsAwaited)
        {
            GameSounds.Effects?.PlayOneShot(hiccup);
            Object.PunchPlace(new Vector2(0, 0.5f), 0.4f, 2);
            for (var pause = 1.4f; pause > 0 && hiccups.IsAwaited; pause -= Clock.Delta)
            {
                yield return Wait.Frame;
            }
        }
        yield return patting;
    }

    /// <summary>He has been helped: something else hurts, or the plaster wants to be painted.</summary>
    private IEnumerator<Wait> GoOn()
    {
        winzumy.SayWhenQuiet(helped?.relief);
        yield return Wait.Seconds(1.2f);
        if (step == Needs.Length - 1)
        {
            yield return Run(Paint());
        }
        else if (left > 1)
        {
            yield return Speech.Silence(2.5f);
            Offer();
        }
        left--;
    }

    /// <summary>Something ails him, and three things lie there.</summary>
    private void Offer()
    {
        (helped, hats) = (null, 0);
        var isLast = step == Needs.Length - 1;
        taggedObjectIndex = isLast ? 0 : 1 + Deck.Draw("FirstAid.needs", LoadObjectSenario.Count - 1);
        var places = Plays.Bring(Hiccups) ? closer : tr;
        var others = Enumerable.Range(0, LoadObjectSenario.Count).Where(i => i != taggedObjectIndex).ToList();
        others.Shuffle();
        List<int> offered = [taggedObjectIndex, .. others.Take(places.Count - 1)];
        offered.Shuffle();
        for (var p = 0; p < offered.Count; p++)
        {
            var thing = LoadObjectSenario[offered[p]].Copy(null, places[p].Position);
            thing.Need<ComeIn>().delay = 0.1f + p * 0.15f;
            instantiatedObjects.Add(thing);
            if (offered[p] == taggedObjectIndex)
            {
                thing.Tag = "man";
                wanted = thing;
            }
        }
        Ail(wanted?.Get<DragObjectHelp>()?.ailment);
        thought.Switch(!isLast);
        thoughtOf?.Picture = wanted?.Get<SpriteRenderer>()?.Picture;
        thoughtOf?.Tint = step == 0 ? new Color(1, 1, 1) : Shadow;
        PointHint();
        StartSound();
        if (step == 0 && left == Needs[0])
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>What he wears there already would hide it.</summary>
    private void Ail(SceneObject? ailment)
    {
        ailment.Switch(true);
        foreach (var remedy in LoadObjectSenario)
        {
            if (remedy.Get<DragObjectHelp>()?.worn is { } worn && worn.Get<Worn>()?.part == ailment?.Get<Worn>()?.part)
            {
                worn.ActiveSelf = false;
            }
        }
    }

    private IEnumerator<Wait> PlaySequentialSounds()
    {
        yield return Wait.Seconds(0.5f);
        yield return Speech.Silence();
        var need = centergame.ElementAtOrDefault(taggedObjectIndex);
        // He moans once in each step.
        var isShort = Speech.IsBrisk || left < Needs[step];
        foreach (var line in isShort ? [need] : new[] { Deck.Draw(Startgame), need, Deck.Draw([.. endgame.Take(3)]) })
        {
            audioSource1?.Play(line);
            yield return Wait.Seconds(line?.Length ?? 0);
        }
    }

    /// <summary>Between two steps.</summary>
    private float TimeThkhir(int stage)
    {
        if (stage == 0)
        {
            audioSource1.SayWhenQuiet(endgame.ElementAtOrDefault(3));
        }
        return 1.5f;
    }
}
