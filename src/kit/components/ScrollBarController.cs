namespace Velundra.Kit;

/// <summary>Shows something only while a finger holds this object.</summary>
public sealed class ScrollBarController : Component
{
    public SceneObject? targetObject;

    protected override void OnPress(Touch touch) => Show(true);

    protected override void OnRelease(Touch touch) => Show(false);

    private void Show(bool on)
    {
        if (targetObject.Exists())
        {
            targetObject.ActiveSelf = on;
        }
    }
}
