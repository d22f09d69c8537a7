using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Wool;

/// <summary>
/// Wool lies about in a dyers' courtyard, and each ball belongs into the vat of its colour. Who was quick last time finds
/// more of it. Then the cat scatters it all once more, and what has one colour hangs on one thread. At the end a loom makes
/// a carpet of the colours that were sorted.
/// </summary>
public sealed partial class ManagerBalyMnia : ClassicSkillGame
{
    private const int Steps = 2;
    private const int VatsInStage = 3;

    /// <summary>What comes in with these plays: a sheep, a cat that steals, a carpet that flies.</summary>
    private const int Sheep = 2, Thief = 3, Flight = 5;

    /// <summary>Of places on the floor in a row; there are two rows.</summary>
    private const int Row = 7;

    /// <summary>For each colour its wool and its vat.</summary>
    public List<SceneObject> ballColor = [];
    public List<SceneObject> ColorGarbage = [];

    public SceneObject trCenter = null!;
    public SceneObject trLtr = null!;
    public SceneObject trRtr = null!;

    public SoundClip[] BallyGameVoice = [];
    public SoundClip? winSound;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public Animal? cat;
    public SoundClip? scattered;

    /// <summary>The colours of this stage's vats, in the order of their places.</summary>
    private readonly List<int> usedIndices = [];
    private readonly List<int> sorted = [];
    private readonly List<DragDropBally> instantiatedObjects = [];
    private readonly List<SceneObject> instantiatedGarbageObjects = [];

    /// <summary>Seconds of sorting. Whoever first hears what there is to do isn't slow.</summary>
    private float elapsedTime;
    private bool isExplained;

    protected override IReadOnlyList<string> Skills => ["Memory", "PersonalSkill"];

    protected override bool MarksScenePlayed => true;

    protected override int FirstScenario => 2;

    /// <summary>How many of each colour: one to three at a time until there are enough, and then fewer of whatever there are several.</summary>
    public static int[] Counts(int total, int colors)
    {
        var counts = new int[colors];
        for (var i = 0; counts.Sum() < total; i++)
        {
            counts[i % colors] += Chance.Range(1, 4);
        }
        for (var i = 0; counts.Sum() > total; i++)
        {
            counts[i % colors] -= counts[i % colors] > 1 ? 1 : 0;
        }
        return counts;
    }

    /// <summary>The last play tells how much a child can do.</summary>
    public static int LoadGameSettings()
    {
        var difficulty = !Store.Has("LastGameTime") ? "medium" : Store.Number("LastGameTime") switch
        {
            <= 30 => "hard",
            <= 45 => "medium",
            _ => "easy",
        };
        Store.Set("NextDifficulty", difficulty);
        return difficulty switch { "hard" => 12, "medium" => 9, _ => 6 };
    }

    public override void Win()
    {
        if (!hasWon)
        {
            Store.Set("LastGameTime", elapsedTime);
        }
        base.Win();
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, BallyGameVoice);
        Run(TryPlayAudio());
        var count = LoadGameSettings();
        PlayStages(Steps, stage => StartGame(stage, count), IsSorted, Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        isExplained |= Sounds.Said is null;
        if (isExplained && !IsSorted())
        {
            elapsedTime += Clock.Delta;
        }
    }

    /// <summary>From the first ball that is left to its vat.</summary>
    protected override void PointHint()
    {
        if (instantiatedObjects.Find(IsLeft) is { } ball)
        {
            Hint?.GetObject(
                ball.Object,
                instantiatedGarbageObjects.Find(vat => vat.Need<DropPlace>().Takes(ball.Object)),
                () => ball.isWhite ? sheepVoice : ball.IsRiding ? thiefVoice : null);
        }
    }

    private static bool IsLeft(DragDropBally ball) => ball.Exists() && !ball.IsAtHome;

    private bool IsSorted() => !instantiatedObjects.Exists(IsLeft);

    private void StartGame(int stage, int count)
    {
        isExplained = false;
        Garbage();
        Scatter(count);
        if (stage == 0 && Plays.Bring(Sheep))
        {
            BringWhiteWool();
        }
        else if (stage > 0)
        {
            TieTogether();
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Garbage()
    {
        var before = usedIndices.ToList();
        usedIndices.Clear();
        // Colours that were not there yet come first.
        List<int> colors = [.. Enumerable.Range(0, ColorGarbage.Count)];
        colors.Shuffle();
        usedIndices.AddRange(colors.OrderBy(before.Contains).Take(VatsInStage));
        usedIndices.Shuffle();
        sorted.AddRange(usedIndices);
        SceneObject[] places = [trCenter, trLtr, trRtr];
        for (var i = 0; i < VatsInStage; i++)
        {
            var vat = ColorGarbage[usedIndices[i]].Copy(places[i], places[i].Position);
            vat.Need<DropPlace>().Taken += _ => PointHint();
            instantiatedGarbageObjects.Add(vat);
        }
    }

    private void Scatter(int count)
    {
        List<int> spots = [.. Enumerable.Range(0, Row * 2)];
        spots.Shuffle();
        var counts = Counts(count, VatsInStage);
        for (var (color, i) = (0, 0); color < VatsInStage; color++)
        {
            for (var left = counts[color]; left > 0; left--, i++)
            {
                var (row, column) = (spots[i] / Row, spots[i] % Row);
                var place = new Vector2(-8 + column * 1.95f + row * 0.9f + Chance.Range(-0.14f, 0.14f), -2.8f - row * 1.35f + Chance.Range(-0.1f, 0.1f));
                var ball = ballColor[usedIndices[color]].Copy<DragDropBally>(null, place);
                ball.Need<ComeIn>().delay = 0.2f + (place.X + 8) * 0.11f;
                instantiatedObjects.Add(ball);
            }
        }
    }

    private float Leave(int stage)
    {
        pe?.Play();
        GameSounds.Effects?.PlayOneShot(winSound);
        Run(Scamper());
        return 2.6f;
    }

    /// <summary>The cat wakes, runs through everything, and the wool lies about again.</summary>
    private IEnumerator<Wait> Scamper()
    {
        yield return Wait.Seconds(1.4f);
        foreach (var vat in instantiatedGarbageObjects)
        {
            vat.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => vat.Destroy());
        }
        instantiatedGarbageObjects.Clear();
        instantiatedObjects.Clear();
        if (cat is not null)
        {
            cat.Rest();
            cat.Answer();
            yield return Wait.Seconds(0.8f);
            cat.WalkTo(new Vector2(5.3f, cat.Position.Y), runs: true);
        }
        winzumy.SayWhenQuiet(scattered);
    }
}
