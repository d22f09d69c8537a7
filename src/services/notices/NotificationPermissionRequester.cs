namespace Velundra.Services;

/// <summary>Tells at each start whether reminders can be shown. A desktop need not be asked first.</summary>
public sealed class NotificationPermissionRequester : Component
{
    public void CheckAndRequestPermission()
    {
        // Desktops have neither such a number nor a maker.
        PostHogPush.TrackDeviceCapability(0, "", "", NotificationUtils.AreNotificationsEnabled());
        PostHogPush.TrackPermissionDecision("legacy_auto_allowed", 0, "", "");
    }

    protected override void OnStart() => CheckAndRequestPermission();
}
