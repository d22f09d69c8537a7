namespace Velundra.Spare;

/// <summary>Keeps parts of a figure at their depths, whatever its animations do.</summary>
[InBundles]
public sealed class BoneZLockManager : Component
{
    public List<BoneZTarget> targetBones = [];

    protected override void OnLateFrame()
    {
        foreach (var target in targetBones)
        {
            if (target?.bone is { } bone && bone.Exists())
            {
                bone.Depth = target.lockedLocalZ;
            }
        }
    }
}

public sealed class BoneZTarget
{
    public SceneObject? bone;
    public float lockedLocalZ = 10;
}
