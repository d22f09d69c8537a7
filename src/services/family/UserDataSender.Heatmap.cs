namespace Velundra.Services;

/// <summary>Which of a scene's numbered spots are touched, and how often.</summary>
public sealed partial class UserDataSender
{
    private const string HeatmapClickPath = "New/api/heatmap_click.php";
    private const int HeatmapFlushEveryN = 8, HighestSpot = 100;
    private const float HeatmapFlushEverySec = 10;

    private readonly Dictionary<(string Scene, int Spot), int> heatmapBuffer = [];

    public void TrackHeatmapClick(int spotIndex, string sceneOverride = "")
    {
        if (spotIndex is < 1 or > HighestSpot || !DataServer.Queue.IsOn)
        {
            return;
        }
        var spot = (sceneOverride == "" ? Scenes.Active.Name : sceneOverride, spotIndex);
        heatmapBuffer[spot] = heatmapBuffer.GetValueOrDefault(spot) + 1;
        if (heatmapBuffer.Values.Sum() >= HeatmapFlushEveryN)
        {
            FlushHeatmap();
        }
    }

    /// <summary>From here on the queue answers for them, also when the app ends now.</summary>
    public void FlushHeatmap()
    {
        if (heatmapBuffer.Count == 0)
        {
            return;
        }
        DataServer.Queue.Add(new Report(DataServer.BuildUrl(HeatmapClickPath), EventJson.Write(new OrderedDictionary<string, object?>
        {
            ["userID"] = UserIdentityService.UserId,
            ["appVersion"] = Edition.Version,
            ["clientTimeUnix"] = new DateTimeOffset(Clock.Time.ToUniversalTime()).ToUnixTimeSeconds(),
            ["events"] = heatmapBuffer.Select(one => new OrderedDictionary<string, object?>
            {
                ["scene"] = one.Key.Scene,
                ["spot_index"] = one.Key.Spot,
                ["cnt"] = one.Value,
            }).ToArray(),
        }), WantsOk: true));
        heatmapBuffer.Clear();
    }

    private IEnumerator<Wait> HeatmapFlushLoop()
    {
        while (true)
        {
            yield return Wait.RealSeconds(HeatmapFlushEverySec);
            FlushHeatmap();
        }
    }
}
