using System.Globalization;
using System.Text.Json;

namespace Velundra.Parents.Emotions;

/// <summary>
/// A situation and three answers, each a picture. In the list that holds them the members count by their order, whatever they
/// are called; the fifth only tells people what the pictures show.
/// </summary>
/// <param name="Flags">The scales for which it counts: self-management, social management, self-awareness, social awareness.</param>
/// <param name="Scores">Of the three answers.</param>
public sealed record Situation(string Text, string[] Pictures, int[] Flags, int[] Scores)
{
    public const int Most = 31;

    /// <summary>From the makers, or the app's own while there is no address. What doesn't come is an empty list.</summary>
    public static IEnumerator<Wait> Load(string address, Component owner, Action<Situation[]> done)
    {
        var text = Content.Text("emotions/questions") ?? "";
        if (address.Length > 0)
        {
            var call = Web.Get(address, owner: owner);
            yield return Wait.On(call);
            text = call.Ok ? call.Text : "[]";
            if (!call.Ok)
            {
                Log.Error($"The questions did not come: {call.Error}");
            }
        }
        done(Read(text));
    }

    /// <summary>Empty where the text is no list.</summary>
    public static Situation[] Read(string text)
    {
        try
        {
            using var list = JsonDocument.Parse(text);
            return list.RootElement.ValueKind == JsonValueKind.Array
                ? [.. list.RootElement.EnumerateArray().Where(one => one.ValueKind == JsonValueKind.Object).Take(Most).Select(Read)]
                : [];
        }
        catch (JsonException fault)
        {
            Log.Warn($"The questions can't be read: {fault.Message}");
            return [];
        }
    }

    public Picture? PictureOf(int answer) => PictureInText.Read(Pictures[answer]);

    private static Situation Read(JsonElement item)
    {
        var members = item.EnumerateObject().Select(member => member.Value).ToArray();
        return new(Text(0), [Text(1), Text(2), Text(3)], [Number(6), Number(7), Number(8), Number(9)], [Number(10), Number(11), Number(12)]);

        string Text(int place) => members.ElementAtOrDefault(place) is { ValueKind: JsonValueKind.String } value ? value.GetString()! : "";

        int Number(int place) => members.ElementAtOrDefault(place) switch
        {
            { ValueKind: JsonValueKind.Number } value when value.TryGetInt32(out var number) => number,
            { ValueKind: JsonValueKind.String } value when int.TryParse(value.GetString(), CultureInfo.InvariantCulture, out var number) => number,
            _ => 0,
        };
    }
}
