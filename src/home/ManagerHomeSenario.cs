namespace Velundra.Home;

/// <summary>
/// Zumi as a host. The very first time the child stands with him in his living room, where one thing waits to be played
/// with; from then on the whole house is open.
/// </summary>
public sealed class ManagerHomeSenario : Component
{
    private const string Begun = "SceneToLoadTutorialMenuu";
    private const string WelcomedAgain = "LoginOneHomeMore";

    /// <summary>It stands in the living room, where the first visit begins.</summary>
    private const string FirstThing = "Sofa";
    private const float FirstWave = 1.2f, FirstWords = 12;

    private readonly Patience patience = new(11);

    /// <summary>The living room from near, and the whole house.</summary>
    public SceneObject? showCutscene;
    public SceneObject? home;

    /// <summary>What the hand shows in the end.</summary>
    public SceneObject? handZumy;
    public Zumi zumi = null!;

    /// <summary>The clouds before the house.</summary>
    public Animator? Animator;
    public BuyManagerHome? BuyManagerHome;

    /// <summary>The welcome of the first visit, and that after the first game.</summary>
    public List<SoundClip> BalloonPlayreclip = [];
    public SoundClip? ExitSound;

    public SoundClip[] hellos = [];
    public SoundClip[] asks = [];

    /// <summary>Said on the first visit when the child waits.</summary>
    public SoundClip? come;
    public SoundClip[] tickles = [];

    private bool isLeaving;
    private bool saysHello;

    /// <summary>The first visit has come so far that its game can be opened.</summary>
    [NotInScene]
    public bool loadsenariocutscene { get; private set; }

    /// <param name="thing">The one that waits on the first visit.</param>
    public void loadgameSofa(string thing)
    {
        if (loadsenariocutscene && BuyManagerHome.GameOf(thing) is { } game)
        {
            loadsenariocutscene = false;
            Store.Set(WayMarks.PointAtGames, "1");
            BuyManagerHome?.LoadSceneWithDownloadCheck(game);
        }
        else if (showCutscene is { ActiveSelf: true })
        {
            // Too early, and yet no finger goes without an answer.
            BuyManagerHome?.PlaySoundByIndex(0);
        }
    }

    public void PlaySpecificTrack(int trackIndex)
    {
        if (trackIndex >= 0 && trackIndex < BalloonPlayreclip.Count)
        {
            zumi.Say(BalloonPlayreclip[trackIndex]);
        }
    }

    public void Tickle()
    {
        zumi.Cheer();
        zumi.Giggle(tickles);
    }

    /// <summary>To the hub.</summary>
    public void Leave()
    {
        if (!isLeaving)
        {
            isLeaving = true;
            Sounds.PlayAt(ExitSound);
            Scenes.Load("Category");
        }
    }

    protected override void OnCreate()
    {
        saysHello = Hello.IsDue("Home");
        var isFirst = !Store.Has(Begun) && BuyManagerHome.GameOf(FirstThing) is not null;
        showCutscene.Switch(isFirst);
        home.Switch(!isFirst);
        Run(isFirst ? loadSenarioCutScen() : Welcome());
    }

    protected override void OnFrame()
    {
        if (patience.IsOver(isLeaving))
        {
            ShowSomething();
        }
    }

    private IEnumerator<Wait> loadSenarioCutScen()
    {
        yield return Wait.Seconds(0.1f);
        BuyManagerHome?.Enabled = false;
        Store.Set(Begun, "1");
        Store.Set("NotSceneToLoadTutorialMenu", "1");
        Animator?.Trigger("ExiteCload3");
        zumi.Wave();
        yield return Wait.Seconds(FirstWave);
        yield return Speech.Silence();
        PlaySpecificTrack(0);
        loadsenariocutscene = true;
        yield return Wait.Seconds(FirstWords);
        yield return Speech.Silence();
        ShowSomething();
    }

    private IEnumerator<Wait> Welcome()
    {
        yield return Wait.Seconds(0.1f);
        Animator?.Trigger("ExiteCload3");
        zumi.Wave();
        if (Store.Has(WayMarks.PointAtGames) && !Store.Has(WelcomedAgain))
        {
            Store.Set(WelcomedAgain, "1");
            PlaySpecificTrack(1);
        }
        else
        {
            yield return Wait.Seconds(0.5f);
            yield return Speech.Silence();
            if (saysHello)
            {
                yield return zumi.Say(Deck.Draw(hellos));
            }
            ShowSomething();
        }
    }

    /// <summary>Whoever doesn't know what to do sees a hand and hears a question.</summary>
    private void ShowSomething()
    {
        var isFirst = showCutscene is { ActiveSelf: true };
        var things = BuyManagerHome?.scenes.Where(thing => thing.loadButton is { Object.ActiveSelf: true }).ToList() ?? [];
        if ((isFirst ? handZumy : things.Count > 0 ? Deck.Draw("Home.shown", things).loadButton?.Object : null) is { } thing)
        {
            zumi.Say(isFirst ? come : Deck.Draw(asks));
            zumi.Point(thing);
            HandTutorial.Here?.Show(thing);
        }
    }
}
