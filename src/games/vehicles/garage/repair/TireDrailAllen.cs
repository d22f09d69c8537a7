/*
 * Glides the drill toward a wanted place, `pos`, frame by frame, while the touch handlers merely
 * change that place. Come lists the bolts and marks home; a drag or a release then sends the drill
 * out. Once OnFrame finds a bolt near enough, Drill takes over, and `drailing` keeps drags and
 * releases from changing the place. EndDrail sends it home and hands the bolt to TyreStation.
 * Leave moves home out to the right and switches the object off a second later.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The drill for old bolts: brought near one it bites and turns it out by itself. A tap sends it to the next.</summary>
public sealed class TireDrailAllen : Component
{
    /// <summary>From its middle to its tip.</summary>
    private static readonly Vector2 Tip = new(-1.28f, 0.2f);

    private readonly Grip grip = new() { MaySlip = true };
    private readonly SmallHand hand = new();

    public TyreStation rwnfs = null!;
    public float smoothness = 18;

    /// <summary>So near a bolt it begins.</summary>
    public float initiateDistance = 1.2f;
    public SoundClip? drilling;

    private Vector2 pos;
    private Vector2 initialPos;

    /// <summary>The bolts still to drill.</summary>
    [NotInScene]
    public List<SceneObject> targets { get; } = [];

    [NotInScene]
    public bool drailing { get; private set; }

    [NotInScene]
    public bool cannotMove { get; set; }

    public void Come(IEnumerable<SceneObject> bolts)
    {
        targets.AddRange(bolts);
        (initialPos, pos) = (Position, Position);
        Object.ActiveSelf = true;
        // Home was noted before this step, so the drill starts 7 to the right and glides in by
        // itself.
        Position += new Vector2(7, 0);
    }

    public void Leave()
    {
        cannotMove = true;
        initialPos += new Vector2(9, 0);
        CallLater(() => Object.ActiveSelf = false, 1);
    }

    protected override void OnFrame()
    {
        if (cannotMove && !drailing)
        {
            pos = initialPos;
        }
        Position = Vector2.Lerp(Position, pos, FrameConsistentSmoothnes.Smoothness(smoothness));
        // Within 0.5 of home nothing is drilled, so a bolt close to the resting place waits until
        // the hand sends the drill out.
        if (drailing || cannotMove || Vector2.Distance(pos, initialPos) < 0.5f)
        {
            return;
        }
        if (BoltNear(Position) is { } bolt)
        {
            Run(Drill(bolt));
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (!cannotMove)
        {
            grip.Take(touch, Position);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place) && grip.HasMoved(touch) && !drailing)
        {
            pos = place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || drailing)
        {
            return;
        }
        // A quick hand is there before the drill.
        var next = BoltNear(pos) ?? (isTap || hand.GetsThere() ? targets.FirstOrDefault() : null);
        // Taking Tip away puts the tip, not the middle, on the bolt: for a bolt at 0 0 the drill
        // goes to 1.28 -0.2.
        pos = next is null ? initialPos : next.Position - Tip;
    }

    private SceneObject? BoltNear(Vector2 place) =>
        targets.Find(bolt => Vector2.Distance(place + Tip, bolt.Position) < initiateDistance || Vector2.Distance(place, bolt.Position) < initiateDistance);

    private IEnumerator<Wait> Drill(SceneObject bolt)
    {
        drailing = true;
        HandTutorial.Here?.Succeed();
        pos = bolt.Position - Tip;
        Sounds.PlayAt(drilling, bolt.Position);
        bolt.TurnBy(-1080, 0.85f).Ease(Ease.InQuad);
        Object.ShakePlace(0.05f, 0.85f, 26);
        yield return Wait.Seconds(0.85f);
        EndDrail(bolt);
    }

    private void EndDrail(SceneObject bolt)
    {
        // The bolt must leave the list before Unbolt, which makes its remark when the list is
        // empty.
        targets.Remove(bolt);
        drailing = false;
        grip.LetGo();
        pos = initialPos;
        rwnfs.Unbolt(bolt);
    }
}
