using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>A story of the day fills the screen, a page at a time. See StoryPage.xml.</summary>
public sealed class StoryViewer : Component, IOutlastsTurn
{
    public FarPicture storyImg = null!;
    public Label? storyTitle;
    public SceneObject? storyLoadingIndicator;

    /// <summary>Says that this page could not come.</summary>
    public SceneObject? storyMissing;

    /// <summary>Copied for each page.</summary>
    public ImageView storyNav = null!;
    public Color storyNavActiveColor;
    public Color storyNavDeactiveColor;

    private readonly List<ImageView> storyNavs = [];
    private IReadOnlyList<Action<FarPicture>> pages = [];
    private int currentStoryIndex;

    /// <summary>Opens without a page, which is on its way.</summary>
    /// <param name="title">Stands beside it where there is room.</param>
    public void Open(string title)
    {
        pages = [];
        storyTitle?.Text = title;
        storyNav.Fill(storyNavs, 0);
        storyImg.Show(default(Picture));
        storyLoadingIndicator.Switch(true);
        storyMissing.Switch(false);
        Object.ActiveSelf = true;
    }

    /// <param name="pages">Each puts its picture into the frame.</param>
    public void Show(IReadOnlyList<Action<FarPicture>> pages)
    {
        this.pages = pages;
        storyNav.Fill(storyNavs, pages.Count);
        ShowPage(0);
    }

    public void NextStory() => Turn(1);

    public void PrevStory() => Turn(-1);

    public void CloseStoryPanel() => Object.ActiveSelf = false;

    /// <summary>At the same page. One that is still on its way is lost with the scene that asked for it.</summary>
    public Action? ComeBack()
    {
        if (!Object.ActiveSelf || pages.Count == 0)
        {
            return null;
        }
        var (title, story, page) = (storyTitle?.Text ?? "", pages, currentStoryIndex);
        return () =>
        {
            var viewer = Find.First<StoryViewer>(inactive: true)!;
            viewer.Open(title);
            viewer.Show(story);
            viewer.ShowPage(page);
        };
    }

    protected override void OnCreate() => storyImg.Shown += hasCome =>
    {
        storyLoadingIndicator.Switch(false);
        storyMissing.Switch(!hasCome);
    };

    /// <summary>Before the first page has come there is nothing to turn.</summary>
    private void Turn(int step)
    {
        if (pages.Count > 0)
        {
            ShowPage(currentStoryIndex + step);
        }
    }

    /// <summary>Beyond the last page and before the first one is the way out.</summary>
    private void ShowPage(int index)
    {
        if (index < 0 || index >= pages.Count)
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
        storyMissing.Switch(false);
        pages[index](storyImg);
    }
}
