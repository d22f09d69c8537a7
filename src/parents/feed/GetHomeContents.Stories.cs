/*
 * Shows the row of story icons and opens the pages of a chosen one. Each icon is given OpenStories
 * and its story number, which need not be its place in the row; LoadStory finds title and pages by
 * that number. The viewer gets one action for each page, and a page's picture is asked for when
 * its action runs.
 */
using System.Globalization;
using Velundra.Ui;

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
    public StoryViewer storyPage = null!;

    private readonly List<StoryIcon> storyIcons = [];
    private IReadOnlyList<string[]?> storyData = [];
    private int openStoryCount;

    /// <param name="SI">The story's number.</param>
    public void OpenStories(int SI)
    {
        DesignEvents.Send("PP_Click_DailyContent");
        LoadStory(SI);
        storyIcons.Find(one => one.story == SI)?.MarkSeen(storySeenColor);
        openStoryCount++;
        // The count only grows and is tested for equality, so the event goes out once, at the
        // fourth opening, even if the same story was opened each time.
        if (openStoryCount == StoriesForEvent)
        {
            DesignEvents.Send("PP_View_DailyContent");
        }
    }

    public void LoadStory(int storyIndex)
    {
        storyPage.Open(storyIcons.Find(one => one.story == storyIndex)?.title.Text ?? "");
        storyPage.Show([.. PagesOf(storyIndex).Select(name => (Action<FarPicture>)(frame => Show(frame, name)))]);
    }

    private void ShowStories(HomeFeedText feed)
    {
        // Must come first: the filter below calls PagesOf, which reads storyData.
        storyData = feed.Pages;
        // A story without pages is none.
        var stories = feed.Stories.OfType<string[]>()
            .Select(record => (Record: record, Story: int.TryParse(record.At(2), NumberStyles.None, CultureInfo.InvariantCulture, out var story) ? story : -1))
            .Where(one => PagesOf(one.Story).Any()).ToArray();
        storyIcon.Fill(storyIcons, stories.Length);
        for (var i = 0; i < stories.Length; i++)
        {
            storyIcons[i].Set(stories[i].Story, stories[i].Record.At(1), OpenStories);
            Show(storyIcons[i].picture, stories[i].Record[0]);
        }
        storiesCard.Switch(stories.Length > 0);
        storyScroll?.HorizontalPosition = 1;
    }

    /// <summary>
    /// Numbers are compared as text, so a page marked "03" does not belong to story 3. In the app's
    /// own edition pages without a picture of their own drop out, and a story can lose all of them
    /// and leave the row. ShowFeed sets showsOwn before ShowStories, so the filter goes by the
    /// edition being shown.
    /// </summary>
    private IEnumerable<string> PagesOf(int story) => storyData.OfType<string[]>()
        .Where(page => page[0] == story.ToString(CultureInfo.InvariantCulture) && (showsOwn != true || Content.HasPicture(OwnPicture(page[1]))))
        .Select(page => page[1]).Take(MostPages);
}
