namespace Velundra.Spare;

/// <summary>Some children keep their size while this object grows and shrinks.</summary>
[InBundles]
public sealed class MaintainChildrenScale : Component
{
    public List<SceneObject> protectedChildren = [];

    private readonly Dictionary<SceneObject, Vector2> initialScales = [];

    protected override void OnCreate()
    {
        foreach (var child in protectedChildren)
        {
            initialScales[child] = child.Scale;
        }
    }

    protected override void OnLateFrame()
    {
        // Squeezed to nothing, it hides them with it.
        if (Object.Scale is not { X: not 0, Y: not 0 } above)
        {
            return;
        }
        foreach (var (child, scale) in initialScales)
        {
            if (child.Exists())
            {
                child.LocalScale = scale / above;
            }
        }
    }
}
