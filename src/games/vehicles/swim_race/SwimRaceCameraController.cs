namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>Pans the view to somebody.</summary>
public sealed class SwimRaceCameraController : Component
{
    public Camera targetCamera = null!;
    public float panDuration = 1;
    public Ease panEase = Ease.OutCubic;

    private Tween? pan;

    public void FocusOn(SceneObject target)
    {
        pan?.Stop();
        pan = targetCamera.Object.MoveXTo(target.Position.X, panDuration).Ease(panEase);
    }
}
