namespace Velundra.Spare;

#pragma warning disable CS8981 // Scenes know it by this name.

/// <summary>The beginning of an upright scene: the screen stays on.</summary>
public sealed class sads : Component
{
    public void startCallAddtrace(string st) => AdTraceManager.TrackEvent(st);

    protected override void OnStart() => Desktop.KeepAwake = true;
}
