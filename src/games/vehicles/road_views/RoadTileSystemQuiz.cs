namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>Lets the camera glide from one place to another, slowly off and slowly on.</summary>
public sealed class RoadTileSystemQuiz : Component
{
    public SceneObject cameraStart = null!;
    public SceneObject cameraEnd = null!;
    public float duration = 10;
    public bool playOnStart = true;
    public bool loop;

    private float elapsed;

    [NotInScene]
    public bool IsMoving { get; private set; }

    public void Play() => (elapsed, IsMoving) = (0, true);

    public void Halt() => IsMoving = false;

    protected override void OnStart()
    {
        Camera.Main.Position = cameraStart.Position;
        IsMoving = playOnStart;
    }

    protected override void OnFrame()
    {
        if (!IsMoving)
        {
            return;
        }
        elapsed += Clock.Delta;
        var part = Math.Clamp(elapsed / Math.Max(duration, 0.1f), 0, 1);
        Camera.Main.Position = Vector2.Lerp(cameraStart.Position, cameraEnd.Position, (3 - 2 * part) * part * part);
        if (part >= 1)
        {
            (elapsed, IsMoving) = (0, loop);
        }
    }
}
