/*
 * Builds JSON text by recursion: Write quotes each name and leaves its content to Value, which
 * returns to Write for nested members and to itself for lists.
 */
using System.Globalization;
using System.Text;

namespace Velundra.Services;

/// <summary>Writes reports: compact JSON whose members keep their order.</summary>
public static class EventJson
{
    /// <summary>
    /// Names aren't checked for duplicates; no members give {}.
    /// </summary>
    public static string Write(IEnumerable<KeyValuePair<string, object?>> members) =>
        $"{{{string.Join(',', members.Select(member => $"{Quote(member.Key)}:{Value(member.Value)}"))}}}";

    /// <summary>
    /// JSON has no NaN or infinity, hence null. A string is a sequence of char, not of object, so
    /// it passes the list case and is quoted.
    /// </summary>
    private static string Value(object? value) => value switch
    {
        null or float.NaN or double.NaN => "null",
        float number when float.IsInfinity(number) => "null",
        double number when double.IsInfinity(number) => "null",
        bool yes => yes ? "true" : "false",
        int or long or float or double or decimal => Text(value),
        IEnumerable<KeyValuePair<string, object?>> members => Write(members),
        IEnumerable<object> list => $"[{string.Join(',', list.Select(Value))}]",
        _ => Quote(Text(value)),
    };

    /// <summary>
    /// The invariant culture keeps 0.5 from becoming 0,5, which would break the JSON.
    /// </summary>
    private static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static string Quote(string text)
    {
        var quoted = new StringBuilder("\"", text.Length + 2);
        foreach (var letter in text)
        {
            quoted.Append(letter switch
            {
                '\\' => @"\\",
                '"' => "\\\"",
                '\n' => @"\n",
                '\r' => @"\r",
                '\t' => @"\t",
                // Three of them in a row part two reports in the queue.
                '|' or < ' ' => $"\\u{(int)letter:x4}",
                _ => letter.ToString(),
            });
        }
        return quoted.Append('"').ToString();
    }
}
