namespace Velundra.Kit;

/// <summary>
/// Between two steps of a game the picture closes round a point and opens again on the next:
/// <c>yield return Run(TransitionManager.Instance!.PlayTransitionRoutine(NextStep));</c>
/// </summary>
public sealed class TransitionManager : Component
{
    public Iris? transitionImage;
    public float closeDuration = 0.5f;
    public float openDuration = 0.5f;
    public float openScale = Iris.Open;
    public float closedScale;
    public Ease closeEase = Ease.InQuad;
    public Ease openEase = Ease.OutQuad;

    [NotInScene]
    public static TransitionManager? Instance { get => Only<TransitionManager>.Here; private set => Only<TransitionManager>.Here = value; }

    [NotInScene]
    public bool isTransitioning { get; private set; }

    /// <param name="onStepSwapped">Called while everything is covered.</param>
    /// <param name="onPlaySFX">Called when it begins.</param>
    public IEnumerator<Wait> PlayTransitionRoutine(Action? onStepSwapped, Action? onPlaySFX = null) =>
        PlayTransitionRoutineAt(null, onStepSwapped, onPlaySFX);

    /// <param name="targetFocus">On which the picture closes; it always opens from the middle.</param>
    /// <param name="onStepSwapped">Called while everything is covered.</param>
    /// <param name="onPlaySFX">Called when it begins.</param>
    public IEnumerator<Wait> PlayTransitionRoutineAt(SceneObject? targetFocus, Action? onStepSwapped, Action? onPlaySFX = null)
    {
        if (!isTransitioning)
        {
            // Here, not on whoever asked: a caller that ends midway must not leave the screen covered.
            yield return Run(Play(targetFocus, onStepSwapped, onPlaySFX));
        }
    }

    protected override void OnCreate()
    {
        if (Instance.Exists() && Instance != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        transitionImage?.Object.Switch(false);
    }

    protected override void OnDisable()
    {
        isTransitioning = false;
        transitionImage?.Object.Switch(false);
    }

    private IEnumerator<Wait> Play(SceneObject? focus, Action? onStepSwapped, Action? onPlaySFX)
    {
        isTransitioning = true;
        onPlaySFX?.Invoke();
        transitionImage?.Object.Switch(true);
        if (transitionImage is not null)
        {
            transitionImage.MaskCenter = CenterOf(focus, transitionImage.Element);
            yield return Change(openScale, closedScale, closeDuration, closeEase);
        }
        try
        {
            onStepSwapped?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"The next step could not begin: {error}");
        }
        yield return Wait.Seconds(0.1f);
        if (transitionImage is not null)
        {
            transitionImage.MaskCenter = new Vector2(0.5f);
            yield return Change(closedScale, openScale, openDuration, openEase);
        }
        transitionImage?.Object.Switch(false);
        isTransitioning = false;
    }

    private static Vector2 CenterOf(SceneObject? focus, Element cover)
    {
        if (!focus.Exists())
        {
            return new Vector2(0.5f);
        }
        var rect = cover.Rect;
        return (cover.Object.ToLocal(focus.Position) - new Vector2(rect.Left, rect.Top)) / new Vector2(rect.Width, rect.Height);
    }

    private Tween Change(float from, float to, float seconds, Ease ease) =>
        this.Change(from, to, seconds, scale => transitionImage!.MaskScale = scale).Ease(ease);
}
