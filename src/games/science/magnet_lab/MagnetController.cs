namespace Velundra.Games.Science.MagnetLab;

/// <summary>
/// The magnet over the sand. The child draws it about, or taps where it is to go; iron in reach slides to its poles and hangs
/// there like a beard.
/// </summary>
public sealed class MagnetController : Component
{
    /// <summary>How soon it is where a tap has sent it.</summary>
    private const float Sent = 7;

    /// <summary>It has arrived, as near as matters, and searches a moment longer.</summary>
    private const float There = 0.08f;
    private const float Searching = 0.5f;

    /// <summary>Half of what hangs lowest.</summary>
    private const float Hair = 0.4f;

    /// <summary>After the scene's start.</summary>
    public float spawnDelay = 0.3f;
    public float spawnDuration = 0.5f;
    public float returnDuration = 0.6f;
    public float dragFollowSpeed = 30;

    /// <summary>How far it pulls from its poles.</summary>
    public float attractionRadius = 1.25f;
    public float collectDistance = 0.4f;

    /// <summary>Units a second.</summary>
    public float pullSpeed = 12;

    /// <summary>From its middle to its poles.</summary>
    public Vector2 poles = new(0, -0.95f);

    /// <summary>Sand that it stirs up.</summary>
    public ParticleSystem? dragParticle;
    public ParticleSystem? collectParticle;
    public SoundClip? clack;
    public SoundClip? stir;

    /// <summary>Where caught things hang, around the poles.</summary>
    public Vector2[] beard = [];

    private readonly Grip grip = new() { MaySlip = true };
    private Vector2 initialPosition;
    private Vector2 targetPosition;
    private float searches;
    private float stirred;
    private int caught;

    public event Action<MagneticCollectible>? OnItemCollected;

    /// <summary>It has come and has not gone home.</summary>
    [NotInScene]
    public bool CanDrag { get; private set; }

    /// <summary>The child holds it, or has sent it somewhere.</summary>
    public bool IsBusy => CanDrag && (grip.IsHeld || searches > 0);

    public Vector2 Poles => Position + poles;

    /// <summary>Its poles go there and search a moment.</summary>
    public void GoTo(Vector2 place)
    {
        if (CanDrag && !grip.IsHeld)
        {
            targetPosition = place - poles;
            searches = Searching;
        }
    }

    /// <summary>It has done its work.</summary>
    public Tween ReturnToInitialPosition()
    {
        CanDrag = false;
        grip.LetGo();
        dragParticle?.Emits = false;
        return Object.MoveTo(initialPosition, returnDuration).Ease(Ease.InOutQuad);
    }

    protected override void OnStart()
    {
        initialPosition = targetPosition = Position;
        var scale = Object.LocalScale;
        Object.LocalScale = Vector2.Zero;
        dragParticle?.Emits = false;
        CallLater(() => Object.ScaleTo(scale, spawnDuration).Ease(Ease.OutBack).Then(() => CanDrag = true), spawnDelay);
    }

    protected override void OnPress(Touch touch)
    {
        if (CanDrag && grip.Take(touch, Position))
        {
            targetPosition = Position;
            searches = 0;
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place))
        {
            targetPosition = WithBeard(place);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap && Nearest() is { } iron)
        {
            // It feels where the nearest iron lies.
            GoTo(iron.Head);
        }
        else
        {
            targetPosition = WithBeard(Object.InReach(targetPosition));
        }
    }

    protected override void OnStep()
    {
        if (!CanDrag)
        {
            return;
        }
        var way = targetPosition - Position;
        Position += way * Math.Clamp(Clock.FixedDelta * (grip.IsHeld ? dragFollowSpeed : Sent), 0, 1);
        searches = way.Length() < There ? Math.Max(0, searches - Clock.FixedDelta) : searches;
        Stir(way.Length());
        Pull();
    }

    protected override void OnDisable()
    {
        grip.LetGo();
        dragParticle?.Emits = false;
    }

    public MagneticCollectible? Nearest() => Find.All<MagneticCollectible>().Where(thing => !thing.IsCollected).OrderBy(thing => Vector2.Distance(thing.Head, Poles)).FirstOrDefault();

    /// <summary>So high that what hangs from it can be seen, also where the finger is at the lower edge.</summary>
    private Vector2 WithBeard(Vector2 place)
    {
        var lowest = Camera.Main.Position.Y - Camera.Main.HalfHeight + Hair - beard.Min(one => one.Y);
        return new Vector2(place.X, Math.Max(place.Y, lowest));
    }

    private void Stir(float way)
    {
        dragParticle?.Emits = IsBusy && way > There;
        stirred += IsBusy ? way : 0;
        if (stirred > 14)
        {
            stirred = 0;
            Sounds.PlayAt(stir, Poles, 0.7f);
        }
    }

    private void Pull()
    {
        foreach (var collider in Physics.InCircle(Poles, attractionRadius))
        {
            if (collider.Object.Get<MagneticCollectible>() is not { IsCollected: false } thing || Vector2.Distance(thing.Head, Poles) > attractionRadius + 0.2f)
            {
                continue;
            }
            if (Vector2.Distance(thing.Head, Poles) > collectDistance)
            {
                thing.BePulled(Poles, pullSpeed * Clock.FixedDelta);
                continue;
            }
            Hang(thing);
            thing.Collect();
            collectParticle?.Play();
            Sounds.PlayAt(clack, Poles);
            Object.Hop(0.08f);
            OnItemCollected?.Invoke(thing);
        }
    }

    /// <summary>Its picture stays on the poles, head up, and swings along.</summary>
    private void Hang(MagneticCollectible thing)
    {
        var hanging = new SceneObject(thing.Thing.Name, Object) { LocalPosition = poles };
        hanging.Add<SpriteRenderer>().Picture = thing.Thing.Picture;
        hanging.Need<SpriteRenderer>().Order = Need<SpriteRenderer>().Order + (caught % 2 == 0 ? 1 : -1);
        hanging.LocalScale = new Vector2(0.62f);
        hanging.MoveLocalTo(beard[caught % beard.Length] - thing.Thing.Head * 0.62f, 0.12f);
        hanging.Add(new Swing { rest = 3, seconds = 1.4f + caught * 0.15f });
        caught++;
        // Who takes hold of the beard has the magnet in hand.
        var hold = Need<BoxCollider>();
        (hold.Size, hold.Offset) = (new Vector2(2.9f, 4.2f), new Vector2(0, -0.8f));
    }
}
