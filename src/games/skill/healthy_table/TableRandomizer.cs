using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.HealthyTable;

/// <summary>
/// Breakfast for Zumi: one of four foods is good for him. The child feeds it bite by bite, and sees what it was good for: his arm
/// lifts a hen, then a sheep, in the end the whole table. The second breakfast lies under covers, the third floats by.
/// </summary>
public sealed partial class TableRandomizer : ClassicSkillGame
{
    /// <summary>The tag of good food that isn't for Zumi today: nobody praises it and refuses it at once.</summary>
    public const string ForSquirrel = "nut";

    /// <summary>The tag of what has to be washed first.</summary>
    public const string Muddy = "muddy";

    private const int Sets = 3;

    /// <summary>The squirrel is hungry when all lies under covers.</summary>
    private const int SquirrelsSet = 1;

    /// <summary>Seconds after what was not good for him.</summary>
    private const float Disgust = 2.6f;

    public List<SceneObject> goodLoadObjectScenario = [];
    public List<SceneObject> badLoadObjectScenario = [];

    /// <summary>Those good ones that grow in earth or hang in dust.</summary>
    public List<SceneObject> washable = [];
    public SceneObject nuts = null!;

    /// <summary>Where food stands on the table, and on the stream.</summary>
    public List<SceneObject> tr = [];
    public List<SceneObject> boats = [];

    /// <summary>His mouth.</summary>
    public DropPlace ZumyPos = null!;

    /// <summary>Takes what is muddy.</summary>
    public DropPlace stream = null!;
    public ParticleSystem? bubbles;
    public DropPlace squirrel = null!;
    public SceneObject cover = null!;
    public SoundClip? askCover;
    public ParticleSystem? startParticle;
    public SoundClip[] StartQClip = [];
    public SoundClip? WinSound;

    /// <summary>What the foods do for us, see <see cref="Comment"/>.</summary>
    public SoundClip[] SoundofCorrectness = [];
    public SoundClip? askBite;
    public SoundClip? askWash;
    public SoundClip? askNuts;

    private readonly List<SceneObject> instantiatedObjects = [];
    private readonly List<FoodCover> covers = [];
    private MoveSysteTable? good;
    private SoundClip? comment;

    /// <summary>Breakfasts that he has had.</summary>
    private int repetitionCount;
    private bool isEaten;
    private bool isDone;

    protected override IReadOnlyList<string> Skills => ["PersonalSkill", "SocialSkill"];

    protected override IReadOnlyList<string> Badges => ["LittleCook"];

    protected override bool MarksScenePlayed => true;

    protected override int FirstScenario => 2;

    protected override (SceneObject? Thing, SceneObject? Place) NextMove => AwaitsWeight ? (weights[repetitionCount].Object, null)
        : squirrel.IsOpen && (isEaten || good is not { IsAtHome: true }) ? ForTheSquirrel
        : !good.Exists() || isEaten ? default
        : good.IsAtHome ? (good.Object, null)
        : Uncovered(good.Object, (stream.IsOpen ? stream : ZumyPos).Object);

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

    /// <summary>He bites what is before his mouth, or says again what there is to do.</summary>
    public void TapZumi()
    {
        if (good is { IsAtHome: true } && !isEaten)
        {
            good.Bite();
        }
        else
        {
            Find.First<Reminder>()?.AskAgain();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        ZumyPos.Taken += _ => SayOnce(askBite, () => isEaten);
        ZumyPos.Refused += PressLipsTogether;
        stream.Taken += food =>
        {
            stream.Object.ActiveSelf = false;
            bubbles?.Object.Position = food.Position;
            bubbles?.Play();
        };
        squirrel.Object.ActiveSelf = Plays.Bring(3);
        squirrel.room = 0;
        squirrel.Taken += food =>
        {
            squirrel.Object.Hop(0.2f);
            food.Object.ScaleTo(0, 0.4f).Then(() => food.Object.Destroy());
            AskWeight();
        };
        Find.First<Reminder>()?.Task = Task;
        PlayIntro(audioSource1, StartQClip);
        Run(TryPlayAudio());
        PlayStages(Sets, StartMaine, () => isDone, Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    private (SceneObject? Thing, SceneObject? Place) ForTheSquirrel => Uncovered(Find.Tagged(ForSquirrel), squirrel.Object);

    private (SceneObject? Thing, SceneObject? Place) Uncovered(SceneObject? food, SceneObject place)
    {
        var lid = covers.Find(one => one.Exists() && !one.IsOff && one.food?.Object == food);
        return lid is null ? (food, place) : (lid.Object, null);
    }

    private void StartMaine(int number)
    {
        (repetitionCount, isEaten, isDone) = (number, false, false);
        var isOnWater = repetitionCount == Sets - 1;
        var places = isOnWater ? boats : tr;
        var isMuddy = repetitionCount == 0 && Plays.Bring(2);
        var feedsSquirrel = repetitionCount == SquirrelsSet && squirrel.Object.ActiveSelf;
        var foods = Deck.Draw("Table.bad", badLoadObjectScenario, places.Count - 1);
        var right = goodLoadObjectScenario[Deck.Draw("Table.good", goodLoadObjectScenario.Count, one =>
            (!isMuddy || washable.Contains(goodLoadObjectScenario[one])) && (!feedsSquirrel || goodLoadObjectScenario[one] != nuts))];
        if (feedsSquirrel)
        {
            foods[0] = nuts;
            squirrel.room = 1;
        }
        foods.Insert(Chance.Range(0, places.Count), right);
        for (var i = 0; i < places.Count; i++)
        {
            places[i].ActiveSelf = true;
            var food = foods[i].Copy(null, places[i].Position + new Vector2(0, isOnWater ? 0.75f : 0.7f));
            food.Need<ComeIn>().delay = 0.2f + i * 0.2f;
            instantiatedObjects.Add(food);
            if (foods[i] == right)
            {
                BeGood(food, isMuddy);
            }
            else
            {
                food.Tag = foods[i] == nuts ? ForSquirrel : "";
            }
            if (repetitionCount == 1)
            {
                Cover(food, places[i]);
            }
        }
        PointHint();
        if (repetitionCount == 0)
        {
            Hint?.SetTutorial("");
        }
        if (covers.Count > 0)
        {
            audioSource1.SayWhenQuiet(askCover, () => covers.Exists(lid => lid.IsOff));
        }
        if (feedsSquirrel)
        {
            Run(Beg());
        }
    }

    /// <summary>Nobody can give what is still hidden.</summary>
    private IEnumerator<Wait> Beg()
    {
        yield return Wait.Until(() => ForTheSquirrel.Place is not null);
        audioSource1.SayWhenQuiet(askNuts, () => !squirrel.IsOpen);
    }

    /// <summary>This is what Zumi should have; mud is washed off first.</summary>
    private void BeGood(SceneObject food, bool isMuddy)
    {
        food.Tag = isMuddy ? Muddy : "man";
        good = food.Need<MoveSysteTable>();
        good.mud.ActiveSelf = stream.Object.ActiveSelf = isMuddy;
        good.Eaten += Swallow;
    }

    private void Cover(SceneObject food, SceneObject place)
    {
        var lid = cover.Copy<FoodCover>(null, place.Position + new Vector2(0, 0.7f));
        lid.food = food.Get<SpriteRenderer>();
        covers.Add(lid);
    }

    /// <summary>For a while nothing gets in.</summary>
    private void PressLipsTogether(Carried food)
    {
        Object.Refuse();
        ZumyPos.IsBusy = true;
        CallLater(() => ZumyPos.IsBusy = false, Disgust);
        if (stream.IsOpen && food.Object.Tag == Muddy)
        {
            audioSource1.SayWhenQuiet(askWash, () => !stream.IsOpen);
        }
        else if (food.Object.Tag == ForSquirrel)
        {
            audioSource1.SayWhenQuiet(askNuts, () => !squirrel.IsOpen);
        }
    }

    private void Swallow()
    {
        isEaten = true;
        zumi?.Clap();
        startParticle?.Play();
        GameSounds.Effects?.PlayOneShot(WinSound);
        isDone = repetitionCount == Sets - 1;
        AskWeight();
    }

    private float Leave(int number)
    {
        Clear();
        return 1.4f;
    }

    private void Clear()
    {
        foreach (var food in instantiatedObjects.Where(food => food.Exists() && food != good?.Object))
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

    private SoundClip? Task() => isDone || isLifting ? null
        : AwaitsWeight ? askWeights[repetitionCount]
        : good is { IsAtHome: true } && !isEaten ? askBite
        : Hint?.NextMove?.Thing.Get<FoodCover>() is not null ? askCover
        : squirrel.IsOpen ? askNuts
        : stream.IsOpen ? askWash : Deck.Draw(StartQClip);

    /// <summary>In the first round; then he knows.</summary>
    private void SayOnce(SoundClip? line, Func<bool> isDone)
    {
        if (repetitionCount == 0)
        {
            audioSource1.SayWhenQuiet(line, isDone);
        }
    }
}
