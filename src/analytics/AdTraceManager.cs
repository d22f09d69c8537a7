namespace Velundra.Analytics;

/// <summary>Tells the advertising service which of its guests did something. No service is set up yet.</summary>
public static class AdTraceManager
{
    public static void TrackEvent(string eventToken)
    {
        if (eventToken == "")
        {
            Log.Warn("AdTrace Event Token is empty!");
        }
    }
}
