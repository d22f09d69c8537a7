using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>On the card of a text that fills a page: whoever turns the window while reading has the same text again.</summary>
public sealed class ReadOn : Component, IOutlastsTurn
{
    public Label title = null!;
    public Label time = null!;
    public ArticleText text = null!;

    /// <summary>Above the text, where it has one.</summary>
    public FarPicture? picture;

    public Action? ComeBack()
    {
        if (!Object.IsActive)
        {
            return null;
        }
        var (card, heading, minutes, words, shown) = (Object.Name, title.Text, time.Text, text.Text, picture?.Source ?? default);
        return () =>
        {
            var same = Find.All<ReadOn>(inactive: true).First(one => one.Object.Name == card);
            (same.title.Markup, same.time.Markup) = (false, false);
            (same.title.Text, same.time.Text) = (heading, minutes);
            same.text.Show(words);
            same.picture?.Show(shown.Address, shown.Own);
        };
    }
}
