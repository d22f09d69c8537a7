using System.Text.RegularExpressions;

namespace Velundra.Engine;

/// <summary>What a text needs to know about Persian: its letters, its digits, its direction.</summary>
public static partial class PersianText
{
    /// <summary>Texts without any letter, such as "100%" or "4:05", count as Persian: the app speaks it.</summary>
    public static bool IsPersian(string text)
    {
        var hasOtherLetters = false;
        foreach (var letter in text)
        {
            if (IsPersianLetter(letter))
            {
                return true;
            }
            hasOtherLetters |= char.IsLetter(letter);
        }
        return !hasOtherLetters;
    }

    /// <summary>
    /// Writes the numbers of a Persian text in Persian digits, "100%" as "۱۰۰٪" and "2.5" as "۲٫۵". A word with Latin
    /// letters ("MP3") and a version number ("2.4.1") stay as they are. The length never changes.
    /// </summary>
    public static string WithPersianDigits(string text)
    {
        if (text.AsSpan().IndexOfAnyInRange('0', '9') < 0 || !IsPersian(text))
        {
            return text;
        }
        return string.Create(text.Length, text, static (result, source) =>
        {
            source.CopyTo(result);
            for (var start = 0; start < result.Length;)
            {
                var end = start;
                while (end < result.Length && !char.IsWhiteSpace(result[end]))
                {
                    end++;
                }
                var word = result[start..end];
                if (!StaysLatin(word))
                {
                    WriteDigits(word);
                }
                start = end + 1;
            }
        });
    }

    /// <summary>
    /// Finds the stretches of a Persian text whose direction the letters around them would spoil: a number behind a Latin
    /// name, as in "کانال Zumi ۲ فیلم دارد", goes on to the left; a sum or a telephone number reads from the left.
    /// </summary>
    internal static void FindTurns(string text, List<TextTurn> turns)
    {
        turns.Clear();
        if (!text.AsSpan().ContainsAnyInRange('0', '9') && !text.AsSpan().ContainsAnyInRange('۰', '۹'))
        {
            return;
        }
        foreach (var match in ToTheLeft().EnumerateMatches(text))
        {
            turns.Add(new TextTurn(match.Index, match.Index + match.Length, ToTheRight: false));
        }
        foreach (var match in ToTheRight().EnumerateMatches(text))
        {
            // "2 - 7" alone is from two to seven, no sum.
            var found = text.AsSpan(match.Index, match.Length);
            if (!found.Contains(" - ", StringComparison.Ordinal) || found.ContainsAny("+×÷=<>"))
            {
                turns.Add(new TextTurn(match.Index, match.Index + match.Length, ToTheRight: true));
            }
        }
    }

    /// <summary>The space between a Latin name and a Persian number, and the sign for per cent behind its number.</summary>
    [GeneratedRegex(@"(?<=[A-Za-z][^\p{L}]*)\s(?=[^\p{L}\d\s]*[۰-۹])|(?<=\d)٪")]
    private static partial Regex ToTheLeft();

    /// <summary>Sums, also with a question in them; numbers with many parts, such as telephone numbers, and how one begins; numbers below zero.</summary>
    [GeneratedRegex(@"(?:\d+|[?؟])(?:\s*[+×÷=<>]\s*(?:\d+|[?؟])|\s-\s(?:\d+|[?؟]))+|\d{2,}(?:-\d{2,}){2,}|(?<!\d)[+0۰]\d(?:(?:[ -]?\d){6,}|…)|(?<!\S)-\d+")]
    private static partial Regex ToTheRight();

    private static bool StaysLatin(ReadOnlySpan<char> word)
    {
        var dots = 0;
        for (var i = 0; i < word.Length; i++)
        {
            if (char.IsAsciiLetter(word[i]))
            {
                return true;
            }
            if (word[i] == '.' && i > 0 && i + 1 < word.Length && char.IsAsciiDigit(word[i - 1]) && char.IsAsciiDigit(word[i + 1]))
            {
                dots++;
            }
        }
        return dots > 1;
    }

    private static void WriteDigits(Span<char> word)
    {
        for (var i = 0; i < word.Length; i++)
        {
            if (char.IsAsciiDigit(word[i]))
            {
                word[i] = (char)('۰' + word[i] - '0');
            }
            else if (word[i] == '%' && (word.ContainsAnyInRange('۰', '۹') || word.ContainsAnyInRange('0', '9')))
            {
                word[i] = '٪';
            }
            else if (word[i] == '.' && i > 0 && i + 1 < word.Length && word[i - 1] is >= '۰' and <= '۹' && char.IsAsciiDigit(word[i + 1]))
            {
                word[i] = '٫';
            }
        }
    }

    private static bool IsPersianLetter(char letter) =>
        letter is >= '\u0620' and <= '\u065F' or >= '\u066E' and <= '\u06EF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE';
}

/// <summary>A stretch of text that has a direction of its own.</summary>
internal readonly record struct TextTurn(int Start, int End, bool ToTheRight);
