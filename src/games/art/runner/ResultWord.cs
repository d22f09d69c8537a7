namespace Velundra.Games.Art.Runner;

/// <summary>A cloth on the line with a word and its picture.</summary>
public sealed class ResultWord : Component
{
    public GrowingWord text = null!;
    public SpriteRenderer img = null!;

    public void Show(Word word, int letters)
    {
        Object.ActiveSelf = true;
        img.Picture = word.Picture;
        text.Word = word.Text;
        for (var i = 0; i < letters; i++)
        {
            text.Add();
        }
        Object.ScaleTo(1, 0.5f).From(new Vector2(1, 0)).Ease(Ease.OutBack);
    }
}
