namespace Velundra.Spare;

/// <summary>One of several things at a time; a step on or back shows the next.</summary>
public sealed class DebugScroll : Component
{
    public List<SceneObject> obg = [];

    [NotInScene]
    public int currentIndex;

    /// <summary>A step beyond either end changes nothing.</summary>
    public void SetActiveObject(int change)
    {
        var wanted = currentIndex + change;
        if (wanted < 0 || wanted >= obg.Count)
        {
            return;
        }
        currentIndex = wanted;
        for (var i = 0; i < obg.Count; i++)
        {
            obg[i].ActiveSelf = i == wanted;
        }
    }

    protected override void OnStart() => SetActiveObject(4);
}
