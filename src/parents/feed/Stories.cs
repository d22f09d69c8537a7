using System.Globalization;
using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>
/// The day's stories by themselves. Their icons come in one text, the pages of each in another, both with the pictures in it.
/// While the makers send none, or can't be reached, the stories of the home are read in the same way.
/// </summary>
public sealed class Stories : Component
{
    private const string Icons = "/Parents/get_story_icons.php";
    private const int Most = 60, MostPages = 12;

    /// <summary>Answers with the pages of a story.</summary>
    public string URL = Settings.Text("parents.stories");

    /// <summary>Copied for each story.</summary>
    public StoryIcon storyIcon = null!;
    public Color storySeenColor;
    public StoryViewer storyPage = null!;

    /// <summary>One of them shows: the stories, a pale card while they come, and a word where they can't.</summary>
    public SceneObject storiesCard = null!;
    public SceneObject storyLoadings = null!;
    public SceneObject noInternetPanel = null!;

    private readonly List<StoryIcon> storyIcons = [];
    private Routine? opening;
    private bool isLoaded;

    /// <summary>Those that show are the app's own.</summary>
    private bool areOwn;

    private bool HasServer => URL.Length > 0 && DataServer.Address.Length > 0;

    public void LoadStoriesButton()
    {
        if (!HasServer)
        {
            ShowOwn();
            return;
        }
        Show(storyIcons.Count > 0 ? storiesCard : storyLoadings);
        Run(SentList.Load(this, DataServer.Address + Icons, text => ShowIcons(text, own: false), ShowOwn));
    }

    /// <param name="SI">The story's number.</param>
    public void OpenStories(int SI)
    {
        DesignEvents.Send("PP_Click_DailyContent");
        // The pages of the one before must not come into this one.
        Stop(opening);
        opening = Run(LoadStory(SI));
    }

    public IEnumerator<Wait> LoadStory(int storyIndex)
    {
        var icon = storyIcons.Find(one => one.story == storyIndex);
        storyPage.Open(icon?.title.Text ?? "");
        var text = OwnPages(storyIndex);
        if (!areOwn)
        {
            var call = Web.PostForm(URL, [new("storyID", storyIndex.ToString(CultureInfo.InvariantCulture))], owner: this);
            yield return Wait.On(call);
            if (!call.Ok || !PipeRecordList.IsList(call.Text))
            {
                Log.Warn($"A story did not come: {call.Error}");
                storyPage.CloseStoryPanel();
                Show(noInternetPanel);
                yield break;
            }
            text = call.Text;
        }
        // Somebody may have lost patience.
        if (storyPage.Object.ActiveSelf)
        {
            var pages = PipeRecordList.Read(text).OfType<string[]>().Take(MostPages).Select(page => PictureInText.Read(page[0])).OfType<Picture>();
            storyPage.Show([.. pages.Select(page => (Action<FarPicture>)(frame => frame.Show(page)))]);
            icon?.MarkSeen(storySeenColor);
        }
    }

    protected override void OnEnable()
    {
        if (!isLoaded)
        {
            LoadStoriesButton();
        }
    }

    private void ShowOwn() => ShowIcons(OwnIcons, own: true);

    private void ShowIcons(string text, bool own)
    {
        var stories = PipeRecordList.Read(text).OfType<string[]>().Take(Most).ToArray();
        storyIcon.Fill(storyIcons, stories.Length);
        for (var i = 0; i < stories.Length; i++)
        {
            storyIcons[i].Set(int.TryParse(stories[i][1], NumberStyles.None, CultureInfo.InvariantCulture, out var story) ? story : -1, stories[i].At(2), OpenStories);
            storyIcons[i].picture.Show(PictureInText.Read(stories[i][0]));
        }
        areOwn = own;
        // Where the makers' own could not come, they are asked for at the next visit.
        isLoaded = areOwn != HasServer;
        Show(storiesCard);
    }

    private static HomeFeedText Own => HomeFeedText.Read(Content.Text("feed/home-feed") ?? "");

    private static string OwnIcons => string.Join(';', Own.Stories.OfType<string[]>().Select(one => $"{GetHomeContents.OwnPicture(one[0])}|{one.At(2)}|{one.At(1)}"));

    private static string OwnPages(int story) => string.Concat(
        Own.Pages.OfType<string[]>().Where(page => page[0] == story.ToString(CultureInfo.InvariantCulture)).Select(page => GetHomeContents.OwnPicture(page[1]) + "|;"));

    private void Show(SceneObject one)
    {
        foreach (var panel in (SceneObject[])[storiesCard, storyLoadings, noInternetPanel])
        {
            panel.ActiveSelf = panel == one;
        }
    }
}
