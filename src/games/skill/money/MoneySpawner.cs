using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Money;

/// <summary>
/// A bank's cash box has two compartments, and an example note over each says which colour it wants: four of the notes on
/// the counter. They lie side by side, then on heaps, then they hang up to dry. A pig eats what has been sorted.
/// </summary>
public sealed class MoneySpawner : ClassicSkillGame
{
    private const int Rounds = 3;
    private const int Asked = 4;

    /// <summary>In the first round the counter isn't full.</summary>
    private const int First = 6;

    /// <summary>On its way up an example passes the compartments.</summary>
    private const int InFront = 25;

    public List<SceneObject> moneyPrefabs = [];

    /// <summary>Where notes are dealt to: side by side, or on heaps.</summary>
    public List<SceneObject> spawnLocations = [];
    public List<SceneObject> piled = [];

    /// <summary>On which the last notes hang.</summary>
    public SceneObject? rack;

    /// <summary>Where the example notes are shown, and where they stay.</summary>
    public List<SceneObject> hintLocations = [];
    public List<SceneObject> hintMoveTargets = [];

    /// <summary>The compartments, and what lies in them.</summary>
    public List<DropPlace> pools = [];
    public List<Heap> heaps = [];

    public SoundClip[] introductions = [];
    public SoundClip? dealing;
    public SoundClip? done;

    /// <summary>Plays when a round is done.</summary>
    public ParticleSystem? pe;

    public SceneObject pig = null!;
    public SceneObject kite = null!;
    public ParticleSystem? coins;

    /// <summary>Its mouth, and what it likes best, as a template.</summary>
    public DropPlace snout = null!;
    public SceneObject coin = null!;
    public List<SceneObject> coinPlaces = [];
    public SoundClip? askCoins;

    /// <summary>A note that is none, and the one who laughs about it.</summary>
    public SceneObject joke = null!;
    public DropPlace joker = null!;
    public SoundClip? askJoke;
    public CoinPool pool = null!;
    public SoundClip? bathing;
    public SoundClip? oink;
    public SoundClip? flight;
    public SoundClip? surprise;

    private readonly List<SceneObject> examples = [];
    private readonly List<SceneObject> spawnedPrefabs = [];

    private Routine? naming;
    private Routine? asking;

    /// <summary>Notes sorted in this round.</summary>
    [NotInScene]
    public int Points { get; private set; }

    protected override IReadOnlyList<string> Skills => ["Intelligence", "PersonalSkill", "SocialSkill"];

    protected override float MistakeTimePenalty => 3;

    protected override int FirstScenario => 2;

    /// <summary>Names the two colours, each while its example hops.</summary>
    public void AskAgain()
    {
        Stop(naming);
        naming = Run(NameExamples());
    }

    protected override void OnStart()
    {
        base.OnStart();
        snout.room = joker.room = 0;
        snout.Taken += _ =>
        {
            GameSounds.Effects?.PlayOneShot(oink);
            pig.Hop(0.1f);
        };
        Find.First<Reminder>()?.Task = Task;
        PlayIntro(audioSource1, introductions);
        Run(TryPlayAudio());
        foreach (var pool in pools)
        {
            pool.Taken += _ => Points++;
        }
        PlayStages(Rounds, Open, () => Points == Asked && !snout.IsOpen && !joker.IsOpen, ResetGame);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    /// <summary>From a note that is asked for to its compartment; what isn't for those comes first.</summary>
    protected override void PointHint()
    {
        if (hasWon)
        {
            return;
        }
        foreach (var place in pools.Prepend(joker).Prepend(snout))
        {
            if (spawnedPrefabs.FindLast(thing => thing.Exists() && place.Takes(thing)) is { } thing)
            {
                Hint?.GetObject(thing, place.Object);
                return;
            }
        }
        Hint?.GetObject(null, null);
    }

    /// <summary>The pig buys a kite, and the kite takes it along. Or it bathes in all that was saved.</summary>
    protected override float Finale()
    {
        if (Plays.Bring(5))
        {
            Run(Bathe());
            return CoinPool.Length + 2;
        }
        Run(Fly());
        return 6.4f;
    }

    private void Open(int round)
    {
        Points = 0;
        Run(ShowHintMoneyWithMovement(round, Deck.Draw("Money.colours", moneyPrefabs, pools.Count)));
    }

    private IEnumerator<Wait> NameExamples()
    {
        for (var i = 0; i < examples.Count; i++)
        {
            yield return Wait.Until(() => Sounds.Said is null);
            if (i < examples.Count)
            {
                examples[i].Hop(0.3f);
                audioSource1?.Play(examples[i].Need<Called>().voice);
            }
        }
    }

    /// <summary>An example of each colour goes over its compartment; then the notes are dealt.</summary>
    private IEnumerator<Wait> ShowHintMoneyWithMovement(int round, List<SceneObject> asked)
    {
        var child = new Impatience();
        for (var i = 0; i < asked.Count; i++)
        {
            pools[i].takes = [asked[i].Tag];
            var example = asked[i].Copy(null, hintLocations[i].Position);
            example.Need<MoneyDragDrop>().Destroy();
            example.Tag = "Example";
            example.Need<SpriteRenderer>().Order = InFront;
            examples.Add(example);
            GameSounds.Effects?.PlayOneShot(dealing);
            yield return child.Seconds(0.5f);
            example.MoveTo(hintMoveTargets[i].Position, 0.5f).Ease(Ease.InOutSine);
            yield return child.Seconds(0.5f);
            pools[i].Call();
        }
        AskAgain();
        SpawnMoney(round, asked);
        PointHint();
        if (round == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>One or two notes of the first colour, the rest of the four of the second; all others have another colour.</summary>
    private void SpawnMoney(int round, List<SceneObject> asked)
    {
        rack.Switch(round == 2);
        var places = round == 1 ? piled : spawnLocations;
        var order = Enumerable.Range(0, places.Count).ToList();
        order.Shuffle();
        order = [.. order.Take(round == 0 ? First : places.Count).Order()];
        var ofFirst = Chance.Range(1, 3);
        var others = moneyPrefabs.Except(asked).ToList();
        var notes = Enumerable.Range(0, order.Count).Select(i => i < ofFirst ? asked[0] : i < Asked ? asked[1] : Chance.Pick(others)).ToList();
        notes.Shuffle();
        for (var i = 0; i < notes.Count; i++)
        {
            var note = notes[i].Copy(null, places[order[i]].Position);
            note.Need<ComeIn>().delay = i * 0.06f;
            spawnedPrefabs.Add(note);
        }
        GameSounds.Effects?.PlayOneShot(dealing);
        if (round == 0 && Plays.Bring(2))
        {
            spawnedPrefabs.AddRange(coinPlaces.Select(place => coin.Copy(null, place.Position)));
            snout.room = coinPlaces.Count;
            Run(AskBesides(askCoins, snout));
        }
        if (round == 1 && Plays.Bring(3))
        {
            spawnedPrefabs.Add(joke.Copy(null, coinPlaces[0].Position));
            joker.room = 1;
            Run(AskBesides(askJoke, joker));
        }
    }

    /// <summary>After both colours, not between them.</summary>
    private IEnumerator<Wait> AskBesides(SoundClip? line, DropPlace place)
    {
        yield return naming!;
        audioSource1.SayWhenQuiet(line, () => !place.IsOpen);
    }

    private SoundClip? Task()
    {
        if (snout.IsOpen || joker.IsOpen)
        {
            return snout.IsOpen ? askCoins : askJoke;
        }
        // What to do, and then with which colours; whoever asks for the line may find no moment to say it.
        Stop(asking);
        asking = Run(NameExamplesAfter(introductions[0]));
        return introductions[0];
    }

    private IEnumerator<Wait> NameExamplesAfter(SoundClip task)
    {
        yield return Wait.Until(() => Sounds.Said == task);
        AskAgain();
    }

    /// <summary>The pig eats what lies in the cash box, and is a little fatter.</summary>
    private float ResetGame(int round)
    {
        GameSounds.Effects?.PlayOneShot(done);
        pe?.Play();
        Run(Feed(round));
        return 2.4f;
    }

    private IEnumerator<Wait> Feed(int round)
    {
        ClearAllMoneyPrefabs();
        yield return Wait.Seconds(0.9f);
        foreach (var note in heaps.SelectMany(heap => heap.Object.Children).ToList())
        {
            note.Need<SpriteRenderer>().Order = 42;
            note.JumpTo(pig.Position + new Vector2(0.5f, 1), 1.2f, 0.6f);
            note.ScaleTo(0.1f, 0.6f).Ease(Ease.InQuad);
            yield return Wait.Seconds(0.08f);
        }
        yield return Wait.Seconds(0.5f);
        foreach (var heap in heaps)
        {
            heap.Empty();
        }
        coins?.Play();
        GameSounds.Effects?.PlayOneShot(oink);
        pig.ScaleTo(1.08f + round * 0.08f, 0.5f).Ease(Ease.OutBack);
    }

    private void ClearAllMoneyPrefabs()
    {
        foreach (var thing in spawnedPrefabs.Concat(examples).Where(thing => thing.Exists()))
        {
            thing.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => thing.Destroy());
        }
        spawnedPrefabs.Clear();
        examples.Clear();
        rack.Switch(false);
    }

    private IEnumerator<Wait> Bathe()
    {
        yield return Run(Feed(Rounds - 1));
        pig.Need<SortingGroup>().Order = 45;
        winzumy.SayWhenQuiet(bathing);
        yield return Run(pool.Bathe(pig));
    }

    private IEnumerator<Wait> Fly()
    {
        yield return Run(Feed(Rounds - 1));
        yield return Wait.Seconds(0.4f);
        pig.Need<SortingGroup>().Order = 45;
        coins?.Play();
        GameSounds.Effects?.PlayOneShot(flight);
        yield return kite.ScaleTo(0.55f, 0.5f).Ease(Ease.OutBack);
        winzumy.SayWhenQuiet(surprise);
        pig.TurnTo(9, 0.8f).From(-9).Ease(Ease.InOutSine).BackAndForth();
        yield return pig.MoveTo(new Vector2(-0.6f, -1.4f), 1.3f).Ease(Ease.InOutSine);
        // Once around the counter, then away.
        yield return pig.MoveTo(new Vector2(-6.6f, -0.3f), 1.2f).Ease(Ease.InOutSine);
        pig.MoveTo(new Vector2(2, 9), 2.2f).Ease(Ease.InQuad);
    }
}
