namespace Velundra.Parents.Time;

/// <summary>Who comes because the day's play time is over finds its place open, once.</summary>
public sealed class OpensAtTime : Component
{
    /// <summary>Which of the area's places it is.</summary>
    public int place;

    protected override void OnStart()
    {
        if (Store.Int(WayMarks.IsTimeLimitActive) == 1)
        {
            Store.Delete(WayMarks.IsTimeLimitActive);
            Need<ParentsPanelNav>().UpdateButtonActivation(place);
        }
    }
}
