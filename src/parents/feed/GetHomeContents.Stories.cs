using Velundra.Ui;

using System.Globalization;

namespace Velundra.Parents.Feed;

/// <summary>The day's stories: a row of round pictures, and each opens a few pages that fill the screen.</summary>
public sealed partial class GetHomeContents
{
    private const int StoriesForEvent = 4, MostPages = 12;

    /// <summary>Copied for each story.</summary>
    public StoryIcon storyIcon = null!;
    public ScrollView? storyScroll;
    public SceneObject? storiesCard;
    public Color storySeenColor;

    public SceneObject storyPage = null!;
    public FarPicture storyImg = null!;
    public Label? storyTitle;
    public SceneObject? storyLoadingIndicator;

    /// <summary>Copied for each page.</summary>
    public ImageView storyNav = null!;
    public Color storyNavActiveColor;
    public Color storyNavDeactiveColor;

    private readonly List<StoryIcon> storyIcons = [];
    private readonly List<ImageView> storyNavs = [];
    private string[] storyPages = [];
    private IReadOnlyList<string[]?> storyData = [];
    private int currentStoryIndex;
    private int openStoryCount;

    /// <param name="SI">The story's number.</param>
    public void OpenStories(int SI)
    {
        if (!hasInternet)
        {
            return;
        }
        DesignEvents.Send("PP_Click_DailyContent");
        LoadStory(SI);
        var icon = storyIcons.Find(one => one.story == SI);
        icon?.MarkSeen(storySeenColor);
        storyTitle?.Text = icon?.title.Text ?? "";
        openStoryCount++;
        if (openStoryCount == StoriesForEvent)
        {
            DesignEvents.Send("PP_View_DailyContent");
        }
    }

    public void LoadStory(int storyIndex)
    {
        storyPages = [.. PagesOf(storyIndex)];
        Fill(storyNav, storyNavs, storyPages.Length);
        storyPage.ActiveSelf = true;
        ShowPage(0);
    }

    public void NextStory() => ShowPage(currentStoryIndex + 1);

    public void PrevStory() => ShowPage(currentStoryIndex - 1);

    public void CloseStoryPanel()
    {
        storyPages = [];
        storyPage.ActiveSelf = false;
    }

    /// <summary>Beyond the last page and before the first one is the way out.</summary>
    private void ShowPage(int index)
    {
        if (index < 0 || index >= storyPages.Length)
        {
            CloseStoryPanel();
            return;
        }
        currentStoryIndex = index;
        for (var i = 0; i < storyNavs.Count; i++)
        {
            storyNavs[i].Color = i <= index ? storyNavActiveColor : storyNavDeactiveColor;
        }
        storyLoadingIndicator.Switch(true);
        Show(storyImg, storyPages[index]);
    }

    private void ShowStories(HomeFeedText feed)
    {
        storyData = feed.Pages;
        // A story without pages is none.
        var stories = feed.Stories.OfType<string[]>()
            .Select(record => (Record: record, Story: int.TryParse(record.At(2), NumberStyles.None, CultureInfo.InvariantCulture, out var story) ? story : -1))
            .Where(one => PagesOf(one.Story).Any()).ToArray();
        Fill(storyIcon, storyIcons, stories.Length);
        for (var i = 0; i < stories.Length; i++)
        {
            var icon = storyIcons[i];
            icon.title.Markup = false;
            (icon.story, icon.title.Text) = (stories[i].Story, stories[i].Record.At(1));
            Show(icon.picture, stories[i].Record[0]);
        }
        storiesCard.Switch(stories.Length > 0);
        if (storiesCard is not null && stories.Length > 0)
        {
            LoadedItems.Add(storiesCard);
        }
        storyScroll?.HorizontalPosition = 1;
    }

    private IEnumerable<string> PagesOf(int story) => storyData.OfType<string[]>()
        .Where(page => page[0] == story.ToString(CultureInfo.InvariantCulture) && (!IsOwnEdition || Content.HasPicture(OwnPicture(page[1]))))
        .Select(page => page[1]).Take(MostPages);
}
