using System.Globalization;
using System.Text;

namespace Velundra.Engine;

/// <summary>
/// How a <see cref="StoreFile"/> writes what it remembers: a line for each change. Of one key the line with the highest
/// number counts, whatever file it comes from.
/// <code>
/// 8c14e0d7 340 whole Coins 12
/// 1b90a2f3 341 gone LastPlayedResult
/// </code>
/// Each begins with a sum of the rest, so that a damaged line is known and costs no other.
/// </summary>
internal static class StoreLines
{
    private const int SumLength = 8;

    private const string Whole = "whole", Fraction = "fraction", Text = "text", Gone = "gone";

    /// <param name="number">Higher than all before it.</param>
    /// <param name="key">Under which it stands.</param>
    /// <param name="value">Nothing where the key is deleted.</param>
    public static byte[] Write(long number, string key, object? value)
    {
        var said = value switch
        {
            null => $"{Gone} {Quote(key)}",
            int whole => string.Create(CultureInfo.InvariantCulture, $"{Whole} {Quote(key)} {whole}"),
            float fraction => string.Create(CultureInfo.InvariantCulture, $"{Fraction} {Quote(key)} {fraction:R}"),
            _ => $"{Text} {Quote(key)} {Quote((string)value)}",
        };
        var line = Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"00000000 {number} {said}\n"));
        Sum(line.AsSpan(SumLength..^1)).TryFormat(line, out _, "x8");
        return line;
    }

    /// <summary>Takes up every good line; a deleted key stands with nothing behind it.</summary>
    /// <param name="file">All its bytes.</param>
    /// <param name="into">Values with lower numbers give way.</param>
    /// <param name="length">Where the next line belongs: a killed program may have left half of one, and a power cut zeros.</param>
    /// <returns>False where any line is damaged.</returns>
    public static bool Read(ReadOnlySpan<byte> file, Dictionary<string, (long Number, object? Value)> into, out int length)
    {
        var isWhole = true;
        length = 0;
        while (file[length..].IndexOf((byte)'\n') is >= 0 and var end)
        {
            isWhole &= ReadLine(file.Slice(length, end), into);
            length += end + 1;
        }
        return isWhole;
    }

    private static bool ReadLine(ReadOnlySpan<byte> line, Dictionary<string, (long Number, object? Value)> into)
    {
        if (line.Length <= SumLength
            || !uint.TryParse(line[..SumLength], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var sum)
            || sum != Sum(line[SumLength..]))
        {
            return false;
        }
        // A later version of the program may write what this one can't read.
        if (Encoding.UTF8.GetString(line[(SumLength + 1)..]).Split(' ', 4) is not [var place, var kind, var name, .. var rest]
            || !long.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            || !ReadValue(kind, rest is [var text] ? text : "", out var value))
        {
            return false;
        }
        var key = Unquote(name);
        if (!into.TryGetValue(key, out var known) || known.Number <= number)
        {
            into[key] = (number, value);
        }
        return true;
    }

    /// <returns>False for what is no value.</returns>
    private static bool ReadValue(string kind, string text, out object? value)
    {
        value = kind switch
        {
            Whole when int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole) => whole,
            Fraction when float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var fraction) => fraction,
            Text => Unquote(text),
            _ => null,
        };
        return value is not null || kind == Gone;
    }

    private static uint Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var one in bytes)
        {
            sum = BitOperations.Crc32C(sum, one);
        }
        return ~sum;
    }

    private static string Quote(string text) => text.AsSpan().IndexOfAny('\\', '\n', ' ') < 0
        ? text
        : text.Replace("\\", @"\\").Replace("\n", @"\n").Replace(" ", @"\_");

    private static string Unquote(string text)
    {
        if (!text.Contains('\\'))
        {
            return text;
        }
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            plain.Append(text[i] != '\\' ? text[i] : text[++i] switch { 'n' => '\n', '_' => ' ', var other => other });
        }
        return plain.ToString();
    }
}
