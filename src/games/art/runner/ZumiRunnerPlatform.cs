namespace Velundra.Games.Art.Runner;

/// <summary>A plank on trestles: one passes under it, and it springs under whoever lands on it.</summary>
public sealed class ZumiRunnerPlatform : Component
{
    public SceneObject board = null!;

    public BoxCollider Surface => Need<BoxCollider>();

    public float Top => Surface.Bounds.Max.Y;

    public void Spring() => board.PunchPlace(new Vector2(0, -0.22f), 0.7f, 6);
}
