namespace Velundra.Services;

/// <summary>What becomes of reminders.</summary>
public static class PostHogPush
{
    public static void TrackDeviceCapability(int sdkInt, string manufacturer, string model, bool notificationsEnabled) => PostHogClient.Track(
        "push_device_capability",
        ("sdk_int", sdkInt), ("manufacturer", manufacturer), ("model", model), ("notifications_enabled", notificationsEnabled), ("platform", Edition.Platform));

    public static void TrackPermissionDecision(string decision, int sdkInt, string manufacturer, string model) => PostHogClient.Track(
        "push_permission_decision", ("decision", decision), ("sdk_int", sdkInt), ("manufacturer", manufacturer), ("model", model));

    public static void TrackNotificationOpened(string id, string trigger) => PostHogClient.Track(
        "push_notification_opened", ("notif_id", id), ("notif_category", trigger));
}

public static class NotificationUtils
{
    /// <summary>The desktop has a switch of its own, which nobody can ask for.</summary>
    public static bool AreNotificationsEnabled() => Notices.AreAllowed;
}
