namespace Velundra.Games.Art.Wizard;

/// <summary>
/// The little light that a child leads along a letter, stroke after stroke. It never jumps to the finger: it goes on along the
/// stroke, only forwards, as long as the finger stays near. Scribbling leads nowhere; a tap on the light leads it a bit on.
/// </summary>
public sealed class PathDragHandle : Component
{
    private const float Bin = 0.08f;

    /// <summary>By so much the light covers more than it has reached.</summary>
    private const float Margin = 0.05f;

    /// <summary>How fast a tap leads it.</summary>
    private const float Stroll = 5;

    /// <summary>So far the way may bulge out beside the straight line on which the hint hand goes.</summary>
    private const float Bulge = 0.42f;

    /// <summary>A stroke that is no longer is a dot: whoever has touched it has put it.</summary>
    private const float Dot = 1.4f;

    /// <summary>Where the finger has to come down, from the light.</summary>
    public float startRadius = 0.9f;

    /// <summary>Beyond it the light waits for the finger.</summary>
    public float fingerHoldRadius = 1.1f;
    public float pathTolerance = 0.6f;

    /// <summary>
    /// How far the finger may be ahead on the stroke, though never by more than half of it. A finger that has cut a sharp corner
    /// is near the line that leads back, and the light has to find it there.
    /// </summary>
    public float maxForwardStep = 1.4f;

    /// <summary>The share of a stroke after which it is done.</summary>
    public float requiredCoverage = 0.85f;
    public float followSmoothSpeed = 28;
    public float strokeTransitionDuration = 0.35f;

    /// <summary>How far a tap leads, and how near the light it has to be.</summary>
    public float tapStep = 1.2f;
    public float tapRadius = 0.6f;

    /// <summary>Shows the way.</summary>
    public SceneObject? arrowVisual;
    public float rotationSpeed = 720;
    public float lookAheadDistance = 0.15f;
    public ParticleSystem? dragParticleSystem;

    private readonly List<StrokeData> strokes = [];
    private Color activeDotColor;
    private Vector2 initialScale;
    private readonly Grip grip = new();
    private float takenAt;
    private float goal;
    private bool isTransitioning;
    private bool isComplete;

    public event Action? OnDrawingCompleted;

    public event Action<int>? OnStrokeCompleted;

    /// <summary>A stroke is led along for the first time.</summary>
    public event Action<int>? OnStrokeStarted;

    [NotInScene]
    public int currentStrokeIndex { get; private set; }

    /// <summary>How far along its stroke it is.</summary>
    [NotInScene]
    public float Reached { get; private set; }

    /// <summary>Of the child, whichever light it leads.</summary>
    [NotInScene]
    public SmallHand Hand { get; set; } = new();

    public bool IsDragging => grip.IsHeld;

    /// <summary>It waits for a finger.</summary>
    public bool IsWaiting => !isComplete && !isTransitioning && strokes.Count > 0;

    public bool IsComplete() => isComplete;

    /// <summary>Where it may be led next: for the hint hand.</summary>
    public Vector2 Ahead => IsWaiting ? Current.Way.At(Current.Way.StraightOn(Reached, tapStep, Bulge)) : Position;

    private StrokeData Current => strokes[currentStrokeIndex];

    /// <param name="strokePaths">In the world.</param>
    /// <param name="progressLines">Where each stroke is written.</param>
    /// <param name="strokeDotsList">The dots that show the way of each.</param>
    /// <param name="dotActiveColor">Of the dots whose stroke is being written.</param>
    public void Init(IReadOnlyList<Vector2[]> strokePaths, IReadOnlyList<LineRenderer> progressLines, IReadOnlyList<List<SceneObject>> strokeDotsList, Color dotActiveColor)
    {
        strokes.Clear();
        for (var i = 0; i < strokePaths.Count; i++)
        {
            var way = new Way(strokePaths[i]);
            if (way.Length > 0.001f)
            {
                strokes.Add(new StrokeData(way, progressLines.ElementAtOrDefault(i), strokeDotsList.ElementAtOrDefault(i) ?? []));
            }
        }
        (currentStrokeIndex, isComplete, isTransitioning, activeDotColor) = (0, false, false, dotActiveColor);
        EndDrag();
        if (strokes.Count > 0)
        {
            (Reached, goal) = (0, 0);
            Position = Current.Way.At(0);
            TurnArrow(at: 360);
            Object.StopTweens();
            Object.LocalScale = Vector2.Zero;
            Object.ScaleTo(initialScale, 0.35f).Ease(Ease.OutBack);
        }
    }

    /// <summary>It goes a bit on by itself.</summary>
    public void GoOn() => goal = Math.Min(Current.Way.Length, Reached + tapStep);

    public void EndDrag()
    {
        grip.LetGo();
        dragParticleSystem?.Emits = false;
    }

    protected override void OnCreate()
    {
        initialScale = Object.LocalScale;
        dragParticleSystem ??= Object.GetBelow<ParticleSystem>(inactive: true).FirstOrDefault();
        dragParticleSystem?.Emits = false;
    }

    protected override void OnFrame()
    {
        if (isComplete || strokes.Count == 0)
        {
            return;
        }
        // Whoever is quicker than the light may take it where it is going to.
        foreach (var touch in Touches.All)
        {
            Follow(touch);
        }
        if (isTransitioning)
        {
            return;
        }
        dragParticleSystem?.Emits = IsDragging && goal - Reached > 0.003f;
        if (goal > Reached)
        {
            var step = IsDragging ? (goal - Reached) * Math.Min(1, followSmoothSpeed * Clock.Delta) : Stroll * Clock.Delta;
            Reached = Math.Min(goal, Reached + Math.Max(step, 0.002f));
            Position = Current.Way.At(Reached);
            RefreshProgress(Reached);
            CheckStrokeCompletion();
        }
        TurnArrow(rotationSpeed * Clock.Delta);
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            if (!Touches.IsOverInterface(touch.Id) && IsNear(touch.World, startRadius) && grip.Take(touch))
            {
                StartDragSession();
            }
        }
        else if (touch.IsOver)
        {
            if (grip.Release(touch, out var isTap) && (Current.Way.Length < Dot || (isTap ? IsNear(touch.World, tapRadius) : goal - takenAt < tapStep / 4 && Hand.IsLed())))
            {
                GoOn();
            }
        }
        else if (grip.Holds(touch))
        {
            UpdateTargetFromFinger(touch.World);
        }
    }

    private void StartDragSession()
    {
        takenAt = Reached;
        if (Current.IsStarted)
        {
            return;
        }
        Current.IsStarted = true;
        OnStrokeStarted?.Invoke(currentStrokeIndex);
        foreach (var dot in Current.Dots.Where(dot => dot.Exists()))
        {
            dot.Get<SpriteRenderer>()?.Tint = activeDotColor;
        }
    }

    /// <summary>The finger only says how far; behind the light, or far from the stroke, it says nothing.</summary>
    private void UpdateTargetFromFinger(Vector2 finger)
    {
        if (!IsNear(finger, fingerHoldRadius))
        {
            return;
        }
        var nearest = Current.Way.Nearest(finger, Reached, Reached + Math.Min(maxForwardStep, Current.Way.Length / 2));
        if (Vector2.Distance(Current.Way.At(nearest), finger) <= pathTolerance)
        {
            goal = Math.Max(goal, nearest);
        }
    }

    private bool IsNear(Vector2 finger, float radius) => Vector2.Distance(finger, Current.Way.At(Reached)) <= radius;

    private void RefreshProgress(float length)
    {
        // The line has places of its own, so that what was written can be moved.
        if (Current.Line is { } line)
        {
            line.Points = [.. Current.Way.Until(length).Select(line.Object.ToLocal)];
        }
    }

    private void CheckStrokeCompletion()
    {
        var way = Current.Way;
        var bins = Math.Max(1, MathF.Ceiling(way.Length / Bin));
        var covered = Math.Min(bins, MathF.Floor((Reached + Margin) * bins / way.Length) + 1);
        if (covered / bins < requiredCoverage)
        {
            return;
        }
        RefreshProgress(way.Length);
        EndDrag();
        var done = currentStrokeIndex;
        if (done + 1 < strokes.Count)
        {
            isTransitioning = true;
            currentStrokeIndex++;
            (Reached, goal) = (0, 0);
            Run(AnimateToNextStroke());
        }
        else
        {
            isComplete = true;
            Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => OnDrawingCompleted?.Invoke());
        }
        OnStrokeCompleted?.Invoke(done);
    }

    private IEnumerator<Wait> AnimateToNextStroke()
    {
        Object.StopTweens();
        yield return Object.ScaleTo(initialScale * 0.35f, 0.35f * strokeTransitionDuration).Ease(Ease.InQuad);
        yield return Object.MoveTo(Current.Way.At(0), 0.45f * strokeTransitionDuration).Ease(Ease.InOutSine);
        yield return Object.ScaleTo(initialScale, 0.2f * strokeTransitionDuration).Ease(Ease.OutBack);
        TurnArrow(at: 360);
        isTransitioning = false;
    }

    private void TurnArrow(float at)
    {
        if (arrowVisual is null || !IsWaiting && !isTransitioning)
        {
            return;
        }
        var way = Current.Way;
        var from = Math.Min(Reached, way.Length - lookAheadDistance);
        var direction = way.At(from + lookAheadDistance) - way.At(from);
        if (direction.LengthSquared() > 0.0001f)
        {
            var left = MathF.IEEERemainder(MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI - arrowVisual.Angle, 360);
            arrowVisual.Angle += Math.Clamp(left, -at, at);
        }
    }

    private sealed record StrokeData(Way Way, LineRenderer? Line, List<SceneObject> Dots)
    {
        public bool IsStarted { get; set; }
    }
}
