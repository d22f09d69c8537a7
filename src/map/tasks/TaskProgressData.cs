using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Velundra.Map;

/// <summary>What is remembered of the tasks.</summary>
public sealed record TaskProgressData(string ActiveTaskId, IReadOnlyList<string> CompletedTaskIds, IReadOnlyList<string> UnlockedLocationIds, int CurrentLoopCount);

/// <summary>Written and read by hand: the serializer would hold up the town by a tenth of a second when it first opens.</summary>
public static class TaskProgressStorage
{
    private const string Key = "TaskProgressData";

    /// <summary>Null where there is none, or none that can be read.</summary>
    public static TaskProgressData? Load()
    {
        var text = Store.Text(Key);
        if (string.IsNullOrWhiteSpace(text))
        {
            return null;
        }
        try
        {
            using var document = JsonDocument.Parse(text);
            var root = document.RootElement;
            return new TaskProgressData(
                root.TryGetProperty("activeTaskId", out var active) && active.ValueKind == JsonValueKind.String ? active.GetString()! : "",
                Texts(root, "completedTaskIds"),
                Texts(root, "unlockedLocationIds"),
                root.TryGetProperty("currentLoopCount", out var count) && count.TryGetInt32(out var number) ? number : 0);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warn($"The stored tasks can't be read and begin anew: {error.Message}");
            return null;
        }
    }

    public static void Save(TaskProgressData data)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream))
        {
            json.WriteStartObject();
            json.WriteString("activeTaskId", data.ActiveTaskId);
            Write(json, "completedTaskIds", data.CompletedTaskIds);
            Write(json, "unlockedLocationIds", data.UnlockedLocationIds);
            // Always empty: kept for whoever reads older records.
            json.WriteStartObject("locationCooldowns");
            Write(json, "entries", []);
            json.WriteEndObject();
            json.WriteNumber("currentLoopCount", data.CurrentLoopCount);
            json.WriteEndObject();
        }
        Store.Set(Key, Encoding.UTF8.GetString(stream.ToArray()));
    }

    private static void Write(Utf8JsonWriter json, string name, IEnumerable<string> texts)
    {
        json.WriteStartArray(name);
        foreach (var text in texts)
        {
            json.WriteStringValue(text);
        }
        json.WriteEndArray();
    }

    private static string[] Texts(JsonElement root, string name) => root.TryGetProperty(name, out var list) && list.ValueKind == JsonValueKind.Array
        ? [.. list.EnumerateArray().Where(item => item.ValueKind == JsonValueKind.String).Select(item => item.GetString()!)]
        : [];
}

/// <summary>Records of the rooms in the store; how each is written is worked out when the app is built.</summary>
[JsonSerializable(typeof(SceneLayoutSaveData))]
[JsonSerializable(typeof(LegacySavedCategoryOrder))]
internal sealed partial class Json : JsonSerializerContext
{
    /// <summary>Null where there is none, or none that can be read.</summary>
    public static T? Read<T>(string text, JsonTypeInfo<T> kind)
        where T : class
    {
        if (string.IsNullOrWhiteSpace(text))
        {
            return null;
        }
        try
        {
            return JsonSerializer.Deserialize(text, kind);
        }
        catch (JsonException error)
        {
            Log.Warn($"A stored {typeof(T).Name} can't be read and begins anew: {error.Message}");
            return null;
        }
    }
}
