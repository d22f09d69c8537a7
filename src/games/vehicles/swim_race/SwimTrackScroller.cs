namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>Two pieces side by side that take turns.</summary>
public sealed class DualPieceLayer
{
    /// <summary>For whoever reads the scene.</summary>
    public string layerName = "";
    public SceneObject? pieceA;
    public SceneObject? pieceB;

    /// <summary>In units, where no picture tells.</summary>
    public float pieceWidth = 24.51145f;
    public float speedMultiplier = 1;
}

/// <summary>A lane: what lies behind its swimmer, and the water before it.</summary>
public sealed class TrackTreadmill
{
    public string layerName = "";
    public SceneObject? backPieceA;
    public SceneObject? backPieceB;
    public SceneObject? frontPieceA;
    public SceneObject? frontPieceB;
    public float pieceWidth = 24.51145f;
    public float speedMultiplier = 1;
}

/// <summary>Two pieces or more in a row.</summary>
public sealed class MultiPieceLayer
{
    public string layerName = "";
    public List<SceneObject> pieces = [];
    public float pieceWidth = 24.51145f;
    public float speedMultiplier = 1.2f;
}

/// <summary>The pool slides past the swimmers and never ends. At last it brings the finish along.</summary>
public sealed class SwimTrackScroller : Component
{
    private const float LeastWidth = 0.1f;

    /// <summary>So much the view may go on before the pieces follow it.</summary>
    private const float Beside = 0.5f;

    public DualPieceLayer? topStands;
    public List<TrackTreadmill> tracks = [];
    public List<DualPieceLayer> laneDividers = [];
    public MultiPieceLayer? bottomArea;

    /// <summary>All that stands at the finish.</summary>
    public SceneObject? finishLineChunk;

    /// <summary>Without it, the first below the finish.</summary>
    public SwimFinishRope? finishRope;
    public float finishLineSpeedMultiplier = 1;

    /// <summary>Units a second.</summary>
    public float baseSpeed = 4;

    private Tween? speedTween;
    private bool isFinishActive;

    /// <summary>The rope is cut.</summary>
    public event Action? OnFinishLineReached;

    [NotInScene]
    public static SwimTrackScroller? Instance { get => Only<SwimTrackScroller>.Here; private set => Only<SwimTrackScroller>.Here = value; }

    [NotInScene]
    public float currentSpeed { get; set; }

    public void SpawnFinishLineAt(float worldX)
    {
        if (finishLineChunk is null)
        {
            return;
        }
        finishRope?.ResetRope();
        finishLineChunk.Position = new Vector2(worldX, finishLineChunk.Position.Y);
        finishLineChunk.ActiveSelf = true;
        isFinishActive = true;
    }

    public void StartScrolling()
    {
        speedTween?.Stop();
        currentSpeed = baseSpeed;
    }

    public void StopScrolling(float duration)
    {
        speedTween?.Stop();
        if (duration <= 0)
        {
            (currentSpeed, isFinishActive) = (0, false);
            return;
        }
        speedTween = this.Change(currentSpeed, 0, duration, speed => currentSpeed = speed).Ease(Ease.OutQuad).Then(() => isFinishActive = false);
    }

    protected override void OnCreate()
    {
        if (Instance.Exists() && Instance != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        currentSpeed = 0;
        finishRope ??= finishLineChunk?.GetBelow<SwimFinishRope>(inactive: true).FirstOrDefault();
        finishLineChunk?.ActiveSelf = false;
    }

    protected override void OnStart()
    {
        foreach (var layer in laneDividers.Prepend(topStands).OfType<DualPieceLayer>())
        {
            layer.pieceWidth = Align(layer.pieceA, layer.pieceB, layer.pieceWidth);
        }
        foreach (var track in tracks)
        {
            track.pieceWidth = Align(track.backPieceA, track.backPieceB, track.pieceWidth);
            track.pieceWidth = Align(track.frontPieceA, track.frontPieceB, track.pieceWidth);
        }
        if (bottomArea is { pieces.Count: > 1 } bottom)
        {
            for (var i = 1; i < bottom.pieces.Count; i++)
            {
                bottom.pieceWidth = Align(bottom.pieces[i - 1], bottom.pieces[i], bottom.pieceWidth);
            }
        }
        finishRope?.OnRopeCut += TellFinish;
    }

    protected override void OnFrame()
    {
        var step = Clock.Delta * currentSpeed;
        foreach (var layer in laneDividers)
        {
            ScrollPair(layer.pieceA, layer.pieceB, step * layer.speedMultiplier, layer.pieceWidth);
        }
        if (topStands is { } stands)
        {
            ScrollPair(stands.pieceA, stands.pieceB, step * stands.speedMultiplier, stands.pieceWidth);
        }
        foreach (var track in tracks)
        {
            ScrollPair(track.backPieceA, track.backPieceB, step * track.speedMultiplier, track.pieceWidth);
            ScrollPair(track.frontPieceA, track.frontPieceB, step * track.speedMultiplier, track.pieceWidth);
        }
        if (bottomArea is { pieces.Count: > 1 } bottom)
        {
            ScrollRow(bottom.pieces, step * bottom.speedMultiplier, bottom.pieceWidth);
        }
        if (isFinishActive && finishLineChunk is not null && step > 0)
        {
            finishLineChunk.Position -= new Vector2(step * finishLineSpeedMultiplier, 0);
        }
    }

    protected override void OnDestroy()
    {
        finishRope?.OnRopeCut -= TellFinish;
        if (Instance == this)
        {
            Instance = null;
        }
    }

    private void TellFinish() => OnFinishLineReached?.Invoke();

    private static float LeftEdge => Camera.Main.Position.X - Camera.Main.HalfWidth - Beside;

    /// <summary>Puts the second beside the first, and says how wide that is.</summary>
    private static float Align(SceneObject? first, SceneObject? second, float usual)
    {
        if (first is null || second is null)
        {
            return usual;
        }
        var width = first.GetBelow<SpriteRenderer>().FirstOrDefault() is { Picture: { } picture } sprite ? picture.Width * sprite.Object.Scale.X / Screen.PixelsPerUnit : 0;
        width = width > LeastWidth ? width : usual;
        second.Position = new Vector2(first.Position.X + width, second.Position.Y);
        return width;
    }

    private static void ScrollPair(SceneObject? a, SceneObject? b, float step, float width)
    {
        if (a is null || b is null)
        {
            return;
        }
        if (step > 0)
        {
            a.Position -= new Vector2(step, 0);
            b.Position -= new Vector2(step, 0);
        }
        var (left, right) = a.Position.X <= b.Position.X ? (a, b) : (b, a);
        if (left.Position.X + width / 2 < LeftEdge)
        {
            left.Position = new Vector2(right.Position.X + width, left.Position.Y);
        }
        else if (left.Position.X - width / 2 > LeftEdge)
        {
            // The view went back to somebody.
            right.Position = new Vector2(left.Position.X - width, right.Position.Y);
        }
    }

    private static void ScrollRow(List<SceneObject> pieces, float step, float width)
    {
        if (step > 0)
        {
            pieces.ForEach(piece => piece.Position -= new Vector2(step, 0));
        }
        foreach (var piece in pieces)
        {
            if (piece.Position.X + width / 2 < LeftEdge && pieces.MaxBy(other => other.Position.X) is { } last && last != piece)
            {
                piece.Position = new Vector2(last.Position.X + width, piece.Position.Y);
            }
        }
        if (pieces.MinBy(other => other.Position.X) is { } first && first.Position.X - width / 2 > LeftEdge)
        {
            var end = pieces.MaxBy(other => other.Position.X)!;
            end.Position = new Vector2(first.Position.X - width, end.Position.Y);
        }
    }
}
