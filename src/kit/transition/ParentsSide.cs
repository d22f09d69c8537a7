namespace Velundra.Kit;

/// <summary>
/// The grown-ups' side and the one way to it. Whoever leads there from a child's scene asks first, with a gate, and then calls
/// <see cref="Remember"/>; the way back leads to where the child was.
/// </summary>
public static class ParentsSide
{
    /// <summary>A family's first visit. Once it is done, its home lies behind it.</summary>
    public const string FirstVisit = "New Scene";

    public const string Home = "Parents";

    /// <summary>The family's account, which opens from the home.</summary>
    public const string Account = "ParentsMenu";

    /// <summary>A grown-up has passed a gate and is on the way: whoever passes the family's entry is led on, once.</summary>
    public const string ComingFromScene = "ComingFromScene";

    /// <summary>Keeps the first visit from handing over to the child's town.</summary>
    private const string MainScene = "MainScene";

    /// <summary>Which of the home's places is open: who has been somewhere else on this side finds it again, each new visit begins at the first.</summary>
    public static int Place { get; set; }

    /// <summary>A grown-up has the app in hand.</summary>
    public static bool IsHere => Scenes.Active.Name is FirstVisit or Home or Account;

    /// <summary>Where a grown-up belongs now: nobody sees the home before the first visit is done.</summary>
    public static string Scene =>
        Scenes.CanLoad(FirstVisit) && !(ChildProfile.IsThere && Scenes.Active.Name == "_CategoryORS" && Scenes.CanLoad(Home)) ? FirstVisit : Home;

    /// <summary>From one scene of this side on to another: nobody has to wait between them, or to pass another gate.</summary>
    public static void Go(string scene)
    {
        if (scene is Home or FirstVisit)
        {
            Store.Set(MainScene, "NewScene");
        }
        Scenes.Load(scene);
    }

    /// <summary>Another scene of this side opens, or the same anew: whoever is here needs no other gate.</summary>
    public static void Stay()
    {
        if (IsHere)
        {
            Store.Set(MainScene, "NewScene");
        }
    }

    /// <summary>Where the child was, and that a grown-up comes from there.</summary>
    /// <param name="sceneToLoadKey">Under it the way back is remembered.</param>
    public static void Remember(string sceneToLoadKey = ReturnProtocol.SavedScene)
    {
        Place = 0;
        Store.Set(MainScene, "NewScene");
        Store.Set(sceneToLoadKey, Scenes.Active.Name);
        Store.Set(ComingFromScene, 1);
    }

    /// <summary>Tells whether a grown-up has come through a gate, and forgets it: the next start is the child's again.</summary>
    public static bool Arrive()
    {
        var hasCome = Store.Has(MainScene);
        Place = hasCome ? Place : 0;
        Store.Delete(MainScene);
        Store.Set(ComingFromScene, 0);
        return hasCome;
    }
}
