using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Juice;

/// <summary>
/// A stall in an orange grove: the child chooses a glass, finds four fruits among socks, fish and soap for the press, which a
/// waterwheel drives, lets the juice run into the glass and decorates it.
/// </summary>
public sealed class JuiceGameManager : TimedKitchen
{
    /// <summary>Six empty glasses to choose from, and the shelf on which they stand.</summary>
    public List<ProductView> glass = [];
    public SceneObject board1 = null!;

    /// <summary>Four pieces of fruit, and things that nobody drinks.</summary>
    public List<JuiceGameDragger> fruit = [];
    public List<JuiceGameDragger> strange = [];

    public JuicePress juicer = null!;
    public Waterwheel wheel = null!;
    public JuiceTap tap = null!;
    public IceBowl iceBowl = null!;

    /// <summary>Zumi's long straw.</summary>
    public SceneObject straw = null!;

    /// <summary>Where the glass stands while it is decorated, and how large.</summary>
    public SceneObject show = null!;
    public float shownSize = 1.5f;

    /// <summary>By the numbers of the fruits: pictures and names.</summary>
    public Picture[] fruitSpr = [];
    public SoundClip[] names = [];

    /// <summary>By the numbers of the strange things: pictures, names, and what Zumi says when one comes out of the press again.</summary>
    public Picture[] strangeSpr = [];
    public SoundClip[] strangeNames = [];
    public SoundClip[] spatOut = [];

    public SoundClip[] ringFirst = [];
    public SoundClip[] throwIn = [];
    public SoundClip[] openTap = [];
    public SoundClip? sipVoice;
    public SoundClip? iceVoice;
    public SoundClip? colorVoice;
    public SceneObject wheelFrom = null!;
    public SceneObject wheelTo = null!;
    public SoundClip? dryVoice;
    public SoundClip? rideVoice;
    public SoundClip? sip;
    public SoundClip? come;

    private bool isBusy;

    /// <summary>The chosen glass, or -1.</summary>
    [NotInScene]
    public int _glass { get; private set; } = -1;

    /// <summary>What the bell does next: 1 brings the fruits, 2 the juice, 3 the end.</summary>
    [NotInScene]
    public int step { get; private set; } = 1;

    /// <summary>The fruits of this play.</summary>
    [NotInScene]
    public List<int> randInd { get; private set; } = [];

    protected override string Kind => Product.Juice;

    /// <summary>While no water comes, no glass can be had.</summary>
    protected override SoundClip[] Opening => wheel.IsDry ? [dryVoice!] : base.Opening;

    protected override Product Made =>
        new(Product.Juice, _glass, Decorations[2], Decorations[0], Decorations[1], step == 1 ? 0 : Product.Packed(Product.Fresh(GetCombinedColor())));

    /// <summary>For a touch on a glass of the shelf. It may be changed until the bell rings.</summary>
    public void SelectGlass(int index)
    {
        if (step != 1 || isBusy || wheel.IsDry)
        {
            return;
        }
        GameSounds.Effects?.PlayOneShot(come);
        var isFirst = _glass < 0;
        if (!isFirst)
        {
            glass[_glass].Object.ActiveSelf = true;
        }
        _glass = index;
        made.Show(Made);
        made.Object.StopTweens();
        var place = tap.glassPlace.Position;
        // From where a finger has carried it.
        made.Object.Position = glass[index].Position;
        glass[index].Object.ActiveSelf = false;
        made.Object.JumpTo(place, 0.8f, 0.45f).Ease(Ease.InOutSine);
        ShowRing();
        if (isFirst)
        {
            Hint?.Show(ring, () => Deck.Draw(ringFirst));
            Say(ringFirst);
        }
    }

    /// <summary>For the bell.</summary>
    public void StepSpawner()
    {
        if (isBusy || IsFinished)
        {
            return;
        }
        GameSounds.Effects?.PlayOneShot(bell);
        switch (step)
        {
            case 1:
                Run(FruitSpawner());
                break;
            case 2:
                Run(GlassDesign());
                break;
            default:
                Done();
                break;
        }
    }

    /// <summary>It has fallen into the press.</summary>
    internal void CheckForFruit(JuiceGameDragger piece)
    {
        juicer.Take(piece);
        ShowRing();
        PointAtFruit();
    }

    /// <summary>That is no juice: the press coughs, and it flies out again.</summary>
    internal void SpitOut(JuiceGameDragger thing)
    {
        CountMistake();
        juicer.Cough();
        Say([spatOut[thing.fruitIndex]]);
    }

    /// <summary>All four together, whichever of them the child has thrown in itself: the others jump after them.</summary>
    public Color GetCombinedColor() => juicer.Mix(randInd);

    protected override void OnStart()
    {
        if (Plays.Bring(2))
        {
            wheel.RunDry();
        }
        base.OnStart();
        for (var i = 0; i < glass.Count; i++)
        {
            glass[i].Show(new Product(Product.Juice, i, -1, -1, -1, 0));
        }
        ring.ActiveSelf = false;
        straw.ActiveSelf = false;
        foreach (var piece in fruit.Concat(strange))
        {
            piece.Object.ActiveSelf = false;
        }
        randInd = Deck.Draw("Juice.fruits", [.. Enumerable.Range(0, fruitSpr.Length)], fruit.Count);
        if (HasOrder)
        {
            // The note shows the very juice that today's fruits will make.
            wanted.Juice!.Color = Product.Fresh(GetCombinedColor());
        }
        Run(Begin());
    }

    protected override void Decorated(int tab)
    {
        base.Decorated(tab);
        made.Juice?.Splash(0.6f);
    }

    /// <summary>On some days the fruits have a ride on the waterwheel in the end.</summary>
    protected override IEnumerator<Wait> Surprise()
    {
        if (Plays.Bring(5))
        {
            GameSounds.Narrator.SayWhenQuiet(rideVoice);
            yield return Run(wheel.GiveRide([.. fruit.Concat(strange).Select(one => one.Need<SpriteRenderer>().Picture!)]));
        }
    }

    private IEnumerator<Wait> Begin()
    {
        if (wheel.IsDry)
        {
            AimDrag(wheelFrom, wheelTo);
            Hint?.SetTutorial("drag");
            yield return Wait.Until(() => !wheel.IsDry);
            Say(Opening);
        }
        Hint?.Show(glass[HasOrder ? wanted.Product!.Values[0] : Deck.Draw("Juice.hint", glass.Count)].Object, () => Deck.Draw(HasOrder ? ordered : free));
    }

    /// <summary>Into the shelf come four fruits, each with its name, and all sorts of things between them. They can be taken at once.</summary>
    private IEnumerator<Wait> FruitSpawner()
    {
        isBusy = true;
        ringButton.Interactable = false;
        Hint?.PauseTutorial();
        ring.ActiveSelf = false;
        foreach (var one in glass)
        {
            one.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        }
        yield return Wait.Seconds(0.4f);
        // Also out of another hand that carries one about.
        glass.ForEach(one => one.Object.ActiveSelf = false);
        step = 2;
        var places = fruit.Concat(strange).Select(one => one.Position).ToList();
        places.Shuffle();
        for (var i = 0; i < strange.Count; i++)
        {
            strange[i].Come(i, strangeSpr[i], strangeNames[i], places[fruit.Count + i]);
        }
        for (var i = 0; i < fruit.Count; i++)
        {
            fruit[i].Come(randInd[i], fruitSpr[randInd[i]], names[randInd[i]], places[i]);
            GameSounds.Effects?.PlayOneShot(come);
            if (i == 0)
            {
                Say(throwIn);
                PointAtFruit();
                Hint?.SetTutorial("drag");
            }
            yield return Wait.Seconds(0.35f);
        }
        isBusy = false;
        PointAtFruit();
    }

    private void PointAtFruit()
    {
        if (step != 2)
        {
            return;
        }
        if (fruit.Find(piece => piece.Object.ActiveSelf && !piece.IsAtHome) is { } next)
        {
            AimDrag(next.Object, juicer.jar.Object);
        }
        else if (!isBusy)
        {
            Hint?.Show(ring, () => Deck.Draw(ringVoices));
        }
    }

    /// <summary>From the press over the tap and the ice to the decorations.</summary>
    private IEnumerator<Wait> GlassDesign()
    {
        isBusy = true;
        ringButton.Interactable = false;
        ring.ActiveSelf = false;
        Hint?.PauseTutorial();
        yield return Run(PressTheRest());
        Say(openTap);
        yield return Run(OpenTap());
        if (Plays.Bring(3))
        {
            yield return Run(SipAway());
        }
        juicer.Mouth.Enabled = false;
        Say([iceVoice!]);
        yield return Run(iceBowl.Cool(made));
        Hint?.PauseTutorial();
        if (!Speech.IsEnough)
        {
            Say([colorVoice!]);
        }
        step = 3;
        yield return Run(ShowGlass());
        isBusy = false;
        BeginDecorating();
    }

    /// <summary>What is left on the shelf jumps in, too, and the shelf makes room.</summary>
    private IEnumerator<Wait> PressTheRest()
    {
        while (fruit.Exists(piece => !piece.IsAtHome))
        {
            foreach (var piece in fruit.Where(piece => !piece.IsAtHome))
            {
                // It may have the hiccups, which nobody waits for.
                juicer.Mouth.IsBusy = false;
                piece.GoTo(juicer.Mouth);
                yield return Wait.Seconds(0.25f);
            }
        }
        foreach (var thing in strange)
        {
            thing.Enabled = false;
            thing.Object.MoveBy(new Vector2(9, 0), 0.6f).Ease(Ease.InBack).Then(() => thing.Object.ActiveSelf = false);
        }
        board1.MoveBy(new Vector2(9, 0), 0.6f).Ease(Ease.InBack).Then(() => board1.ActiveSelf = false);
        yield return Wait.Until(() => juicer.IsFull, 8, "the press");
    }

    /// <summary>The child lets the juice run into the glass.</summary>
    private IEnumerator<Wait> OpenTap()
    {
        Hint?.Show(tap.Object);
        return tap.Fill(juicer.jar, made.Juice!, Product.Fresh(GetCombinedColor()));
    }

    /// <summary>The press goes, and the glass comes near.</summary>
    private IEnumerator<Wait> ShowGlass()
    {
        yield return Wait.Seconds(0.3f);
        juicer.Object.MoveBy(new Vector2(0, 11), 0.6f).Ease(Ease.InCubic).Then(() => juicer.Object.ActiveSelf = false);
        made.Object.ScaleTo(shownSize, 0.6f).Ease(Ease.OutBack);
        yield return made.Object.MoveTo(show.Position, 0.6f).Ease(Ease.InOutSine);
        made.level = 1;
    }

    /// <summary>Zumi couldn't wait: most of it is gone, and the child fills the glass once more.</summary>
    private IEnumerator<Wait> SipAway()
    {
        straw.ActiveSelf = true;
        yield return straw.ScaleTo(1, 0.25f).From(Vector2.Zero).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(sip);
        this.Change(0, 0.7f, 1.1f, level => juicer.jar.Level = level);
        yield return this.Change(1, 0.3f, 1.1f, level => made.Juice!.Level = level);
        straw.ActiveSelf = false;
        Say([sipVoice!]);
        yield return Run(OpenTap());
    }
}
