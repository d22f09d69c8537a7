namespace Velundra.Services;

/// <summary>Stands in the first scene: the app was started.</summary>
public sealed class EventTracker : Component
{
    protected override void OnStart()
    {
        if (Settings.Text("attribution.start") is { Length: > 0 } token)
        {
            AdTraceManager.TrackEvent(token);
        }
    }
}
