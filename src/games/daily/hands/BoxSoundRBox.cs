namespace Velundra.Games.Daily.Hands;

/// <summary>A closed box. A tap lets it tell what is in it; carried into Zumi's paws, it opens.</summary>
public sealed class BoxSoundRBox : Component
{
    /// <summary>As long as the longest sound of a thing.</summary>
    public const float Shaking = 1.4f;

    /// <summary>A trembling finger doesn't carry it.</summary>
    private const float Carries = 0.5f;

    /// <summary>So near to where the finger took it, it was only shaken and put back.</summary>
    private const float PutBack = 1;

    /// <summary>So near to the paws it settles there.</summary>
    private const float Settles = 3;

    /// <summary>How fast an empty box goes, for all to see.</summary>
    private const float Leaves = 4;

    private const int OnTable = 20, InHand = 42;

    public BoxSoundManager bsms = null!;

    /// <summary>All that moves when it is shaken.</summary>
    public SceneObject body = null!;
    public SceneObject lid = null!;
    public SceneObject inside = null!;
    public float smoothness = 15;
    public ParticleSystem smokePuff = null!;
    public SoundClip? opens;
    public SoundClip? closes;

    private readonly Grip grip = new();
    private readonly SmallHand hand = new();
    private Vector2 initialTouchPos;
    private Vector2 lidOn;
    private Tween? shaking;
    private bool isLeaving;

    /// <summary>Where it belongs; it glides there unless a finger holds it.</summary>
    [NotInScene]
    public Vector2 initialPos { get; set; }

    /// <summary>It has changed its place often enough, and may be touched.</summary>
    [NotInScene]
    public bool shakable { get; set; }

    [NotInScene]
    public bool dragging { get; private set; }

    /// <summary>It was in the paws: no second time.</summary>
    [NotInScene]
    public bool isDone { get; private set; }

    /// <summary>It has told what is in it.</summary>
    [NotInScene]
    public bool IsHeard { get; private set; }

    public bool IsShaking => shaking is { IsDone: false };

    /// <summary>Open and empty, for a new round.</summary>
    public void Appear(Vector2 place)
    {
        // Its first time on the table makes it.
        Object.ActiveSelf = true;
        grip.LetGo();
        (shakable, dragging, isDone, isLeaving, IsHeard) = (false, false, false, false, false);
        CancelCalls();
        Position = initialPos = place;
        (lid.LocalPosition, lid.Angle, inside.ActiveSelf) = (lidOn, 0, false);
        Need<SortingGroup>().Order = OnTable;
        body.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        Puff(1.5f);
    }

    public void Open()
    {
        Sounds.PlayAt(opens, Position, 0.6f);
        Puff(1);
        inside.ActiveSelf = true;
        // Beside the chest: behind it somebody looks over it.
        lid.MoveLocalTo(lidOn + new Vector2(-1.2f, -0.6f), 0.25f).Ease(Ease.OutBack);
        lid.TurnTo(80, 0.25f).Ease(Ease.OutBack);
    }

    public void Close()
    {
        Sounds.PlayAt(closes, Position, 0.6f);
        Puff(0.6f);
        lid.TurnTo(0, 0.18f).Ease(Ease.InQuad);
        lid.MoveLocalTo(lidOn, 0.18f).Ease(Ease.InQuad).Then(() => inside.ActiveSelf = false);
    }

    /// <summary>It sounds, and moves as its thing does.</summary>
    public void Shake(YaldaThing thing)
    {
        IsHeard = true;
        Sounds.PlayAt(thing.Sound, Position, isSubject: true);
        shaking = body.PunchTurn(thing.Swing, Shaking, thing.Shakes);
    }

    /// <summary>Nobody knows any more what was in which.</summary>
    public void Forget() => IsHeard = false;

    /// <summary>Into the paws.</summary>
    public void Settle(Vector2 hands)
    {
        (initialPos, isDone) = (hands, true);
        Need<SortingGroup>().Order = InHand;
    }

    /// <summary>Emptied, it slides out of the picture.</summary>
    public void Leave()
    {
        shakable = false;
        (initialPos, isLeaving) = (new Vector2(13, Position.Y), true);
        CallLater(() => Object.ActiveSelf = false, 0.7f);
    }

    /// <summary>The dust of a year: much when it comes, little when it shuts.</summary>
    private void Puff(float size)
    {
        smokePuff.Object.LocalScale = new Vector2(size);
        smokePuff.Play();
    }

    protected override void OnCreate()
    {
        initialPos = Position;
        lidOn = lid.LocalPosition;
    }

    protected override void OnFrame()
    {
        if (!dragging)
        {
            Position += (initialPos - Position) * FrameConsistentSmoothnes.Smoothness(isLeaving ? Leaves : smoothness);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (!shakable || isDone)
        {
            Object.Hop();
        }
        else if (grip.Take(touch, Position))
        {
            initialTouchPos = touch.World;
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Drag(touch, out var place))
        {
            return;
        }
        if (!dragging && Vector2.Distance(touch.World, initialTouchPos) >= Carries)
        {
            dragging = true;
            Need<SortingGroup>().Order = InHand;
            bsms.OpenHands();
        }
        if (dragging)
        {
            Position += (place - Position) * FrameConsistentSmoothnes.Smoothness(smoothness * 2);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out _))
        {
            return;
        }
        if (!dragging)
        {
            bsms.Touch(this);
            return;
        }
        dragging = false;
        Need<SortingGroup>().Order = OnTable;
        // A quick hand is there before the box.
        var paws = bsms.zumiHoldBoxPos.Position;
        if (Math.Min(Vector2.Distance(Position, paws), Vector2.Distance(touch.World, paws)) < Settles
            || (Vector2.Distance(touch.World, initialTouchPos) > PutBack && hand.GetsThere()))
        {
            bsms.Bring(this);
        }
        else
        {
            bsms.CloseHands();
        }
    }

    protected override void OnDisable()
    {
        grip.LetGo();
        dragging = false;
    }
}
