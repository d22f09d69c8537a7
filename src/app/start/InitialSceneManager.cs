namespace Velundra.App;

/// <summary>
/// Decides in the family's entry where to go on: a child that has been here before comes straight home, grown-ups who
/// passed their gate to their own side, and everybody else is asked who they are.
/// </summary>
public sealed class InitialSceneManager : Component
{
    private const string Entry = "Zodiridador Ovivez";
    private const string Home = "Category";
    private const string HasClickedButton = "HasClickedButton";

    private bool isLeaving;

    public string loadSceneName = "";
    public SceneObject? loginSection;
    public SceneObject? homeSection;
    public SceneObject? navBar;

    /// <summary>The notice that today's play time is over.</summary>
    public SceneObject? timeLimitPrefKey;

    /// <summary>The card of the children was tapped.</summary>
    public void OnEnterCategory()
    {
        if (isLeaving)
        {
            return;
        }
        PostHogClient.Track("onboarding_role_selected", ("page", 0), ("role", "child"));
        UserDataSender.Instance?.SaveFirstLoginType(0);
        SavePref(WayMarks.EnteredCategory, 1);
        isLeaving = true;
        CallLater(GoHome, 0.1f);
    }

    public void EnterGame() => Scenes.Load(loadSceneName);

    /// <summary>Where there is no such notice, the request waits for a scene that has one.</summary>
    public void CheckAndConsumeTimeLimit()
    {
        if (timeLimitPrefKey is not null && Store.Int(WayMarks.IsTimeLimitActive) == 1)
        {
            timeLimitPrefKey.Switch(true);
            Store.Delete(WayMarks.IsTimeLimitActive);
        }
    }

    public void SavePref(string key, int value) => Store.Set(key, value);

    public void OnButtonClick()
    {
        if (Store.Int(HasClickedButton) != 1)
        {
            SavePref(HasClickedButton, 1);
            Scenes.Load(Home);
        }
    }

    /// <summary>A child that has been here before is not asked who it is, nor is a family whose first visit is done, whichever way it left.</summary>
    internal static bool IsAtHome => Store.Int(ParentsSide.ComingFromScene) == 0 && (Store.Int(WayMarks.EnteredCategory) == 1 || ChildProfile.IsThere);

    protected override void OnStart()
    {
        isLeaving = GoesOn();
        if (isLeaving)
        {
            // Who only passes through sees the land alone, and the notice waits for somebody to read it.
            Object.ActiveSelf = false;
            return;
        }
        var hasProfile = ChildProfile.IsThere;
        loginSection.Switch(!hasProfile);
        homeSection.Switch(hasProfile);
        navBar.Switch(hasProfile);
        CheckAndConsumeTimeLimit();
    }

    private static bool GoesOn()
    {
        if (Store.Int(ParentsSide.ComingFromScene) != 0)
        {
            Store.Set(ParentsSide.ComingFromScene, 0);
            return TryOpenParentsEntry();
        }
        if (IsAtHome)
        {
            GoHome();
            return true;
        }
        return Scenes.Active.Name != Entry && TryOpenParentsEntry();
    }

    /// <summary>The parents' entry may carry this component itself: it must not open itself for ever.</summary>
    private static bool TryOpenParentsEntry()
    {
        var opens = Scenes.Active.Name != ParentsSide.FirstVisit && Scenes.CanLoad(ParentsSide.FirstVisit);
        if (opens)
        {
            Scenes.Load(ParentsSide.FirstVisit);
        }
        return opens;
    }

    private static void GoHome() => LoadinManagerParentC.LeadTo(Home);
}
