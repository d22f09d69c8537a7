namespace Velundra.Games.Science.Maze;

/// <summary>
/// An arrow beside Zumi. It comes to a child who gets no nearer for a while, and shows the next turn; to the gate it always leads.
/// </summary>
public sealed class ObjectiveArrowController : Component
{
    public enum ArrowMode
    {
        OldScreenEdge,
        SmartPathfinder,
    }

    /// <summary>Who has touched nothing for so many seconds isn't on the way any more.</summary>
    private const float Busy = 3;

    public ArrowMode arrowMode;
    public SpriteRenderer? arrowRect;
    public StagePathfinder? pathfinder;

    /// <summary>From the edge of the screen, in its pixels.</summary>
    public float edgePadding = 100;
    public bool showOnlyOutOfView = true;
    public float pathUpdateInterval = 0.25f;

    /// <summary>From the middle of the screen, in its pixels.</summary>
    public float distanceFromCenter = 250;

    /// <summary>Who is so near needs no arrow.</summary>
    public float minPathLengthToShow = 2;
    public float hintDelay = 8;

    private List<Vector2>? currentPath;
    private double nextPathUpdateTime;
    private float lostTimer;

    /// <summary>The shortest way that was left so far: who drives to and fro gets no nearer.</summary>
    private float nearest = float.PositiveInfinity;
    private bool hintActive;

    [NotInScene]
    public static ObjectiveArrowController? Instance => Find.First<ObjectiveArrowController>();

    [NotInScene]
    public SceneObject? player;

    /// <summary>Where to, the stage's own list.</summary>
    [NotInScene]
    public List<SceneObject> currentTargets = [];

    /// <summary>Shows whether the child gets on or not.</summary>
    [NotInScene]
    public bool forceShowArrow;

    /// <summary>The nearest one by road: as the crow flies, another may be nearer on the way, and the child would be sent to and fro.</summary>
    [NotInScene]
    public SceneObject? currentTarget { get; private set; }

    /// <summary>Somebody speaks of it: the child needn't be lost any longer.</summary>
    public void Come() => hintActive = true;

    public void ClearTargets()
    {
        currentTargets = [];
        currentPath = null;
        ResetHint();
    }

    public void ResetHint()
    {
        (lostTimer, hintActive, nearest) = (0, false, float.PositiveInfinity);
        Hide();
    }

    protected override void OnCreate() => Hide();

    protected override void OnFrame()
    {
        if (!player.Exists())
        {
            currentTarget = null;
            Hide();
            return;
        }
        if (Clock.Now >= nextPathUpdateTime || (currentTarget is not null && !(currentTarget.Exists() && currentTargets.Contains(currentTarget))))
        {
            nextPathUpdateTime = Clock.Now + pathUpdateInterval;
            (currentTarget, currentPath) = currentTargets.Where(target => target.Exists())
                .Select(target => (target, way: pathfinder?.FindPath(player.Position, target.Position, isShortest: true)))
                .OrderBy(goal => goal.way?.Count ?? int.MaxValue).ThenBy(goal => Vector2.Distance(goal.target.Position, player.Position)).FirstOrDefault();
        }
        if (currentTarget is null)
        {
            Hide();
        }
        else if (arrowMode == ArrowMode.OldScreenEdge)
        {
            PointFromEdge(Camera.Main.ToScreen(currentTarget.Position));
        }
        else
        {
            PointAlongPath();
        }
    }

    private void PointFromEdge(Vector2 place)
    {
        if (showOnlyOutOfView && place.X >= 0 && place.X <= Screen.Width && place.Y >= 0 && place.Y <= Screen.Height)
        {
            Hide();
            return;
        }
        var edge = new Vector2(edgePadding);
        Show(Camera.Main.ToWorld(Vector2.Clamp(place, edge, Screen.Size - edge)), place - Screen.Size / 2);
    }

    private void PointAlongPath()
    {
        if (currentPath is null or { Count: 0 })
        {
            Hide();
            return;
        }
        var length = Vector2.Distance(player!.Position, currentPath[0]) + currentPath.Count - 1;
        (lostTimer, nearest) = length < nearest - 0.1f ? (0, length) : (lostTimer + Clock.Delta, nearest);
        if (lostTimer >= hintDelay)
        {
            (lostTimer, hintActive) = (0, true);
            // The hand comes by itself to whoever stands still.
            if (HandTutorial.Here is { Rested: < Busy } hand)
            {
                hand.SetTutorial("click");
            }
        }
        if (!hintActive && !forceShowArrow)
        {
            Hide();
        }
        else if (length < minPathLengthToShow)
        {
            ResetHint();
        }
        else
        {
            var way = currentPath[0] - player.Position;
            way = Math.Abs(way.X) > Math.Abs(way.Y) ? new Vector2(Math.Sign(way.X), 0) : new Vector2(0, way.Y > 0 ? 1 : -1);
            var pixel = 2 * Camera.Main.HalfHeight / Screen.Height;
            Show(player.Position + way * distanceFromCenter * pixel, way);
        }
    }

    /// <summary>Its picture points up.</summary>
    private void Show(Vector2 place, Vector2 way)
    {
        if (arrowRect is not null)
        {
            arrowRect.Visible = true;
            arrowRect.Position = place;
            arrowRect.Object.Angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90;
        }
    }

    private void Hide() => arrowRect?.Visible = false;
}
