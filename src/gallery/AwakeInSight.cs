namespace Velundra.Gallery;

/// <summary>What listens to every press on the screen, or is costly to move, rests while nobody sees it.</summary>
public sealed class AwakeInSight : Component
{
    public SceneObject stage = null!;

    protected override void OnFrame()
    {
        var reach = Need<Element>().Height / 2 * Object.Scale.Y + Camera.Main.HalfHeight;
        stage.ActiveSelf = Math.Abs(Position.Y - Camera.Main.Object.Position.Y) < reach;
    }
}
