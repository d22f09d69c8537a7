namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>A big wheel that turns slowly, with cabins that always hang down; a touch turns it faster for a while.</summary>
public sealed class BigWheel : Component
{
    private const float Calm = 9, Merry = 70;

    /// <summary>When nobody has touched anything for so long, it comes to rest.</summary>
    private const float Patience = 8;

    public SceneObject wheel = null!;
    public SceneObject cabin = null!;
    public int count = 8;
    public float radius = 3.2f;

    private readonly List<SceneObject> cabins = [];
    private float speed = Calm;
    private float alone;

    protected override void OnStart()
    {
        for (var i = 0; i < count; i++)
        {
            cabins.Add(cabin.Copy(Object, Position));
        }
    }

    protected override void OnFrame()
    {
        alone = Touches.AreAtRest ? alone + Clock.Delta : 0;
        speed += ((alone < Patience ? Calm : 0) - speed) * Math.Min(1, (alone < Patience ? 0.7f : 1.6f) * Clock.Delta);
        if (speed < 0.05f && cabins.Count > 0)
        {
            return;
        }
        wheel.LocalAngle -= speed * Clock.Delta;
        for (var i = 0; i < cabins.Count; i++)
        {
            var turn = (wheel.LocalAngle + i * 360f / count) * MathF.PI / 180;
            cabins[i].LocalPosition = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * radius - new Vector2(0, 0.55f);
        }
    }

    protected override void OnPress(Touch touch) => speed = Merry;
}
