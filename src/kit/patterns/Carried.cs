namespace Velundra.Kit;

/// <summary>
/// A thing that the child moves. It follows the finger that took it; let go, it goes into the <see cref="DropPlace"/> under
/// it, or glides back in a bow. A tap is a move as well: with only one place in sight it flies there; with several it is
/// lifted and they call for it, and a tap on one of them sends it there. A second tap on the thing itself shows the right one.
/// What was refused hops home like a rabbit, and everybody watches until it is there: so thinking is quicker than guessing. A
/// place that refused a tapped thing pulls no more until it got a right one: it asks to be carried to. Let go beside all places
/// three times, it finds its way by itself: a small hand gets there, too.
/// </summary>
[InBundles]
public class Carried : Component
{
    private const float Flight = 0.45f;
    private const float Calls = 1.5f;
    private const int TimesCalled = 4;

    /// <summary>So near to where it lay it was only put back.</summary>
    private const float PutBack = 1;
    private const int Patience = 3;

    /// <summary>A way back takes 1/speed seconds.</summary>
    public float speed = 4;

    /// <summary>So many seconds, and so many hops, take what was refused home.</summary>
    public float refusedFor = 0.9f;
    public int hops = 3;

    /// <summary>How near its middle a place feels it.</summary>
    public float reach = 0.5f;

    /// <summary>How much larger it is in the hand.</summary>
    public float swelling = 0.08f;

    /// <summary>Its drawing order in the hand.</summary>
    public int inHand = 40;

    /// <summary>Carried so often in vain, it understands sooner than the child, and goes to its place by itself. 0: never.</summary>
    public int patience;

    /// <summary>Sounds while it is carried.</summary>
    public SoundClip? TrailSound;

    private readonly Grip grip = new();
    private Routine? way;
    private bool isUp;
    private bool isFlying;
    private bool isRefused;
    private int orderAtRest;
    private int vain;
    private int missed;

    /// <summary>What a tap has lifted, until it has gone somewhere.</summary>
    [NotInScene]
    public static Carried? Lifted { get => field.Exists() ? field : null; private set; }

    /// <summary>It has found its place: it can't be taken any more and doesn't glide back.</summary>
    [NotInScene]
    public bool IsAtHome { get; protected set; }

    protected bool IsHeld => grip.IsHeld;

    /// <summary>Nobody has to carry it any more.</summary>
    protected bool KnowsTheWay => patience > 0 && vain >= patience;

    protected Vector2 StartPosition { get; set; }

    protected Vector2 InitialScale { get; private set; }

    /// <summary>As if the child had carried it there.</summary>
    public void GoTo(DropPlace place)
    {
        if (IsAtHome || isFlying)
        {
            return;
        }
        PutLiftedBack(except: this);
        Lifted = null;
        Stop(way);
        way = Run(FlyTo(place));
    }

    protected override void OnStart()
    {
        StartPosition = Position;
        InitialScale = Object.LocalScale;
    }

    protected override void OnPress(Touch touch)
    {
        if (IsAtHome || isFlying)
        {
            return;
        }
        if (HoppingHome is { } clown)
        {
            if (clown != this)
            {
                Object.Hop();
            }
            return;
        }
        if (!grip.Take(touch, Position))
        {
            return;
        }
        PutLiftedBack(except: this);
        Stop(way);
        GameSounds.Trail?.Play(TrailSound);
        Raise();
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place))
        {
            Position = place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        GameSounds.Trail?.Clip = null;
        if (isTap)
        {
            BeTapped();
            return;
        }
        Lifted = Lifted == this ? null : Lifted;
        Lower();
        CheckForCollisions();
        if (this.Exists() && !IsAtHome)
        {
            CountVain(isRefused || Vector2.Distance(Position, StartPosition) > PutBack);
            way = Run(GoOn());
        }
    }

    protected override void OnDisable()
    {
        grip.LetGo();
        isFlying = isRefused = false;
    }

    /// <summary>It has just been taken: let it be seen.</summary>
    protected virtual void PickUp()
    {
        Object.LocalScale = InitialScale * (1 + swelling);
        (orderAtRest, Order) = (Order, inHand);
    }

    protected virtual void PutDown()
    {
        Object.LocalScale = InitialScale;
        Order = orderAtRest;
    }

    /// <summary>Judges where it was let go.</summary>
    protected virtual void CheckForCollisions()
    {
        if (PlaceUnder() is { } place)
        {
            Judge(place);
        }
    }

    /// <summary>That was right. Unless the game does something else with it, it stays there.</summary>
    protected virtual void BeTaken(DropPlace place) => Object.MoveTo(place.Position, 0.15f).Ease(Ease.OutCubic);

    /// <summary>That was not right; it is about to glide back.</summary>
    protected virtual void BeRefused(DropPlace place)
    {
    }

    /// <summary>The nearest place within reach that takes it, or else the nearest of all.</summary>
    protected DropPlace? PlaceUnder()
    {
        var places = new List<DropPlace>();
        foreach (var collider in Physics.InCircle(Position, reach))
        {
            if (collider.Object.Get<DropPlace>() is { IsOpen: true } place && place.Object != Object)
            {
                places.Add(place);
            }
        }
        return places.OrderBy(place => !place.Takes(Object)).ThenBy(place => Vector2.Distance(place.Position, Position)).FirstOrDefault();
    }

    /// <summary>The nearest place where it belongs.</summary>
    private DropPlace? Own =>
        Find.All<DropPlace>().Where(place => place.Object != Object && place.Takes(Object)).MinBy(place => Vector2.Distance(place.Position, Position));

    private static Carried? HoppingHome => Find.All<Carried>().FirstOrDefault(thing => thing.isRefused);

    private int Order
    {
        get => Get<SortingGroup>()?.Order ?? Get<SpriteRenderer>()?.Order ?? 0;
        set
        {
            if (Get<SortingGroup>() is { } group)
            {
                group.Order = value;
            }
            else
            {
                Get<SpriteRenderer>()?.Order = value;
            }
        }
    }

    private static void PutLiftedBack(Carried except)
    {
        if (Lifted is { } lifted && lifted != except)
        {
            Lifted = null;
            lifted.GoBack();
        }
    }

    private void Raise()
    {
        if (!isUp)
        {
            isUp = true;
            PickUp();
        }
    }

    private void Lower()
    {
        if (isUp)
        {
            isUp = false;
            PutDown();
        }
    }

    private void BeTapped()
    {
        var open = Find.All<DropPlace>().Where(place => place.IsOpen && place.Object != Object).ToList();
        var shown = open is [{ IsWary: false } only] ? only : Lifted == this ? open.Find(place => place.Takes(Object)) : null;
        if (shown is not null)
        {
            GoTo(shown);
        }
        else if (open.Count == 0)
        {
            GoBack();
        }
        else
        {
            Lifted = this;
            way = Run(Hover(open));
        }
    }

    /// <summary>The places that it may mean call, one after the other; after a while it sinks back.</summary>
    private IEnumerator<Wait> Hover(List<DropPlace> places)
    {
        Object.MoveTo(StartPosition + new Vector2(0, 0.3f), 0.2f).Ease(Ease.OutBack);
        for (var time = 0; time < TimesCalled; time++)
        {
            foreach (var place in places.Where(place => place.IsOpen))
            {
                yield return Wait.Seconds(0.16f);
                place.Call();
            }
            yield return Wait.Seconds(Calls);
        }
        Lifted = Lifted == this ? null : Lifted;
        GoBack();
    }

    private void GoBack()
    {
        Stop(way);
        Lower();
        way = Run(ReturnToStartPosition());
    }

    /// <summary>Back, unless it has had enough of that.</summary>
    private IEnumerator<Wait> GoOn()
    {
        if (isRefused || ++missed % Patience != 0 || Own is not { } own)
        {
            return ReturnToStartPosition();
        }
        HandTutorial.Here?.CountWrong();
        return FlyTo(own);
    }

    private IEnumerator<Wait> FlyTo(DropPlace place)
    {
        isFlying = true;
        Raise();
        yield return Object.JumpTo(place.Position, 0.8f, Flight).Ease(Ease.InOutSine);
        isFlying = false;
        Lower();
        if (place.IsOpen)
        {
            Judge(place);
            place.IsWary = isRefused;
        }
        if (this.Exists() && !IsAtHome)
        {
            CountVain(isRefused);
            yield return Run(ReturnToStartPosition());
        }
    }

    private void CountVain(bool wasMeant)
    {
        if (patience > 0 && wasMeant)
        {
            vain++;
            HandTutorial.Here?.CountWrong();
        }
    }

    private void Judge(DropPlace place)
    {
        if (place.Takes(Object))
        {
            IsAtHome = true;
            HandTutorial.Here?.Succeed();
            place.Take(this);
            BeTaken(place);
        }
        else
        {
            isRefused = true;
            place.Refuse(this);
            BeRefused(place);
        }
    }

    private IEnumerator<Wait> ReturnToStartPosition()
    {
        var release = Position;
        for (var (progress, heard) = (0f, 0); progress < 1;)
        {
            progress = Math.Min(1, progress + Clock.Delta * (isRefused ? 1 / refusedFor : speed));
            if (!isRefused)
            {
                Position = Arc.Between(release, StartPosition, progress);
            }
            else
            {
                var hop = progress * hops;
                Position = Vector2.Lerp(release, StartPosition, progress) + new Vector2(0, 0.7f * MathF.Abs(MathF.Sin(MathF.PI * hop)));
                if (heard <= hop && heard < hops)
                {
                    Sounds.PlayAt(Content.Sound("effects/boing"), Position, 0.3f, 1.3f + 0.15f * heard++);
                }
            }
            yield return Wait.Frame;
        }
        (Position, isRefused) = (StartPosition, false);
        HandTutorial.Here?.AddMistake();
        if (KnowsTheWay && Find.All<DropPlace>().FirstOrDefault(place => place.Takes(Object)) is { } own)
        {
            GoTo(own);
        }
    }
}
