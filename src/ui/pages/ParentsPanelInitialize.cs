namespace Velundra.Ui;

/// <summary>The grown-ups' side: a family that has not finished its first visit goes on with it, all others are at home here.</summary>
public sealed class ParentsPanelInitialize : Component
{
    private const string Town = "Map";

    public SceneObject? loginSection;
    public SceneObject? homeSection;
    public SceneObject? navBar;

    public void StartPanel() => Show(isAtHome: true);

    /// <summary>To the children's games, with a grown-up at hand.</summary>
    public void OpenGame()
    {
        CafeBazaarReview.CanShowReview = true;
        CallLater(() => LoadinManagerParentC.LeadTo("Category"), 0.1f);
    }

    protected override void OnCreate()
    {
        // Also where nobody has passed the family's entry: the next start is the child's again.
        var hasCome = ParentsSide.Arrive();
        Show(ChildProfile.IsThere);
        if (Store.Int(WayMarks.HasFlown) == 1 && !hasCome && Scenes.CanLoad(Town))
        {
            // No grown-up has opened this, and the child has its town.
            Scenes.Load(Town);
        }
    }

    private void Show(bool isAtHome)
    {
        loginSection.Switch(!isAtHome);
        homeSection.Switch(isAtHome);
        navBar.Switch(isAtHome);
    }
}
