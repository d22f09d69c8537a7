using System.Text.Json;

namespace Velundra.Parents.Support;

/// <summary>A message as the makers' server keeps it. Two of one second are told apart by who wrote them, and what.</summary>
/// <param name="sender">Has "admin" in it for the support, "user" for the family.</param>
internal readonly record struct SupportMessage(string sender, string message, string created_at)
{
    private const int Most = 300, Longest = 4000;

    public bool IsFromSupport => sender.Contains("admin", StringComparison.OrdinalIgnoreCase);

    /// <summary>The last ones of the conversation, or nothing where that is none.</summary>
    public static SupportMessage[]? Read(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement.ValueKind == JsonValueKind.Array
                ? [.. json.RootElement.EnumerateArray().Where(one => one.ValueKind == JsonValueKind.Object).TakeLast(Most)
                    .Select(one => new SupportMessage(Member(one, "sender"), Member(one, "message").Trim(), Member(one, "created_at")))]
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static string Member(JsonElement one, string name) =>
        one.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String && value.GetString() is { } text ? text[..Math.Min(text.Length, Longest)] : "";
}
