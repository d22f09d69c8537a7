using System.Text.Json;

namespace Velundra.Kit;

/// <summary>What a content server says of a game's newest version.</summary>
internal sealed record VersionResponse(string status, string? bundle_name = null, int version = 0, long timestamp = 0)
{
    /// <summary>Null where the answer says nothing that can be used.</summary>
    public static int? VersionIn(WebCall answer)
    {
        if (!answer.Ok)
        {
            return null;
        }
        try
        {
            using var json = JsonDocument.Parse(answer.Text);
            return json.RootElement.GetProperty("status").ValueEquals("success")
                ? json.RootElement.TryGetProperty("version", out var version) ? version.GetInt32() : 0
                : null;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            Log.Warn($"The content server's version can't be read: {fault.Message}");
            return null;
        }
    }
}
