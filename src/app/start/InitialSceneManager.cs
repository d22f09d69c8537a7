using Velundra.Analytics;
using Velundra.Parents;

namespace Velundra.App;

/// <summary>
/// Decides in the family's entry where to go on: a child that has been here before comes straight home, grown-ups who
/// passed their gate to their own side, and everybody else is asked who they are.
/// </summary>
public sealed class InitialSceneManager : Component
{
    private const string Entry = "Zodiridador Ovivez";
    private const string ParentsEntry = "New Scene";
    private const string Home = "Category";
    private const string ComingFromScene = "ComingFromScene";
    private const string EnteredCategory = "EnteredCategory";
    private const string IsTimeLimitActive = "IsTimeLimitActive";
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
        SavePref(EnteredCategory, 1);
        isLeaving = true;
        CallLater(GoHome, 0.1f);
    }

    public void EnterGame() => Scenes.Load(loadSceneName);

    public void CheckAndConsumeTimeLimit()
    {
        if (Store.Int(IsTimeLimitActive) == 1)
        {
            Switch(timeLimitPrefKey, true);
            Store.Delete(IsTimeLimitActive);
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

    /// <summary>A child that has been here before is not asked who it is.</summary>
    internal static bool IsAtHome => Store.Int(ComingFromScene) == 0 && Store.Int(EnteredCategory) == 1;

    /// <summary>Who only passes through sees the land alone, in the shape that it has before and after.</summary>
    protected override void OnCreate()
    {
        if (IsAtHome)
        {
            Screen.Turn(View.Landscape);
        }
    }

    protected override void OnStart()
    {
        var passes = IsAtHome;
        if (Store.Int(ComingFromScene) != 0)
        {
            SavePref(ComingFromScene, 0);
            OpenParentsEntry();
        }
        else if (passes)
        {
            GoHome();
        }
        else if (Scenes.Active.Name != Entry)
        {
            OpenParentsEntry();
        }
        var hasProfile = Store.Has("Sex");
        Switch(loginSection, !hasProfile);
        Switch(homeSection, hasProfile);
        Switch(navBar, hasProfile);
        if (passes)
        {
            Object.ActiveSelf = false;
            return;
        }
        CheckAndConsumeTimeLimit();
    }

    private static void Switch(SceneObject? thing, bool on)
    {
        if (thing is not null)
        {
            thing.ActiveSelf = on;
        }
    }

    // The parents' entry may carry this component itself: it must not open itself for ever.
    private static void OpenParentsEntry()
    {
        if (Scenes.Active.Name != ParentsEntry && Scenes.CanLoad(ParentsEntry))
        {
            Scenes.Load(ParentsEntry);
        }
    }

    private static void GoHome()
    {
        LoadinManagerParentC.sceneToLoadFamily = Home;
        Scenes.Load("Loading");
    }
}
