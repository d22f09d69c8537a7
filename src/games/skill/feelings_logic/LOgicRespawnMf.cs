using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>
/// Something happens to a child in the yard, and one of four faces is how that feels. First it shows in the child's own
/// face, then one has to think, at last the child turns its back. Whoever is understood is soon well again.
/// </summary>
public sealed class LOgicRespawnMf : ClassicSkillGame
{
    private const int Questions = 3;
    private const float Pause = 5;

    public List<Happening> happenings = [];

    /// <summary>One for each feeling; four of them are laid out.</summary>
    public List<SceneObject> cards = [];
    public List<SceneObject> spawnPoints = [];

    public DropPlace carton = null!;

    /// <summary>Where the child stands who is asked about, and what lies beside it.</summary>
    public SceneObject spot = null!;
    public SpriteRenderer thing = null!;

    public List<Person> children = [];
    public RainbowSlide slide = null!;

    public SoundClip[] questionF = [];
    public ParticleSystem? pe;
    public SoundClip? Pplay;
    public SoundClip? surprise;

    private readonly List<SceneObject> spawnedFeelings = [];
    private readonly List<Happening> asked = [];
    private readonly Dictionary<Person, Vector2> homes = [];
    private Happening now = null!;
    private bool isUnderstood;
    private bool isWell;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "SocialSkill"];

    /// <summary>One may try feelings on.</summary>
    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    /// <summary>Tells once more what has happened.</summary>
    public void Ask()
    {
        if (!isUnderstood)
        {
            audioSource1?.Play(now.ask);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var child in children)
        {
            homes[child] = child.Position;
        }
        asked.AddRange(Deck.Draw("FeelingsLogic.happenings", happenings, Questions));
        carton.Taken += _ => Run(Understand());
        PlayIntro(audioSource1, questionF);
        PlayStages(Questions, SpawnFeelings, () => isWell, Leave);
    }

    protected override void PointHint()
    {
        if (!isUnderstood && spawnedFeelings.Find(card => card.Exists() && card.Tag == now.card) is { } card)
        {
            Hint?.GetObject(card, carton.Object);
        }
    }

    /// <summary>The rainbow comes down, and all slide.</summary>
    protected override float Finale()
    {
        Run(Slide());
        return 8.6f;
    }

    private void SpawnFeelings(int question)
    {
        (now, isUnderstood, isWell) = (asked[question], false, false);
        carton.takes = [now.card];
        now.who.WalkTo(spot.Position, runs: true);
        Run(Happen(question));
        var right = cards.Find(card => card.Tag == now.card)!;
        var shown = Deck.Draw("FeelingsLogic.cards", cards.FindAll(card => card != right), spawnPoints.Count - 1);
        shown.Insert(Chance.Range(0, spawnPoints.Count), right);
        for (var i = 0; i < shown.Count; i++)
        {
            var card = shown[i].Copy(null, spawnPoints[i].Position);
            card.Need<ComeIn>().delay = 0.3f + i * 0.1f;
            spawnedFeelings.Add(card);
        }
        PointHint();
        Run(PlayQuestionClipEveryFiveSeconds(now));
    }

    /// <summary>It happens as soon as the child stands there.</summary>
    private IEnumerator<Wait> Happen(int question)
    {
        thing.Picture = null;
        var happening = now;
        yield return Wait.Until(() => happening.who.Position == spot.Position || isUnderstood, 4, "a child on its way");
        if (isUnderstood)
        {
            yield break;
        }
        thing.Picture = happening.before;
        thing.Object.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(happening.sound);
        if (question == 0)
        {
            happening.who.Feel(happening.feeling);
        }
        else if (question == Questions - 1)
        {
            happening.who.Turn(new Vector2(0, 1));
        }
    }

    /// <summary>The question comes again until it is answered.</summary>
    private IEnumerator<Wait> PlayQuestionClipEveryFiveSeconds(Happening happening)
    {
        while (now == happening && !isUnderstood)
        {
            yield return Wait.Until(() => Sounds.Said is null, 12, "a moment of silence");
            if (now == happening && !isUnderstood)
            {
                audioSource1?.Play(happening.ask);
                yield return Wait.Seconds((happening.ask?.Length ?? 0) + Pause);
            }
        }
    }

    /// <summary>That is how it feels; and then somebody helps.</summary>
    private IEnumerator<Wait> Understand()
    {
        isUnderstood = true;
        Hint?.PauseTutorial();
        foreach (var card in spawnedFeelings.Where(card => card.Exists() && card.Tag != now.card))
        {
            card.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => card.Destroy());
        }
        spawnedFeelings.Clear();
        now.who.Turn(Vector2.Zero);
        now.who.Feel(now.feeling);
        yield return Wait.Seconds(0.9f);
        thing.Picture = now.after;
        thing.Object.ScaleTo(1, 0.5f).From(new Vector2(0.3f)).Ease(Ease.OutElastic);
        GameSounds.Effects?.PlayOneShot(Pplay);
        pe?.Play();
        now.who.Feel(now.feeling == Feeling.Sleepy ? Feeling.Sleepy : Feeling.Glad);
        foreach (var child in children.Where(child => child != now.who))
        {
            child.Clap();
        }
        audioSource1?.Play(now.well);
        yield return Wait.Seconds(now.well?.Length ?? 1);
        isWell = true;
    }

    private float Leave(int question)
    {
        now.who.Feel(Feeling.Calm);
        now.who.WalkTo(homes[now.who], runs: true);
        thing.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        return 1;
    }

    private IEnumerator<Wait> Slide()
    {
        thing.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        slide.Object.ActiveSelf = true;
        slide.Object.MoveTo(Vector2.Zero, 0.8f).From(new Vector2(3, 12)).Ease(Ease.OutBounce);
        yield return Wait.Seconds(0.9f);
        winzumy.SayWhenQuiet(surprise);
        List<Figure> riders = [.. children];
        if (zumi is not null)
        {
            riders.Add(zumi);
        }
        for (var i = 0; i < riders.Count; i++)
        {
            riders[i].Need<Puppet>().Order = 32 + i;
            (riders[i] as Person)?.Feel(Feeling.Glad);
            Run(slide.Ride(riders[i], new Vector2(-7.6f + i * 2.4f, -4.7f)));
            yield return Wait.Seconds(1.1f);
        }
    }
}
