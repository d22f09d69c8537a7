namespace Velundra.Map;

/// <summary>Draws the way to a house on the ground: steps of light that run ahead, from the mascot along the roads.</summary>
public sealed class LinePathGuideHandler : Component, ITaskGuideHandler
{
    public StepsOfLight lineRenderer = null!;

    /// <summary>Lies about the house to go to.</summary>
    public SceneObject? goalGlow;

    /// <summary>How fast the light runs, in steps a second.</summary>
    public float textureScrollSpeed = 1.5f;

    /// <summary>Steps to a unit of the way.</summary>
    public float tileFactor = 1.6f;
    public float startOffset = 0.6f;
    public float endOffset = 0.8f;

    /// <summary>Whoever is so near stands before the door: then there is no way to show any more, but the house.</summary>
    private const float Doorstep = 1.7f;

    /// <summary>From where a house stands to the middle of its walls.</summary>
    private static readonly Vector2 Walls = new(0.2f, 0.9f);

    /// <summary>Steps ahead of the mascot, the best first to be shown to a child.</summary>
    private static readonly int[] Ahead = [4, 5, 3, 6, 2, 7, 8, 1];

    /// <summary>A step under its own feet leads nowhere.</summary>
    private const float Stride = 0.8f;

    /// <summary>So far away a house is still seen, and no button lies over it.</summary>
    private const float InSight = 4.5f;

    /// <summary>
    /// What to touch to get on: a place on the way a few steps ahead of the mascot, in the end the house. None while no way is
    /// shown, or where others cover it: a touch there would lead astray.
    /// </summary>
    public Vector2? NextSteps
    {
        get
        {
            if (!lineRenderer.Visible || !lineRenderer.HasSteps)
            {
                return lineRenderer.Visible ? house : null;
            }
            foreach (var number in Ahead)
            {
                if (lineRenderer.Near(number) is { } step && Vector2.Distance(step, mascot) > Stride && InteractionManager.Instance?.IsFree(step) != false)
                {
                    return step;
                }
            }
            // Trees may cover all of the last steps: then the house itself is shown.
            return house is { } walls && Vector2.Distance(walls, mascot) < InSight ? walls : null;
        }
    }

    private Vector2? house;
    private Vector2 mascot;
    private (Cell Player, Cell Target) known;
    private List<Vector2>? road;

    public void Activate(SceneObject target)
    {
        (known, house) = (default, null);
        lineRenderer.Visible = true;
        goalGlow?.Position = target.Position;
        goalGlow.Switch(true);
    }

    public void Deactivate()
    {
        lineRenderer.Visible = false;
        goalGlow.Switch(false);
    }

    public void Execute(SceneObject player, SceneObject target, Camera camera)
    {
        var goal = target.Get<StructureTargetClickHandler>()?.Door ?? target.Position;
        (house, mascot) = (target.Position + Walls, player.Position);
        if (Vector2.Distance(player.Position, goal) < Doorstep)
        {
            lineRenderer.Clear();
            return;
        }
        // Another way only where another cell is: looking for one costs a little.
        if (AStarPathfinding.Instance is { } roads)
        {
            var now = (roads.pathTilemap.CellAt(player.Position), roads.pathTilemap.CellAt(goal));
            if (now != known)
            {
                known = now;
                road = roads.FindPath(player.Position, goal);
            }
        }
        List<Vector2> points = road is { Count: > 1 } ? [player.Position, .. road.Skip(1)] : [player.Position, goal];
        points[0] += (points[1] - points[0]).Normal() * startOffset;
        points[^1] -= (points[^1] - points[^2]).Normal() * endOffset;
        lineRenderer.Show(points, 1 / tileFactor, textureScrollSpeed * Clock.Now);
    }

    protected override void OnCreate() => Deactivate();
}

/// <summary>A row of pictures along a way, each upright, that light up one after the other.</summary>
public sealed class StepsOfLight : Renderer
{
    private readonly List<Vector2> steps = [];
    private double phase;
    private int version;

    public Picture? Picture { get; set; }

    /// <summary>How large a step is, in units.</summary>
    public Vector2 Size { get; set; } = new(0.5f, 0.3f);

    protected override bool IsInWorldSpace => true;

    protected override SKRect? Bounds
    {
        get
        {
            if (steps.Count == 0)
            {
                return SKRect.Empty;
            }
            var (low, high) = (steps[0], steps[0]);
            foreach (var step in steps)
            {
                (low, high) = (Vector2.Min(low, step), Vector2.Max(high, step));
            }
            return new SKRect(low.X - Size.X, low.Y - Size.Y, high.X + Size.X, high.Y + Size.Y);
        }
    }

    protected override int? Look => version;

    protected override void AddPieces(List<SKRect> pieces)
    {
        foreach (var step in steps)
        {
            pieces.Add(PlaceOf(step, Size * 0.55f));
        }
    }

    public bool HasSteps => steps.Count > 0;

    /// <returns>Where the step of that number lies, counted from the mascot.</returns>
    public Vector2? Near(int number) => steps.Count >= number ? steps[^number] : null;

    public void Clear()
    {
        steps.Clear();
        version = 0;
    }

    /// <param name="way">At least two points.</param>
    /// <param name="distance">From step to step.</param>
    /// <param name="run">How far the light has run, in steps.</param>
    public void Show(List<Vector2> way, float distance, double run)
    {
        steps.Clear();
        // Counted from the goal, so that the steps lie still while the mascot comes nearer.
        var left = 0f;
        for (var i = way.Count - 1; i > 0; i--)
        {
            var (from, to) = (way[i], way[i - 1]);
            var length = Vector2.Distance(from, to);
            for (; left < length; left += distance)
            {
                steps.Add(Vector2.Lerp(from, to, left / length));
            }
            left -= length;
        }
        // Some pictures a second are enough for the light.
        var now = Math.Floor(run * 8) / 8;
        version = HashCode.Combine(steps.Count, steps.Count > 0 ? steps[^1] : default, now, steps.Count > 0 ? steps[0] : default);
        phase = now;
    }

    public override void Draw(Painter painter)
    {
        if (Picture is null)
        {
            return;
        }
        for (var i = 0; i < steps.Count; i++)
        {
            var light = 0.5f + 0.5f * (float)Math.Sin((i + phase * 2) * 0.9f);
            painter.DrawPicture(Picture, PlaceOf(steps[i], Size / 2 * (0.8f + 0.25f * light)), new Color(1, 1, 1, 0.55f + 0.45f * light));
        }
    }

    private static SKRect PlaceOf(Vector2 step, Vector2 half) => new(step.X - half.X, step.Y - half.Y, step.X + half.X, step.Y + half.Y);
}
