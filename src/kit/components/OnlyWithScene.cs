namespace Velundra.Kit;

/// <summary>Is there only when the scene it leads to is there, too.</summary>
public sealed class OnlyWithScene : Component
{
    public string scene = "";

    protected override void OnCreate() => Object.ActiveSelf = Scenes.CanLoad(scene);
}
