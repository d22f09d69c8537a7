using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.ShapeSums;

/// <summary>
/// A sum stands on a rocket, and its result is the fuel: of three shapes with numbers, one has the form of the hatch and the
/// right number, and so many strokes pump it into the tank. They stand there, then they come by parachute, then they hide in
/// crates. Three sums, then the child counts down, and the rocket flies.
/// </summary>
public sealed class ShapeNumGameController : ClassicSkillGame
{
    private const int Steps = 3;

    /// <summary>Seconds until what the rocket has sneezed into the sky is down again.</summary>
    private const float Sneezing = 3.2f;

    /// <summary>So many pats help against the first hiccups, one more against the next.</summary>
    private const int Pats = 4;
    private const int MostPats = 8;

    /// <summary>After so many wrong shapes a sneeze takes them along for good.</summary>
    private const int Patience = 2;

    /// <summary>No sum goes beyond one digit.</summary>
    private const int Most = 9;

    public List<SceneObject> ShapeSpot = [];

    /// <summary>The shapes that carry numbers; <see cref="AnswerShape"/> are their hatches, <see cref="constellations"/> their stars.</summary>
    public List<SceneObject> Shape = [];

    public Picture[] AnswerShape = [];
    public Picture[] constellations = [];

    /// <summary>The digits, and plus and minus.</summary>
    public Picture[] Num = [];
    public Picture[] Operator = [];

    public SpriteRenderer FirstNumSpot = null!;
    public SpriteRenderer OperatorSpot = null!;
    public SpriteRenderer SecondNumberSpot = null!;
    public SpriteRenderer AnswerSpot = null!;

    public SoundClip[] ShapeAndNumGameVoice = [];
    public SoundClip[] numbers = [];
    public SoundClip[] operators = [];

    /// <summary>"… makes how many?" and "That makes …".</summary>
    public SoundClip? makes;
    public SoundClip? made;

    public SoundClip? WinSound;
    public ParticleSystem? correctParticle;
    public ParticleSystem? wrongParticle;
    public SoundClip? cough;
    public SoundClip? sneeze;

    /// <summary>The rocket's belly, which is patted against the hiccups.</summary>
    public FewTouches belly = null!;

    public Countdown countdown = null!;
    public SoundClip? askPump;

    /// <summary>Brings the first shapes in later plays.</summary>
    public Saucer saucer = null!;

    /// <summary>For the camel, which then flies along.</summary>
    public SceneObject camel = null!;
    public Helmet helmet = null!;
    public DropPlace helmetPlace = null!;
    public SoundClip? askHelmet;
    public MoonLanding moon = null!;

    public SceneObject rocket = null!;

    /// <summary>Where the fuel of each sum goes.</summary>
    public List<SceneObject> tanks = [];

    public ParticleSystem? flames;
    public ParticleSystem? smoke;
    public SoundClip? stroke;
    public Picture? fuel;
    public SoundClip? launch;
    public SoundClip? roar;

    /// <summary>A shape in the sky, as a template.</summary>
    public SceneObject? stars;
    public SoundClip? surprise;
    public SoundClip? landed;

    private readonly List<ShapesNumDragger> cells = [];
    private readonly List<int> used = [];

    /// <summary>What may be asked: both operators for all a ≥ b whose sum has one digit.</summary>
    private static readonly (int A, int B, int Op)[] Sums =
    [
        .. from a in Enumerable.Range(0, Most + 1) from b in Enumerable.Range(0, a + 1) where a + b <= Most from op in new[] { 1, 2 } select (a, b, op),
    ];

    private Routine? asking;
    private bool isSolved;
    private int pumped;
    private int hiccups;
    private int stage;
    private ShapesNumDragger? inHatch;

    [NotInScene]
    public int FirstNum { get; private set; }

    [NotInScene]
    public int SecondNum { get; private set; }

    /// <summary>1 adds, 2 takes away.</summary>
    [NotInScene]
    public int Op { get; private set; }

    [NotInScene]
    public int Answer => Op == 1 ? FirstNum + SecondNum : FirstNum - SecondNum;

    protected override IReadOnlyList<string> Skills => ["Promptitude", "Memory"];

    protected override IReadOnlyList<string> Badges => ["MathGenius", "PuzzleExpert"];

    protected override bool MarksScenePlayed => true;

    protected override int FirstScenario => 2;

    /// <summary>"Two … plus … three … makes how many?"</summary>
    public void AskAgain()
    {
        Stop(asking);
        asking = Run(Say(numbers[FirstNum], operators[Op - 1], numbers[SecondNum], makes));
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        helmet.Object.ActiveSelf = Plays.Bring(3);
        helmetPlace.Taken += _ => countdown.Begin();
        countdown.Done += () => isSolved = true;
        saucer.Opened += () => Deal(fromSaucer: true);
        PlayIntro(audioSource1, ShapeAndNumGameVoice);
        Run(TryPlayAudio());
        var hatch = AnswerSpot.Need<DropPlace>();
        hatch.Taken += Solve;
        hatch.Refused += cell => Run(Hiccup(hatch, (ShapesNumDragger)cell));
        PlayStages(Steps, Build, () => isSolved, Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    protected override float Score() => base.Score() * Care(Steps);

    /// <summary>The rocket rises, and the child's shapes stand in the sky. Or it lands on the moon.</summary>
    protected override float Finale()
    {
        Run(Launch());
        return Plays.Bring(5) ? 7.6f : 6.4f;
    }

    /// <summary>From the shape with the result to the hatch; its crate is opened first.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove
    {
        get
        {
            if (saucer.IsClosed)
            {
                return (saucer.Object, null);
            }
            if (belly.IsAwaited)
            {
                return (belly.Object, null);
            }
            if (helmetPlace.IsOpen)
            {
                return (helmet.Object, helmetPlace.Object);
            }
            if (countdown.IsOn)
            {
                return (countdown.Next, null);
            }
            if (inHatch is not null)
            {
                return (pumped < Answer ? inHatch.Object : null, null);
            }
            var hatch = AnswerSpot.Need<DropPlace>();
            return !hatch.IsOpen || cells.Find(cell => hatch.takes.Contains(cell.Object.Tag)) is not { } right ? default
                : right.crate is { ActiveSelf: true } crate ? (crate, null)
                : (right.Object, AnswerSpot.Object);
        }
    }

    private void Build(int number)
    {
        (stage, isSolved, pumped, inHatch) = (number, false, 0, null);
        // It begins with what fits on two hands and can be pumped.
        var sum = Sums[Deck.Draw("ShapeSums", Sums.Length, one => stage == Steps - 1 ? Sums[one].A > 0 : IsEasy(Sums[one]))];
        (FirstNum, SecondNum, Op) = sum;
        (FirstNumSpot.Picture, OperatorSpot.Picture, SecondNumberSpot.Picture) = (Num[FirstNum], Operator[Op - 1], Num[SecondNum]);
        FirstNumSpot.Object.Hop();
        SecondNumberSpot.Object.Hop();

        var answer = Deck.Draw("ShapeSums.shape", Shape.Count);
        used.Add(answer);
        AnswerSpot.Picture = AnswerShape[answer];
        var hatch = AnswerSpot.Need<DropPlace>();
        (hatch.takes, hatch.room) = ([Shape[answer].Tag], 1);
        if (stage == 0 && Plays.Bring(2))
        {
            saucer.Come();
        }
        else
        {
            Deal(fromSaucer: false);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Deal(bool fromSaucer)
    {
        AskAgain();
        var answer = used[^1];
        var wrong = Enumerable.Range(0, Most + 1).Where(number => number != Answer).ToList();
        wrong.Shuffle();
        ShapeSpot.Shuffle();
        for (var i = 0; i < Shape.Count; i++)
        {
            var number = i == answer ? Answer : wrong[i];
            var cell = Shape[i].Copy<ShapesNumDragger>(null, ShapeSpot[i].Position);
            cell.Carry(number, Num[number]);
            if (fromSaucer)
            {
                cell.BeamDown(saucer.Position, 0.7f + i * 0.2f);
            }
            else if (stage == 1)
            {
                cell.Descend(1 + i * 0.3f);
            }
            else
            {
                cell.Object.Hop(0.2f);
            }
            if (stage == 2)
            {
                cell.HideInCrate();
            }
            cells.Add(cell);
        }
    }

    private bool IsEasy((int A, int B, int Op) sum)
    {
        var result = sum.Op == 1 ? sum.A + sum.B : sum.A - sum.B;
        return sum.B > 0 && sum.A + sum.B <= 5 + stage * 2 && result is >= 2 and <= 5;
    }

    private IEnumerator<Wait> Say(params SoundClip?[] words)
    {
        foreach (var word in words)
        {
            yield return Wait.Until(() => Sounds.Said is null);
            audioSource1?.Play(word);
        }
    }

    /// <summary>That was no fuel for it: it has the hiccups until it is patted, and then it sneezes all shapes into the sky.</summary>
    private IEnumerator<Wait> Hiccup(DropPlace hatch, ShapesNumDragger refused)
    {
        hatch.Enabled = false;
        belly.Object.ActiveSelf = true;
        belly.times = Math.Min(Pats + hiccups++, MostPats);
        var hiccuping = Run(KeepHiccuping());
        yield return Run(belly.Await());
        Stop(hiccuping);
        belly.Object.ActiveSelf = false;
        wrongParticle?.Play();
        GameSounds.Effects?.PlayOneShot(sneeze);
        rocket.PunchPlace(new Vector2(0.3f, 0), 0.6f, 4);
        if (hiccups > Patience)
        {
            cells.Remove(refused);
            refused.FlyAway();
        }
        foreach (var cell in cells)
        {
            cell.BlowUp(Sneezing - Chance.Range(0.4f, 1));
        }
        yield return Wait.Seconds(Sneezing);
        hatch.Enabled = true;
    }

    private IEnumerator<Wait> KeepHiccuping()
    {
        while (true)
        {
            GameSounds.Effects?.PlayOneShot(cough, 0.7f);
            rocket.PunchPlace(new Vector2(0.06f, 0.1f), 0.4f, 3);
            yield return Wait.Seconds(1.1f);
        }
    }

    private void Solve(Carried cell)
    {
        correctParticle?.Play();
        Stop(asking);
        asking = Run(Say(made, numbers[Answer]));
        if (stage < Steps - 1)
        {
            inHatch = (ShapesNumDragger)cell;
            inHatch.Pumped += Pump;
            if (stage == 0)
            {
                audioSource1.SayWhenQuiet(askPump, () => pumped > 0);
            }
            return;
        }
        if (helmet.Object.ActiveSelf)
        {
            helmetPlace.Object.ActiveSelf = true;
            audioSource1.SayWhenQuiet(askHelmet, () => !helmetPlace.IsOpen);
        }
        else
        {
            countdown.Begin();
        }
        Run(Fill(tanks[stage]));
    }

    /// <summary>One stroke for each that the sum makes; the child counts along.</summary>
    private void Pump()
    {
        if (inHatch is null || pumped >= Answer)
        {
            return;
        }
        Stop(asking);
        pumped++;
        HandTutorial.Here?.Succeed();
        audioSource1?.Play(numbers[pumped]);
        inHatch.Object.PunchScale(new Vector2(0.1f, -0.14f), 0.35f, 2);
        GameSounds.Effects?.PlayOneShot(stroke);
        var drop = new SceneObject("Drop") { Position = AnswerSpot.Position };
        var light = drop.Add<SpriteRenderer>();
        (light.Picture, light.Order) = (fuel, 41);
        drop.JumpTo(tanks[stage].Position, 0.5f, 0.4f).Then(() => drop.Destroy());
        if (pumped == Answer)
        {
            CallLater(() => isSolved = true, 0.6f);
        }
    }

    /// <summary>The fuel runs into its tank, and the other shapes make room.</summary>
    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        Run(Fill(tanks[stage]));
        return 2.4f;
    }

    private IEnumerator<Wait> Fill(SceneObject tank)
    {
        yield return Wait.Seconds(0.9f);
        foreach (var cell in cells)
        {
            if (!cell.IsAtHome)
            {
                cell.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => cell.Object.Destroy());
                continue;
            }
            cell.Object.SetParent(tank);
            cell.Object.ScaleTo(0.24f, 0.5f);
            cell.Object.JumpLocalTo(Vector2.Zero, 0.8f, 0.5f).Then(() => rocket.PunchPlace(new Vector2(0.14f, 0), 0.5f, 6));
        }
        cells.Clear();
        AnswerSpot.Picture = null;
        smoke?.Emit(6);
    }

    private IEnumerator<Wait> Launch()
    {
        Stop(asking);
        OperatorSpot.Picture = SecondNumberSpot.Picture = FirstNumSpot.Picture = null;
        if (helmet.IsAtHome)
        {
            yield return camel.JumpTo(rocket.Position + new Vector2(-0.4f, 2), 1.4f, 0.7f);
            camel.SetParent(rocket);
        }
        audioSource1?.Play(launch);
        GameSounds.Effects?.PlayOneShot(roar);
        flames?.Play();
        smoke?.Play();
        rocket.TurnTo(32, 1).Ease(Ease.InOutSine);
        yield return rocket.MoveBy(new Vector2(0.6f, 0.6f), 1).Ease(Ease.InQuad);
        rocket.MoveBy(new Vector2(18, 11.5f), 1.5f).Ease(Ease.InQuad);
        yield return Wait.Seconds(1.2f);
        if (Plays.Bring(5))
        {
            yield return Run(moon.Land());
            winzumy.SayWhenQuiet(landed);
            yield break;
        }
        for (var i = 0; i < used.Count && stars is not null; i++)
        {
            var figure = stars.Copy<SpriteRenderer>(null, new Vector2(-4.6f + i * 4.2f, i == 1 ? 2.6f : 1.4f));
            figure.Picture = constellations[used[i]];
            figure.Need<ComeIn>().delay = i * 0.3f;
        }
        winzumy.SayWhenQuiet(surprise);
    }

    private SoundClip? Task()
    {
        if (inHatch is null && !belly.IsAwaited && !helmetPlace.IsOpen && !countdown.IsOn && !saucer.IsClosed && !isSolved)
        {
            AskAgain();
            return null;
        }
        return isSolved ? null : belly.IsAwaited ? belly.task : saucer.IsClosed ? saucer.voice : helmetPlace.IsOpen ? askHelmet : countdown.IsOn ? countdown.ask : askPump;
    }
}
