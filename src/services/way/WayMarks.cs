namespace Velundra.Services;

/// <summary>
/// Marks that one place of the app leaves in the store for another: how far a family has come on its first ways, and what it has seen.
/// Their values are as old as the app; only here are they typed out.
/// </summary>
public static class WayMarks
{
    /// <summary>The balloon has brought the child to its town: the games there are open.</summary>
    public const string HasFlown = "CutSceneHasPlayed";

    /// <summary>The film of the flight was seen to its end.</summary>
    public const string FilmSeen = "GameCompletedCutScene";

    /// <summary>The grown-ups have set up the app, and were told what comes next.</summary>
    public const string FirstSettings = "firstSettings";
    public const string FirstSettingsTold = "firstSettingstext";

    /// <summary>The grown-ups' menu shall be shown around.</summary>
    public const string WantsTour = "SceneToLoadTutorialMenu";

    /// <summary>The steps of the first way through the older town, in their order.</summary>
    public const string TourBegun = "Tutorialisman";
    public const string WentOn = "towsetactive";
    public const string ToMenu = "sceneLoadtoMenu";
    public const string MenuShown = "LoadTutorialMenuMinigames";
    public const string BackFromMenu = "disman";
    public const string MenuOpened = "setatime";
    public const string PointAtGames = "LoadTutorialSofa";

    /// <summary>The child has been at home.</summary>
    public const string EnteredCategory = "EnteredCategory";
    public const string EnteredCinema = "entered_cinema";
    public const string EnteredLibrary = "entered_library";

    /// <summary>The child plays: the balloon has brought it to its town, or it began at home, without having flown.</summary>
    public static bool HasBegun => Store.Int(HasFlown) == 1 || Store.Int(EnteredCategory) == 1;

    /// <summary>The notice that the day's play time is over stands there.</summary>
    public const string IsTimeLimitActive = "IsTimeLimitActive";

    /// <summary>Which shelf or gift of the home somebody comes for.</summary>
    public const string TargetCategoryType = "TargetCategoryType";

    /// <summary>The scene before one that is left for several places.</summary>
    public const string PreviousScene = "previousScene";

    /// <summary>When a game was last begun from the day's path; reminders ask.</summary>
    public const string LastSessionTime = "last_session_time";
    public const string UpdateAvailable = "update_available";

    /// <summary>Who has invited this family, until the server knows.</summary>
    public const string Referrer = "ReferrerID";
    public const string HasReferrer = "HasReferrer";
}
