using System.Globalization;
using System.Security.Cryptography;
using System.Text;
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

    /// <summary>Seconds. Whoever has five minutes for this waits no longer: the app has questions of its own.</summary>
    private const float Patience = 6;

    private bool IsWhole => Text.Length > 0 && Pictures.All(picture => picture.Length > 0);

    /// <summary>
    /// From the makers, or the app's own where no address is set or nothing sensible comes. What was begun with one list goes on with
    /// that list alone: while it can't be had, none comes.
    /// </summary>
    /// <param name="begun">The <see cref="Trace"/> of that list; empty where the questions begin anew.</param>
    public static IEnumerator<Wait> Load(string address, Component owner, Action<Situation[]> done, string begun = "")
    {
        var own = Read(Content.Text("emotions/questions") ?? "");
        if (address.Length == 0 || begun == Trace(own))
        {
            done(own);
            yield break;
        }
        var call = Web.Get(address, Patience, owner: owner);
        yield return Wait.On(call);
        var list = call.Ok ? Read(call.Text) : [];
        if (list.Length == 0)
        {
            Log.Warn($"The makers' questions did not come: {(call.Ok ? "no list" : call.Error)}");
            list = begun.Length == 0 ? own : list;
        }
        done(list);
    }

    /// <summary>Tells lists apart by all that their answers depend on.</summary>
    public static string Trace(Situation[] list) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(
        string.Join('\n', list.Select(one => $"{one.Text}|{string.Join(' ', one.Flags)}|{string.Join(' ', one.Scores)}")))))[..16];

    /// <summary>Empty where the text is no list, or one that nobody could answer.</summary>
    public static Situation[] Read(string text)
    {
        try
        {
            using var list = JsonDocument.Parse(text);
            var questions = list.RootElement.ValueKind == JsonValueKind.Array
                ? list.RootElement.EnumerateArray().Where(one => one.ValueKind == JsonValueKind.Object).Take(Most).Select(Read).ToArray()
                : [];
            return questions.All(one => one.IsWhole) ? questions : [];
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
