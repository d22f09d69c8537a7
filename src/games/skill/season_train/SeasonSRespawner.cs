using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>
/// A train that travels through the year in three legs of a few halts. At each halt four things lie on the table, and one of
/// them belongs to the season outside: it goes into the suitcase. For the second leg the child lets up the blind first, for
/// the third it wipes the window, and then nobody says any more which season that is. At the end the whole year passes by,
/// and Zumi puts all of it on. Later the cat lies in the suitcase, the season blows in through the window, and the train flies.
/// </summary>
public sealed class SeasonSRespawner : ClassicSkillGame
{
    /// <summary>In each leg.</summary>
    private static readonly int[] Halts = [2, 2, 3];

    private static readonly List<string> Year = ["Spring", "Summer", "Fall", "Winter"];

    /// <summary>A thing for each season.</summary>
    public List<SeasonData> iconSeasons = [];
    public List<SeasonData> fruitsSeasons = [];

    /// <summary>Clothes: three of one season lie there, and one of the other.</summary>
    public List<SceneObject> summerPrefabs = [];
    public List<SceneObject> winterPrefabs = [];

    /// <summary>Asks for the summery one, and for the wintry one.</summary>
    public SoundClip[] Diffrence = [];

    public List<SceneObject> spawnPoints = [];
    public DropPlace carton = null!;
    public Stowaway cat = null!;
    public TrainWindow window = null!;
    public SoundClip[] StartSound = [];
    public SoundClip? WinSound;
    public ParticleSystem? pe;
    public ParticleSystem? Warning;

    /// <summary>Asks what belongs to the land outside, whose season the child sees for itself.</summary>
    public SoundClip? askHere;
    public SoundClip? askBlind;
    public SoundClip? askSteam;

    /// <summary>What the wind brings in, from spring to winter; it lies over the things until a touch blows it away.</summary>
    public List<SceneObject> drifts = [];
    public SoundClip? askDrift;
    public SoundClip? wind;

    public JourneysEnd end = null!;

    private readonly List<SeasonDragAndDrop> spawned = [];
    private int pointTOwin;
    private int leg;

    /// <summary>The season that is asked for.</summary>
    private string selectedTag = "";
    private SoundClip? question;
    private Routine? asking;

    /// <summary>Somebody counts up what lies there.</summary>
    private bool isNaming;

    /// <summary>The child has heard at this halt what is asked for: also whoever errs is told.</summary>
    private bool isAsked;

    protected override IReadOnlyList<string> Skills => ["Memory", "PersonalSkill", "SocialSkill"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 3;

    protected override int FirstScenario => 2;

    /// <summary>At last nobody says any more which season that is.</summary>
    private SoundClip? Question => leg == Halts.Length - 1 ? askHere : question;

    /// <summary>The wind has left something on what is asked for.</summary>
    private bool IsCovered => NextMove.Thing?.Get<Cover>() is not null;

    /// <summary>The hand that has taken something hears this, and nobody goes on counting up the others. What is asked for is still said.</summary>
    public void Call(SoundClip? season)
    {
        isNaming = false;
        audioSource1.SayName(season, true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        carton.Taken += _ => Pack();
        carton.Refused += _ => Warning?.Play();
        PlayIntro(audioSource1, StartSound);
        Run(TryPlayAudio(35));
        PlayStages(Halts.Length, ResetGame, () => pointTOwin >= Halts[leg], Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
        isAsked |= Sounds.Said is { } line && line == Question;
    }

    /// <summary>First the window, then whatever lies in the way, then what is asked for.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        window.Next is { Thing: not null } look ? look
        : spawned.Find(thing => thing.Object.Tag == selectedTag && !thing.IsAtHome)?.Object is not { } thing ? default
        : cat.IsIn ? (cat.Object, null)
        : thing.GetBelow<Cover>().FirstOrDefault() is { } drift ? (drift.Object, null)
        : (thing, carton.Object);

    protected override float Finale()
    {
        Clear();
        return end.Come(Year.IndexOf(selectedTag));
    }

    private SoundClip? Task() =>
        !window.IsClear ? (leg == 1 ? askBlind : askSteam)
        : cat.IsIn ? cat.told
        : IsCovered ? askDrift
        : Question;

    /// <summary>The next leg, with its first halt.</summary>
    private void ResetGame(int number)
    {
        (leg, pointTOwin) = (number, 0);
        Run(Halt(isFirst: true));
    }

    private void Pack()
    {
        pointTOwin++;
        Stop(asking);
        if (pointTOwin < Halts[leg])
        {
            Run(Halt(isFirst: false));
        }
    }

    /// <summary>Another kind of things, and a season that one of them belongs to.</summary>
    private IEnumerator<Wait> Halt(bool isFirst)
    {
        if (!isFirst)
        {
            yield return Wait.Seconds(0.8f);
            pe?.Play();
            Clear();
        }
        var things = Deck.Draw("SeasonTrain.kind", 4) switch
        {
            0 => IconSeasonFunction(),
            1 => FruitsSeasonFunction(),
            _ => SeasonClothFunction(),
        };
        Travel(Year.IndexOf(selectedTag), isFirst);
        if (!window.IsClear)
        {
            audioSource1.SayWhenQuiet(Task(), () => window.IsClear);
            yield return Wait.Until(() => window.IsClear);
        }
        carton.takes = [selectedTag];
        LayOut(things, isFirst && leg == 0 && Plays.Bring(3) ? drifts[Year.IndexOf(selectedTag)] : null);
        asking = Run(Ask(names: isFirst));
        if (isFirst && leg == 0)
        {
            PointHint();
            Hint?.SetTutorial("");
        }
    }

    private void LayOut(List<SceneObject> things, SceneObject? drift)
    {
        things.Shuffle();
        for (var i = 0; i < things.Count; i++)
        {
            var thing = things[i].Copy<SeasonDragAndDrop>(null, spawnPoints[i].Position);
            drift?.Copy(thing.Object, thing.Position);
            thing.Need<ComeIn>().delay = 0.1f + i * 0.15f;
            spawned.Add(thing);
        }
        if (drift is not null)
        {
            GameSounds.Effects?.PlayOneShot(wind);
        }
    }

    private List<SceneObject> IconSeasonFunction() => OneOfEach(iconSeasons);

    private List<SceneObject> FruitsSeasonFunction() => OneOfEach(fruitsSeasons);

    private List<SceneObject> SeasonClothFunction()
    {
        var isSummer = Deck.Draw("SeasonTrain.clothes", 2) == 0;
        (selectedTag, question) = isSummer ? ("Summer", Diffrence[0]) : ("Winter", Diffrence[1]);
        return
        [
            .. Deck.Draw("SeasonTrain.summer", summerPrefabs, isSummer ? 1 : spawnPoints.Count - 1),
            .. Deck.Draw("SeasonTrain.winter", winterPrefabs, isSummer ? spawnPoints.Count - 1 : 1),
        ];
    }

    /// <summary>Whatever is asked for lies there.</summary>
    private List<SceneObject> OneOfEach(List<SeasonData> seasons)
    {
        var asked = Deck.Draw("SeasonTrain.seasons", seasons);
        (selectedTag, question) = (asked.seasonName, asked.question);
        return seasons.ConvertAll(season => Deck.Draw($"SeasonTrain.{season.question?.Name}", season.prefabs));
    }

    /// <summary>Where the train is can be seen at once at first; later only by whoever lets up the blind or wipes the window.</summary>
    private void Travel(int season, bool isFirst)
    {
        if (isFirst && leg == 0)
        {
            window.StandIn(season);
            return;
        }
        if (isFirst && leg == 1)
        {
            window.DrawBlind(true);
        }
        else if (isFirst)
        {
            window.Fog();
        }
        window.RideTo(season);
    }

    /// <param name="names">Says first what lies there.</param>
    private IEnumerator<Wait> Ask(bool names)
    {
        const float Long = 12;
        isNaming = names;
        yield return Speech.Silence(Long);
        // At the last halts the words are the same, and those from before didn't mean this one.
        isAsked = false;
        if (cat.IsIn)
        {
            audioSource1.SayWhenQuiet(cat.told, () => !cat.IsIn);
            yield return Wait.Until(() => !cat.IsIn);
            yield return Speech.Silence(Long);
        }
        if (IsCovered)
        {
            audioSource1?.Play(askDrift);
            yield return Wait.Until(() => !IsCovered);
            yield return Speech.Silence(Long);
        }
        foreach (var thing in spawned)
        {
            yield return Speech.Silence(Long);
            if (!isNaming || Speech.IsBrisk)
            {
                break;
            }
            thing.Object.Hop(0.14f);
            audioSource1?.Play(thing.voice);
            yield return Wait.Seconds((thing.voice?.Length ?? 0) + 0.1f);
        }
        var halt = (leg, pointTOwin);
        audioSource1.SayWhenQuiet(Question, () => isAsked || halt != (leg, pointTOwin));
    }

    private float Leave(int number)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        CallLater(Clear, 1);
        return 1.6f;
    }

    private void Clear()
    {
        foreach (var thing in spawned)
        {
            thing.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => thing.Object.Destroy());
        }
        spawned.Clear();
    }
}
