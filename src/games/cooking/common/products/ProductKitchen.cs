namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// What the shop's three kitchens share: the customer's order on its note, the board of decorations, the photo, and the bell at the
/// end, after which a <see cref="Handover"/> brings the product to the customer or into the fridge.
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

    /// <summary>Says that a finger can spread it.</summary>
    public SoundClip? spread;

    /// <summary>Says that a photo can be taken.</summary>
    public SoundClip? photoVoice;

    /// <summary>Said at the start, where the child makes what it likes, and where somebody wants just this.</summary>
    public SoundClip[] free = [];
    public SoundClip[] ordered = [];

    /// <summary>Said when there is something to decorate, without and with an order.</summary>
    public SoundClip[] decorate = [];
    public SoundClip[] match = [];

    public SoundClip[] ringVoices = [];

    /// <summary>So many picks, such as flavours, are asked for.</summary>
    public int picks = 2;

    private int mistakes;
    private bool wasSpreading;
    private bool zumiVoice;

    /// <summary>A photo has been taken.</summary>
    [NotInScene]
    public bool screenShotHasTaken { get; private set; }

    /// <summary>A customer of the shop has ordered one of this kind.</summary>
    [NotInScene]
    public bool HasOrder { get; private set; }

    /// <summary>Somebody wants just what the note shows: a customer, or a guest of today. Only a wish can be missed.</summary>
    public bool HasWish => wanted.Product is not null;

    protected HandTutorial? Hint { get; private set; }

    /// <summary>The numbers of the decorations, tab by tab; -1 where none was chosen.</summary>
    protected IReadOnlyList<int> Decorations => board2.Numbers;

    /// <summary>The last bell has rung.</summary>
    [NotInScene]
    public bool IsFinished { get; private set; }

    protected abstract string Kind { get; }

    /// <summary>What is asked for first.</summary>
    protected virtual SoundClip[] Opening => HasWish ? ordered : free;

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
        if (IsFinished)
        {
            return;
        }
        Hint?.Show(ring, AskForNext);
        // After another photo the child knows.
        if (!zumiVoice)
        {
            zumiVoice = true;
            Say(ringVoices);
        }
    }

    /// <summary>The last ring of the bell: whoever ordered it gets it, or it goes into the fridge.</summary>
    public void Done()
    {
        if (IsFinished)
        {
            return;
        }
        if (board2.IsFlying)
        {
            // A quick hand rings before its last decoration has arrived.
            CallLater(Done, 0.1f);
            return;
        }
        if (Decorations.All(number => number < 0))
        {
            // A bare one is not finished: the bell has called nobody, and the hand shows the board.
            PointAtNext();
            Say(HasOrder ? match : decorate);
            return;
        }
        IsFinished = true;
        ringButton.Interactable = false;
        Hint?.PauseTutorial();
        board2.Leave();
        screenShotButton.ActiveSelf = false;
        ring.PunchTurn(14, 0.8f, 6);
        Rate();
        // What a guest wanted goes to nobody else.
        var delivery = HasWish && !HasOrder ? Delivery.Served : CustomerOrder.CheckOrder(Made, board2.allSet && HasOrder);
        Find.Named<WinHandler>("WinManager")?.OnWin(Run(Deliver(delivery)));
    }

    protected override void OnStart()
    {
        Hint = HandTutorial.Here;
        var order = CustomerOrder.Pending;
        HasOrder = order?.Kind == Kind;
        wanted.Show(HasOrder ? order : WishDay.IsToday ? GuestWish() : null);
        orderPaper.Switch(HasWish);
        if (HasOrder)
        {
            board2.Wanted = order!.Decorations;
        }
        screenShotButton.ActiveSelf = false;
        board2.Object.ActiveSelf = false;
        board2.Target = made.Object;
        board2.Chosen += Decorate;
        Say(Opening);
    }

    /// <summary>What a guest of today would like; how it is decorated is left to the child. Null where no guest comes.</summary>
    protected virtual Product? GuestWish() => null;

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
        Hint?.IsFree = true;
        ShowRing();
        PointAtNext();
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(HasOrder ? match : decorate), () => IsFinished);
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
        if (!board2.IsOpen || IsFinished)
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

    private void Decorate(int tab, bool isFirst)
    {
        GameSounds.Effects?.PlayOneShot(placed);
        Decorated(tab);
        sparkles?.Position = made.Position;
        sparkles?.Play();
        made.Object.Hop(0.05f);
        if (board2.allSet && !screenShotButton.ActiveSelf)
        {
            screenShotButton.ActiveSelf = true;
            screenShotButton.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
            Run(ButtonSmoothMoveWithDelay());
            GameSounds.Narrator.SayWhenQuiet(photoVoice, () => screenShotHasTaken || IsFinished);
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

    /// <summary>The hand shows one of several; where nobody has a wish, any other will do as well.</summary>
    protected void LetChoose(SceneObject one)
    {
        Hint?.Show(one);
        Hint?.IsFree = !HasWish;
    }

    /// <summary>It wasn't what was asked for: whoever errs is helped sooner, and parents see it in the score.</summary>
    protected void CountMistake()
    {
        mistakes++;
        Hint?.AddMistake();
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

    /// <summary>How many of the picks were right at once; what the child makes for itself has no mark.</summary>
    protected void RatePicks()
    {
        if (HasWish)
        {
            SkillRecords.KeepScore(MathF.Round(100f * picks / (picks + mistakes)));
        }
    }

    /// <summary>"Here we are": the camera until it was used, and the bell, in turn.</summary>
    private IEnumerator<Wait> ButtonSmoothMoveWithDelay()
    {
        while (!IsFinished)
        {
            yield return Wait.Seconds(2);
            if (!screenShotHasTaken)
            {
                screenShotButton.PunchTurn(12, 0.8f, 4);
            }
            yield return Wait.Seconds(2);
            if (!IsFinished)
            {
                ring.PunchTurn(12, 0.8f, 4);
            }
        }
    }

    private void PointAtNext() => Hint?.Show(Next(), AskForNext);

    private void AimAtNext()
    {
        var next = Next();
        if (Hint!.NextMove?.Thing != next)
        {
            Hint.GetObject(next, null, AskForNext);
        }
    }

    /// <summary>Something of each tab, spread where it has to be; then the photo, then the bell.</summary>
    private SceneObject Next()
    {
        if (made.IsSpreading)
        {
            return made.Object;
        }
        return !board2.allSet ? board2.Next : screenShotHasTaken ? ring : screenShotButton;
    }

    private SoundClip? AskForNext() =>
        made.IsSpreading ? spread
        : !board2.allSet ? Deck.Draw(HasOrder ? match : decorate)
        : screenShotHasTaken ? Deck.Draw(ringVoices)
        : photoVoice;

    /// <summary>It goes to whoever gets it, before the party begins.</summary>
    private IEnumerator<Wait> Deliver(Delivery delivery)
    {
        var handover = Find.First<Handover>()!;
        handover.Tell(delivery);
        made.Object.PunchScale(0.1f, 0.8f, 4);
        sparkles?.Play();
        yield return Wait.Seconds(0.5f);
        yield return Run(Surprise());
        yield return handover.Run(handover.Bring(delivery));
        yield return Wait.Seconds(0.4f);
    }
}
