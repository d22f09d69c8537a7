using Velundra.Ui;

namespace Velundra.Gallery;

/// <summary>For what happens only once: puts a new one in the place of the last.</summary>
public sealed class Anew : Component
{
    public SceneObject model = null!;

    private SceneObject? shown;

    public void Begin()
    {
        shown?.Destroy();
        shown = model.Copy(Object);
        shown.ActiveSelf = true;
    }

    /// <summary>A new logo with this movement.</summary>
    public void Move(AnimationType movement)
    {
        Begin();
        var logo = shown!.Need<LogoAnimation>();
        logo.selectedAnimation = movement;
        // The first movement is the one that a logo doesn't begin with by itself.
        if (movement == AnimationType.MoveToTarget)
        {
            logo.MoveToTarget();
        }
    }

    protected override void OnStart() => Begin();
}
