using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Vases;

/// <summary>
/// Three vases and three watering cans: each can is meant for the vase with as many flowers as its number. Later some
/// flowers are open already, and in the end sparrows sit before the numbers.
/// </summary>
public sealed class VaseGameController : ClassicSkillGame
{
    private const int Steps = 3;

    /// <summary>What comes in with these plays: a seed, a can that the child fills, grandmother.</summary>
    private const int Garden = 2, Tap = 3, Visit = 5;

    public List<VaseChecker> vase = [];
    public List<SprinklerDragger> sprinkler = [];

    /// <summary>The digits on the cans, and what the flowers look like.</summary>
    public Picture[] Num = [];
    public Picture[] blooms = [];

    public SoundClip[] VaseGameVoice = [];
    public SoundClip? WinSound;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    /// <summary>The birds on the tiles, and where they sit at the end.</summary>
    public List<SceneObject> birds = [];
    public Vector2[] perches = [];

    public ParticleSystem? bees;
    public SoundClip? flight;
    public SoundClip? song;
    public SoundClip? surprise;

    /// <summary>An empty pot, and what is to be planted in it.</summary>
    public Sprout? pot;
    public Seed? seed;
    public SoundClip? seedVoice;

    /// <summary>Every touch adds one to the can below it.</summary>
    public Faucet? faucet;
    public SoundClip? faucetVoice;

    public Person? grandmother;

    /// <summary>What flowers are wrapped in.</summary>
    public SceneObject? bouquet;
    public SoundClip? bouquetVoice;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    /// <summary>Vases watered in this stage.</summary>
    private int score;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Memory", "Attention"];

    protected override IReadOnlyList<string> Badges => ["MathGenius"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var can in sprinkler)
        {
            can.Poured += Count;
        }
        foreach (var one in vase)
        {
            // One can at a time: until it has poured, no other is judged.
            one.Need<DropPlace>().Taken += _ => OpenVases(false);
        }
        PlayIntro(audioSource1, VaseGameVoice);
        Run(TryPlayAudio(resetInterval));
        if (pot is not null && seed is not null && Plays.Bring(Garden))
        {
            (pot.Object.ActiveSelf, seed.Object.ActiveSelf) = (true, true);
            winzumy.SayWhenQuiet(seedVoice, () => seed.IsAtHome || Plays.Bring(Tap));
        }
        PlayStages(Steps, Build, () => score == vase.Count, Leave);
    }

    /// <summary>From the first can that is still full to its vase.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        faucet is { Object.IsActive: true, IsEnough: false } ? (faucet.Object, null)
        : seed is { Object.IsActive: true, IsAtHome: false } ? (seed.Object, pot!.Object)
        : !vase[0].Need<DropPlace>().Enabled || sprinkler.Find(one => !one.IsAtHome && VaseOf(one) is not null) is not { } can ? default
        : can.sparrow is { IsActive: true } bird ? (bird, null)
        : (can.Object, VaseOf(can)!.Object);

    protected override SoundClip? Asks() =>
        Hint?.NextMove?.Thing is not { } thing ? null
        : thing == seed?.Object ? seedVoice
        : thing == faucet?.Object ? faucetVoice
        : thing.Get<Cover>() is not null ? stageVoices[1]
        : Deck.Draw(VaseGameVoice);

    /// <summary>Sparrows fly off when they like.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    private VaseChecker? VaseOf(SprinklerDragger can) => vase.Find(one => VaseChecker.TagFor(one.Count) == can.Object.Tag && one.Need<DropPlace>().room > 0);

    /// <summary>Bees come for the flowers, and the painted birds fly out of the wall.</summary>
    protected override float Finale()
    {
        var comes = Plays.Bring(Visit);
        Run(comes ? GiveFlowers() : Fly());
        return comes ? 7 : 5.4f;
    }

    private void Build(int stage)
    {
        score = 0;
        OpenVases(true);
        var counts = Enumerable.Range(1, 5 + stage * 2).ToList();
        counts.Shuffle();
        sprinkler.Shuffle();
        for (var i = 0; i < vase.Count; i++)
        {
            blooms.Shuffle();
            vase[i].Fill(counts[i], stage == 0 ? blooms[..1] : blooms[..2], open: stage > 0);
            sprinkler[i].Fill(counts[i], Num[counts[i]], hasSparrow: stage == 2);
        }
        faucet?.Object.ActiveSelf = false;
        if (faucet is not null && stage == 0 && Plays.Bring(Tap))
        {
            // The one with the fewest flowers: small numbers come first.
            var least = vase.MinBy(one => one.Count)!;
            faucet.Stand(sprinkler.Find(can => can.Number == least.Count)!, least, Num);
            winzumy.SayWhenQuiet(faucetVoice, () => faucet.IsEnough);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void OpenVases(bool open)
    {
        foreach (var one in vase)
        {
            one.Need<DropPlace>().Enabled = open;
        }
    }

    private void Count()
    {
        score++;
        OpenVases(true);
    }

    protected override void OnLastStageDone()
    {
        base.OnLastStageDone();
        WaterSeed();
    }

    private void WaterSeed()
    {
        if (seed is { IsAtHome: true })
        {
            pot?.Grow();
        }
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        WaterSeed();
        return 2;
    }

    /// <summary>All that blooms becomes one great bunch.</summary>
    private IEnumerator<Wait> GiveFlowers()
    {
        if (grandmother is null || bouquet is null)
        {
            yield break;
        }
        grandmother.Object.ActiveSelf = true;
        var walk = grandmother.WalkTo(new Vector2(1.6f, grandmother.Position.Y), runs: true);
        bouquet.ActiveSelf = true;
        bouquet.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        var flowers = vase.SelectMany(one => one.Flowers).ToList();
        for (var i = 0; i < flowers.Count; i++)
        {
            // Each lies a little further out than the one before, as seeds do in a sunflower.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var flower = flowers[i];
            flower.Need<SpriteRenderer>().Order = 47;
            flower.SetParent(bouquet);
            flower.JumpLocalTo(new Vector2(cos, sin * 0.8f) * 0.27f * MathF.Sqrt(i) + new Vector2(0, 0.9f), 1.6f, 0.8f);
            flower.ScaleTo(0.62f, 0.8f);
            yield return Wait.Seconds(0.07f);
        }
        yield return Wait.Until(() => walk.IsDone, 4, "grandmother");
        winzumy.SayWhenQuiet(bouquetVoice);
        yield return Wait.Seconds(0.6f);
        yield return bouquet.JumpTo(grandmother.Position + new Vector2(0.1f, 2.2f), 1.4f, 0.8f);
        grandmother.Feel(Feeling.Glad);
        grandmother.Cheer();
        GameSounds.Effects?.PlayOneShot(song);
        pe?.Play();
    }

    private IEnumerator<Wait> Fly()
    {
        winzumy.SayWhenQuiet(surprise);
        bees?.Play();
        for (var i = 0; i < birds.Count; i++)
        {
            var bird = birds[i];
            var wing = bird.Children[0];
            wing.TurnTo(70, 0.13f).From(-20).Ease(Ease.InOutSine).BackAndForth(24);
            GameSounds.Effects?.PlayOneShot(flight, 0.5f);
            bird.Need<SpriteRenderer>().Order = 46;
            wing.Children[0].Need<SpriteRenderer>().Order = 47;
            bird.JumpTo(perches[i], 1.6f, 2.4f).Ease(Ease.InOutSine);
            yield return Wait.Seconds(0.3f);
        }
        yield return Wait.Seconds(1.8f);
        GameSounds.Effects?.PlayOneShot(song);
        foreach (var one in vase)
        {
            one.Bloom();
        }
    }
}
