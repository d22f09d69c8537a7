namespace Velundra.Hub;

/// <summary>Part of a circle, from one place to another about a third.</summary>
public sealed class SemiCirclePath
{
    public Element? startPoint;
    public Element? centerPoint;
    public Element? endPoint;
    public float duration = 3;

    /// <summary>Counter-clockwise.</summary>
    public bool fromTop = true;
}

/// <summary>A balloon that floats along its paths, bobbing. It remembers on which it was.</summary>
public sealed class BalloonMoverUI : Component
{
    private const string Scenario = "BalloonMover_CurrentScenario";

    private Element balloon = null!;

    public List<SemiCirclePath> paths = [];
    public float oscillationAmplitude = 10;
    public float oscillationFrequency = 2;

    /// <summary>As many as there are paths when none is flown.</summary>
    [NotInScene]
    public int currentPathIndex { get; private set; }

    [NotInScene]
    public float elapsedTime { get; private set; }

    public void GoToScenario(int index)
    {
        if (index >= 0 && index < paths.Count)
        {
            Begin(index);
        }
    }

    public void StopMoving() => Begin(paths.Count);

    /// <summary>Whoever touches it sends it on its next way.</summary>
    public void GoOn() => GoToScenario(currentPathIndex + 1 < paths.Count ? currentPathIndex + 1 : 0);

    protected override void OnCreate()
    {
        balloon = Need<Element>();
        currentPathIndex = Store.Int(Scenario) is var last && last < paths.Count ? Math.Max(0, last) : 0;
    }

    protected override void OnFrame()
    {
        if (currentPathIndex >= paths.Count)
        {
            return;
        }
        var path = paths[currentPathIndex];
        if (path is not { startPoint: { } from, centerPoint: { } middle, endPoint: { } to })
        {
            StopMoving();
            return;
        }
        elapsedTime += Clock.Delta;
        var share = path.duration > 0 ? Math.Clamp(elapsedTime / path.duration, 0, 1) : 1;
        var center = middle.AnchoredPosition;
        var (start, end) = (from.AnchoredPosition - center, to.AnchoredPosition - center);
        var (first, last) = (MathF.Atan2(start.Y, start.X), MathF.Atan2(end.Y, end.X));
        if (path.fromTop && last < first)
        {
            last += MathF.Tau;
        }
        else if (!path.fromTop && first < last)
        {
            first += MathF.Tau;
        }
        var (sin, cos) = MathF.SinCos(first + (last - first) * share);
        var bob = (float)Math.Sin(Clock.Now * oscillationFrequency * MathF.Tau) * oscillationAmplitude;
        balloon.AnchoredPosition = center + start.Length() * new Vector2(cos, sin) + new Vector2(0, bob);
        if (share >= 1)
        {
            StopMoving();
        }
    }

    private void Begin(int index)
    {
        (currentPathIndex, elapsedTime) = (index, 0);
        Store.Set(Scenario, index);
    }
}

/// <summary>A balloon of the scene that drifts in a straight line, swaying a little, and is gone when it has arrived.</summary>
public sealed class BalloonMover : Component
{
    private Vector2 direction;
    private bool hasReachedDestination;

    public SceneObject? startPoint;
    public SceneObject? endPoint;
    public float speed = 1;
    public float floatAmplitude = 0.5f;
    public float floatFrequency = 1;

    protected override void OnStart()
    {
        Position = startPoint?.Position ?? Position;
        var way = (endPoint?.Position ?? Position) - Position;
        direction = way.Length() < 0.00001f ? Vector2.Zero : Vector2.Normalize(way);
    }

    protected override void OnFrame()
    {
        if (startPoint is null || endPoint is null || hasReachedDestination)
        {
            return;
        }
        var step = speed * Clock.Delta;
        // It sways past the point itself: what counts is the way along its course.
        if (step >= Vector2.Dot(endPoint.Position - Position, direction))
        {
            Position = endPoint.Position;
            hasReachedDestination = true;
            Object.ActiveSelf = false;
            return;
        }
        var sway = new Vector2(0.5f * (float)Math.Sin(Clock.Now * floatFrequency * 0.5f), (float)Math.Sin(Clock.Now * floatFrequency));
        Position += (direction * step) + (floatAmplitude * Clock.Delta * sway);
    }
}
