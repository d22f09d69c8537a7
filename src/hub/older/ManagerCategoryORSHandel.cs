namespace Velundra.Hub;

/// <summary>A quieter home: the day's path, the shelf and its films, without stars, gifts and pages of kinds. What is won here is seen in the other hubs.</summary>
public sealed class ManagerCategoryORSHandel : ManagerCategoryOR
{
    /// <summary>All that has to do with stars.</summary>
    public SceneObject[] aboutStars = [];

    public override void OnGiftButtonClicked()
    {
        // There is none here.
    }

    protected override void Report(string eventName, params (string Key, object? Value)[] properties)
    {
        // Only today's home does.
    }

    protected override void OnCreate()
    {
        foreach (var thing in aboutStars)
        {
            thing.ActiveSelf = false;
        }
        dasthbandyList.Clear();
        base.OnCreate();
    }

    protected override void Receive() => Run(Ask());

    private IEnumerator<Wait> Ask()
    {
        yield return Run(ShowWanted());
        yield return Wait.Seconds(1);
        guide?.Remind();
    }
}
