namespace Velundra.Kit;

/// <summary>What a touch swings to and fro, such as a gate.</summary>
public sealed class RotationSettings
{
    public SceneObject? targetObject;
    public float lerpDuration = 0.5f;
    public float rotationA = 32.034f;
    public float rotationB = -27.064f;
}

/// <summary>The same over a picture that is also higher than the view. Sounds of places fade with their distance.</summary>
public sealed class SmoothCameraDrag4k : SmoothCameraDrag
{
    public SceneObject? minPointX;
    public SceneObject? maxPointX;
    public SceneObject? minPointY;
    public SceneObject? maxPointY;
    public List<SceneObject> trmusic = [];
    public float maxDistance = 20;
    public List<RotationSettings> settings = [];

    private bool isRotated;
    private Tween? rotation;

    protected override bool MovesUpAndDown => true;

    /// <summary>Swings the decoration to its other side.</summary>
    public void Rotate()
    {
        if (settings.FirstOrDefault() is not { targetObject: { } thing } swing)
        {
            Log.Warn("Target Object is not assigned!");
            return;
        }
        rotation?.Stop();
        rotation = thing.TurnShortTo(isRotated ? swing.rotationB : swing.rotationA, swing.lerpDuration).Ease(Ease.Linear);
        isRotated = !isRotated;
    }

    protected override Vector2 Clamp(Vector2 place) =>
        new(Clamp(place.X, minPointX?.Position.X, maxPointX?.Position.X, Camera.Main.Farther.X), Clamp(place.Y, minPointY?.Position.Y, maxPointY?.Position.Y, Camera.Main.Farther.Y));

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        foreach (var place in trmusic)
        {
            if (place.Exists() && place.Get<AudioSource>() is { } source)
            {
                source.Volume = Math.Clamp(1 - Vector2.Distance(Position, place.Position) / maxDistance, 0, 1);
            }
        }
    }
}
