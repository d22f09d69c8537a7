namespace Velundra.Parents.Time;

/// <summary>How much of the day's play time is used, and the notice for whoever comes because it is over.</summary>
public sealed class TodaysPlay : Component
{
    public Slider bar = null!;
    public Label words = null!;

    /// <summary>Says what can be done now.</summary>
    public SceneObject? overNotice;

    private (int Used, int Limit) shown = (-1, -1);

    protected override void OnFrame()
    {
        var now = ((int)(PlayTime.Used / 60), (int)(PlayTime.Limit / 60));
        if (now != shown)
        {
            shown = now;
            words.Text = shown.Limit > 0 ? $"{shown.Used} از {shown.Limit} دقیقه" : "بدون محدودیت";
            bar.Value = shown.Limit > 0 ? PlayTime.Used / PlayTime.Limit : 0;
        }
        overNotice.Switch(PlayTime.IsOver);
    }
}
