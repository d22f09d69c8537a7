namespace Velundra.Parents.Time;

/// <summary>How much of the day's play time is used, and the notice for whoever comes because it is over.</summary>
public sealed class TodaysPlay : Component
{
    public Slider bar = null!;
    public Label words = null!;

    /// <summary>Says what can be done now.</summary>
    public SceneObject? overNotice;

    protected override void OnFrame()
    {
        var (used, limit) = ((int)(PlayTime.Used / 60), (int)(PlayTime.Limit / 60));
        words.Text = limit > 0 ? $"{used} از {limit} دقیقه" : "بدون محدودیت";
        bar.Value = limit > 0 ? PlayTime.Used / PlayTime.Limit : 0;
        overNotice.Switch(PlayTime.IsOver);
    }
}
