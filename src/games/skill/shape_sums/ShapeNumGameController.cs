using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.ShapeSums;

/// <summary>
/// A sum stands on a rocket, and its result is the fuel: of three shapes with numbers, one has the form of the hatch and the
/// right number. They stand there, then they come by parachute, then they hide in crates. Three sums, and the rocket flies.
/// </summary>
public sealed class ShapeNumGameController : ClassicSkillGame
{
    private const int Steps = 3;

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

    public SceneObject rocket = null!;

    /// <summary>Where the fuel of each sum goes.</summary>
    public List<SceneObject> tanks = [];

    public ParticleSystem? flames;
    public ParticleSystem? smoke;
    public SoundClip? launch;
    public SoundClip? roar;

    /// <summary>A shape in the sky, as a template.</summary>
    public SceneObject? stars;
    public SoundClip? surprise;

    private readonly List<ShapesNumDragger> cells = [];
    private readonly List<int> used = [];

    /// <summary>What may be asked: both operators for all a ≥ b whose sum has one digit.</summary>
    private static readonly (int A, int B, int Op)[] Sums =
    [
        .. from a in Enumerable.Range(0, Most + 1) from b in Enumerable.Range(0, a + 1) where a + b <= Most from op in new[] { 1, 2 } select (a, b, op),
    ];

    private Routine? asking;
    private bool isSolved;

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
        PlayIntro(audioSource1, ShapeAndNumGameVoice);
        Run(TryPlayAudio());
        var hatch = AnswerSpot.Need<DropPlace>();
        hatch.Taken += Solve;
        hatch.Refused += _ => wrongParticle?.Play();
        PlayStages(Steps, Build, () => isSolved, Leave);
    }

    /// <summary>From the shape with the result to the hatch.</summary>
    protected override void PointHint()
    {
        if (cells.Find(cell => AnswerSpot.Need<DropPlace>().takes.Contains(cell.Object.Tag)) is { } cell)
        {
            Hint?.GetObject(cell.Object, AnswerSpot.Object);
        }
    }

    /// <summary>Three, two, one: the rocket rises, and the child's shapes stand in the sky.</summary>
    protected override float Finale()
    {
        Run(Launch());
        return 8.4f;
    }

    private void Build(int stage)
    {
        isSolved = false;
        // It begins with what fits on two hands and has nothing to do with nought.
        var sum = Sums[Deck.Draw("ShapeSums", Sums.Length, one => stage == 2 || (Sums[one].B > 0 && Sums[one].A + Sums[one].B <= 5 + stage * 2))];
        (FirstNum, SecondNum, Op) = sum;
        (FirstNumSpot.Picture, OperatorSpot.Picture, SecondNumberSpot.Picture) = (Num[FirstNum], Operator[Op - 1], Num[SecondNum]);
        FirstNumSpot.Object.Hop();
        SecondNumberSpot.Object.Hop();

        var answer = Deck.Draw("ShapeSums.shape", Shape.Count);
        used.Add(answer);
        AnswerSpot.Picture = AnswerShape[answer];
        var hatch = AnswerSpot.Need<DropPlace>();
        (hatch.takes, hatch.room) = ([Shape[answer].Tag], 1);

        var wrong = Enumerable.Range(0, Most + 1).Where(number => number != Answer).ToList();
        wrong.Shuffle();
        ShapeSpot.Shuffle();
        for (var i = 0; i < Shape.Count; i++)
        {
            var number = i == answer ? Answer : wrong[i];
            var cell = Shape[i].Copy<ShapesNumDragger>(null, ShapeSpot[i].Position);
            cell.Carry(number, Num[number]);
            if (stage == 1)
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
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
        AskAgain();
    }

    private IEnumerator<Wait> Say(params SoundClip?[] words)
    {
        foreach (var word in words)
        {
            yield return Wait.Until(() => Sounds.Said is null);
            audioSource1?.Play(word);
        }
    }

    private void Solve(Carried cell)
    {
        isSolved = true;
        correctParticle?.Play();
        Stop(asking);
        asking = Run(Say(made, numbers[Answer]));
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
        yield return Run(Fill(tanks[^1]));
        yield return Speech.Silence(3);
        OperatorSpot.Picture = SecondNumberSpot.Picture = null;
        for (var number = 3; number > 0; number--)
        {
            audioSource1?.Play(numbers[number]);
            FirstNumSpot.Picture = Num[number];
            FirstNumSpot.Object.Hop(0.2f);
            rocket.PunchPlace(new Vector2(0.06f, 0.04f), 0.6f, 8);
            smoke?.Emit(5);
            yield return Wait.Seconds(0.8f);
        }
        FirstNumSpot.Picture = null;
        audioSource1?.Play(launch);
        GameSounds.Effects?.PlayOneShot(roar);
        flames?.Play();
        smoke?.Play();
        rocket.TurnTo(32, 1).Ease(Ease.InOutSine);
        yield return rocket.MoveBy(new Vector2(0.6f, 0.6f), 1).Ease(Ease.InQuad);
        rocket.MoveBy(new Vector2(18, 11.5f), 1.5f).Ease(Ease.InQuad);
        yield return Wait.Seconds(1.2f);
        for (var i = 0; i < used.Count && stars is not null; i++)
        {
            var figure = stars.Copy<SpriteRenderer>(null, new Vector2(-4.6f + i * 4.2f, i == 1 ? 2.6f : 1.4f));
            figure.Picture = constellations[used[i]];
            figure.Need<ComeIn>().delay = i * 0.3f;
        }
        winzumy.SayWhenQuiet(surprise);
    }
}
