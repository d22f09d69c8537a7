namespace Velundra.Games.Science.SpaceStation;

/// <summary>The gap of one letter in the word.</summary>
public sealed class SlotItemUI : Component
{
    /// <summary>Writes a letter as if another one followed, or went before.</summary>
    private const string Hand = "\u200d";

    public Picture? ghostBg;
    public Picture? filledBg;
    public Color ghost = new(0.62f, 0.72f, 0.83f);
    public Color filled = new(0.76f, 0.35f, 0.12f);

    private Label text = null!;

    [NotInScene]
    public bool IsFilled { get; private set; }

    /// <summary>In the form that it has there: hand in hand with its neighbours.</summary>
    public void Setup(string word, int letter)
    {
        text = Object.Child("Letter")!.Need<Label>();
        var before = letter > 0 && Alphabet.Letter(word[letter - 1]).Joins;
        var after = letter < word.Length - 1 && Alphabet.Letter(word[letter]).Joins;
        text.Text = $"{(before ? Hand : "")}{word[letter]}{(after ? Hand : "")}";
    }

    public void Fill(bool animate)
    {
        Show(true, true);
        if (animate)
        {
            Object.ScaleTo(1, 0.4f).From(new Vector2(0.7f)).Ease(Ease.OutBack);
        }
    }

    /// <param name="hasLetter">Whether it shows whom it waits for.</param>
    public void SetGhost(bool hasLetter = true) => Show(false, hasLetter);

    private void Show(bool isFilled, bool hasLetter)
    {
        IsFilled = isFilled;
        Need<ImageView>().Picture = isFilled ? filledBg : ghostBg;
        text.Color = isFilled ? filled : ghost;
        text.Alpha = hasLetter ? 1 : 0;
    }
}
