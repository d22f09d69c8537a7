using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Donuts;

/// <summary>
/// Four guests, and four donuts of each kind: everybody gets one of every kind. Later a cloth lies over the basket, and in the
/// end the guests hide.
/// </summary>
public sealed class DonutGameController : ClassicSkillGame
{
    private const int Steps = 3;

    /// <summary>The kinds, as templates.</summary>
    public List<SceneObject> Donut = [];

    public List<DonutChecker> dishes = [];
    public List<SceneObject> basketSpot = [];

    /// <summary>Holds what lies in the basket.</summary>
    public SceneObject shapeHolder = null!;

    public SceneObject? cloth;

    public SoundClip[] DonutGameVoice = [];
    public SoundClip? WinSound;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    /// <summary>One for all, and how it looks after the first bite.</summary>
    public SpriteRenderer? giant;
    public Picture? bitten;
    public ParticleSystem? sugar;
    public SoundClip? rumble;
    public SoundClip? bite;
    public SoundClip? surprise;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<DonutDragger> donuts = [];

    /// <summary>Donuts on plates in this stage.</summary>
    private int score;

    /// <summary>Kinds of donuts in this stage.</summary>
    [NotInScene]
    public int randCount { get; private set; }

    protected override IReadOnlyList<string> Skills => ["Attention", "SocialSkill"];

    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, DonutGameVoice);
        Run(TryPlayAudio(resetInterval));
        foreach (var dish in dishes)
        {
            dish.Need<DropPlace>().Taken += _ => Count();
        }
        PlayStages(Steps, Spawner, () => score == randCount * dishes.Count, Leave);
    }

    /// <summary>From the first donut in the basket to the first plate that lacks it.</summary>
    protected override void PointHint()
    {
        if (donuts.Find(donut => !donut.IsAtHome) is { } donut)
        {
            Hint?.GetObject(donut.Object, dishes.Find(dish => dish.Need<DropPlace>().Takes(donut.Object))?.Object);
        }
    }

    /// <summary>Something large comes rolling, everybody bites at once, and everybody has a white beard.</summary>
    protected override float Finale()
    {
        Run(BiteAtOnce());
        return 7;
    }

    private void Spawner(int stage)
    {
        score = 0;
        // Two to begin with; in the end it may be four.
        randCount = 2 + Deck.Draw("Donuts.count", Steps, more => more <= stage);
        var kinds = Deck.Draw("Donuts.kinds", Donut, randCount);
        foreach (var dish in dishes)
        {
            dish.Await(kinds.ConvertAll(kind => kind.Tag));
            if (stage == 2)
            {
                dish.guest.Hide();
            }
        }
        donuts.Clear();
        basketSpot.Shuffle();
        for (var i = 0; i < randCount * dishes.Count; i++)
        {
            var donut = kinds[i % randCount].Copy<DonutDragger>(shapeHolder, basketSpot[i].Position);
            donut.Need<ComeIn>().delay = i * 0.05f;
            donuts.Add(donut);
        }
        cloth.Switch(stage == 1);
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        return 1.4f + randCount * 0.46f;
    }

    /// <summary>When everybody has everything, they don't wait for speeches.</summary>
    private void Count()
    {
        score++;
        if (score == randCount * dishes.Count)
        {
            CallLater(Remove, 0.8f);
        }
    }

    private void Remove()
    {
        foreach (var dish in dishes)
        {
            dish.BeEmptied();
        }
    }

    private IEnumerator<Wait> BiteAtOnce()
    {
        yield return Wait.Seconds(0.8f);
        if (giant is null)
        {
            yield break;
        }
        giant.Object.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(rumble);
        giant.Object.TurnTo(-720, 1.8f).Ease(Ease.OutQuad);
        yield return giant.Object.MoveXTo(-2.4f, 1.8f).Ease(Ease.OutQuad);
        foreach (var dish in dishes)
        {
            dish.guest.Eat(1);
        }
        yield return Wait.Seconds(0.25f);
        giant.Picture = bitten;
        giant.Object.Hop(0.08f);
        GameSounds.Effects?.PlayOneShot(bite);
        sugar?.Play();
        yield return Wait.Seconds(0.3f);
        giant.Object.MoveYTo(-9, 0.8f).Ease(Ease.InBack);
        foreach (var dish in dishes)
        {
            dish.guest.GrowBeard();
        }
        winzumy.SayWhenQuiet(surprise);
    }
}
