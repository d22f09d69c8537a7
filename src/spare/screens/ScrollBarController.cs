namespace Velundra.Spare;

/// <summary>Shows something only while a finger holds this object.</summary>
public sealed class ScrollBarController : Component
{
    public SceneObject? targetObject;

    protected override void OnPress(Touch touch) => targetObject.Switch(true);

    protected override void OnRelease(Touch touch) => targetObject.Switch(false);
}
