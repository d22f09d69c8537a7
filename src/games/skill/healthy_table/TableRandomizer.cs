using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.HealthyTable;

/// <summary>
/// Breakfast for Zumi: one of four foods is good for him, and with each he grows stronger. The second breakfast lies under
/// covers, the third floats by on the stream. In the end he lifts the whole table.
/// </summary>
public sealed class TableRandomizer : ClassicSkillGame
{
    private const int Sets = 3;

    public List<SceneObject> goodLoadObjectScenario = [];
    public List<SceneObject> badLoadObjectScenario = [];

    /// <summary>Where food stands on the table, and on the stream.</summary>
    public List<SceneObject> tr = [];
    public List<SceneObject> boats = [];

    /// <summary>His mouth.</summary>
    public DropPlace ZumyPos = null!;

    public SceneObject cover = null!;
    public ParticleSystem? startParticle;
    public SoundClip[] StartQClip = [];
    public SoundClip? WinSound;

    /// <summary>What the foods do for us, see <see cref="Comment"/>.</summary>
    public SoundClip[] SoundofCorrectness = [];

    /// <summary>It shows how strong he is by now.</summary>
    public SceneObject? muscle;

    public SceneObject? takht;
    public SoundClip? lift;
    public SoundClip? rattle;
    public SoundClip? strong;

    private readonly List<SceneObject> instantiatedObjects = [];
    private readonly List<FoodCover> covers = [];
    private SceneObject? good;
    private SoundClip? comment;
    private bool isFed;

    /// <summary>How far his arm is up, in degrees.</summary>
    private float raised;

    protected override IReadOnlyList<string> Skills => ["PersonalSkill", "SocialSkill"];

    protected override IReadOnlyList<string> Badges => ["LittleCook"];

    protected override bool MarksScenePlayed => true;

    /// <summary>Trying costs nothing here.</summary>
    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    /// <summary>Says what this kind of food does for us; only the last one counts, if several are let go.</summary>
    public void Comment(int food)
    {
        var (first, last) = food switch
        {
            0 or 9 or 12 => (2, 2),
            1 => (7, 7),
            2 or 5 => (3, 4),
            6 or 7 => (5, 6),
            14 or 17 or 18 => (8, 9),
            15 or 19 => (10, 11),
            16 or 20 => (10, 12),
            _ => (0, 1),
        };
        var line = comment = Deck.Draw([.. SoundofCorrectness[first..(last + 1)]]);
        audioSource1.SayWhenQuiet(line, () => comment != line);
    }

    protected override void OnStart()
    {
        base.OnStart();
        ZumyPos.Taken += _ => isFed = true;
        ZumyPos.Refused += _ => Object.Refuse();
        PlayIntro(audioSource1, StartQClip);
        Run(TryPlayAudio());
        PlayStages(Sets, StartMaine, () => isFed, Leave);
    }

    protected override void PointHint()
    {
        if (good.Exists())
        {
            Hint?.GetObject(good, ZumyPos.Object);
        }
    }

    protected override void OnLateFrame()
    {
        if (raised != 0)
        {
            Need<Puppet>().Joint("arm-right").MoreTurn += raised;
        }
    }

    protected override float Finale()
    {
        Run(LiftTable());
        return 6.4f;
    }

    private void StartMaine(int set)
    {
        isFed = false;
        var isOnWater = set == Sets - 1;
        var places = isOnWater ? boats : tr;
        var foods = Deck.Draw("Table.bad", badLoadObjectScenario, places.Count - 1);
        var right = Deck.Draw("Table.good", goodLoadObjectScenario);
        foods.Insert(Chance.Range(0, places.Count), right);
        for (var i = 0; i < places.Count; i++)
        {
            places[i].ActiveSelf = true;
            var food = foods[i].Copy(null, places[i].Position + new Vector2(0, isOnWater ? 0.75f : 0.7f));
            food.Need<ComeIn>().delay = 0.2f + i * 0.2f;
            instantiatedObjects.Add(food);
            if (foods[i] == right)
            {
                (good, food.Tag) = (food, "man");
            }
            if (set == 1)
            {
                var lid = cover.Copy<FoodCover>(null, places[i].Position + new Vector2(0, 0.7f));
                lid.food = food.Get<SpriteRenderer>();
                covers.Add(lid);
            }
        }
        PointHint();
        if (set == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private float Leave(int set)
    {
        Grow(set);
        CallLater(Clear, 0.5f);
        return 3;
    }

    private void Grow(int set)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        startParticle?.Play();
        muscle.Switch(true);
        muscle?.ScaleTo(0.7f + set * 0.3f, 0.6f).From(new Vector2(0.2f)).Ease(Ease.OutElastic);
    }

    private void Clear()
    {
        foreach (var food in instantiatedObjects.Where(food => food.Exists() && food != good))
        {
            food.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => food.Destroy());
        }
        instantiatedObjects.Clear();
        foreach (var one in covers.Where(one => one.Exists()))
        {
            one.Lift();
        }
        covers.Clear();
    }

    private IEnumerator<Wait> LiftTable()
    {
        Grow(Sets - 1);
        Clear();
        if (takht is null || zumi is null)
        {
            yield break;
        }
        foreach (var plate in tr)
        {
            plate.SetParent(takht);
        }
        yield return Wait.Seconds(0.7f);
        muscle.Switch(false);
        Object.ScaleTo(0.72f, 0.8f);
        yield return Object.JumpTo(new Vector2(-3.1f, -4.1f), 2, 0.8f);
        GameSounds.Effects?.PlayOneShot(lift);
        winzumy.SayWhenQuiet(strong);
        this.Change(0, -150, 0.6f, turn => raised = turn).Ease(Ease.OutBack);
        yield return takht.MoveBy(new Vector2(0, 1.75f), 0.9f).Ease(Ease.OutBack);
        for (var swing = 0; swing < 4; swing++)
        {
            GameSounds.Effects?.PlayOneShot(rattle, 0.4f);
            yield return takht.TurnTo(swing % 2 == 0 ? 5 : -5, 0.6f).Ease(Ease.InOutSine);
        }
        takht.TurnTo(0, 0.4f);
    }
}
