using System.Globalization;

namespace Velundra.Kit;

/// <summary>
/// All letters, and the words that games write with them. Tables, strokes, pictures and voices stand beside this file.
/// <code>var word = Deck.Draw("Runner.words", [.. Alphabet.Words.Where(word =&gt; word.Level == 1)]);</code>
/// </summary>
public static class Alphabet
{
    private static List<Letter>? letters;
    private static List<Word>? words;

    static Alphabet() => Content.Changed += _ => (letters, words) = (null, null);

    /// <summary>From ا to ی.</summary>
    public static IReadOnlyList<Letter> Letters => letters ??=
        [.. Content.Table("alphabet/letters").Select(row => new Letter(row[0][0], row[1], row[2] == "joins", [.. row[3..].Select(Named)]))];

    public static IReadOnlyList<Word> Words => words ??=
        [.. Content.Table("alphabet/words").Select(row => new Word(row[0], row[1], int.Parse(row[2])))];

    /// <param name="sign">As it stands in a word; آ is a kind of ا.</param>
    public static Letter Letter(char sign) => Letters.First(letter => letter.Sign == (sign == 'آ' ? 'ا' : sign));

    /// <param name="text">As it is written, such as "فیل".</param>
    public static Word Word(string text) => Words.First(word => word.Text == text);

    private static Word Named(string name) => Words.First(word => word.Name == name);
}

/// <param name="Name">In files: strokes/be.txt shows how "be" is written.</param>
/// <param name="Joins">The next letter of a word.</param>
/// <param name="Things">What is shown with it, and begins with it.</param>
public sealed record Letter(char Sign, string Name, bool Joins, IReadOnlyList<Word> Things)
{
    /// <summary>Says what the letter is called.</summary>
    public SoundClip Voice => Content.Sound($"alphabet/letter-{Name}");

    /// <summary>In the order in which one writes it.</summary>
    public List<Stroke> Strokes()
    {
        var strokes = new List<Stroke>();
        foreach (var row in (Content.Text($"strokes/{Name}") ?? "").Split('\n'))
        {
            var words = row.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 1)
            {
                strokes.Add(new Stroke(words[0] == "dot", []));
            }
            else if (words.Length == 2 && strokes.Count > 0)
            {
                strokes[^1].Places.Add(new Vector2(Number(words[0]), Number(words[1])));
            }
        }
        return strokes;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}

/// <param name="Places">On the way of the pen, in a square of size 1 with [0, 0] at its lower left; one that stands there twice is a corner.</param>
public sealed record Stroke(bool IsDot, List<Vector2> Places);

/// <param name="Level">By its length, from 1 to 4; a word of level 0 is shown with its letter, not spelled.</param>
public sealed record Word(string Text, string Name, int Level)
{
    public Picture Picture => Content.Picture($"alphabet/{Name}");

    public SoundClip Voice => Content.Sound($"alphabet/{Name}");
}
