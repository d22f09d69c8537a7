namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// The truck that a child pushes on with swipes to the right. It rolls on by itself, brakes at its stop, and either drops the car
/// on its hook there and drives on, or waits for the gate and leaves for the stable.
/// <code>&lt;TowTruck truckBody="Truck" towTruckStopPos="Stop" ttBS="Hook" dcms="Towed" permenantBreak="true" /&gt;</code>
/// </summary>
public sealed class TowTruck : Component
{
    /// <summary>A swipe can't do more in a frame, in units.</summary>
    private const float Fastest = 0.6f;

    /// <summary>How soon a push is used up, a second.</summary>
    private const float Friction = 0.3f;

    /// <summary>A tap ahead of it pushes so much.</summary>
    private const float TapPush = 0.32f;

    private const float NearStop = 2;

    /// <summary>Units a second that it rolls in any case.</summary>
    public float truckSpeed = 2.6f;

    /// <summary>What a swipe adds.</summary>
    public float touchSpeed = 0.16f;

    public SceneObject truckBody = null!;

    /// <summary>Without one it never stops.</summary>
    public SceneObject? towTruckStopPos;

    /// <summary>It drops the car there; otherwise it goes on to the stable.</summary>
    public bool permenantBreak;

    public TowTruckBehaviour? ttBS;
    public DamagedCarMovement? dcms;

    /// <summary>Covers the picture before the next scene.</summary>
    public SceneObject? trans;
    public string loadSceneName = "CarSelect";

    private float touckDeltaX;
    private bool eventPassed;
    private Vector2 onBreakPoition;

    /// <summary>What opens the gate; it waits for that.</summary>
    [NotInScene]
    public Func<IEnumerator<Wait>>? Gate { get; set; }

    [NotInScene]
    public bool canMove { get; set; } = true;

    /// <summary>The car stands on its own wheels again.</summary>
    [NotInScene]
    public bool JobDone { get; private set; }

    /// <summary>How much it is pushed now, from 0 to 1.</summary>
    public float Push => touckDeltaX / Fastest;

    public bool IsAtStop => eventPassed;

    protected override void OnFrame()
    {
        Feel();
        if (towTruckStopPos is not null && !eventPassed && Vector2.Distance(truckBody.Position, towTruckStopPos.Position) < NearStop)
        {
            eventPassed = true;
            Run(Break());
        }
        if (canMove)
        {
            truckBody.Position += new Vector2(touckDeltaX * touchSpeed * 60 * Clock.Delta + truckSpeed * Clock.Delta, 0);
            onBreakPoition = truckBody.Position;
        }
        else
        {
            truckBody.Position = Vector2.Lerp(truckBody.Position, onBreakPoition + new Vector2(2, 0), FrameConsistentSmoothnes.Smoothness(2));
        }
    }

    private void Feel()
    {
        if (Touches.First is { } touch && !Touches.IsOverInterface(touch.Id))
        {
            var way = touch.Delta.X / Screen.PixelsPerUnit;
            if (touch.Phase == TouchPhase.Began && touch.World.X > truckBody.Position.X + 2)
            {
                way = TapPush;
            }
            touckDeltaX = Math.Max(touckDeltaX, Math.Clamp(way, 0, Fastest));
        }
        touckDeltaX *= MathF.Exp(-Friction * Clock.Delta);
    }

    private IEnumerator<Wait> Break()
    {
        canMove = false;
        touckDeltaX = 0;
        truckBody.GetBelow<Car>().FirstOrDefault()?.Do("pahlavoon");
        yield return Wait.Seconds(1.2f);
        if (permenantBreak)
        {
            ttBS?.DropCar();
            yield return Wait.Seconds(1);
            dcms?.Drop();
            (canMove, JobDone) = (true, true);
            yield break;
        }
        if (Gate is not null)
        {
            yield return Run(Gate());
        }
        canMove = true;
        truckSpeed *= 2;
        if (trans is not null)
        {
            Run(TransitionInitiation.initiate(trans, 1.4f, 0, loadSceneName));
        }
    }
}
