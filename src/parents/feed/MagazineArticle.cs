using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>The card of an article.</summary>
public sealed class MagazineArticle : Component
{
    public GetHomeContents feed = null!;

    /// <summary>Where it lies, unless it lies in the home itself.</summary>
    public Magazine? magazine;
    public FarPicture banner = null!;
    public Label title = null!;
    public Label? shortText;
    public Label? readTimeText;

    /// <summary>The article itself, and how long it takes.</summary>
    [NotInScene]
    public string[] hiddenTexts = ["", ""];

    /// <summary>Where its picture is found.</summary>
    [NotInScene]
    public string picture = "";

    private bool isShown;

    public void Open()
    {
        if (magazine is not null)
        {
            magazine.OpenArticle(this);
        }
        else
        {
            feed.OpenArticle(this);
        }
    }

    public void Set(string title, string summary, string body, string timeText, string picture)
    {
        foreach (var label in new[] { this.title, shortText, readTimeText }.OfType<Label>())
        {
            label.Markup = false;
        }
        (this.title.Text, hiddenTexts, this.picture) = (title, [body, timeText], picture);
        shortText?.Text = summary;
        readTimeText?.Text = timeText;
        Object.ActiveSelf = true;
        isShown = false;
        ShowPicture();
    }

    /// <summary>In a list that is closed nothing is fetched.</summary>
    protected override void OnEnable() => ShowPicture();

    private void ShowPicture()
    {
        if (!isShown && picture.Length > 0 && Object.IsActive)
        {
            isShown = true;
            feed.Show(banner, picture);
        }
    }
}
