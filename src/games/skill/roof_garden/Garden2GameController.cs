using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.RoofGarden;

/// <summary>
/// Pots on a roof: one is thirsty, one is hungry, and in the end they are both, one after the other. A quick gardener has
/// more of them next time. What grows highest reaches the first star.
/// </summary>
public sealed class Garden2GameController : ClassicSkillGame
{
    private const int Steps = 3;
    private const string Most = "flowerCount2";

    public List<SceneObject> flower = [];
    public List<SceneObject> spot = [];

    /// <summary>The watering can, and the bag of compost.</summary>
    public SceneObject splinker = null!;
    public SceneObject manure = null!;

    public SoundClip[] intro = [];

    /// <summary>A stage is complete.</summary>
    public SoundClip? audioGift;

    /// <summary>Plays on a pot that has all it needs.</summary>
    public ParticleSystem? pe;

    public SceneObject? vine;
    public SceneObject? nest;
    public SceneObject? stork;
    public SoundClip? growing;

    /// <summary>Storks clap with their beaks.</summary>
    public SoundClip? clap;
    public SoundClip? surprise;

    private readonly List<FlowerOnDrag> pots = [];

    /// <summary>Pots in each stage.</summary>
    private int count;
    private float time;

    protected override IReadOnlyList<string> Skills => [];

    public override void Win()
    {
        if (!hasWon)
        {
            LevelRating();
        }
        base.Win();
    }

    public void LevelRating() => Store.Set(Most, time > 60 ? 3 : time > 25 ? 5 : 7);

    protected override void OnStart()
    {
        base.OnStart();
        count = Store.Int(Most) is var stored and >= 2 ? stored : 3;
        PlayIntro(audioSource1, intro);
        Run(TryPlayAudio());
        PlayStages(Steps, Spawner, () => !pots.Exists(pot => pot.NeedsSomething), Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!gameOver)
        {
            time += Clock.Delta;
        }
    }

    protected override void PointHint()
    {
        if (pots.Find(pot => pot.NeedsSomething) is { } pot)
        {
            Hint?.GetObject(pot.Tag == splinker.Tag ? splinker : manure, pot.Object);
        }
    }

    protected override float Finale()
    {
        Run(Grow());
        return 5.2f;
    }

    private void Spawner(int stage)
    {
        foreach (var old in pots)
        {
            old.Object.Destroy();
        }
        pots.Clear();
        spot.Shuffle();
        var here = Math.Min(spot.Count, stage == 1 ? count + 1 : count);
        var plants = Deck.Draw("RoofGarden.plants", flower, Math.Min(here, flower.Count));
        for (var i = 0; i < here; i++)
        {
            var pot = plants[i % plants.Count].Copy<FlowerOnDrag>(spot[i], spot[i].Position);
            // Both tools are needed in every stage; the second has one more pot, and in the last one every pot needs both.
            var first = i % 2 == 0 ? splinker.Tag : manure.Tag;
            pot.Await(stage == Steps - 1 ? [manure.Tag, splinker.Tag] : [first]);
            pot.Need<ComeIn>().delay = i * 0.08f;
            pot.Served += Serve;
            pots.Add(pot);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Serve(FlowerOnDrag pot)
    {
        if (!pot.NeedsSomething)
        {
            pe?.Object.Position = pot.Position + new Vector2(0, 0.6f);
            pe?.Play();
        }
        Tutorial();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(audioGift);
        return 2;
    }

    private IEnumerator<Wait> Grow()
    {
        winzumy.SayWhenQuiet(surprise);
        GameSounds.Effects?.PlayOneShot(growing);
        if (vine is not null)
        {
            vine.ActiveSelf = true;
            vine.LocalScale = new Vector2(0.4f, 0);
            vine.ScaleTo(0.52f, 2).Ease(Ease.OutBack);
        }
        yield return Wait.Seconds(1.6f);
        nest.Switch(true);
        if (stork is not null && nest is not null)
        {
            stork.ActiveSelf = true;
            yield return stork.MoveTo(nest.Position + new Vector2(0.1f, 0.95f), 1.5f).Ease(Ease.OutQuad);
            GameSounds.Effects?.PlayOneShot(clap);
            stork.PunchTurn(8, 1, 6);
        }
    }
}
