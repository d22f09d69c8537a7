namespace Velundra.Engine;

/// <summary>What a text needs to know about Persian: its letters, its digits, its direction.</summary>
public static class PersianText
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
    /// Writes the numbers of a Persian text in Persian digits, "100%" as "۱۰۰٪". A word with Latin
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
    /// A number behind a Latin name belongs to the Persian sentence around it: in "کانال Zumi ۲ فیلم دارد" it stands at the
    /// left of the name. This is the space between the two, which has to say so.
    /// </summary>
    public static bool PartsNameFromNumber(string text, int space)
    {
        if (!char.IsWhiteSpace(text[space]))
        {
            return false;
        }
        var number = space + 1;
        while (number < text.Length && !char.IsLetterOrDigit(text[number]) && !char.IsWhiteSpace(text[number]))
        {
            number++;
        }
        var letter = space - 1;
        while (letter >= 0 && !char.IsLetter(text[letter]))
        {
            letter--;
        }
        return number < text.Length && text[number] is >= '۰' and <= '۹' && letter >= 0 && !IsPersianLetter(text[letter]);
    }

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
            else if (word[i] == '%' && word.ContainsAnyInRange('۰', '۹'))
            {
                word[i] = '٪';
            }
        }
    }

    private static bool IsPersianLetter(char letter) =>
        letter is >= '\u0620' and <= '\u065F' or >= '\u066E' and <= '\u06EF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE';
}
