using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Cake;

/// <summary>
/// A bakery in the morning. The child takes a flavour out of the book, pours all that belongs to a cake into the bowl, whisks, presses
/// the dough into a tin, bakes it to gold and decorates it. Where somebody has a wish, flavour and tin have to be those of the picture.
/// </summary>
public sealed class CakeGameManager : ProductKitchen
{
    public RecipeBook book = null!;
    public RawMaterials rack = null!;
    public MixingBowl bowl = null!;
    public Mixer mixer = null!;

    /// <summary>The four tins to choose from, and the dough in the chosen one.</summary>
    public Tins board1 = null!;
    public Dough dough = null!;
    public Oven baker = null!;

    /// <summary>Where the finished cake stands, and how large.</summary>
    public SceneObject show = null!;
    public float shownSize = 1.6f;

    /// <summary>By the numbers of the colours: 0 plain, 1 gold, 2 rose, 3 blue, 4 red, 5 green.</summary>
    public Color[] batters = [];

    /// <summary>By the numbers of the flavours.</summary>
    public Picture[] fruit = [];
    public SoundClip[] flavourVoices = [];
    public SoundClip[] shapeVoices = [];

    /// <summary>The same, as one that the child has chosen for itself.</summary>
    public SoundClip[] likedFlavours = [];
    public SoundClip[] likedShapes = [];

    public SoundClip[] pourVoices = [];
    public SoundClip[] whiskVoices = [];
    public SoundClip[] shapeFree = [];
    public SoundClip[] shapeOrdered = [];
    public SoundClip[] kneadVoices = [];
    public SoundClip[] bellVoices = [];
    public SoundClip[] ovenVoices = [];
    public SoundClip[] goldenVoices = [];
    public SoundClip[] openVoices = [];
    public SoundClip? come;

    /// <summary>What happens on some days.</summary>
    public RisingDough rising = null!;
    public SoundClip? risingVoice;
    public CakeSurprises surprises = null!;

    /// <summary>Said when a fruit has rolled away, dough has jumped out of its tin, the bowl has sneezed.</summary>
    public SoundClip[] rolledVoices = [];
    public SoundClip[] bouncedVoices = [];
    public SoundClip[] sneezeVoices = [];

    /// <summary>The flavour or the tin that is touched while everybody watches a wrong one.</summary>
    private readonly SecondThought<int> second = new();

    /// <summary>How far the play is: 0 to 5 ingredients are in the bowl, 6 all; 7 whisked, 8 the bell has called the oven, 9 baking, 10 baked.</summary>
    [NotInScene]
    public int step { get; private set; }

    /// <summary>The flavour, or -1.</summary>
    [NotInScene]
    public int fruitIndex { get; private set; } = -1;

    /// <summary>The shape, or -1.</summary>
    [NotInScene]
    public int _cakeIndex { get; private set; } = -1;

    protected override string Kind => Product.Cake;

    protected override Product Made => new(Product.Cake, fruitIndex, _cakeIndex, CustomerOrder.ColorOf(fruitIndex), Decorations[0], Decorations[1], Decorations[2]);

    /// <summary>What somebody wants: the flavour, then the shape. Nothing where the child bakes what it likes.</summary>
    private IReadOnlyList<int>? Asked => wanted.Product?.Values;

    private Color Batter => batters[CustomerOrder.ColorOf(fruitIndex) / 4];

    /// <summary>A flavour of the book. One that isn't in the picture jumps out and rolls away.</summary>
    public void GetIndex(int flavour)
    {
        if (second.Keeps(flavour) || fruitIndex >= 0)
        {
            return;
        }
        if (Asked?[0] is { } right && flavour != right)
        {
            Say(rolledVoices);
            Run(Miss(book.RollAway(flavour), right, GetIndex, AskForFlavour));
            return;
        }
        fruitIndex = flavour;
        book.Leave();
        GameSounds.Narrator.SayName((HasWish ? flavourVoices : likedFlavours)[flavour], true);
        Run(Spawner());
    }

    /// <summary>For a touch on one of the tins. Out of the wrong one the dough jumps.</summary>
    public void GetCakeShape(int shape)
    {
        if (second.Keeps(shape) || step != 7 || _cakeIndex >= 0)
        {
            return;
        }
        if (Asked?[1] is { } right && shape != right)
        {
            Run(Miss(board1.BounceOut(shape, dough.Position - new Vector2(0, 0.4f), Batter, () => Say(bouncedVoices)), right, GetCakeShape, PointAtTin));
            return;
        }
        _cakeIndex = shape;
        board1.Take(shape);
        GameSounds.Narrator.SayName((HasWish ? shapeVoices : likedShapes)[shape], true);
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

    /// <summary>All of it is in the bowl.</summary>
    internal void Added(CakeMaterialsDragger material)
    {
        step++;
        bowl.rawCake.Splash(0.7f);
        if (material == rack.Fruit)
        {
            bowl.Dye(Batter);
        }
        if (step == rack.rawMaterial.Count)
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
        made.Object.ActiveSelf = false;
        bowl.dish.Refused += _ => Sneeze();
        if (!HasWish)
        {
            // Whoever bakes for itself finds nothing but what belongs to a cake.
            rack.strange.Clear();
        }
        AskForFlavour();
    }

    protected override Product GuestWish()
    {
        var flavour = Product.Any(Kind, 0);
        return new Product(Kind, flavour, Product.Any(Kind, 1), CustomerOrder.ColorOf(flavour), -1, -1, -1);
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

    protected override IEnumerator<Wait> Surprise() => surprises.Happen();

    /// <summary>Everybody watches what becomes of a wrong pick; then it is asked for again.</summary>
    private IEnumerator<Wait> Miss(IEnumerator<Wait> whatHappens, int right, Action<int> take, Action ask)
    {
        second.Begin();
        CountMistake();
        yield return Run(whatHappens);
        if (!second.End(pick => pick == right, take))
        {
            ask();
        }
    }

    private void Sneeze()
    {
        CountMistake();
        Say(sneezeVoices);
        bowl.Sneeze();
    }

    private void AskForFlavour()
    {
        if (Asked is not null)
        {
            GameSounds.Narrator.SayWhenQuiet(flavourVoices[Asked[0]], () => fruitIndex >= 0);
        }
        LetChoose(book.flavours[Asked?[0] ?? Deck.Draw("Cake.flavour", book.flavours.Count)].Object);
    }

    private void PointAtTin() => LetChoose(board1._cakeShapes[Asked?[1] ?? Deck.Draw("Cake.tin", board1._cakeShapes.Count)]);

    private IEnumerator<Wait> Spawner()
    {
        Hint?.PauseTutorial();
        Hint?.IsFree = false;
        yield return Wait.Seconds(0.8f);
        (rack.Fruit.Need<SpriteRenderer>().Picture, rack.Fruit.voice) = (fruit[fruitIndex], flavourVoices[fruitIndex]);
        Say(pourVoices);
        yield return Run(rack.Come());
        PointAtMaterial();
        Hint?.SetTutorial("drag");
    }

    private void PointAtMaterial()
    {
        if (rack.Next is { } next)
        {
            AimDrag(next.Object, bowl.dish.Object);
        }
    }

    private IEnumerator<Wait> Whisk()
    {
        Hint?.PauseTutorial();
        yield return Run(rack.Leave());
        Say(whiskVoices);
        mixer.Come();
        AimDrag(mixer.Object, bowl.dish.Object);
        Hint?.SetTutorial("drag");
        yield return Run(mixer.Stir(bowl.rawCake));
        Hint?.PauseTutorial();
        sparkles?.Position = bowl.dish.Position;
        sparkles?.Play();
        step = 7;
        yield return bowl.Object.MoveBy(new Vector2(-14, 0), 0.5f).Ease(Ease.InBack);
        bowl.Object.ActiveSelf = false;
        board1.Come();
        Say(HasWish ? shapeOrdered : shapeFree);
        PointAtTin();
    }

    private IEnumerator<Wait> Knead()
    {
        Hint?.IsFree = false;
        yield return Wait.Seconds(0.7f);
        GameSounds.Narrator.SayWhenQuiet(kneadVoices[0], () => dough.IsSpread);
        Hint?.Show(dough.Object);
        yield return Wait.Until(() => dough.IsSpread);
        board1.Leave();
        ShowRing();
        Say(bellVoices);
        Hint?.Show(ring);
    }

    private IEnumerator<Wait> Bake()
    {
        Hint?.PauseTutorial();
        ring.ActiveSelf = false;
        yield return Run(PutIntoOven());
        step = 9;
        if (Plays.Bring(3))
        {
            yield return Run(PushBackRisingDough());
        }
        Say(goldenVoices);
        yield return Run(baker.Bake(dough, Made.Pictures[0]!));
        yield return Run(TakeOut());
        step = 10;
        BeginDecorating();
    }

    private IEnumerator<Wait> PutIntoOven()
    {
        yield return dough.Object.MoveTo(baker.waiting.Position, 0.5f).Ease(Ease.InOutSine);
        yield return baker.Come();
        Say(ovenVoices);
        dough.BeginCarrying();
        AimDrag(dough.Object, baker.inside);
        Hint?.SetTutorial("drag");
        yield return Wait.Until(() => dough.IsAtHome);
        Hint?.PauseTutorial();
        dough.Object.ScaleTo(0.66f, 0.2f);
    }

    /// <summary>It has risen so much that it looks out of the oven.</summary>
    private IEnumerator<Wait> PushBackRisingDough()
    {
        rising.Begin(Batter);
        Say([risingVoice!]);
        Hint?.Show(rising.Object);
        yield return Wait.Until(() => !rising.IsAwaited);
        Hint?.PauseTutorial();
    }

    /// <summary>The child opens the door, and there is the cake.</summary>
    private IEnumerator<Wait> TakeOut()
    {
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
    }
}
