using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Candy;

/// <summary>
/// A machine makes sweets, and each lacks a part. One of four pieces completes it; later they lie askew, and in the end they
/// are wrapped. Then the child sugars it and sends it into the jar, until the machine has the hiccups.
/// </summary>
public sealed class CandyGM : ClassicSkillGame
{
    private const int maxRounds = 3;

    /// <summary>Sweets and their missing parts; a round uses those of one set.</summary>
    public List<SceneObject> candyPrefabsSet1 = [];
    public List<SceneObject> candyPiecePrefabsSet1 = [];
    public List<SceneObject> candyPrefabsSet2 = [];
    public List<SceneObject> candyPiecePrefabsSet2 = [];

    public SceneObject candySpawnPoint = null!;

    /// <summary>One piece lies on each.</summary>
    public List<SceneObject> candyPieceSpawnPoints = [];

    public SoundClip[] introductions = [];
    public SoundClip? arriving;
    public SoundClip? done;

    /// <summary>Plays when a sweet is complete.</summary>
    public ParticleSystem? particleSystemSpawns;

    public LastTouches touches = null!;
    public PowerCut power = null!;
    public ChewingGum gum = null!;

    /// <summary>And where it belongs, which opens when the jar is full.</summary>
    public JarLid lid = null!;
    public DropPlace lidPlace = null!;
    public SoundClip? askLid;
    public SoundClip[] numbers = [];

    public SceneObject jar = null!;
    public SceneObject balloon = null!;
    public ParticleSystem? rain;
    public SoundClip? hiccup;
    public SoundClip? lifting;
    public SoundClip? surprise;

    private readonly List<SceneObject> spawnedCandyPieces = [];
    private UnfinishedCandy? currentCandy;
    private bool isComplete;
    private bool isInJar;
    private bool isLast;
    private Routine? hiccups;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Promptitude", "Attention"];

    protected override float MistakeTimePenalty => 3;

    protected override int FirstScenario => 2;

    protected override float Score() => base.Score() * Care(maxRounds);

    protected override void OnStart()
    {
        base.OnStart();
        touches.Done += Fill;
        lidPlace.Taken += _ => Run(CountSweets());
        Find.First<Reminder>()?.Task = () => power.IsOn ? power.ask : lidPlace.IsOpen ? askLid : isComplete ? touches.Ask : NextMove.Thing?.Get<Cover>() is null ? introductions[^1] : stageVoices[1];
        Run(Open());
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    protected override void OnLastStageDone()
    {
        base.OnLastStageDone();
        hiccups = Plays.Bring(5) ? null : Run(Hiccup());
    }

    /// <summary>From the piece that fits to where it is missing, then what the whole sweet gets.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        power.IsOn ? (power.lamps[0].Object, null)
        : lidPlace.IsOpen ? (lid.Object, lidPlace.Object)
        : isComplete ? touches.Next
        : currentCandy.Exists() ? Fitting(currentCandy.candyPiecePos)
        : default;

    /// <summary>The machine has blown a balloon, and off goes the jar. Or it has chewing gum for Zumi.</summary>
    protected override float Finale()
    {
        if (Plays.Bring(5))
        {
            Run(gum.Fly());
            return ChewingGum.Length;
        }
        Run(LiftOff());
        return 5.2f;
    }

    /// <summary>Out of its paper first.</summary>
    private (SceneObject? Thing, SceneObject? Place) Fitting(DropPlace gap) =>
        spawnedCandyPieces.Find(piece => piece.Exists() && gap.Takes(piece)) is not { } piece ? default
        : piece.Need<CandyID>().wrapper is { ActiveSelf: true } paper ? (paper, null)
        : (piece, gap.Object);

    /// <summary>Before the first sweet comes, the light may have to.</summary>
    private IEnumerator<Wait> Open()
    {
        if (Plays.Bring(3))
        {
            power.Begin();
            PointHint();
            Hint?.SetTutorial("");
            yield return Wait.Until(() => !power.IsOn);
        }
        PlayIntro(audioSource1, introductions);
        Run(TryPlayAudio());
        PlayStages(maxRounds, StartNewRound, () => isInJar, HighlightAndReset);
    }

    private void StartNewRound(int round)
    {
        (isComplete, isInJar, isLast) = (false, false, round == maxRounds - 1);
        GameSounds.Effects?.PlayOneShot(arriving);
        var (candies, pieces) = Deck.Draw("Candy.set", 2) == 0 ? (candyPrefabsSet1, candyPiecePrefabsSet1) : (candyPrefabsSet2, candyPiecePrefabsSet2);
        var candy = Deck.Draw(candies[0].Name, candies.Count);
        currentCandy = candies[candy].Copy<UnfinishedCandy>(null, candySpawnPoint.Position);
        currentCandy.candyPiecePos.Taken += _ => Complete();

        candyPieceSpawnPoints.Shuffle();
        var others = Enumerable.Range(0, pieces.Count).Where(one => one != candy).ToList();
        others.Shuffle();
        foreach (var (one, place) in others.Prepend(candy).Zip(candyPieceSpawnPoints))
        {
            var piece = pieces[one].Copy<CandyID>(null, place.Position);
            piece.Need<ComeIn>().delay = 0.3f + Chance.Range(0, 4) * 0.1f;
            if (round == 1)
            {
                piece.Object.Angle = Chance.Pick<float>([90, 180, 270]);
                // So turned they are less tall below.
                piece.Position -= new Vector2(0, 0.2f);
            }
            if (round == 2)
            {
                piece.Wrap();
            }
            spawnedCandyPieces.Add(piece.Object);
        }
        PointHint();
        if (round == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Complete()
    {
        isComplete = true;
        CallLater(() => currentCandy?.Complete(), CandyID.Fitting);
        CallLater(Clear, 0.5f);
    }

    /// <summary>A full jar gets its lid.</summary>
    private void Fill()
    {
        isInJar = !isLast;
        lidPlace.Object.ActiveSelf = isLast;
        if (isLast)
        {
            audioSource1.SayWhenQuiet(askLid, () => isInJar);
        }
    }

    private IEnumerator<Wait> CountSweets()
    {
        yield return Speech.Silence(1);
        for (var i = 0; i < maxRounds; i++)
        {
            touches.heap.Object.Children[i].Hop(0.16f);
            audioSource1?.Play(numbers[i]);
            yield return Wait.Seconds(0.75f);
        }
        isInJar = true;
    }

    private float HighlightAndReset(int round)
    {
        GameSounds.Effects?.PlayOneShot(done);
        particleSystemSpawns?.Play();
        return 1.2f;
    }

    /// <summary>What is left over rolls away, and the sweet gets its last touches.</summary>
    private void Clear()
    {
        foreach (var piece in spawnedCandyPieces.Where(piece => piece.Exists()))
        {
            piece.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => piece.Destroy());
        }
        spawnedCandyPieces.Clear();
        touches.Begin(currentCandy!);
    }

    private IEnumerator<Wait> Hiccup()
    {
        yield return Wait.Seconds(0.8f);
        for (var size = 1; size <= 3; size++)
        {
            GameSounds.Effects?.PlayOneShot(hiccup);
            jar.PunchScale(new Vector2(0.1f, -0.1f), 0.5f, 3);
            yield return balloon.ScaleTo(size / 3f, 0.4f).Ease(Ease.OutBack);
            yield return Wait.Seconds(0.3f);
        }
    }

    private IEnumerator<Wait> LiftOff()
    {
        yield return Wait.Until(() => hiccups is null or { IsDone: true });
        GameSounds.Effects?.PlayOneShot(lifting);
        winzumy.SayWhenQuiet(surprise);
        jar.TurnTo(6, 0.9f).From(-6).Ease(Ease.InOutSine).BackAndForth();
        jar.MoveBy(new Vector2(-3, 12), 3.2f).Ease(Ease.InOutSine);
        yield return Wait.Seconds(0.8f);
        rain?.Play();
    }
}
