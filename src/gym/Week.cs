namespace Velundra.Gym;

/// <summary>One day of the week.</summary>
public sealed class Scenario
{
    /// <summary>Only the first is played.</summary>
    public List<Video> VideoDetails = [];

    /// <summary>It bears the day's English name.</summary>
    public Button? DayButton;
}

public sealed class Video
{
    /// <summary>The film's name, such as "gym/frog".</summary>
    public string VideoURL = "";
    public List<TimeRange> TimeRanges = [];
}

/// <summary>A moment at which the film waits.</summary>
public sealed class TimeRange
{
    /// <summary>Seconds from the beginning.</summary>
    public float TriggerTime;
}

/// <summary>A star above the film's track.</summary>
public sealed class StarObject
{
    public SceneObject? star;

    internal void Light(bool isLit) => star?.Get<ImageView>()?.Color = isLit ? new Color(1, 1, 1) : new Color(0, 0, 0, 0.35f);
}
