using System.Text.Json;

namespace Velundra.Services;

/// <summary>Reads what servers answer, member by member: the serializer would cost a late frame the first time.</summary>
public static class Answers
{
    /// <summary>Letters. A child's game waits while it is read.</summary>
    private const int Longest = 100_000;

    /// <summary>Null where the call has failed, and, with a line in the log, where its answer makes no sense.</summary>
    public static T? Read<T>(this WebCall call, Func<JsonElement, T> read)
        where T : class
    {
        if (!call.Ok)
        {
            return null;
        }
        if (call.Text.Length > Longest)
        {
            Log.Warn($"A server's {typeof(T).Name} is too long");
            return null;
        }
        try
        {
            using var json = JsonDocument.Parse(call.Text);
            return read(json.RootElement);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            Log.Warn($"A server's {typeof(T).Name} can't be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>Empty where it is missing.</summary>
    public static string Word(this JsonElement json, string name) => json.TryGetProperty(name, out var word) ? word.GetString() ?? "" : "";
}
