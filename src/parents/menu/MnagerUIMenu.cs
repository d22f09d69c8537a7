using Velundra.Ui;

namespace Velundra.Parents.Menu;

/// <summary>
/// The family's account: five tabs. Who comes here for the first time is led through them once, and where the child has not
/// flown to its town yet, on to the balloon.
/// </summary>
public sealed class MnagerUIMenu : Component, IOutlastsTurn
{
    private const string TourShown = "notSetSceneToLoadTutorialMenu";
    private const string HasLeft = "NotloadTutorial";
    private const string Flight = "CutScene";

    /// <summary>Whoever turns the window stays where he was.</summary>
    private static int openTab;

    /// <summary>The five panels, in the order of the tabs.</summary>
    public SceneObject? Profile;
    public SceneObject? Test;
    public SceneObject? Function;
    public SceneObject? Limitation;
    public SceneObject? Settings;

    /// <summary>What lies behind the tab that is open.</summary>
    public SceneObject? profile;
    public SceneObject? test;
    public SceneObject? function;
    public SceneObject? limitation;
    public SceneObject? settings;

    public Label? textprofile;
    public Label? texttest;
    public Label? textfunction;
    public Label? textlimitation;
    public Label? textsettings;

    public Animator? animator;

    /// <summary>The tour and its five captions.</summary>
    public SceneObject? tutorial;
    public SceneObject? tutorialLoginFamily;
    public List<SceneObject> objectSwitchertutorial = [];

    /// <summary>Offers the balloon at the end of the tour, to a child that has not flown yet.</summary>
    public SceneObject? flight;

    /// <summary>Stands there while the balloon's journey is loaded.</summary>
    public string textLaodingCut = "بالن زومی آماده است…";
    public Animator? cloud;

    /// <summary>The makers' page, and what stands there without a net.</summary>
    public SceneObject? webs;
    public bool showWeb;
    public SceneObject? noInternetPanel;
    public SceneObject? loadingWebPanel;

    public SceneObject? loginfamilyloadscene;
    public SceneObject? backDarckClick;

    private int callCount;

    private SceneObject?[] Panels => [Profile, Test, Function, Limitation, Settings];

    private SceneObject?[] Marks => [profile, test, function, limitation, settings];

    private Label?[] Captions => [textprofile, texttest, textfunction, textlimitation, textsettings];

    private static bool HasFlown => Store.Int(WayMarks.HasFlown) == 1;

    public void loadSenariotutorial()
    {
        var begins = Store.Has(WayMarks.WantsTour) && !Store.Has(TourShown) && !Store.Has(HasLeft);
        tutorialLoginFamily.Switch(begins);
        tutorial.Switch(begins);
        if (begins)
        {
            clickloadTutorial();
            Store.Set(TourShown, "1");
        }
    }

    /// <summary>The next tab with its caption; one that this family doesn't have is passed over.</summary>
    public void clickloadTutorial()
    {
        var step = callCount++;
        if (step >= Panels.Length)
        {
            return;
        }
        if (Marks[step] is { Parent.ActiveSelf: false })
        {
            clickloadTutorial();
            return;
        }
        Show(step);
        for (var i = 0; i < objectSwitchertutorial.Count; i++)
        {
            objectSwitchertutorial[i].ActiveSelf = i == step;
        }
    }

    /// <summary>Whoever turns the window during the tour is still on it.</summary>
    public Action? ComeBack()
    {
        if (tutorial is not { ActiveSelf: true })
        {
            return null;
        }
        var step = callCount - 1;
        return () =>
        {
            var menu = Find.First<MnagerUIMenu>()!;
            menu.callCount = step;
            menu.tutorialLoginFamily.Switch(true);
            menu.tutorial.Switch(true);
            menu.clickloadTutorial();
        };
    }

    public void ShowProfilePanel() => Choose(0);

    public void ShowTestPanel() => Choose(1);

    public void ShowFunctionPanel() => Choose(2);

    public void ShowLimitationPanel() => Choose(3);

    public void ShowSettingsPanel() => Choose(4);

    public void ShowPanel(SceneObject panel)
    {
        showWeb = false;
        foreach (var one in Panels)
        {
            one.Switch(one == panel);
        }
    }

    public void ShowColor(SceneObject tab)
    {
        foreach (var one in Marks)
        {
            one.Switch(one == tab);
        }
    }

    public void BoldText(Label text)
    {
        foreach (var caption in Captions.OfType<Label>())
        {
            caption.Weight = caption == text ? 800 : 600;
        }
    }

    /// <summary>Whoever needs no guide stays at the tab that is open.</summary>
    public void EndTour()
    {
        tutorial.Switch(false);
        tutorialLoginFamily.Switch(false);
    }

    public void lastscenfirstscen()
    {
        if (Store.Has(WayMarks.WantsTour) && !HasFlown)
        {
            opencutScen(Flight);
        }
        else
        {
            ShowProfilePanel();
        }
    }

    public void opencutScen(string sceneName)
    {
        if (Store.Has(WayMarks.FirstSettings) || Store.Has(HasLeft))
        {
            return;
        }
        Store.Set(HasLeft, "1");
        cloud?.Trigger("Exit");
        CallLater(
            () =>
            {
                (SceneLoader.sceneToLoad, SceneLoader.textsceneToLoad) = (sceneName, textLaodingCut);
                Scenes.Load("LoadinCutScene");
            },
            1);
    }

    public void exittutorial()
    {
        ShowProfilePanel();
        if (!Store.Has(WayMarks.FirstSettings) && !HasFlown)
        {
            opencutScen(Flight);
            Store.Set(WayMarks.FirstSettings, "1");
            Store.Set(WayMarks.FirstSettingsTold, "1");
        }
    }

    public void firstSettings(string sceneName)
    {
        backDarckClick.Switch(false);
        loginfamilyloadscene.Switch(true);
    }

    public void setAnimeGame(string trigger) => animator?.Trigger(trigger);

    public void offpanelweb()
    {
        showWeb = false;
        webs.Switch(false);
    }

    public void CheckForInternet() => noInternetPanel.Switch(!Web.IsConnected);

    protected override void OnStart()
    {
        Show(TurnsWithWindow.HasTurned ? openTab : 0);
        flight.Switch(!HasFlown);
        loadSenariotutorial();
    }

    protected override void OnFrame()
    {
        if (Function is { ActiveSelf: true })
        {
            loadingWebPanel.Switch(Web.IsConnected);
            noInternetPanel.Switch(!Web.IsConnected);
        }
        webs.Switch(showWeb && Web.IsConnected);
    }

    /// <summary>A grown-up goes his own way.</summary>
    private void Choose(int tab)
    {
        EndTour();
        Show(tab);
    }

    private void Show(int tab)
    {
        openTab = tab;
        OpenedPage.CloseAll();
        ShowPanel(Panels[tab]!);
        ShowColor(Marks[tab]!);
        BoldText(Captions[tab]!);
        showWeb = tab == 2;
    }
}
