namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>Equal pieces side by side without an end, as far off as they move slowly.</summary>
public sealed class ParallaxLayer
{
    /// <summary>For whoever reads the scene.</summary>
    public string layerName = "";

    /// <summary>1 moves with the road.</summary>
    public float speedMultiplier = 1;
    public List<SceneObject> pieces = [];

    /// <summary>Of a piece, in units; without it the first one's picture tells.</summary>
    public float manualWidth;

    [NotInScene]
    public float calculatedWidth;
}

/// <summary>
/// The land passes by while the rider stays where he is. What has left on the left comes in again on the right. At the end the
/// finish line stands on the road and comes nearer with it.
/// </summary>
public sealed class ChunkTrackScroller : Component
{
    private const float UsualWidth = 20;

    /// <summary>So far one piece lies over the next: between two that only touch, a line would flicker.</summary>
    private const float Over = 0.015f;

    public List<ParallaxLayer> layers = [];

    /// <summary>The layer that carries the finish line.</summary>
    public int groundLayerIndex = 2;
    public SceneObject? finishLineChunk;

    /// <summary>Units a second.</summary>
    public float baseSpeed = 4;
    public float currentSpeed;

    private Tween? speedTween;
    private bool isFinishSpawned;
    private bool hasTriggeredFinish;
    private float cyclistX;

    /// <summary>The finish line has reached the rider.</summary>
    public event Action? OnFinishPassed;

    public void SetSpeedSmooth(float target, float duration, Ease ease)
    {
        speedTween?.Stop();
        speedTween = this.Change(currentSpeed, target, duration, speed => currentSpeed = speed).Ease(ease);
    }

    public void StopScrolling(float duration)
    {
        speedTween?.Stop();
        if (duration <= 0)
        {
            currentSpeed = 0;
        }
        else
        {
            SetSpeedSmooth(0, duration, Ease.OutCubic);
        }
    }

    public void StartScrolling()
    {
        speedTween?.Stop();
        currentSpeed = baseSpeed;
    }

    /// <summary>The line stands on the last piece of road from now on.</summary>
    /// <param name="x">Where the rider is.</param>
    public void AttachFinishLineToNextChunk(float x)
    {
        if (finishLineChunk is null || groundLayerIndex >= layers.Count)
        {
            return;
        }
        cyclistX = x;
        if (GetRightmostPiece(layers[groundLayerIndex].pieces) is not { } piece)
        {
            return;
        }
        finishLineChunk.SetParent(piece);
        finishLineChunk.LocalPosition = new Vector2(0, finishLineChunk.LocalPosition.Y);
        finishLineChunk.ActiveSelf = true;
        (isFinishSpawned, hasTriggeredFinish) = (true, false);
    }

    protected override void OnCreate()
    {
        currentSpeed = 0;
        finishLineChunk?.ActiveSelf = false;
    }

    protected override void OnStart() => InitializeLayers();

    protected override void OnFrame()
    {
        var step = Clock.Delta * currentSpeed;
        if (step <= 0)
        {
            return;
        }
        foreach (var layer in layers)
        {
            if (layer.pieces.Count > 1)
            {
                ScrollLayer(layer.pieces, step * layer.speedMultiplier, layer.calculatedWidth);
            }
        }
        if (isFinishSpawned && !hasTriggeredFinish && finishLineChunk.Exists() && finishLineChunk.Position.X <= cyclistX)
        {
            hasTriggeredFinish = true;
            OnFinishPassed?.Invoke();
        }
    }

    private void InitializeLayers()
    {
        foreach (var layer in layers.Where(layer => layer.pieces.Count > 0))
        {
            layer.calculatedWidth = (layer.manualWidth > 0.05f ? layer.manualWidth : CalculatePieceWidth(layer.pieces[0])) - Over;
            for (var i = 1; i < layer.pieces.Count; i++)
            {
                layer.pieces[i].Position = new Vector2(layer.pieces[i - 1].Position.X + layer.calculatedWidth, layer.pieces[i].Position.Y);
            }
        }
    }

    private static float CalculatePieceWidth(SceneObject piece) =>
        piece.Get<SpriteRenderer>()?.Picture is { } picture && picture.Width * piece.Scale.X / Screen.PixelsPerUnit is > 0.1f and var width ? width : UsualWidth;

    private static void ScrollLayer(List<SceneObject> pieces, float step, float width)
    {
        foreach (var piece in pieces)
        {
            piece.Position -= new Vector2(step, 0);
        }
        var leftEdge = Camera.Main.Position.X - Camera.Main.HalfWidth;
        foreach (var piece in pieces)
        {
            if (piece.Position.X + width / 2 < leftEdge && GetRightmostPiece(pieces) is { } last && last != piece)
            {
                piece.Position = new Vector2(last.Position.X + width, piece.Position.Y);
            }
        }
    }

    private static SceneObject? GetRightmostPiece(List<SceneObject> pieces) => pieces.MaxBy(piece => piece.Position.X);
}
