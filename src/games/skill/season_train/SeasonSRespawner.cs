using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>
/// A train that travels through the year. At each halt four things lie on the table, and one of them belongs to the season
/// outside: it goes into the suitcase. At the second halt the blind is down, at the third the window is steamed up; both can
/// be looked through with a finger's help. At the end the whole year passes by, and Zumi puts all of it on.
/// </summary>
public sealed class SeasonSRespawner : ClassicSkillGame
{
    private const int Halts = 3;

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
    public TrainWindow window = null!;
    public SoundClip[] StartSound = [];
    public SoundClip? WinSound;
    public ParticleSystem? pe;
    public ParticleSystem? Warning;

    /// <summary>What Zumi puts on at last, from spring to winter, and what he says to it.</summary>
    public List<SceneObject> dress = [];
    public SoundClip? dressing;
    public SoundClip? dressed;
    public SoundClip? pop;

    private readonly List<SeasonDragAndDrop> spawned = [];
    private int pointTOwin;
    private int halt;

    /// <summary>The season that is asked for.</summary>
    private string selectedTag = "";
    private SoundClip? question;
    private Routine? asking;

    protected override IReadOnlyList<string> Skills => ["Memory", "PersonalSkill", "SocialSkill"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 3;

    protected override int FirstScenario => 2;

    /// <summary>The hand that has taken something hears this, and nobody goes on counting up the others.</summary>
    public void Say(SoundClip? line)
    {
        Stop(asking);
        audioSource1?.Play(line);
    }

    /// <summary>Asks once more.</summary>
    public void AskAgain() => Say(question);

    protected override void OnStart()
    {
        base.OnStart();
        carton.Taken += _ => pointTOwin++;
        carton.Refused += _ => Warning?.Play();
        PlayIntro(audioSource1, StartSound);
        Run(TryPlayAudio(35));
        PlayStages(Halts, ResetGame, () => pointTOwin > halt, Leave);
    }

    protected override void PointHint()
    {
        if (spawned.Find(thing => thing.Object.Tag == selectedTag && !thing.IsAtHome) is { } thing)
        {
            Hint?.GetObject(thing.Object, carton.Object);
        }
    }

    protected override float Finale()
    {
        Run(DressForTheYear());
        return 9;
    }

    /// <summary>The next halt: another kind of things, and a season that one of them belongs to.</summary>
    private void ResetGame(int number)
    {
        halt = number;
        var things = Deck.Draw("SeasonTrain.kind", 4) switch
        {
            0 => IconSeasonFunction(),
            1 => FruitsSeasonFunction(),
            _ => SeasonClothFunction(),
        };
        carton.takes = [selectedTag];
        Travel(Year.IndexOf(selectedTag));
        things.Shuffle();
        for (var i = 0; i < things.Count; i++)
        {
            var thing = things[i].Copy<SeasonDragAndDrop>(null, spawnPoints[i].Position);
            thing.Need<ComeIn>().delay = 0.1f + i * 0.15f;
            spawned.Add(thing);
        }
        PointHint();
        if (halt == 0)
        {
            Hint?.SetTutorial("");
        }
        asking = Run(Ask());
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
    private void Travel(int season)
    {
        switch (halt)
        {
            case 0:
                window.StandIn(season);
                return;
            case 1:
                window.DrawBlind(true);
                break;
            default:
                window.Fog();
                break;
        }
        window.RideTo(season);
    }

    private IEnumerator<Wait> Ask()
    {
        yield return Wait.Until(() => Sounds.Said is null, 12, "a moment of silence");
        foreach (var thing in spawned)
        {
            thing.Object.Hop(0.14f);
            audioSource1?.Play(thing.voice);
            yield return Wait.Seconds((thing.voice?.Length ?? 0) + 0.1f);
        }
        audioSource1?.Play(question);
    }

    private float Leave(int number)
    {
        Stop(asking);
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        window.Clear();
        CallLater(Clear, 1.2f);
        return 2;
    }

    private void Clear()
    {
        foreach (var thing in spawned)
        {
            thing.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => thing.Object.Destroy());
        }
        spawned.Clear();
    }

    /// <summary>For each season that comes by, what it needs flies out of the suitcase onto him.</summary>
    private IEnumerator<Wait> DressForTheYear()
    {
        const float Season = 1.5f;
        window.Clear();
        Clear();
        winzumy.SayNext(dressing);
        yield return Wait.Seconds(0.6f);
        for (var stop = 1; stop <= dress.Count; stop++)
        {
            window.Ride(1, Season);
            var piece = dress[(Year.IndexOf(selectedTag) + stop) % dress.Count];
            var worn = piece.Need<Worn>();
            worn.Enabled = false;
            piece.ActiveSelf = true;
            var place = zumi!.Need<Puppet>().PlaceOn(worn.part, worn.drawn);
            piece.Position = carton.Position;
            GameSounds.Effects?.PlayOneShot(pop);
            yield return piece.JumpTo(place, 2.4f, 0.8f);
            worn.Enabled = true;
            piece.Hop(0.2f);
            zumi!.Wonder();
            yield return Wait.Seconds(Season - 0.8f);
        }
        pe?.Play();
        zumi!.Cheer();
        winzumy.SayWhenQuiet(dressed);
    }
}
