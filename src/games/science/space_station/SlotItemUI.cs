namespace Velundra.Games.Science.SpaceStation;

/// <summary>The gap of one letter in the word.</summary>
public sealed class SlotItemUI : Component
{
    public Picture? ghostBg;
    public Picture? filledBg;
    public Color ghost = new(0.62f, 0.72f, 0.83f);
    public Color filled = new(0.76f, 0.35f, 0.12f);

    private Label text = null!;

    [NotInScene]
    public bool IsFilled { get; private set; }

    public void Setup(char letter)
    {
        text = Object.Child("Letter")!.Need<Label>();
        text.Text = letter.ToString();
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
