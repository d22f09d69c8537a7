using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.RoofGarden;

/// <summary>
/// Pots on a roof: one is thirsty, one is hungry, and in the end they are both, one after the other. A quick gardener has
/// more of them next time. What blooms moves on to the roofs of the neighbours. Each stage brings a gift that the child opens:
/// an ornament for the roof. What grows highest reaches the first star. Later a frog sits in the watering can, a kite has come
/// down on the pots, and Zumi swings from the moon.
/// </summary>
public sealed class Garden2GameController : ClassicSkillGame
{
    private const int Steps = 3;
    private const string Most = "flowerCount2";

    public List<SceneObject> flower = [];
    public List<SceneObject> spot = [];

    /// <summary>Roofs of the town, which grow green.</summary>
    public List<SceneObject> neighbours = [];

    /// <summary>The watering can, and the bag of compost.</summary>
    public SceneObject splinker = null!;
    public SceneObject manure = null!;

    public SoundClip[] intro = [];

    /// <summary>Comes when all pots of a stage bloom; there is an ornament in it.</summary>
    public SceneObject gift = null!;
    public SoundClip? audioGift;
    public SoundClip? askGift;
    public List<SceneObject> ornaments = [];
    public List<SceneObject> ledges = [];

    /// <summary>Shown for a moment where a tool was the wrong one.</summary>
    public SceneObject cross = null!;

    /// <summary>The second finale.</summary>
    public MoonSwing moon = null!;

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
    private List<SceneObject> unpacked = [];
    private int gifts;
    private int moved;
    private bool isOpened;

    /// <summary>Pots in each stage.</summary>
    private int count;

    /// <summary>Seconds in which there was something to do: neither a tool that pours nor a gift that comes makes a child slow.</summary>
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

    /// <summary>A tap on the gift: its ornament flies to a ledge and stays there.</summary>
    public void OpenGift()
    {
        if (isOpened || !gift.ActiveSelf)
        {
            return;
        }
        isOpened = true;
        Hint?.Succeed();
        GameSounds.Effects?.PlayOneShot(audioGift);
        pe?.Object.Position = gift.Position;
        pe?.Play();
        var ornament = unpacked[gifts];
        ornament.ActiveSelf = true;
        ornament.Position = gift.Position;
        ornament.JumpTo(ledges[gifts++].Position, 1.8f, 0.8f).Then(() => ornament.Hop(0.2f));
        gift.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => gift.ActiveSelf = false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        unpacked = Deck.Draw("RoofGarden.ornaments", ornaments, Steps);
        Find.First<Reminder>()?.Task = () => InTheWay.Now?.task ?? (gift.ActiveSelf ? askGift : Deck.Draw(intro));
        count = Store.Int(Most) is var stored and >= 2 ? stored : 3;
        PlayIntro(audioSource1, intro);
        Run(TryPlayAudio());
        PlayStages(Steps, Spawner, () => isOpened, Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!Final && NextMove.Thing is not null)
        {
            time += Clock.Delta;
        }
        PointHint();
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove
    {
        get
        {
            var pot = pots.Find(pot => pot.NeedsSomething);
            var tool = pot?.Tag == splinker.Tag ? splinker : manure;
            return InTheWay.Now is { } thing ? (thing.Object, null)
                : gift.ActiveSelf && !isOpened ? (gift, null)
                // Whatever still pours can't be taken.
                : pot is null || tool.Need<Garden2Dragger>().IsAtHome ? default
                : (tool, pot.Object);
        }
    }

    protected override float Finale()
    {
        if (Plays.Bring(5))
        {
            return moon.Begin();
        }
        Run(Grow());
        return 5.2f;
    }

    private void Spawner(int stage)
    {
        pots.Clear();
        spot.Shuffle();
        isOpened = false;
        // In the last stage every pot needs both tools, one after the other: half as many are enough.
        var here = stage == Steps - 1 ? (count + 1) / 2 : Math.Min(spot.Count, count + stage);
        var plants = Deck.Draw("RoofGarden.plants", flower, Math.Min(here, flower.Count));
        for (var i = 0; i < here; i++)
        {
            var pot = plants[i % plants.Count].Copy<FlowerOnDrag>(spot[i], spot[i].Position);
            var first = i % 2 == 0 ? splinker.Tag : manure.Tag;
            pot.Await(stage == Steps - 1 ? [manure.Tag, splinker.Tag] : [first]);
            pot.Need<ComeIn>().delay = i * 0.08f;
            pot.Served += Serve;
            pot.Need<DropPlace>().Refused += _ => Cross(pot);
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
        if (!pots.Exists(one => one.NeedsSomething))
        {
            gift.ActiveSelf = true;
            gift.ScaleTo(1, 0.6f).From(Vector2.Zero).Ease(Ease.OutElastic);
            if (gifts == 0)
            {
                audioSource1.SayWhenQuiet(askGift, () => isOpened);
            }
        }
    }

    private void MoveOn(FlowerOnDrag pot)
    {
        if (moved == neighbours.Count)
        {
            pot.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => pot.Object.Destroy());
            return;
        }
        var roof = neighbours[moved++];
        pot.Object.ScaleTo(roof.Scale, 0.8f);
        pot.Object.JumpTo(roof.Position, 1.2f, 0.8f).Then(() =>
        {
            roof.Need<SpriteRenderer>().Picture = pot.blooming;
            roof.Hop(0.2f);
            pot.Object.Destroy();
        });
    }

    private void Cross(FlowerOnDrag pot)
    {
        cross.ActiveSelf = true;
        cross.Position = pot.wish.Position;
        cross.StopTweens();
        cross.ScaleTo(1, 0.3f).From(new Vector2(0.3f)).Ease(Ease.OutBack).Then(() => cross.ScaleTo(0, 0.25f).After(0.5f));
    }

    private float Leave(int stage)
    {
        foreach (var pot in pots)
        {
            CallLater(() => MoveOn(pot), 0.5f);
        }
        return 1.6f;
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
            stork.PunchTurn(8, 2.4f, 14);
            zumi?.Clap();
            // All that bloom hop along, on this roof and on the neighbours'.
            var note = 1f;
            foreach (var one in pots.Select(pot => pot.Object).Concat(neighbours.Take(moved)).OrderBy(one => one.Position.X))
            {
                one.Hop(0.35f);
                Sounds.PlayAt(Content.Sound("effects/count"), one.Position, 0.6f, note);
                note *= 1.122f;
                yield return Wait.Seconds(0.16f);
            }
        }
    }
}
