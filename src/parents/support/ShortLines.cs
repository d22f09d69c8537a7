using System.Text;

namespace Velundra.Parents.Support;

/// <summary>A message in lines that are read at a glance.</summary>
internal static class ShortLines
{
    private const int MostWords = 7, MostLetters = 40;

    public static string Of(string text) => string.Join('\n', text.Split('\n').Select(Line));

    private static string Line(string text)
    {
        var (result, words, letters) = (new StringBuilder(text.Length), 0, 0);
        foreach (var word in text.Split(' '))
        {
            if (words > 0 && (words == MostWords || letters + word.Length > MostLetters))
            {
                result.Append('\n');
                (words, letters) = (0, 0);
            }
            result.Append(word).Append(' ');
            words++;
            letters += word.Length + 1;
        }
        return result.ToString().TrimEnd();
    }
}
