namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>Pans the view to somebody and back.</summary>
public sealed class SwimRaceCameraController : Component
{
    /// <summary>Without it, the one on the same object.</summary>
    public Camera? targetCamera;
    public float panDuration = 1;
    public Ease panEase = Ease.OutCubic;

    private Tween? pan;
    private float startX;

    [NotInScene]
    public static SwimRaceCameraController? Instance { get; private set; }

    public void FocusOn(SceneObject target) => PanTo(target.Position.X, panDuration, panEase);

    public void ResetCamera(float resetDuration)
    {
        if (resetDuration <= 0)
        {
            pan?.Stop();
            targetCamera?.Position = new Vector2(startX, targetCamera.Position.Y);
        }
        else
        {
            PanTo(startX, resetDuration, Ease.OutQuad);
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
        targetCamera ??= Get<Camera>();
        startX = targetCamera?.Position.X ?? 0;
    }

    protected override void OnDestroy()
    {
        pan?.Stop();
        if (Instance == this)
        {
            Instance = null;
        }
    }

    private void PanTo(float x, float seconds, Ease ease)
    {
        pan?.Stop();
        pan = targetCamera?.Object.MoveXTo(x, seconds).Ease(ease);
    }
}
