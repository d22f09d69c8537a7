namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Rolls in beside the table with two things on it, and away again.</summary>
public sealed class ServingCart : Component
{
    private const float WheelRadius = 0.66f;

    public SceneObject startPoint = null!;
    public SceneObject finalPoint = null!;
    public float cartMoveDuration = 0.8f;
    public List<SceneObject> places = [];
    public List<SceneObject> wheels = [];
    public SoundClip? rolling;

    private float lastX;

    public Tween Come() => RollTo(finalPoint.Position);

    public Tween Leave() => RollTo(startPoint.Position);

    protected override void OnStart()
    {
        Position = startPoint.Position;
        lastX = Position.X;
    }

    protected override void OnFrame()
    {
        if (Position.X == lastX)
        {
            return;
        }
        foreach (var wheel in wheels)
        {
            wheel.LocalAngle -= (Position.X - lastX) / WheelRadius * 180 / MathF.PI;
        }
        lastX = Position.X;
    }

    private Tween RollTo(Vector2 place)
    {
        Object.StopTweens();
        GameSounds.Effects?.PlayOneShot(rolling);
        return Object.MoveTo(place, cartMoveDuration).Ease(Ease.InOutSine);
    }
}
