namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>
/// A mouse home full of lost things. Four of them are shown, then only their shadows; the child opens drawers and lids until all
/// four are found, and loads them onto the mouse train, which rolls off.
/// </summary>
public sealed partial class SearchAndFindManager : Component, IKeepsScore
{
    private const int Wanted = 4;

    /// <summary>Seconds of the mouse train.</summary>
    private const float Ride = 8.5f;

    /// <summary>All that can be found; those looked for are taken out.</summary>
    public List<SearchAndFindItem> items = [];

    /// <summary>Darkens the home while a find is shown.</summary>
    public SceneObject? selectedPanel;
    public ImageView[] uiImages = [];
    public ImageView[] uiImagesShadows = [];
    public Label[] uiImageTexts = [];
    public AudioSource audio = null!;
    public SoundClip[] startClips = [];

    /// <summary>What is said after a find, in turn.</summary>
    public SoundClip[] foundObjectClip = [];
    public SoundClip[] wrongeClipVoice = [];
    public SoundClip? wrongeClip;
    public AudioSource? effectAudio;

    /// <summary>Seconds between two hints.</summary>
    public float HintFrequency = 9;

    /// <summary>The mouse train.</summary>
    public SceneObject gameEnded = null!;
    public SceneObject? puffSmokeEffect;
    public ParticleSystem? gleam;
    public ParticleSystem? dust;

    /// <summary>From the third play on: darkness, and a candle that wanders to where something is.</summary>
    public SceneObject night = null!;

    /// <summary>Comes from the second play on, after the second find.</summary>
    public CatPaw paw = null!;

    private readonly List<SearchAndFindItem> found = [];
    private List<Vector2> places = [];
    private int wrong;
    private int opened;
    private int hints;

    /// <summary>Those still to be found.</summary>
    [NotInScene]
    public List<SearchAndFindItem> targetItems { get; } = [];

    [NotInScene]
    public int foundedItems { get; private set; }

    /// <summary>Things can't be taken now; covers can be opened all the same.</summary>
    [NotInScene]
    public bool inAnimation { get; set; }

    [NotInScene]
    public bool gameWon { get; private set; }

    bool IKeepsScore.KeepsScore => true;

    private static HandTutorial? Hint => HandTutorial.Here;

    public void Found(SearchAndFindItem item)
    {
        foundedItems++;
        found.Add(item);
    }

    /// <summary>Its name, and then, for who waits for it, what the mice say of it, or what it will be now.</summary>
    public void PlaySuccessSound(SearchAndFindItem item)
    {
        audio.SayName(item.clip, true);
        if (Speech.IsBrisk)
        {
            return;
        }
        var number = foundedItems;
        if (item.Told is { } told)
        {
            CallLater(() => audio.SayWhenQuiet(told, () => foundedItems > number), 0.4f);
        }
        else if (number < Wanted && foundObjectClip.Length > 0)
        {
            CallLater(() => audio.SayWhenQuiet(foundObjectClip[(number - 1) % foundObjectClip.Length], () => foundedItems > number), 0.6f);
        }
    }

    /// <summary>Now and then somebody blinks behind a cover.</summary>
    public void Opened(Cover cover)
    {
        gleam?.Position = cover.Position;
        gleam?.Play();
        if (opened++ % 3 == 1)
        {
            audio.Remark(Line("blink1"), Line("blink2"));
        }
    }

    /// <summary>Four to look for: one that peeps out, one behind one cover, one behind two, and one that a mouse uses.</summary>
    public void InitialzeGame()
    {
        targetItems.Clear();
        foreach (var (way, covers) in new[] { (Hiding.Peeps, 0), (Hiding.Covered, 1), (Hiding.Covered, 2), (Hiding.Used, 0) })
        {
            var fitting = items.FindAll(item => item.way == way && item.Covers == covers);
            if (fitting.Count > 0)
            {
                var drawn = Deck.Draw($"SearchAndFind.{way}{covers}", fitting);
                items.Remove(drawn);
                targetItems.Add(drawn);
            }
        }
        for (var i = 0; i < targetItems.Count; i++)
        {
            var item = targetItems[i];
            uiImages[i].Picture = uiImagesShadows[i].Picture = item.Picture;
            uiImageTexts[i].Text = item.name;
            item.itemUI = uiImagesShadows[i];
        }
    }

    /// <summary>A find has flown up to its shadow; the next can be taken, unless the cat is there.</summary>
    public void GoOn()
    {
        if (foundedItems == 2 && Plays.Bring(2))
        {
            Run(HideFromCat());
        }
        else
        {
            inAnimation = false;
        }
    }

    protected override void OnStart()
    {
        items = [.. Find.All<SearchAndFindItem>()];
        items.ForEach(item => item.sfms = this);
        places = items.ConvertAll(item => item.Object.Parent!.Parent!.Position);
        puffSmokeEffect.Switch(false);
        Run(Open());
    }

    protected override void OnFrame()
    {
        if (!gameWon && !paw.Object.ActiveSelf)
        {
            Hint?.GetObject(inAnimation ? null : targetItems.FirstOrDefault()?.NextTouch, null);
        }
        if (night.ActiveSelf && targetItems.Count > 0)
        {
            night.Position = Vector2.Lerp(night.Position, targetItems[0].Position, FrameConsistentSmoothnes.Smoothness(1.5f));
        }
        if (foundedItems >= Wanted && !gameWon)
        {
            Run(EndGame());
        }
    }

    private static SoundClip Line(string name) => Content.Sound($"search_and_find/{name}");

    private IEnumerator<Wait> Open()
    {
        inAnimation = true;
        InitialzeGame();
        audio.Play(Deck.Draw(startClips));
        yield return Wait.Seconds(2.4f);
        puffSmokeEffect.Switch(true);
        CallLater(() => puffSmokeEffect.Switch(false), 2);
        foreach (var picture in uiImages)
        {
            picture.Object.ActiveSelf = false;
        }
        if (Plays.Bring(5))
        {
            foreach (var shadow in uiImagesShadows)
            {
                shadow.Object.TurnTo(180, 0.5f);
            }
            audio.SayWhenQuiet(Line("upside-down"));
        }
        if (Plays.Bring(3))
        {
            night.ActiveSelf = true;
            audio.SayWhenQuiet(Line("candle"));
        }
        audio.SayWhenQuiet(Line("how1"), () => foundedItems > 0);
        yield return Wait.Seconds(0.4f);
        inAnimation = false;
        Find.First<Reminder>()?.Task = Task;
        Run(GiveHint());
        if (Plays.Number == 1)
        {
            Hint?.SetTutorial("click");
        }
    }

    /// <summary>How many are left or how the next one is got, and then what it is called.</summary>
    private SoundClip? Task()
    {
        if (inAnimation || targetItems.Count == 0)
        {
            return null;
        }
        var next = targetItems[0];
        CallLater(() => audio.SayWhenQuiet(next.clip, () => next.selected), 0.3f);
        return Line(next.CoversLeft > 0 ? $"left{targetItems.Count}" : WithoutCover(next));
    }

    private static string WithoutCover(SearchAndFindItem item) => item.way == Hiding.Used ? "hint-used" : item.way == Hiding.Peeps ? "hint-peeps" : "hint-open";

    private IEnumerator<Wait> GiveHint()
    {
        while (targetItems.Count > 0)
        {
            yield return Wait.Seconds(HintFrequency);
            if (targetItems.Count == 0 || inAnimation)
            {
                continue;
            }
            var item = Chance.Pick(targetItems);
            item.NextTouch.PunchTurn(12, 0.9f, 4);
            gleam?.Position = item.Position;
            gleam?.Play();
            if (hints++ % 2 == 0)
            {
                audio.Remark(Line(item.CoversLeft switch { > 1 => "hint2", 1 => "hint1", _ => WithoutCover(item) }));
            }
        }
    }

    private IEnumerator<Wait> EndGame()
    {
        gameWon = true;
        Find.First<Reminder>()?.Forget();
        yield return Wait.Until(() => !inAnimation, 8, "the last find");
        night.ActiveSelf = false;
        selectedPanel.Switch(true);
        var train = gameEnded.Need<MouseTrain>();
        gameEnded.ActiveSelf = true;
        audio.SayWhenQuiet(Line("load"), () => train.IsFull);
        yield return Run(train.BeLoaded(found));
        var end = Find.Named<targetFrameRate>("targetFrameRate");
        SkillRecords.KeepScore(MathF.Round(100f * Wanted / (Wanted + wrong)));
        SkillRecords.CountPlay();
        end?.GrantWinReward();
        Hint?.PauseTutorial();
        audio.SayWhenQuiet(Line("train1"));
        audio.SayWhenQuiet(Line("train2"));
        train.Run(train.RollOff());
        end?.LoadSavedScene(Ride);
    }
}
