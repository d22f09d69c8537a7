namespace Velundra.Kit;

/// <summary>
/// A thing that the child moves. It follows the finger that took it; let go, it goes into the <see cref="DropPlace"/> under
/// it, or glides back in a bow. A tap is a move as well: with only one place in sight it flies there; with several it is
/// lifted and they call for it, and a tap on one of them sends it there. A second tap on the thing itself shows the right one: it
/// goes there slowly, all watch, and for the score it is only half found. So does the next tap of a child who lifts one after the other.
/// What was refused hops home like a rabbit, and everybody watches until it is there: so thinking is quicker than guessing. Where
/// that takes long, the child may move the next thing meanwhile, and it counts afterwards. A place that refused a tapped thing
/// pulls no more until it got a right one: it asks to be carried to. Let go beside all places three times, it finds its way by
/// itself: a small hand gets there, too. What other places have refused again and again is shown its own.
/// </summary>
[InBundles]
public partial class Carried : Component
{
    private const float PutBack = 1;

    /// <summary>Who hops home in fewer seconds is only watched.</summary>
    private const float Short = 1;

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

    /// <summary>
    /// Carried in vain so often, to wrong places as well, it understands sooner than the child, and goes to its place by itself. 0:
    /// only what was let go beside all places counts.
    /// </summary>
    public int patience;

    /// <summary>Sounds while it is carried.</summary>
    public SoundClip? TrailSound;

    private readonly Grip grip = new() { MaySlip = true };
    private Routine? way;
    private bool isUp;
    private bool isFlying;
    private bool isRefused;
    private bool isShown;
    private int orderAtRest;

    /// <summary>Where the finger took it: at rest, or on its way back.</summary>
    private Vector2 takenAt;
    private int vain;

    /// <summary>What a tap has lifted, until it has gone somewhere.</summary>
    [NotInScene]
    public static Carried? Lifted { get => Only<Carried>.Here; private set => Only<Carried>.Here = value; }

    /// <summary>It has found its place: it can't be taken any more and doesn't glide back.</summary>
    [NotInScene]
    public bool IsAtHome { get; protected set; }

    protected bool IsHeld => grip.IsHeld;

    /// <summary>Nobody has it, and it is where it belongs until somebody takes it.</summary>
    protected bool IsAtRest => !isUp && !isFlying && Position == StartPosition;

    /// <summary>So near to where it lay it was only put back.</summary>
    protected bool IsPutBack => Vector2.Distance(Position, StartPosition) <= PutBack;

    /// <summary>Nobody has to carry it any more.</summary>
    protected bool KnowsTheWay => vain > 0 && vain % (patience > 0 ? patience : SmallHand.Patience) == 0;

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
        // Whoever still holds it or laughs at it lets it go.
        grip.LetGo();
        isRefused = false;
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
        if (IsAtHome || isFlying || isRefused)
        {
            return;
        }
        if (Watched is not null && OnLongWay is null)
        {
            Object.Hop();
            return;
        }
        if (!grip.Take(touch, Position))
        {
            return;
        }
        PutLiftedBack(except: this);
        Stop(way);
        takenAt = Position;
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
        var hasMoved = grip.HasMoved(touch);
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        GameSounds.Trail?.Clip = null;
        // A quick way to a place nearby is one, too.
        if (isTap && (!hasMoved || Vector2.Distance(Position, takenAt) < reach || PlaceUnder() is null))
        {
            if (OnLongWay is null)
            {
                BeTapped();
            }
            else
            {
                way = Run(BeTappedLater());
            }
            return;
        }
        Lifted = Lifted == this ? null : Lifted;
        if (OnLongWay is not null && PlaceUnder() is { } next)
        {
            // It waits there as it was in the hand.
            way = Run(FlyTo(next, isThere: true));
            return;
        }
        Lower();
        if (PlaceUnder() is { IsBusy: true } busy)
        {
            way = Run(FlyTo(busy, isThere: true));
            return;
        }
        CheckForCollisions();
        if (this.Exists() && !IsAtHome)
        {
            way = Run(GoOn(wasMeant: isRefused || !IsPutBack));
        }
    }

    protected override void OnDisable()
    {
        grip.LetGo();
        isFlying = isRefused = isShown = false;
        waitsAt = null;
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

    /// <summary>All that is within reach, places among it.</summary>
    protected virtual IReadOnlyList<Collider> Feel() => Physics.InCircle(Position, reach);

    /// <summary>The nearest place within reach that takes it, or else the nearest of all.</summary>
    protected virtual DropPlace? PlaceUnder()
    {
        var places = new List<DropPlace>();
        foreach (var collider in Feel())
        {
            if (DropPlace.Of(collider.Object) is { IsOpen: true } place && place.Object != Object)
            {
                places.Add(place);
            }
        }
        return places.OrderBy(place => !place.Takes(Object)).ThenBy(place => Vector2.Distance(place.Position, Position)).FirstOrDefault();
    }

    /// <summary>It hops home, or is shown its place: meanwhile nobody takes another one.</summary>
    private static Carried? Watched => Find.All<Carried>().FirstOrDefault(thing => thing.isRefused || (thing.isShown && thing.isFlying));

    /// <summary>A balloon takes it home, or a bubble.</summary>
    private static Carried? OnLongWay => Find.All<Carried>().FirstOrDefault(thing => thing is { isRefused: true, refusedFor: > Short });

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
}
