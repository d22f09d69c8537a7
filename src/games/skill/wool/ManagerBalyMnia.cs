using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Wool;

/// <summary>
/// Wool lies about in a dyers' courtyard, and each ball belongs into the vat of its colour. Who was quick last time finds
/// more of it. Then the cat scatters it all once more, and what has one colour hangs on one thread. At the end a loom makes
/// a carpet of the colours that were sorted.
/// </summary>
public sealed class ManagerBalyMnia : ClassicSkillGame
{
    private const int Steps = 2;
    private const int VatsInStage = 3;

    /// <summary>What comes in with these plays: a sheep, a cat that steals, a carpet that flies.</summary>
    private const int Sheep = 2, Thief = 3, Flight = 5;

    /// <summary>Where the sheep wears its hat, and the cat has its mouth.</summary>
    private static readonly Vector2 Hat = new(0.1f, 1.7f), Mouth = new(0.85f, 0.75f);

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

    /// <summary>All pieces of the carpet belong to it.</summary>
    public SceneObject wholeCarpet = null!;
    public SoundClip? weaving;
    public SoundClip? unrolling;
    public SoundClip? surprise;

    /// <summary>Holds the balls of one colour together.</summary>
    public LineRenderer thread = null!;
    public SoundClip? threadVoice;

    /// <summary>Brings white wool, and wears what the child makes of it.</summary>
    public Animal? sheep;
    public SceneObject? whiteBall;
    public SoundClip? sheepVoice;
    public SoundClip? hatVoice;
    public SoundClip? thiefVoice;
    public SoundClip? flightVoice;

    /// <summary>The colours of this stage's vats, in the order of their places.</summary>
    private readonly List<int> usedIndices = [];
    private readonly List<int> sorted = [];
    private readonly List<DragDropBally> instantiatedObjects = [];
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
            Hint?.GetObject(ball.Object, instantiatedGarbageObjects.Find(vat => vat.Need<DropPlace>().Takes(ball.Object)));
        }
    }

    protected override float Finale()
    {
        var flies = Plays.Bring(Flight);
        if (flies)
        {
            starter?.Expect();
        }
        Run(Weave());
        return flies ? 5 : 7;
    }

    private static bool IsLeft(DragDropBally ball) => ball.Exists() && !ball.IsAtHome;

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

    /// <summary>In any vat it gets that one's colour, and then it is the sheep's hat.</summary>
    private void BringWhiteWool()
    {
        if (sheep is null || whiteBall is null)
        {
            return;
        }
        sheep.Object.ActiveSelf = true;
        Run(Come(sheep));
        winzumy.SayWhenQuiet(sheepVoice);
        var white = whiteBall.Copy<DragDropBally>(null, new Vector2(5.3f, -3.9f));
        white.Ride(sheep.Object, Hat);
        instantiatedObjects.Insert(0, white);
        foreach (var vat in instantiatedGarbageObjects)
        {
            var place = vat.Need<DropPlace>();
            place.takes = [.. place.takes, white.Object.Tag];
            place.Taken += wool =>
            {
                if (wool == white)
                {
                    CallLater(() => GiveHat(white.Object, vat.Need<Movablegarbagecan>().dyed), 0.9f);
                }
            };
        }
    }

    private static IEnumerator<Wait> Come(Animal guest)
    {
        yield return guest.WalkTo(new Vector2(5.15f, guest.Position.Y), runs: true);
        guest.Turn(new Vector2(-1, 0));
    }

    private void GiveHat(SceneObject wool, Picture? dyed)
    {
        (wool.Need<SpriteRenderer>().Picture, wool.Need<SpriteRenderer>().Order) = (dyed, 44);
        wool.JumpTo(sheep!.Object.ToWorld(Hat), 2.2f, 0.8f).Then(() =>
        {
            wool.SetParent(sheep.Object);
            sheep.Answer();
            winzumy.Remark(hatVoice);
        });
        wool.ScaleTo(0.8f, 0.8f);
    }

    private void TieTogether()
    {
        var chains = instantiatedObjects.Where(IsLeft).GroupBy(ball => ball.Object.Tag).Select(chain => chain.OrderBy(ball => ball.Position.X).ToList()).ToList();
        if (cat is not null && Plays.Bring(Thief))
        {
            var longest = chains.MaxBy(chain => chain.Count)!;
            var stolen = longest[^1];
            longest.Remove(stolen);
            Run(RunAbout(cat, stolen));
        }
        for (var i = 0; i < chains.Count; i++)
        {
            var line = thread.Object.Copy<LineRenderer>();
            line.Colors = [chains[i][0].yarn];
            DragDropBally.Tie(chains[i], line);
        }
        audioSource1.SayWhenQuiet(threadVoice);
    }

    /// <summary>To and fro before everybody's noses, until the child has taken its prey.</summary>
    private IEnumerator<Wait> RunAbout(Animal thief, DragDropBally stolen)
    {
        winzumy.SayWhenQuiet(thiefVoice, () => !stolen.IsRiding);
        // Before the vats that it passes, and what splashes in them.
        stolen.Need<SpriteRenderer>().Order = 43;
        stolen.Ride(thief.Object, Mouth);
        while (stolen.Exists() && stolen.IsRiding)
        {
            var goal = thief.Position.X > 0 ? -6.5f : 3.6f;
            stolen.Ride(thief.Object, Mouth with { X = Mouth.X * MathF.Sign(goal) });
            var run = thief.WalkTo(new Vector2(goal, thief.Position.Y));
            yield return Wait.Until(() => run.IsDone || !stolen.Exists() || !stolen.IsRiding);
        }
        thief.Answer();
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
        foreach (var ball in instantiatedGarbageObjects.SelectMany(vat => vat.Need<Movablegarbagecan>().Wool).ToList())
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
        var whole = wholeCarpet;
        whole.ActiveSelf = true;
        for (var i = 0; i < sorted.Count; i++)
        {
            var piece = carpet[sorted[i]].Copy(whole, new Vector2(right - width * i, roll.Position.Y));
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
        if (Plays.Bring(Flight) && zumi is not null && cat is not null)
        {
            roll.ActiveSelf = false;
            yield return Run(Fly(whole, [zumi, cat]));
        }
    }

    private IEnumerator<Wait> Fly(SceneObject whole, Figure[] riders)
    {
        yield return whole.ScaleTo(0.45f, 0.6f).Ease(Ease.InOutSine);
        winzumy.SayWhenQuiet(flightVoice);
        if (starter is not null)
        {
            yield return Run(starter.Await());
        }
        for (var i = 0; i < riders.Length; i++)
        {
            var rider = riders[i].Object;
            rider.Need<Puppet>().Order = 45 + i;
            rider.ScaleTo(0.75f, 0.7f);
            rider.JumpTo(whole.Position + new Vector2(1.1f - i * 2.5f, 0.25f), 1.6f, 0.7f).Then(() => rider.SetParent(whole));
        }
        yield return Wait.Seconds(0.8f);
        GameSounds.Effects?.PlayOneShot(unrolling);
        whole.TurnTo(5, 0.6f).From(-3).Ease(Ease.InOutSine).BackAndForth(8);
        yield return whole.MoveTo(new Vector2(-4, -0.6f), 1.4f).Ease(Ease.InOutSine);
        riders[0].Wave();
        yield return whole.MoveTo(new Vector2(3.4f, 0.6f), 1.6f).Ease(Ease.InOutSine);
    }
}
