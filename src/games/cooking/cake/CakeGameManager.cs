using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Cake;

/// <summary>
/// A bakery in the morning. The child finds the flavour of the picture in the book, pours all that belongs to a cake into the bowl,
/// whisks, presses the dough into the right tin, bakes it to gold and decorates it.
/// </summary>
public sealed partial class CakeGameManager : ProductKitchen
{
    /// <summary>The book of flavours, and the flavours in it.</summary>
    public SceneObject book = null!;
    public List<CakeType> flavours = [];

    /// <summary>Milk, flour, sugar, butter, egg and, last, the flavour's fruit; and what they stand on.</summary>
    public List<CakeMaterialsDragger> rawMaterial = [];
    public SceneObject rack = null!;

    /// <summary>The bowl and the batter in it.</summary>
    public SceneObject bowl = null!;
    public SceneObject dish = null!;
    public Liquid rawCake = null!;
    public Mixer mixer = null!;

    /// <summary>The four tins to choose from, and the dough in the chosen one.</summary>
    public SceneObject board1 = null!;
    public List<SceneObject> _cakeShapes = [];
    public Dough dough = null!;
    public Oven baker = null!;

    /// <summary>Where the finished cake stands, and how large.</summary>
    public SceneObject show = null!;
    public float shownSize = 1.6f;

    /// <summary>By the numbers of the colours: 0 plain, 1 gold, 2 rose, 3 blue, 4 red, 5 green.</summary>
    public Color[] batters = [];
    public Color plain = new(1, 0.96f, 0.85f);

    /// <summary>By the numbers of the flavours.</summary>
    public Picture[] fruit = [];
    public SoundClip[] flavourVoices = [];
    public SoundClip[] shapeVoices = [];

    public SoundClip[] pourVoices = [];
    public SoundClip[] whiskVoices = [];
    public SoundClip[] shapeOrdered = [];
    public SoundClip[] kneadVoices = [];
    public SoundClip[] bellVoices = [];
    public SoundClip[] ovenVoices = [];
    public SoundClip[] goldenVoices = [];
    public SoundClip[] openVoices = [];
    public SoundClip? boing;
    public RisingDough rising = null!;
    public SoundClip? risingVoice;
    public Zumi zumi = null!;
    public SoundClip? page;
    public SoundClip? come;

    private bool isBusy;

    /// <summary>How far the play is: 0 to 5 ingredients are in the bowl, 6 all; 7 whisked, 8 the bell has called the oven, 9 baking, 10 baked.</summary>
    [NotInScene]
    public int step { get; private set; }

    /// <summary>The flavour, or -1.</summary>
    [NotInScene]
    public int fruitIndex { get; private set; } = -1;

    /// <summary>The shape, or -1.</summary>
    [NotInScene]
    public int shapeIndex { get; private set; } = -1;

    protected override string Kind => Product.Cake;

    protected override Product Made => new(Product.Cake, fruitIndex, shapeIndex, CustomerOrder.ColorOf(fruitIndex), Decorations[0], Decorations[1], Decorations[2]);

    private IReadOnlyList<int> Asked => wanted.Product!.Values;

    private Color Batter => batters[CustomerOrder.ColorOf(fruitIndex) / 4];

    /// <summary>A flavour of the book. One that isn't in the picture jumps out and rolls away.</summary>
    public void GetIndex(int flavour)
    {
        if (fruitIndex >= 0 || isBusy)
        {
            return;
        }
        if (flavour != Asked[0])
        {
            Run(RollAway(flavours[flavour].Object));
            return;
        }
        fruitIndex = flavour;
        GameSounds.Effects?.PlayOneShot(page);
        Say([flavourVoices[flavour]]);
        Run(Spawner());
    }

    /// <summary>For a touch on one of the tins. Out of the wrong one the dough jumps.</summary>
    public void GetCakeShape(int shape)
    {
        if (step != 7 || isBusy || shapeIndex >= 0)
        {
            return;
        }
        if (shape != Asked[1])
        {
            Run(BounceOut(_cakeShapes[shape]));
            return;
        }
        shapeIndex = shape;
        for (var i = 0; i < _cakeShapes.Count; i++)
        {
            _cakeShapes[i].ActiveSelf = i != shape;
        }
        GameSounds.Effects?.PlayOneShot(come);
        Say([shapeVoices[shape]]);
        dough.Lie(shape, Batter);
        Run(Knead());
    }

    /// <summary>For the bell: it calls the oven, and in the end the customer.</summary>
    public void Ring()
    {
        GameSounds.Effects?.PlayOneShot(bell);
        if (step == 7)
        {
            step = 8;
            Run(Bake());
        }
        else if (step == 10)
        {
            Done();
        }
    }

    /// <summary>So much of an ingredient has run into the bowl.</summary>
    internal void Fill(float share)
    {
        rawCake.Level = Math.Min(0.92f, rawCake.Level + 0.15f * share);
        rawCake.Splash(0.08f * share);
    }

    /// <summary>All of it is in the bowl.</summary>
    internal void Added(CakeMaterialsDragger material)
    {
        step++;
        rawCake.Splash(0.7f);
        if (material == rawMaterial[^1])
        {
            var before = rawCake.Color;
            this.Change(before, Batter, 0.6f, color => rawCake.Color = color);
        }
        if (step == rawMaterial.Count)
        {
            Run(Whisk());
        }
        else
        {
            PointAtMaterial();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        ring.ActiveSelf = false;
        rack.ActiveSelf = false;
        board1.ActiveSelf = false;
        baker.Object.ActiveSelf = false;
        mixer.Object.ActiveSelf = false;
        dough.Object.ActiveSelf = false;
        made.Object.ActiveSelf = false;
        rawCake.Level = 0;
        rawCake.Color = plain;
        rising.Object.ActiveSelf = false;
        dish.Need<DropPlace>().Refused += _ => Sneeze();
        if (!HasOrder)
        {
            var today = CustomerOrder.Draw(Product.Cake).Values;
            ShowIdea(new Product(Product.Cake, today[0], today[1], today[2], -1, -1, -1));
        }
        AskForFlavour();
    }

    protected override void Rate()
    {
        RatePicks();
        SkillRecords.CountPlay();
        SkillRecords.AddBadge("LittleCook");
        SkillRecords.MarkPlayed();
    }

    /// <summary>Cream is spread and sprinkles are strewn by the child's own hand.</summary>
    protected override void Decorated(int tab)
    {
        base.Decorated(tab);
        if (tab < 2)
        {
            made.Spread(tab == 0 ? "cream" : "topping");
        }
    }

    private void AskForFlavour()
    {
        GameSounds.Narrator.SayWhenQuiet(flavourVoices[Asked[0]], () => fruitIndex >= 0);
        Hint?.Show(flavours[Asked[0]].Object);
    }

    /// <summary>The book sinks behind the counter, and all that the cake needs comes up, each thing ready to be taken.</summary>
    private IEnumerator<Wait> Spawner()
    {
        Hint?.PauseTutorial();
        yield return Wait.Seconds(0.5f);
        book.MoveBy(new Vector2(0, -11), 0.5f).Ease(Ease.InBack).Then(() => book.ActiveSelf = false);
        yield return Wait.Seconds(0.3f);
        rack.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(come);
        rack.MoveTo(rack.Position, 0.4f).From(rack.Position + new Vector2(9, 0)).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.4f);
        rawMaterial[^1].Need<SpriteRenderer>().Picture = fruit[fruitIndex];
        rawMaterial[^1].voice = flavourVoices[fruitIndex];
        Say(pourVoices);
        foreach (var thing in rawMaterial.Select(material => material.Object).Concat(strange))
        {
            thing.ActiveSelf = true;
            thing.PunchScale(0.2f, 0.4f, 3);
            yield return Wait.Seconds(0.06f);
        }
        PointAtMaterial();
        Hint?.SetTutorial("drag");
    }

    private void PointAtMaterial()
    {
        if (rawMaterial.Find(one => one.Object.ActiveSelf && !one.IsAtHome) is { } next)
        {
            AimDrag(next.Object, dish);
        }
    }

    private IEnumerator<Wait> Whisk()
    {
        Hint?.PauseTutorial();
        foreach (var thing in strange)
        {
            thing.MoveBy(new Vector2(9, 0), 0.4f).Ease(Ease.InBack).Then(() => thing.ActiveSelf = false);
        }
        yield return rack.MoveBy(new Vector2(9, 0), 0.4f).Ease(Ease.InBack);
        rack.ActiveSelf = false;
        Say(whiskVoices);
        mixer.Come();
        AimDrag(mixer.Object, dish);
        Hint?.SetTutorial("drag");
        yield return Run(mixer.Stir(rawCake));
        Hint?.PauseTutorial();
        sparkles?.Position = dish.Position;
        sparkles?.Play();
        step = 7;
        yield return bowl.MoveBy(new Vector2(-14, 0), 0.5f).Ease(Ease.InBack);
        bowl.ActiveSelf = false;
        board1.ActiveSelf = true;
        board1.MoveTo(board1.Position, 0.45f).From(board1.Position + new Vector2(9, 0)).Ease(Ease.OutBack);
        Say(shapeOrdered);
        Hint?.Show(_cakeShapes[Asked[1]]);
    }

    private IEnumerator<Wait> Knead()
    {
        yield return Wait.Seconds(0.7f);
        GameSounds.Narrator.SayWhenQuiet(kneadVoices[0], () => dough.IsSpread);
        Hint?.Show(dough.Object);
        yield return Wait.Until(() => dough.IsSpread);
        board1.MoveBy(new Vector2(9, 0), 0.4f).Ease(Ease.InBack).Then(() => board1.ActiveSelf = false);
        ShowRing();
        Say(bellVoices);
        Hint?.Show(ring);
    }

    private IEnumerator<Wait> Bake()
    {
        Hint?.PauseTutorial();
        ring.ActiveSelf = false;
        yield return dough.Object.MoveTo(baker.waiting.Position, 0.5f).Ease(Ease.InOutSine);
        yield return baker.Come();
        Say(ovenVoices);
        dough.BeginCarrying();
        AimDrag(dough.Object, baker.inside);
        Hint?.SetTutorial("drag");
        yield return Wait.Until(() => dough.IsAtHome);
        Hint?.PauseTutorial();
        step = 9;
        dough.Object.ScaleTo(0.66f, 0.2f);
        if (Plays.Bring(3))
        {
            rising.Begin(Batter);
            Say([risingVoice!]);
            Hint?.Show(rising.Object);
            yield return Wait.Until(() => rising.IsIn);
            Hint?.PauseTutorial();
        }
        Say(goldenVoices);
        yield return Run(baker.Bake(dough, Made.Pictures[0]!));
        Say(openVoices);
        Hint?.Show(baker.door);
        yield return Wait.Until(() => baker.IsOpen);
        Hint?.PauseTutorial();
        dough.Object.ActiveSelf = false;
        made.Object.ActiveSelf = true;
        made.Show(Made);
        made.Position = baker.inside.Position;
        made.Object.LocalScale = new Vector2(0.72f);
        baker.Leave();
        made.Object.ScaleTo(shownSize, 0.6f).Ease(Ease.OutBack);
        yield return made.Object.MoveTo(show.Position, 0.6f).Ease(Ease.InOutSine);
        step = 10;
        BeginDecorating();
    }
}
