using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Wool;

/// <summary>
/// Wool lies about in a dyers' courtyard, and each ball belongs into the vat of its colour. Who was quick last time finds
/// more of it. Then the cat scatters it all once more; at the end a loom makes a carpet of the colours that were sorted.
/// </summary>
public sealed class ManagerBalyMnia : ClassicSkillGame
{
    private const int Steps = 2;
    private const int VatsInStage = 3;

    /// <summary>Of places on the floor in a row; there are two rows.</summary>
    private const int Row = 7;

    /// <summary>For each colour its wool, its vat and its piece of carpet.</summary>
    public List<SceneObject> ballColor = [];
    public List<SceneObject> ColorGarbage = [];
    public List<SceneObject> carpet = [];

    public SceneObject trCenter = null!;
    public SceneObject trLtr = null!;
    public SceneObject trRtr = null!;

    public SoundClip[] BallyGameVoice = [];
    public SoundClip? winSound;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public Animal? cat;
    public SoundClip? scattered;
    public SceneObject? loom;
    public SceneObject? roll;
    public SoundClip? weaving;
    public SoundClip? unrolling;
    public SoundClip? surprise;

    /// <summary>The colours of this stage's vats, in the order of their places.</summary>
    private readonly List<int> usedIndices = [];
    private readonly List<int> sorted = [];
    private readonly List<SceneObject> instantiatedObjects = [];
    private readonly List<SceneObject> instantiatedGarbageObjects = [];
    private float startTime;
    private float elapsedTime;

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
        startTime = Clock.Now;
        var count = LoadGameSettings();
        PlayStages(Steps, stage => StartGame(stage, count), IsSorted, Leave);
    }

    /// <summary>From the first ball that is left to its vat.</summary>
    protected override void PointHint()
    {
        if (instantiatedObjects.Find(IsLeft) is { } ball)
        {
            Hint?.GetObject(ball, instantiatedGarbageObjects.Find(vat => vat.Need<DropPlace>().Takes(ball)));
        }
    }

    protected override float Finale()
    {
        Run(Weave());
        return 7;
    }

    private static bool IsLeft(SceneObject ball) => !ball.Need<DragDropBally>().IsAtHome;

    private bool IsSorted()
    {
        if (instantiatedObjects.Exists(IsLeft))
        {
            return false;
        }
        elapsedTime = Clock.Now - startTime;
        return true;
    }

    private void StartGame(int stage, int count)
    {
        Garbage();
        Scatter(count);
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
            instantiatedGarbageObjects.Add(ColorGarbage[usedIndices[i]].Copy(places[i], places[i].Position));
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
                var ball = ballColor[usedIndices[color]].Copy(null, place);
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

    private IEnumerator<Wait> Weave()
    {
        if (loom is null || roll is null)
        {
            yield break;
        }
        foreach (var ball in instantiatedObjects)
        {
            ball.Need<SpriteRenderer>().Order = 44;
            ball.JumpTo(loom.Position, 1.5f, 0.7f).Then(() => ball.ActiveSelf = false);
            ball.TurnBy(360, 0.7f);
            yield return Wait.Seconds(0.1f);
        }
        GameSounds.Effects?.PlayOneShot(weaving);
        loom.PunchPlace(new Vector2(0.12f, 0), 1.3f, 12);
        yield return Wait.Seconds(1.2f);
        // It rolls from the loom through the whole courtyard, and each colour comes out of it.
        const float right = 8.9f, width = 2.78f, pace = 0.42f;
        roll.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(unrolling);
        var seconds = pace * sorted.Count;
        roll.MoveXTo(right - width * sorted.Count - 0.2f, seconds).Ease(Ease.Linear);
        for (var i = 0; i < sorted.Count; i++)
        {
            var piece = carpet[sorted[i]].Copy(null, new Vector2(right - width * i, roll.Position.Y));
            piece.LocalScale = new Vector2(0, 1);
            piece.ScaleTo(1, pace).Ease(Ease.Linear);
            yield return Wait.Seconds(pace);
            if (i == 0)
            {
                zumi?.Cheer();
                winzumy.SayWhenQuiet(surprise);
            }
        }
        cat?.Do("Happy");
    }
}
