namespace Velundra.Kit;

/// <summary>
/// Glides softly after the finger, and tells once when it has come to its target. A tap sends it there, and so does a
/// <see cref="SmallHand"/>.
/// <code>&lt;MoveObjToTarget target="Mouth" onTragetReach="Manager.Brush" /&gt;</code>
/// </summary>
[InBundles]
public sealed class MoveObjToTarget : Component
{
    public SceneObject? target;

    /// <summary>How near is there.</summary>
    public float targetReachThreshold = 0.8f;

    public float moveSmoothness = 12;

    /// <summary>A finger may take it.</summary>
    public bool canMove = true;

    /// <summary>Let go, it goes home.</summary>
    public bool resetLocationOnrelease;

    private readonly Grip grip = new();
    private readonly SmallHand hand = new();

    /// <summary>The first time that it comes there.</summary>
    public Operation? onTragetReach { get; set; }

    [NotInScene]
    public Vector2 initialPos { get; private set; }

    /// <summary>Where it is going.</summary>
    [NotInScene]
    public Vector2 pos { get; set; }

    [NotInScene]
    public bool inTargetRange { get; private set; }

    /// <summary>It has been there.</summary>
    [NotInScene]
    public bool isDone { get; private set; }

    protected override void OnStart() => initialPos = pos = Position;

    protected override void OnFrame()
    {
        Position = Vector2.Lerp(Position, pos, Math.Clamp(FrameConsistentSmoothnes.Smoothness(moveSmoothness), 0, 1));
        inTargetRange = IsThere(Position);
        if (inTargetRange && !isDone)
        {
            isDone = true;
            HandTutorial.Here?.Succeed();
            onTragetReach?.Invoke();
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (canMove)
        {
            grip.Take(touch, Position);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place) && canMove)
        {
            pos = place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (canMove && target.Exists() && (isTap || (resetLocationOnrelease && (IsThere(pos) || hand.GetsThere()))))
        {
            pos = target.Position;
        }
        else if (resetLocationOnrelease)
        {
            pos = initialPos;
        }
    }

    protected override void OnDisable() => grip.LetGo();

    /// <summary>A quick hand lets it go there while it is still on its way.</summary>
    private bool IsThere(Vector2 place) => target.Exists() && Vector2.Distance(place, target.Position) <= targetReachThreshold;
}
