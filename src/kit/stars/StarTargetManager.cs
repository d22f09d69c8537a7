namespace Velundra.Kit;

/// <summary>The places of the row of stars, in the order in which they fill.</summary>
public sealed class StarTargetManager : Component
{
    public SceneObject[] starTargets = [];

    /// <summary>Who knows that a place holds a star already marks it here.</summary>
    [NotInScene]
    public bool[] isFilled { get; private set; } = [];

    /// <summary>Takes the first free place; null when there is none.</summary>
    public SceneObject? GetFirstEmptyTarget()
    {
        var free = Array.IndexOf(isFilled, false);
        if (free < 0)
        {
            return null;
        }
        isFilled[free] = true;
        return starTargets[free];
    }

    protected override void OnCreate() => isFilled = new bool[starTargets.Length];
}
