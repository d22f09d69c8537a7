using System.Globalization;
using System.Text;

namespace Velundra.Engine;

/// <summary>A stretch of text that looks different from the rest.</summary>
public readonly record struct TextMark(int Start, int End, SKColorF? Color, SKColorF? Background, bool Bold);

/// <summary>
/// Reads "سلام &lt;color=#F0444B&gt;زومی&lt;/color&gt;" into its plain text and its marks. Knows color, mark and b;
/// everything else in pointed brackets is text.
/// </summary>
internal static class TextMarks
{
    public static string Read(string text, List<TextMark> marks)
    {
        marks.Clear();
        if (!text.Contains('<'))
        {
            return text;
        }
        var plain = new StringBuilder(text.Length);
        var open = new Stack<(string Tag, TextMark Mark)>();
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || !ReadTag(text[(i + 1)..end], plain.Length, open, marks))
            {
                plain.Append(text[i]);
                continue;
            }
            i = end;
        }
        while (open.TryPop(out var left))
        {
            marks.Add(left.Mark with { End = plain.Length });
        }
        return plain.ToString();
    }

    private static bool ReadTag(string tag, int place, Stack<(string Tag, TextMark Mark)> open, List<TextMark> marks)
    {
        if (tag.StartsWith('/'))
        {
            if (open.Count == 0 || open.Peek().Tag != tag[1..])
            {
                return false;
            }
            marks.Add(open.Pop().Mark with { End = place });
            return true;
        }
        var parts = tag.Split('=', 2);
        var mark = new TextMark(place, place, null, null, parts[0] == "b");
        if (parts.Length == 2)
        {
            if (!TryColor(parts[1].Trim('"'), out var color))
            {
                return false;
            }
            mark = mark with { Color = parts[0] == "color" ? color : null, Background = parts[0] == "mark" ? color : null };
        }
        if (!mark.Bold && mark.Color is null && mark.Background is null)
        {
            return false;
        }
        open.Push((parts[0], mark));
        return true;
    }

    private static bool TryColor(string text, out SKColorF color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
        {
            return false;
        }
        value = text.Length == 7 ? value << 8 | 0xFF : value;
        color = new SKColor((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }
}
