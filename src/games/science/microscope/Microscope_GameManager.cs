namespace Velundra.Games.Science.Microscope;

/// <summary>
/// The child wipes the microscope, looks at three small things and makes each sharp, and then knows them by their pictures. In
/// the end all three turn as a kaleidoscope.
/// </summary>
public sealed class Microscope_GameManager : StageGame, IKeepsScore
{
    private const int Looks = 3;

    /// <summary>What each of these plays brings.</summary>
    private const int OnlyPart = 3, SwimmingOff = 5;
    private const string Pond = "pond";

    public SceneObject Step1 = null!;
    public SceneObject Step2 = null!;
    public Microscope_CleaningStep cleaning = null!;
    public Dome dome = null!;
    public FocusWheel wheel = null!;
    public Kaleidoscope kaleidoscope = null!;
    public SwimsOff slipper = null!;

    /// <summary>Under the lens, and the dome that asks for the right thing.</summary>
    public DropPlace plate = null!;
    public DropPlace question = null!;
    public List<Specimen> specimens = [];
    public SoundClip? clear;
    public SoundClip? blurred;

    /// <summary>After so many mistakes no further question is added: nobody has to guess for ever.</summary>
    private const int Muddles = 3;

    private readonly HashSet<string> mistaken = [];

    /// <summary>Whose pictures are still to be recognised, and who wears a medal, the newest last.</summary>
    private readonly List<Specimen> open = [];
    private readonly List<Specimen> known = [];
    private int muddles;
    private Specimen? laid;
    private string asked = "";
    private bool isWiped;
    private bool isToldTooFar;

    [NotInScene]
    public bool isTransitioning { get; private set; }

    /// <summary>The bubbles are gone.</summary>
    public void CompleteStep1()
    {
        if (!isTransitioning && !isWiped)
        {
            isWiped = true;
            Run(LookAndKnow());
        }
    }

    /// <summary>A bubble has burst before his nose.</summary>
    public void Sneeze()
    {
        zumi?.Wonder();
        ZumiVoice.Remark(Line("pop1"), Line("pop2"));
    }

    protected override void OnStart()
    {
        base.OnStart();
        (Step1.ActiveSelf, Step2.ActiveSelf) = (true, false);
        Find.First<Reminder>()?.Task = Task;
        plate.Taken += thing => laid = (Specimen)thing;
        question.Taken += _ => asked = "";
        question.Refused += _ => Mistake();
        wheel.Missed += TellTooFar;
        GameSounds.Narrator.SayWhenQuiet(Line("clean1"));
        Hint?.SetTutorial("drag");
    }

    protected override void OnFrame() => PointHint();

    protected override void PointHint()
    {
        if (hasWon)
        {
            return;
        }
        var (thing, place) = Next();
        Hint?.GetObject(thing, place);
    }

    protected override void OnWon()
    {
        SkillRecords.KeepScore(MathF.Round(100f * (Looks - mistaken.Count) / Looks));
        SkillRecords.CountPlay();
    }

    protected override float Finale()
    {
        dome.Show("");
        kaleidoscope.Open(specimens.ConvertAll(thing => thing.Thing));
        GameSounds.Effects?.PlayOneShot(clear);
        zumi?.Cheer();
        ZumiVoice.SayWhenQuiet(Deck.Draw([Line("win1"), Line("win2")]));
        return 6.5f;
    }

    private static SoundClip Line(string name) => Content.Sound($"microscope/{name}");

    private (SceneObject? Thing, SceneObject? Place) Next()
    {
        if (Step1.IsActive)
        {
            var tissue = cleaning.tissue;
            return (tissue.Need<Microscope_TissueDrag>().canDrag ? tissue : null, cleaning.ToShow()?.Object);
        }
        if (isTransitioning)
        {
            return default;
        }
        if (!wheel.IsSharp)
        {
            return (wheel.from, wheel.to);
        }
        if (slipper.IsOff)
        {
            return (slipper.animal, slipper.middle);
        }
        return asked != "" ? (Named(asked)?.Object, question.IsOpen ? question.Object : null)
            : plate.IsOpen ? (Named("new")?.Object, plate.Object) : default;
    }

    private Specimen? Named(string tag) => specimens.Find(thing => thing.Object.Tag == tag && !thing.IsAtHome);

    private IEnumerator<Wait> LookAndKnow()
    {
        isTransitioning = true;
        PraiseStage(0);
        yield return Wait.Seconds(0.6f);
        yield return Run(TransitionManager.Instance!.PlayTransitionRoutine(SwapSteps));
        isTransitioning = false;
        Hint?.ResetValues();
        for (var look = 0; look < Looks; look++)
        {
            yield return Run(LookAtOne(look));
        }
        PraiseStage(1);
        yield return new Impatience().Quiet(5);
        open.AddRange(specimens);
        // The one that was seen last would be too easy.
        open.Remove(laid!);
        open.Shuffle();
        open.Insert(Chance.Range(1, Looks), laid!);
        GameSounds.Narrator.SayWhenQuiet(Line("match"), () => known.Count > 0 || !wheel.IsSharp);
        while (open.Count > 0)
        {
            yield return Run(AskFor(open[0]));
        }
        PraiseStage(2);
        yield return Wait.Seconds(1);
        Win();
    }

    private void SwapSteps()
    {
        (Step1.ActiveSelf, Step2.ActiveSelf) = (false, true);
        var all = Content.Table("microscope/specimens").Select(columns => columns[0]).ToList();
        var things = Deck.Draw("Microscope.things", all, Looks);
        if (Plays.Bring(SwimmingOff) && !things.Contains(Pond))
        {
            things[1] = Pond;
        }
        for (var i = 0; i < Looks; i++)
        {
            specimens[i].Be(things[i]);
        }
        question.Enabled = false;
    }

    /// <summary>One thing is laid under the lens, made sharp, and told of.</summary>
    private IEnumerator<Wait> LookAtOne(int number)
    {
        var narrator = GameSounds.Narrator;
        plate.Enabled = true;
        laid = null;
        narrator.SayWhenQuiet(number == 0 ? Line("choose1") : null, () => laid is not null);
        yield return Wait.Until(() => laid is not null);
        plate.Enabled = false;
        dome.Show(laid!.Thing);
        wheel.Begin();
        isToldTooFar = false;
        narrator.SayWhenQuiet(number == 0 ? Line("turn1") : null, () => wheel.IsSharp);
        yield return Wait.Until(() => wheel.IsSharp);
        Clear();
        narrator.SayWhenQuiet(Line(laid.Thing));
        Find.First<Caption>()?.Show(Speakers.Words(Line(laid.Thing)), new Color(0.08f, 0.3f, 0.24f));
        if (laid.Thing == Pond && Plays.Bring(SwimmingOff))
        {
            narrator.SayWhenQuiet(Line("chase"), () => !slipper.IsOff);
            yield return Run(slipper.Flee());
            Clear();
        }
        narrator.SayWhenQuiet(Line($"{laid.Thing}-seen"));
        zumi?.Wonder();
        // Long enough to marvel; the next thing may be fetched while the story goes on.
        yield return Wait.Seconds(2.4f);
        slipper.animal.ActiveSelf = false;
        laid.GoHome();
        yield return Wait.Seconds(0.5f);
    }

    /// <summary>Once for each thing, as soon as there is room for it.</summary>
    private void TellTooFar()
    {
        if (!isToldTooFar)
        {
            isToldTooFar = true;
            ZumiVoice.SayWhenQuiet(Line("too-far1"), () => wheel.IsSharp);
        }
    }

    private void Clear()
    {
        GameSounds.Effects?.PlayOneShot(clear);
        dome.Object.Hop(0.04f);
        Hint?.Succeed();
    }

    /// <summary>The dome shows a picture, from the third play on only a part of it: whose is it?</summary>
    private IEnumerator<Wait> AskFor(Specimen specimen)
    {
        var thing = specimen.Thing;
        TakeMedal(specimen);
        dome.Show(thing, Plays.Bring(OnlyPart) ? 2.1f : 1);
        asked = thing;
        (question.takes, question.Enabled) = ([thing], true);
        yield return Wait.Until(() => asked == "");
        question.Enabled = false;
        open.Remove(specimen);
        known.Add(specimen);
        yield return Wait.Seconds(1.2f);
    }

    /// <summary>That wasn't its picture: it blurs, and has to be made sharp again.</summary>
    private void Mistake()
    {
        mistaken.Add(asked);
        GameSounds.Effects?.PlayOneShot(blurred);
        question.Enabled = false;
        if (muddles++ < Muddles)
        {
            // One more question: for whoever was the last to get a medal, or for this one once more.
            open.Add(known.LastOrDefault() ?? open[0]);
            TakeMedal(known.LastOrDefault());
        }
        wheel.Begin(isFar: true);
        if (muddles == 1)
        {
            // What helps has to be heard once, whoever is speaking.
            ZumiVoice.SayWhenQuiet(Line("match-miss2"), () => wheel.IsSharp);
        }
        else
        {
            ZumiVoice.Remark(Line("match-miss1"), Line("match-miss2"));
        }
        Run(AskAgain());
    }

    private void TakeMedal(Specimen? from)
    {
        if (from is not null && known.Remove(from))
        {
            from.LoseMedal();
        }
    }

    private IEnumerator<Wait> AskAgain()
    {
        yield return Wait.Until(() => wheel.IsSharp);
        ZumiVoice.SayNext(Line("sharp1"));
        // "Tap on it": one tap is enough again, for the muddle has cost enough.
        (question.Enabled, question.IsWary) = (true, false);
    }

    private SoundClip? Task()
    {
        if (Step1.IsActive)
        {
            return isWiped ? null : Line("clean-again");
        }
        return !wheel.IsSharp ? Line("turn-again") : slipper.IsOff ? Line("chase") : asked != "" ? Line("match") : plate.IsOpen ? Line(specimens.TrueForAll(thing => thing.Object.Tag == "new") ? "choose1" : "choose2") : null;
    }
}
