namespace Velundra.Engine;

/// <summary>
/// A text with a caret in it. What is selected reaches from the caret to the other end, which stays where the selection
/// began. An emoji counts as one character.
/// </summary>
internal sealed class EditedText
{
    private int fixedEnd;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    public int Start => Math.Min(Caret, fixedEnd);

    public int End => Math.Max(Caret, fixedEnd);

    public bool HasSelection => Caret != fixedEnd;

    public string Selected => Text[Start..End];

    public int Next => Caret >= Text.Length ? Caret : Caret + (char.IsSurrogatePair(Text, Caret) ? 2 : 1);

    public int Previous => Caret <= 0 ? 0 : Caret - (Caret > 1 && char.IsSurrogatePair(Text, Caret - 2) ? 2 : 1);

    public void Set(string text)
    {
        Text = text;
        GoTo(Math.Min(Caret, text.Length));
    }

    public void GoTo(int index, bool selects = false)
    {
        Caret = index;
        fixedEnd = selects ? fixedEnd : index;
    }

    /// <summary>Puts this in the place of what is selected.</summary>
    public void Write(string text)
    {
        var start = Start;
        Text = Text[..start] + text + Text[End..];
        GoTo(start + text.Length);
    }

    public void SelectAll() => (fixedEnd, Caret) = (0, Text.Length);

    public void SelectWord()
    {
        while (fixedEnd > 0 && !char.IsWhiteSpace(Text[fixedEnd - 1]))
        {
            fixedEnd--;
        }
        while (Caret < Text.Length && !char.IsWhiteSpace(Text[Caret]))
        {
            Caret++;
        }
    }
}
