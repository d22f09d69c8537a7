namespace Velundra.Games.Science.Maze;

/// <summary>Turns and turns, as a pinwheel does.</summary>
public sealed class RotateLoop : Component
{
    public float speed = 200;

    protected override void OnFrame() => Object.Angle += speed * Clock.Delta;
}

/// <summary>Two whirlpools that turn slowly together.</summary>
public sealed class Rotation_Ch : Component
{
    private const float Speed = 10;

    public SceneObject Ch_R = null!;
    public SceneObject Ch2_R = null!;

    protected override void OnFrame()
    {
        Ch_R.Angle += Speed * Clock.Delta;
        Ch2_R.Angle += Speed * Clock.Delta;
    }
}
