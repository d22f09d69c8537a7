namespace Velundra.Games.Science.Maze;

/// <summary>The child pulls Zumi along the road: sideways or up and down, whichever the finger is farther off, never through a wall.</summary>
public sealed class Drag : Component
{
    /// <summary>So far off the middle of the road he can turn into another one.</summary>
    private const float Turning = 0.3f;

    public bool canDrag = true;

    /// <summary>A finger takes hold so near to him.</summary>
    public float touchRadius = 1;

    /// <summary>Units a second.</summary>
    public float followSpeed = 15;
    public StagePathGrid? grid;

    private Body rb = null!;
    private PlayerController player = null!;
    private long activeTouchId = -1;
    private Vector2 targetPos;

    [NotInScene]
    public bool isDragging { get; private set; }

    /// <summary>What this finger does is no tap: it leads him, or comes down on him and takes hold.</summary>
    public bool IsLedBy(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && canDrag && !isDragging && !Touches.IsOverInterface(touch.Id) && Vector2.Distance(touch.World, Position) < touchRadius
            && Get<ClickToMove>()?.SightBefore(touch.World) is null)
        {
            (isDragging, activeTouchId, targetPos) = (true, touch.Id, Position);
            player.TakeInHand();
        }
        return isDragging && touch.Id == activeTouchId;
    }

    public void ResetDrag()
    {
        if (isDragging)
        {
            player.ShowMovement(Vector2.Zero);
        }
        (isDragging, activeTouchId) = (false, -1);
    }

    protected override void OnCreate() => (rb, player) = (Need<Body>(), Need<PlayerController>());

    protected override void OnFrame()
    {
        // A hand that only rests on him makes way.
        if (!canDrag || Touches.IsAtRest(activeTouchId))
        {
            ResetDrag();
            return;
        }
        foreach (var touch in Touches.All)
        {
            if (!IsLedBy(touch) || touch.Phase == TouchPhase.Began)
            {
                continue;
            }
            targetPos = touch.World;
            if (touch.IsOver)
            {
                ResetDrag();
            }
        }
    }

    protected override void OnStep()
    {
        if (!isDragging || grid is null)
        {
            return;
        }
        var way = targetPos - Position;
        var step = followSpeed * player.Haste * Clock.FixedDelta;
        var isAcross = Math.Abs(way.X) > Math.Abs(way.Y);
        var next = Along(isAcross, way, step);
        // Where the longer way is walled, the other one may be open.
        if (Vector2.Distance(next, Position) < 0.01f && Math.Min(Math.Abs(way.X), Math.Abs(way.Y)) > Turning)
        {
            next = Along(!isAcross, way, step);
        }
        var moved = next - Position;
        player.ShowMovement(moved.Length() < 0.004f ? Vector2.Zero : Vector2.Normalize(moved));
        rb.MoveTo(next);
    }

    /// <summary>A step on one axis, while the road's middle draws him in on the other.</summary>
    private Vector2 Along(bool isAcross, Vector2 way, float step)
    {
        var cell = grid!.WorldToCell(Position);
        var middle = grid.CellToWorld(cell);
        var (here, side) = isAcross ? (Position.X - middle.X, Position.Y - middle.Y) : (Position.Y - middle.Y, Position.X - middle.X);
        var wanted = isAcross ? way.X : way.Y;
        var ahead = isAcross ? new Cell(Math.Sign(wanted), 0) : new Cell(0, Math.Sign(wanted));
        var isOpen = grid.IsWalkable(cell + ahead);
        // Not before he is in the middle of this road can he turn into that one.
        var goal = here + Math.Clamp(wanted, -step, step);
        if (!isOpen || Math.Abs(side) > Turning)
        {
            goal = wanted > 0 ? Math.Min(goal, Math.Max(here, 0)) : Math.Max(goal, Math.Min(here, 0));
        }
        var drawnIn = isOpen || Math.Abs(here) > 0.02f ? side - Math.Clamp(side, -step, step) : side;
        return middle + (isAcross ? new Vector2(goal, drawnIn) : new Vector2(drawnIn, goal));
    }
}
