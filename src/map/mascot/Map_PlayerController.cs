namespace Velundra.Map;

/// <summary>
/// The mascot in the town, led by a finger: it goes where one taps or holds, dashes where one swipes, and asks to be moved
/// when it was left standing. Whoever directs it in a scene of its own freezes it meanwhile.
/// </summary>
public sealed partial class Map_PlayerController : Component
{
    /// <summary>A shorter touch is a tap.</summary>
    private const float TapTime = 0.22f;

    /// <summary>Small fingers stay longer: one that lies still so long means the place as well, and the mascot goes all the way.</summary>
    private const float SlowTap = 0.9f;

    /// <summary>So many pixels it may stray meanwhile.</summary>
    private const float Stray = 40;

    /// <summary>A finger that began on the mascot and stays leads it like any other.</summary>
    private const float LongestSwipe = 0.4f;

    /// <summary>So many pixels a frame a hand moves that only rests.</summary>
    private const float Trembling = 3;

    /// <summary>Whoever points so near to somebody's middle means them.</summary>
    private const float Beside = 0.6f;

    public Label? modeText;
    public MovementType movementType = MovementType.Hold;
    public float moveSpeed = 3;
    public float stopDistance = 0.2f;
    public float swipeForce = 5;
    public float swipeInteractRadius = 1.25f;
    public SceneObject? swipeCenter;
    public float minSwipeDistance = 0.6f;
    public SceneObject? tapMarkerPrefab;

    public SimpleJoystick? joystick;
    public bool useIsometricJoystick;

    /// <summary>Half of the height that the camera sees while the mascot stands, and while it walks.</summary>
    public float normalSize = 2.3f;
    public float movingSize = 2.6f;

    private readonly HoldMovement hold = new();
    private readonly SwipeMovement swipe = new();
    private readonly TapMovement tap = new();
    private TownBody rb = null!;
    private Vector2? goal;
    private double ledAt;
    private Vector2 holdTarget;
    private Vector2 swipeStart;
    private Vector2 swipeEnd;
    private double touchBeginTime;
    private (Vector2 Screen, Vector2 World) pressed;
    private long activeFingerId = -1;
    private long interactionFingerId = -1;
    private bool wasMoving;
    private bool movementEnabled = true;

    public bool IsMovementEnabled => movementEnabled;

    /// <summary>A finger leads it, or it is on its way.</summary>
    public bool IsLed => hold.isHolding || swipe.isSwiping || tap.hasTarget || rb.Velocity.Length() > 0.05f;

    private Vector2 Middle => swipeCenter?.Position ?? Position + new Vector2(0, 0.7f);

    /// <summary>The house to which the child has led it last; none while a finger leads it on, or after it was led elsewhere or stopped.</summary>
    public StructureTargetClickHandler? Destination { get; private set; }

    /// <summary>The child has led it to this place, and not past it.</summary>
    /// <param name="place">Where somebody stands.</param>
    /// <param name="since">Who came later than the child has pointed there isn't meant.</param>
    public bool IsLedTo(Vector2 place, double since) => goal is { } end && ledAt > since && Vector2.Distance(end, place) < Beside;

    public void DisableMovement() => SetMovementEnabled(false);

    public void EnableMovement() => movementEnabled = true;

    public void SetMovementEnabled(bool enabled)
    {
        movementEnabled = enabled;
        if (!enabled)
        {
            CancelMovement();
            EndInvitation();
            EndLaugh();
            interactionFingerId = -1;
            onHouses.Clear();
            Wish = null;
        }
    }

    public void CancelMovement()
    {
        (hold.isHolding, swipe.isSwiping, activeFingerId) = (false, false, -1);
        tap.Cancel();
        rb.Velocity = Vector2.Zero;
        (Destination, goal) = (null, null);
    }

    /// <summary>As if the child had tapped there.</summary>
    public void WalkTo(Vector2 place)
    {
        Wish = place;
        if (movementEnabled)
        {
            CancelMovement();
            tap.SetTarget(Goal(place), tapMarkerPrefab);
        }
    }

    /// <summary>For trying out how a child leads it best.</summary>
    public void CycleMovementMode()
    {
        CancelMovement();
        movementType = (MovementType)(((int)movementType + 1) % 5);
        modeText?.Text = $"Mode: {movementType}";
    }

    protected override void OnCreate()
    {
        Object.Tag = "Player";
        rb = Need<TownBody>();
    }

    protected override void OnStart()
    {
        joystick?.Object.ActiveSelf = movementType == MovementType.Joystick;
        PlanNextRemark();
    }

    protected override void OnFrame()
    {
        joystick?.Object.ActiveSelf = movementType == MovementType.Joystick;
        ReadPress();
        if (!movementEnabled)
        {
            rb.Velocity = Vector2.Zero;
            ZoomWhileMoving();
            return;
        }
        ReleaseConsumedPointer();
        TapHouses();
        if (movementType != MovementType.Joystick)
        {
            ReadTouches();
        }
        Move();
        ZoomWhileMoving();
        Remark();
        InviteToMove();
    }

    private void ReleaseConsumedPointer()
    {
        if (Touches.WithId(interactionFingerId) is not { IsOver: false })
        {
            interactionFingerId = -1;
        }
    }

    private void ReadTouches()
    {
        if (Touches.All.Count == 0)
        {
            activeFingerId = -1;
            (hold.isHolding, swipe.isSwiping) = (false, false);
            return;
        }
        foreach (var touch in Touches.All)
        {
            if (touch.Id == interactionFingerId || onHouses.ContainsKey(touch.Id))
            {
                continue;
            }
            // The newest finger leads: a hand that rests on the glass keeps nobody waiting.
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id))
            {
                if (InteractionManager.Instance?.TryConsumeInteraction(touch.Screen) == true)
                {
                    interactionFingerId = touch.Id;
                    CancelMovement();
                    return;
                }
                (activeFingerId, touchBeginTime, pressed) = (touch.Id, Clock.Now, (touch.Screen, StructureTargetClickHandler.Meant(touch.World)));
                BeginGesture(touch.World);
            }
            else if (activeFingerId == -1 && touch.Phase == TouchPhase.Moved && touch.Delta.Length() > Trembling && !Touches.IsOverInterface(touch.Id))
            {
                // It led before another one did, or before he was busy, and goes on.
                (activeFingerId, touchBeginTime, pressed) = (touch.Id, Clock.Now - LongestSwipe, default);
                BeginGesture(touch.World);
            }
            if (touch.Id == activeFingerId)
            {
                Follow(touch);
            }
        }
    }

    /// <summary>A finger there means the mascot itself.</summary>
    public bool IsAt(Vector2 place) => Vector2.Distance(place, Middle) <= swipeInteractRadius;

    private void BeginGesture(Vector2 place)
    {
        var isOnMascot = IsAt(place);
        switch (movementType)
        {
            case MovementType.Tap:
                tap.SetTarget(Goal(place), tapMarkerPrefab);
                break;
            case MovementType.Swipe or MovementType.Hybrid when isOnMascot:
                (swipe.isSwiping, hold.isHolding, swipeStart, swipeEnd) = (true, false, place, place);
                break;
            case MovementType.Hybrid:
                (swipe.isSwiping, hold.isHolding, holdTarget) = (false, true, Goal(StructureTargetClickHandler.Meant(place)));
                tap.Cancel();
                break;
        }
    }

    private void Follow(Touch touch)
    {
        var place = touch.World;
        // The view goes along meanwhile: a finger that lies still means what lay there, for a while, and a house however long.
        var isStill = Vector2.Distance(pressed.Screen, touch.Screen) < Stray;
        var isOnHouse = isStill && StructureTargetClickHandler.At(pressed.World) is not null;
        if (touch.IsOver)
        {
            var isSlowTap = isOnHouse || (isStill && Clock.Now - touchBeginTime <= SlowTap);
            EndGesture(isSlowTap ? pressed.World : place, isSlowTap);
            return;
        }
        if (swipe.isSwiping)
        {
            swipeEnd = place;
            if (movementType == MovementType.Hybrid && Clock.Now - touchBeginTime > LongestSwipe && Vector2.Distance(swipeStart, place) > 0.3f)
            {
                (swipe.isSwiping, hold.isHolding) = (false, true);
                tap.Cancel();
            }
        }
        else if (movementType is MovementType.Hold or MovementType.Hybrid && touch.Phase != TouchPhase.Began && !isOnHouse)
        {
            var end = Goal(place);
            // A roof may hide a part of the street behind it, where the light leads.
            (hold.isHolding, holdTarget) = (true, TownGround.Instance?.IsRoad(place) == true ? place : end);
            // On its way a finger passes over walls and doormats: it means the house on which it ends.
            Destination = null;
        }
    }

    private void EndGesture(Vector2 place, bool isSlowTap)
    {
        activeFingerId = -1;
        if (swipe.isSwiping)
        {
            swipe.isSwiping = false;
            TriggerDash();
        }
        else
        {
            var end = Goal(place);
            if (movementType == MovementType.Hybrid && (isSlowTap || Clock.Now - touchBeginTime <= TapTime))
            {
                tap.SetTarget(end, tapMarkerPrefab);
            }
        }
        hold.isHolding = false;
    }

    private void TriggerDash()
    {
        var way = swipeEnd - swipeStart;
        if (way.Length() >= minSwipeDistance)
        {
            tap.Cancel();
            Goal(Position + way);
            swipe.Dash(way);
            return;
        }
        rb.Velocity = Vector2.Zero;
        Tickle();
    }

    /// <summary>Whoever points at a house means its door, but at somebody before its walls, them.</summary>
    private Vector2 Goal(Vector2 place)
    {
        var house = StructureTargetClickHandler.At(place);
        Destination = house?.ClickCollider?.Contains(place) == true && InteractionManager.Instance?.IsSomebodyBefore(house.Object, place) == true ? null : house;
        (goal, ledAt) = (Destination?.Door ?? place, Clock.Now);
        return goal.Value;
    }

    private void Move()
    {
        switch (movementType)
        {
            case MovementType.Hold:
                hold.UpdateLogic(rb, holdTarget, moveSpeed, stopDistance);
                break;
            case MovementType.Swipe:
                swipe.UpdateLogic(rb, swipeForce);
                break;
            case MovementType.Tap:
                tap.UpdateLogic(rb, moveSpeed, stopDistance);
                break;
            case MovementType.Joystick:
                (hold.isHolding, swipe.isSwiping) = (false, false);
                JoystickMovement.UpdateLogic(rb, joystick?.Direction ?? Vector2.Zero, moveSpeed, useIsometricJoystick);
                break;
            default:
                if (hold.isHolding)
                {
                    hold.UpdateLogic(rb, holdTarget, moveSpeed, stopDistance);
                }
                else
                {
                    tap.UpdateLogic(rb, moveSpeed, stopDistance);
                }
                swipe.UpdateLogic(rb, swipeForce);
                break;
        }
    }

    private void ZoomWhileMoving()
    {
        var isMoving = rb.Velocity.Length() > 0.1f;
        if (isMoving != wasMoving)
        {
            wasMoving = isMoving;
            if (Camera.Main.Get<CameraController_Map>() is { IsDirected: false } view)
            {
                Camera.Main.SizeTo(view.Fitting(isMoving ? movingSize : normalSize), 0.5f).Ease(Ease.OutSine);
            }
        }
    }
}
