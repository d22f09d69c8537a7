/*
 * Keeps the furniture of a room in ordered lanes and works out where each piece stands. At the
 * start it puts the saved order into the list, lays out every lane without animation and brings in
 * the button. Later a dropped piece comes in through ResolveDrop, which changes the order or the
 * piece's small offset, lays the lane out again and saves it. The one list holds all lanes mixed,
 * so a piece's lane comes from its category and its rank from its index among pieces of that
 * category.
 */
namespace Velundra.Map;

public enum LaneAlignment
{
    Left,
    Center,
    /// <summary>
    /// Starts at the lane's start plus its custom offset, held back so that the row still ends
    /// within the lane where it fits.
    /// </summary>
    Custom,
}

/// <summary>
/// The lanes of a room: along the floor, on the wall, and one more. Each lays its furniture out from left to right, in the
/// order that the child has given it.
/// </summary>
public sealed class EnvironmentSwapManager : Component
{
    private const float ButtonTime = 0.7f;

    /// <summary>All furniture; within a lane this is its order.</summary>
    public List<EnvironmentInteractable> interactables = [];

    public LaneAlignment floorAlignment = LaneAlignment.Center;
    public LaneAlignment wallAlignment = LaneAlignment.Center;
    public LaneAlignment hybridCustomAlignment = LaneAlignment.Center;
    public float floorCustomStartOffset;
    public float wallCustomStartOffset;
    public float hybridCustomStartOffset;
    public float floorPadding = 0.5f;
    public float wallPadding = 0.5f;
    public float hybridCustomPadding = 0.5f;
    public SceneObject? floorStartPoint;
    public SceneObject? floorEndPoint;
    public SceneObject? wallStartPoint;
    public SceneObject? wallEndPoint;
    public SceneObject? hybridCustomStartPoint;
    public SceneObject? hybridCustomEndPoint;

    /// <summary>The way back, and where it waits and shows.</summary>
    public Element? Btn;
    public Vector2 hide;
    public Vector2 Show;
    public float rewardPanelDelay = 3;
    public float instantBtnDelay = 0.3f;

    private Tween? move;

    [NotInScene]
    public static EnvironmentSwapManager? Instance { get => Only<EnvironmentSwapManager>.Here; private set => Only<EnvironmentSwapManager>.Here = value; }

    private static bool IsDirectVisit => TownFlow.Instance is { WasDirectRewardVisit: true };

    public LaneAlignment GetAlignmentForCategory(EnvironmentCategory lane) => lane switch
    {
        EnvironmentCategory.Floor => floorAlignment,
        EnvironmentCategory.Wall => wallAlignment,
        EnvironmentCategory.HybridCustom => hybridCustomAlignment,
        _ => LaneAlignment.Left,
    };

    public float GetPaddingForCategory(EnvironmentCategory lane) => lane switch
    {
        EnvironmentCategory.Floor => floorPadding,
        EnvironmentCategory.Wall => wallPadding,
        EnvironmentCategory.HybridCustom => hybridCustomPadding,
        _ => 0.5f,
    };

    public float GetCustomStartOffsetForCategory(EnvironmentCategory lane) => lane switch
    {
        EnvironmentCategory.Floor => floorCustomStartOffset,
        EnvironmentCategory.Wall => wallCustomStartOffset,
        EnvironmentCategory.HybridCustom => hybridCustomStartOffset,
        _ => 0,
    };

    /// <summary>
    /// True for the three declared lanes, false for a number cast to the enum that names none of
    /// them.
    /// </summary>
    public bool SupportsMicroAdjust(EnvironmentCategory lane) => Enum.IsDefined(lane);

    /// <summary>
    /// On a direct visit the short delay applies, otherwise the long one. Without a TownFlow the
    /// visit doesn't count as direct.
    /// </summary>
    public float GetBtnDelay() => IsDirectVisit ? instantBtnDelay : rewardPanelDelay;

    /// <summary>A piece was let go: on another one of its lane both change places, beside them it stays a little aside.</summary>
    public void ResolveDrop(EnvironmentInteractable item, Vector2 point)
    {
        // Swap boxes may overlap, so of those that contain the point the one with the nearest
        // centre wins. Pieces of other lanes and those that can't be taken are left out.
        var other = interactables
            .Where(one => one.Exists() && one != item && one.IsInteractable && one.Category == item.Category && one.IsPointInsideSwapBox(point))
            .MinBy(one => Vector2.Distance(one.SwapBoxWorldCenter, point));
        var (from, to) = (interactables.IndexOf(item), other is null ? -1 : interactables.IndexOf(other));
        if (other is not null && from >= 0 && to >= 0)
        {
            (interactables[from], interactables[to]) = (other, item);
            // The small offsets stay with the places and not with the pieces. SetMicroOffset
            // clamps to the receiver's own limits, so 0.3 handed to a piece that allows 0.2
            // becomes 0.2.
            var mine = item.CurrentMicroOffset;
            item.SetMicroOffset(other.CurrentMicroOffset);
            other.SetMicroOffset(mine);
            Find.First<RoomHost>()?.Admire(isNew: false);
        }
        else if (item.AllowMicroAdjust)
        {
            // Must be read before LayOut, which sends the piece back to its resting place. With
            // the default limits, a drop 1.5 to the right leaves an offset of 0.2.
            item.SetMicroOffset(item.Position - item.CurrentAnchorPosition);
        }
        // The whole lane is laid out, since swapping a wide piece with a narrow one shifts what
        // stands between them. EndDrag has already released the piece; LayOut would leave a held
        // one where it is.
        LayOut(item.Category, true, GetAlignmentForCategory(item.Category));
        PlayerDataManager.Instance?.SaveLayout(item.Category, interactables.Where(one => one.Exists() && one.Category == item.Category));
    }

    protected override void OnCreate()
    {
        // The first manager stays. A later one destroys itself before it can take over Instance or
        // move the button.
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Btn?.AnchoredPosition = hide;
    }

    protected override void OnStart()
    {
        foreach (var lane in Enum.GetValues<EnvironmentCategory>())
        {
            // Order and offsets have to be in place first, because LayOut reads both.
            ApplySavedOrder(lane);
            LayOut(lane, false, GetAlignmentForCategory(lane));
        }
        Run(BringButton());
    }

    /// <summary>
    /// Reorders one lane within the list indices it already occupies, so other lanes don't move.
    /// With floor A, wall W, floor B in the list and B, A saved, places are 0 and 2 and the result
    /// is B, W, A. Nothing saved leaves the list's own order.
    /// </summary>
    private void ApplySavedOrder(EnvironmentCategory lane)
    {
        if (PlayerDataManager.Instance?.LoadLayout(lane) is not { Count: > 0 } saved)
        {
            return;
        }
        var pool = interactables.FindAll(item => item.Exists() && item.Category == lane);
        var places = pool.ConvertAll(interactables.IndexOf);
        var order = new List<EnvironmentInteractable>();
        foreach (var slot in saved)
        {
            if (pool.Find(item => item.RewardId == slot.RewardId) is { } item)
            {
                item.SetMicroOffset(new Vector2(slot.MicroOffset.X, slot.MicroOffset.Y));
                // Each piece is used up once, so a repeated id finds another piece with that id or
                // nothing. Saved ids without a piece are skipped.
                pool.Remove(item);
                order.Add(item);
            }
        }
        // Pieces the save doesn't know follow at the end in their present order. That also makes
        // order as long as places, so Zip drops nobody.
        order.AddRange(pool);
        foreach (var (place, item) in places.Zip(order))
        {
            interactables[place] = item;
        }
    }

    private (Vector2 Start, Vector2 End) EndsOf(EnvironmentCategory lane)
    {
        var (first, last, otherwise) = lane switch
        {
            EnvironmentCategory.Floor => (floorStartPoint, floorEndPoint, Vector2.Zero),
            EnvironmentCategory.Wall => (wallStartPoint, wallEndPoint, new Vector2(0, 2)),
            EnvironmentCategory.HybridCustom => (hybridCustomStartPoint, hybridCustomEndPoint, Vector2.Zero),
            _ => (null, null, Vector2.Zero),
        };
        // A missing start point falls back to the lane's default, and a missing end point to 5
        // units right of the start.
        var start = first?.Position ?? otherwise;
        return (start, last?.Position ?? start + new Vector2(5, 0));
    }

    /// <summary>
    /// Gives the active pieces of a lane their anchors from left to right and moves them there.
    /// Inactive pieces take up no room.
    /// </summary>
    private void LayOut(EnvironmentCategory lane, bool animated, LaneAlignment alignment)
    {
        var items = interactables.FindAll(item => item.Exists() && item.Category == lane && item.Object.IsActive);
        if (items.Count == 0)
        {
            return;
        }
        var (start, end) = EndsOf(lane);
        var spacing = GetPaddingForCategory(lane);
        // Widths plus the gaps between them: three pieces of 0.6 with gaps of 0.5 need 2.8. In a
        // lane of 5, centring then leaves 1.1 on either side.
        var total = items.Sum(item => item.SwapBoxSize.X) + spacing * (items.Count - 1);
        // A row too long for its lane begins at the start in every case. The inner Math.Max keeps
        // the upper bound from falling below the lower one, on which Math.Clamp would throw.
        var x = alignment switch
        {
            LaneAlignment.Center => start.X + Math.Max(0, (end.X - start.X - total) / 2),
            LaneAlignment.Custom => Math.Clamp(start.X + GetCustomStartOffsetForCategory(lane), start.X, Math.Max(start.X, end.X - total)),
            _ => start.X,
        };
        foreach (var item in items)
        {
            // Here x is the left edge of the piece and the anchor its middle. In the example above
            // x begins at 1.1, and the anchors come to 1.4, 2.5 and 3.6 from the lane's start.
            var half = item.SwapBoxSize.X / 2;
            // What doesn't fit ends where the lane ends.
            item.CurrentAnchorPosition = new Vector2(x + 2 * half > end.X ? end.X - half : x + half, start.Y);
            // A piece under a finger gets its new anchor but isn't pulled away; it goes there when
            // it is let go.
            if (!item.IsDragging)
            {
                item.SnapToAnchor(animated);
            }
            // Counted from the anchor and not from x, since a piece at the lane's end may have
            // been pushed back.
            x = item.CurrentAnchorPosition.X + half + spacing;
        }
    }

    private IEnumerator<Wait> BringButton()
    {
        if (Find.First<RewardPanelManager>() is { } gift)
        {
            // On a direct visit the gift panel gets up to 60 frames to go away before the delay
            // starts. With no panel in the scene the button comes at once.
            for (var frame = 0; IsDirectVisit && frame < 60 && gift.Exists() && gift.Object.IsActive; frame++)
            {
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(GetBtnDelay());
        }
        move?.Stop();
        move = Btn?.MoveTo(Show, ButtonTime).Ease(Ease.InBack);
    }
}
