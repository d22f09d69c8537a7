using Velundra.Parents.Feed;

namespace Velundra.Parents.Counsellors;

/// <summary>The companions' messages by themselves: today's on a card, all of the week behind it.</summary>
public sealed class Councles : OpensMessages
{
    private const int Most = 60;

    /// <summary>Without it, or where it can't be reached, the app's own messages show, those of the home.</summary>
    public string getCouncelsURL = Settings.Text("parents.counsellors");

    /// <summary>Today's.</summary>
    public Councle showC = null!;

    /// <summary>Copied for each message of the list.</summary>
    public Councle messageCard = null!;
    public SceneObject loadingScreen = null!;
    public SceneObject internetPanel = null!;

    public SceneObject OpenedCounclePanel = null!;
    public SceneObject OpenedCouncleListPanel = null!;
    public Label titleText = null!;
    public ArticleText councleText = null!;
    public Label timeText = null!;

    private readonly List<Councle> councles = [];
    private bool isLoaded;

    /// <summary>What couldn't come is asked for at the next visit.</summary>
    public void LoadCouncles()
    {
        if (getCouncelsURL.Length == 0)
        {
            isLoaded = true;
            ShowOwn();
            return;
        }
        Show(councles.Count > 0 ? internetPanel : loadingScreen);
        Run(SentList.Load(this, getCouncelsURL, text =>
        {
            isLoaded = true;
            Fill(PipeRecordList.Read(text).Take(Most));
        }, ShowOwn));
    }

    public override void OpenCounclePanel(Councle card)
    {
        (titleText.Markup, timeText.Markup) = (false, false);
        (titleText.Text, timeText.Text) = (card.titleText.Text, card.time.Text);
        councleText.Show(card.hiddenTexts[0]);
        OpenedCounclePanel.ActiveSelf = true;
    }

    public override void OpenCouncles() => OpenedCouncleListPanel.ActiveSelf = true;

    protected override void OnEnable()
    {
        if (!isLoaded)
        {
            LoadCouncles();
        }
    }

    private void ShowOwn() => Fill(HomeFeedText.Read(Content.Text("feed/home-feed") ?? "").Messages);

    private void Fill(IEnumerable<string[]?> messages)
    {
        foreach (var old in councles)
        {
            old.Object.Destroy();
        }
        councles.Clear();
        foreach (var one in messages.OfType<string[]>())
        {
            var card = messageCard.Object.Copy(messageCard.Object.Parent).Need<Councle>();
            card.Set(one[0], one[1], one.At(2), one.At(4));
            councles.Add(card);
        }
        messageCard.Object.ActiveSelf = false;
        if (Councle.Latest(councles) is { } latest)
        {
            showC.Set(latest.titleText.Text, latest.hiddenTexts[0], latest.time.Text, latest.stringDay);
        }
        showC.Object.ActiveSelf = showC.titleText.Text.Length > 0;
        Show(internetPanel);
    }

    private void Show(SceneObject one)
    {
        foreach (var panel in (SceneObject[])[loadingScreen, internetPanel])
        {
            panel.ActiveSelf = panel == one;
        }
    }
}
