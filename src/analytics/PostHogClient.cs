namespace Velundra.Analytics;

/// <summary>What happens in the app, for its makers. No service is set up yet, so nothing leaves the machine.</summary>
public static class PostHogClient
{
    public static void Track(string eventName, params (string Key, object? Value)[] properties) =>
        Log.Info($"{eventName} {string.Join(", ", properties.Select(property => $"{property.Key}: {property.Value}"))}");
}
