/*
 * Fills the message and article cards from a HomeFeedText and opens the pages on which one of them
 * is read in full. ShowMessages and ShowArticles reuse their cards through Fill and send the texts
 * through FixChildText first. The opening methods take their words from the card, not from the
 * feed, so a page that is already open keeps its text when a new feed changes the cards.
 */
using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>What there is to read: a message for each weekday, and articles.</summary>
public sealed partial class GetHomeContents
{
    /// <summary>The message of the day.</summary>
    public Councle showC = null!;

    /// <summary>Copied for each message of the list.</summary>
    public Councle messageCard = null!;
    public SceneObject counclesPanel = null!;

    public SceneObject openedCounclesPanel = null!;
    public Label titleText = null!;
    public ArticleText councleText = null!;
    public Label timeText = null!;

    /// <summary>How many articles the home shows; a page of its own has all.</summary>
    public int magLimit = 4;

    /// <summary>Copied for each article of the home.</summary>
    public MagazineArticle articleCard = null!;
    public SceneObject? articlesTitle;
    public SceneObject? allArticles;

    /// <summary>Copied for each article of the list.</summary>
    public MagazineArticle listedArticle = null!;
    public SceneObject articlesPanel = null!;

    public SceneObject magazinePanel = null!;
    public ScrollView? magazinesScrollRect;
    public Label magTitleText = null!;
    public ArticleText magText = null!;
    public Label magTimeText = null!;
    public FarPicture openedArticleImage = null!;

    private readonly List<Councle> councles = [];
    private readonly List<MagazineArticle> mas = [], seperatePanelMas = [];

    public override void OpenCounclePanel(Councle card)
    {
        (titleText.Markup, timeText.Markup) = (false, false);
        (titleText.Text, timeText.Text) = (card.titleText.Text, card.time.Text);
        councleText.Show(card.hiddenTexts[0]);
        openedCounclesPanel.ActiveSelf = true;
    }

    public override void OpenCouncles() => counclesPanel.ActiveSelf = true;

    public void OpenArticles() => articlesPanel.ActiveSelf = true;

    public void OpenArticle(MagazineArticle articleData)
    {
        (magTitleText.Markup, magTimeText.Markup) = (false, false);
        (magTitleText.Text, magTimeText.Text) = (articleData.title.Text, articleData.hiddenTexts[1]);
        magText.Show(articleData.hiddenTexts[0]);
        magazinePanel.ActiveSelf = true;
        Show(openedArticleImage, articleData.picture);
        // 1 is the top, so an article begins there and not where the last one was left.
        magazinesScrollRect?.VerticalPosition = 1;
    }

    private void ShowMessages(HomeFeedText feed)
    {
        var messages = feed.Messages.OfType<string[]>().ToArray();
        messageCard.Fill(councles, messages.Length);
        for (var i = 0; i < messages.Length; i++)
        {
            var one = messages[i];
            // The first two fields must exist; the others are read with At. The weekday's code
            // goes in unchanged, because Latest parses it: a card whose code is not 0 to 6 ranks
            // behind all that have one.
            councles[i].Set(FixChildText(one[0]), FixChildText(one[1]), FixChildText(one.At(2)), one.At(4));
        }
        // Fill hides surplus cards but leaves their old contents. After seven messages and then
        // three, the last four cards still carry weekday codes, so only the first three may be
        // asked.
        if (Councle.Latest(councles.Take(messages.Length)) is { } latest)
        {
            showC.Set(latest.titleText.Text, latest.hiddenTexts[0], latest.time.Text, latest.stringDay);
        }
        // Set has switched the card on, and this hides it again if the title is empty. With no
        // messages Latest gives null, and the title that showC already had decides.
        showC.Object.ActiveSelf = showC.titleText.Text.Length > 0;
    }

    private void ShowArticles(HomeFeedText feed)
    {
        var articles = feed.Articles.OfType<string[]>().ToArray();
        // Both lists start from the same records: with a magLimit of 4 and ten articles, mas shows
        // four and seperatePanelMas ten.
        ShowIn(articleCard, mas, articles.Take(magLimit).ToArray());
        ShowIn(listedArticle, seperatePanelMas, articles);
        foreach (var around in new[] { articlesTitle, allArticles }.OfType<SceneObject>())
        {
            around.ActiveSelf = articles.Length > 0;
        }
    }

    private void ShowIn(MagazineArticle template, List<MagazineArticle> cards, string[][] articles)
    {
        template.Fill(cards, articles.Length);
        for (var i = 0; i < articles.Length; i++)
        {
            var one = articles[i];
            cards[i].Set(FixChildText(one[0]), FixChildText(one[1]), FixChildText(one.At(2)), FixChildText(one.At(3)), one.At(4));
        }
    }
}
