namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// What the shop's three kitchens share: the customer's order on its note, the board of decorations, the photo, the bell at the
/// end, and the way of the product to the customer or into the fridge.
/// </summary>
public abstract class ProductKitchen : Component, IKeepsScore
{
    /// <summary>The note with the order; its view shows what is wanted.</summary>
    public SceneObject orderPaper = null!;
    public ProductView wanted = null!;

    /// <summary>What the child is making.</summary>
    public ProductView made = null!;
    public DecorationBoard board2 = null!;
    public SceneObject screenShotButton = null!;

    /// <summary>The bell, which ends each part of the work.</summary>
    public SceneObject ring = null!;
    public Button ringButton = null!;

    public ParticleSystem? sparkles;
    public SoundClip? bell;
    public SoundClip? placed;

    /// <summary>What falls from a finger that spreads or strews, and how that sounds.</summary>
    public ParticleSystem? strewn;
    public SoundClip? strewing;

    /// <summary>Says that a finger can spread it.</summary>
    public SoundClip? spread;

    /// <summary>Said at the start, without and with an order of this kind.</summary>
    public SoundClip[] free = [];
    public SoundClip[] ordered = [];

    /// <summary>Said when there is something to decorate, without and with an order.</summary>
    public SoundClip[] decorate = [];
    public SoundClip[] match = [];

    public SoundClip[] ringVoices = [];
    public SoundClip[] served = [];
    public SoundClip[] stored = [];
    public SoundClip[] fridgeFull = [];

    /// <summary>So many picks, such as flavours, are asked for.</summary>
    public int picks = 2;

    private readonly bool[] chosen = new bool[3];
    private int mistakes;
    private bool isFinished;
    private bool wasSpreading;

    /// <summary>A photo has been taken.</summary>
    [NotInScene]
    public bool screenShotHasTaken { get; private set; }

    /// <summary>All three decorations have been chosen.</summary>
    [NotInScene]
    public bool allSet => chosen.All(one => one);

    [NotInScene]
    public bool HasOrder { get; private set; }

    public bool KeepsScore => true;

    protected HandTutorial? Hint { get; private set; }

    /// <summary>The numbers of the decorations, tab by tab; -1 where none was chosen.</summary>
    protected int[] Decorations { get; } = [-1, -1, -1];

    protected bool IsFinished => isFinished;

    protected abstract string Kind { get; }

    /// <summary>The product as it is now.</summary>
    protected abstract Product Made { get; }

    /// <summary>For the photo: from now on the bell is what is left to do.</summary>
    public void PhotoTaken()
    {
        screenShotHasTaken = true;
        RingTutorial();
    }

    public void RingTutorial()
    {
        if (!isFinished)
        {
            Hint?.Show(ring);
            Say(ringVoices);
        }
    }

    /// <summary>The last ring of the bell: whoever ordered it gets it, or it goes into the fridge.</summary>
    public void Done()
    {
        if (isFinished)
        {
            return;
        }
        if (!chosen.Any(one => one))
        {
            // A bare one is not finished: the bell has called nobody, and the hand shows the board.
            PointAtNext();
            Say(HasOrder ? match : decorate);
            return;
        }
        isFinished = true;
        ringButton.Interactable = false;
        Hint?.PauseTutorial();
        board2.Leave();
        screenShotButton.ActiveSelf = false;
        ring.PunchTurn(14, 0.8f, 6);
        Rate();
        var delivery = CustomerOrder.Deliver(Made, allSet && HasOrder);
        Say(delivery switch
        {
            Delivery.FridgeFull => fridgeFull,
            Delivery.Stored => stored,
            _ => served,
        });
        Run(Goodbye(delivery));
    }

    protected override void OnStart()
    {
        Hint = HandTutorial.Here;
        var order = CustomerOrder.Pending;
        HasOrder = order?.Kind == Kind;
        orderPaper.Switch(HasOrder);
        if (HasOrder)
        {
            wanted.Show(order);
            board2.Wanted = order!.Decorations;
        }
        screenShotButton.ActiveSelf = false;
        board2.Object.ActiveSelf = false;
        board2.Target = made.Object;
        board2.Chosen += Decorate;
        made.Rubbed += Strew;
        Say(HasOrder ? ordered : free);
    }

    /// <summary>Writes what this play was worth.</summary>
    protected abstract void Rate();

    /// <summary>A decoration has come: let it be seen.</summary>
    protected virtual void Decorated(int tab) => made.Show(Made);

    protected void ShowRing()
    {
        if (!ring.ActiveSelf)
        {
            ring.ActiveSelf = true;
            ring.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        }
        ringButton.Interactable = true;
    }

    /// <summary>The board comes, and the bell waits for whoever has enough.</summary>
    protected virtual void BeginDecorating()
    {
        board2.Come();
        ShowRing();
        PointAtNext();
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(HasOrder ? match : decorate), () => isFinished);
    }

    protected static void Say(IReadOnlyList<SoundClip> lines)
    {
        if (lines.Count > 0)
        {
            GameSounds.Narrator.SayNext(Deck.Draw(lines));
        }
    }

    protected override void OnFrame()
    {
        if (!board2.IsOpen || isFinished)
        {
            return;
        }
        var isSpreading = made.IsSpreading;
        if (wasSpreading && !isSpreading)
        {
            PointAtNext();
        }
        else if (Hint is { IsShowing: false })
        {
            AimAtNext();
        }
        wasSpreading = isSpreading;
    }

    private void Strew(Vector2 place)
    {
        if (strewn is { IsPlaying: false })
        {
            strewn.Position = place;
            strewn.Play();
            GameSounds.Effects?.PlayOneShot(strewing);
        }
    }

    private void Decorate(int tab, int number)
    {
        if (isFinished)
        {
            return;
        }
        var isFirst = !chosen[tab];
        chosen[tab] = true;
        Decorations[tab] = number;
        GameSounds.Effects?.PlayOneShot(placed);
        Decorated(tab);
        sparkles?.Position = made.Position;
        sparkles?.Play();
        made.Object.Hop(0.05f);
        if (allSet && !screenShotButton.ActiveSelf)
        {
            screenShotButton.ActiveSelf = true;
            screenShotButton.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
            Run(Wiggle());
        }
        if (isFirst)
        {
            PointAtNext();
            if (made.IsSpreading)
            {
                GameSounds.Narrator.Remark(spread);
            }
        }
    }

    /// <summary>It wasn't what was asked for: whoever errs is helped sooner, and parents see it in the score.</summary>
    protected void CountMistake()
    {
        mistakes++;
        Hint?.AddMistake();
    }

    /// <summary>That was no food: whatever was to take it has the hiccups for a while, and takes nothing.</summary>
    protected static IEnumerator<Wait> Recover(DropPlace place, int hiccups, Action hiccup)
    {
        place.Enabled = false;
        for (var time = 0; time < hiccups; time++)
        {
            yield return Wait.Seconds(1);
            hiccup();
        }
        place.Enabled = true;
    }

    /// <summary>What the kitchen has in mind where nobody has ordered anything: it hangs in the order's place.</summary>
    protected void ShowIdea(Product idea)
    {
        orderPaper.ActiveSelf = true;
        wanted.Show(idea);
    }

    /// <summary>Something happens to it before it goes.</summary>
    protected virtual IEnumerator<Wait> Surprise()
    {
        yield break;
    }

    /// <summary>From now on the hand drags this there.</summary>
    protected void AimDrag(SceneObject thing, SceneObject place)
    {
        Hint?.ResetValues();
        Hint?.Point(thing, place);
    }

    /// <summary>How many of the picks were right at once.</summary>
    protected void RatePicks() => SkillRecords.AppendFor(Scenes.Active.Name, MathF.Round(100f * picks / (picks + mistakes)));

    /// <summary>Only an order is measured by the clock.</summary>
    protected void RateOrder(float time, float minTime, float maxTime)
    {
        if (!HasOrder)
        {
            RatePicks();
            return;
        }
        foreach (var skill in (string[])["Intelligence", "Memory", "Attention"])
        {
            SkillRecords.Append(skill, SkillRecords.TimingScore(time, minTime, maxTime));
        }
        SkillRecords.CountPlay();
    }

    /// <summary>"Here we are": the camera until it was used, and the bell, in turn.</summary>
    private IEnumerator<Wait> Wiggle()
    {
        while (!isFinished)
        {
            yield return Wait.Seconds(2);
            if (!screenShotHasTaken)
            {
                screenShotButton.PunchTurn(12, 0.8f, 4);
            }
            yield return Wait.Seconds(2);
            if (!isFinished)
            {
                ring.PunchTurn(12, 0.8f, 4);
            }
        }
    }

    private void PointAtNext() => Hint?.Show(Next());

    private void AimAtNext()
    {
        var next = Next();
        if (Hint!.NextMove?.Thing != next)
        {
            Hint.GetObject(next, null);
        }
    }

    /// <summary>Something of each tab, spread where it has to be; then the photo, then the bell.</summary>
    private SceneObject Next()
    {
        if (made.IsSpreading)
        {
            return made.Object;
        }
        var missing = Array.IndexOf(chosen, false);
        if (missing < 0)
        {
            return screenShotHasTaken ? ring : screenShotButton;
        }
        return board2.Tab == missing || !chosen[Math.Max(0, board2.Tab)] ? board2.ToTap : board2.tabs[missing];
    }

    /// <summary>The customer's note flies off with it, or it hops into the fridge.</summary>
    private IEnumerator<Wait> Goodbye(Delivery delivery)
    {
        if (orderPaper.ActiveSelf)
        {
            orderPaper.MoveBy(new Vector2(-4, 3), 0.6f).Ease(Ease.InBack).Then(() => orderPaper.ActiveSelf = false);
        }
        made.Object.PunchScale(0.1f, 0.8f, 4);
        sparkles?.Play();
        yield return Wait.Seconds(0.5f);
        yield return Run(Surprise());
        switch (delivery)
        {
            case Delivery.Served:
                yield return made.Object.JumpTo(made.Position + new Vector2(-14, 2), 2, 0.9f).Ease(Ease.InQuad);
                break;
            case Delivery.FridgeFull:
                yield return Run(Eat());
                break;
            default:
                yield return Run(Find.First<Cooler>(inactive: true)!.Take(made));
                break;
        }
        yield return Wait.Seconds(0.4f);
        NextScene();
    }

    /// <summary>No place left for it: then the cooks have it themselves.</summary>
    private IEnumerator<Wait> Eat()
    {
        for (var bite = 0; bite < 3; bite++)
        {
            GameSounds.Effects?.PlayOneShot(Content.Sound("effects/bite"));
            if (made.Juice is { } juice)
            {
                var (full, left) = (juice.Level, 0.7f - 0.3f * bite);
                this.Change(full, left, 0.3f, level => juice.Level = level);
            }
            else
            {
                made.Bite(bite);
            }
            made.Object.PunchTurn(5, 0.3f, 3);
            yield return Wait.Seconds(0.45f);
        }
    }

    private static void NextScene() => Find.Named<WinHandler>("WinManager")?.OnWin();
}
