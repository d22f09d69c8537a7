using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>
/// The child chooses a swimmer; each answer is a stroke. After the last one the finish comes into view, and whoever leads cuts
/// the rope. The star comes whoever that is.
/// </summary>
public sealed partial class SwimRaceGameManager : Component
{
    private const int Swimmers = 3;

    /// <summary>From an answer to the next question.</summary>
    private const float AfterAnswer = 0.8f;

    public SwimTrackScroller? trackScroller;
    public SwimCharacterController? characterController;
    public SceneObject? cameraTransform;

    /// <summary>One button for each swimmer, in their order; and the arrows over them.</summary>
    public List<Button> choices = [];
    public List<SceneObject> characterArrows = [];
    public QuestionBar? questionBar;
    public StartCount? countdownText;
    public CharacterOutfitSwapper? characterOutfitSwapper;

    /// <summary>Sets how many questions there are.</summary>
    public int playerAge = 5;
    public int baseMaxRounds = 5;
    public int baseMinRounds = 4;
    public int absoluteMaxRounds = 9;

    public string clickAnimationName = "Click";
    public float clickReactionDuration = 0.5f;
    public Color unselectedColor = new(0.7019608f, 0.7019608f, 0.7019608f);
    public float colorFadeDuration = 0.2f;

    /// <summary>First one sees the vault, then the water.</summary>
    public float cameraStartHeight = 2;
    public float cameraMoveDuration = 0.8f;

    public float choiceStagger = 0.12f;
    public float choiceAppearDuration = 0.45f;
    public float firstQuestionDelay = 0.8f;

    /// <summary>So much longer after a wrong answer: the stars count themselves, and somebody funny comes by.</summary>
    public float wrongAnswerDelay;

    public SwimRaceQuizManager? quizManager;
    public List<QuestionData> questions = [];

    private Vector2 cameraPlayPosition;
    private readonly List<Vector2> choiceSizes = [];
    private bool canSelect;
    private bool hasEnded;

    /// <summary>Which swimmer the child has taken.</summary>
    public event Action<int>? Chosen;

    public event Action? Started;

    public event Action<bool>? Answered;

    [NotInScene]
    public int SelectedOptionIndex { get; private set; } = -1;

    public RaceRounds? Rounds { get; private set; }

    /// <summary>What the swimmer does instead of swimming when no answer was right.</summary>
    [NotInScene]
    public Func<IEnumerator<Wait>>? Dawdle { get; set; }

    protected override void OnStart()
    {
        characterOutfitSwapper?.ApplyOutfit(OutfitType.Sport);
        quizManager?.OnAnswered += HandleAnswer;
        if (trackScroller is null || cameraTransform is null || questionBar is null || countdownText is null || choices.Count != Swimmers)
        {
            Log.Error("SwimRaceGameManager: References are incomplete.");
            Enabled = false;
            return;
        }
        trackScroller.OnFinishLineReached += Win;
        cameraPlayPosition = cameraTransform.Position;
        cameraTransform.Position += new Vector2(0, cameraStartHeight);
        characterArrows.ForEach(arrow => arrow.ActiveSelf = false);
        Run(ShowChoices());
    }

    protected override void OnDestroy()
    {
        quizManager?.OnAnswered -= HandleAnswer;
        trackScroller?.OnFinishLineReached -= Win;
    }

    private IEnumerator<Wait> ShowChoices()
    {
        for (var i = 0; i < choices.Count; i++)
        {
            var (choice, index) = (choices[i], i);
            choiceSizes.Add(choice.Object.LocalScale);
            choice.Clicked += () => Choose(index);
            choice.Object.ScaleTo(choiceSizes[i], choiceAppearDuration).From(Vector2.Zero).After(choiceStagger * i).Ease(Ease.OutBack);
        }
        yield return Wait.Seconds(choiceStagger * (choices.Count - 1) + choiceAppearDuration);
        canSelect = true;
    }

    private void Choose(int index)
    {
        if (!canSelect)
        {
            return;
        }
        (canSelect, SelectedOptionIndex) = (false, index);
        for (var i = 0; i < characterArrows.Count; i++)
        {
            characterArrows[i].StopTweens();
            characterArrows[i].ActiveSelf = i == index;
        }
        characterArrows.ElementAtOrDefault(index)?.ScaleTo(5, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        foreach (var other in choices.Where(choice => choice != choices[index]))
        {
            foreach (var image in other.Object.GetBelow<ImageView>(inactive: true))
            {
                image.TintTo(unselectedColor, colorFadeDuration);
            }
        }
        if (choices[index].Get<Animator>() is { } animator && animator.HasState(clickAnimationName))
        {
            animator.Play(clickAnimationName, 0);
        }
        Chosen?.Invoke(index);
        Run(Begin(index));
    }

    private IEnumerator<Wait> Begin(int index)
    {
        yield return Wait.Seconds(clickReactionDuration);
        characterController?.SelectCharacter(index);
        choices.ForEach(choice => choice.Object.ScaleTo(0, 0.25f).Ease(Ease.InQuad).Then(() => choice.Object.ActiveSelf = false));
        yield return Wait.Seconds(0.25f);
        questionBar!.ShowQuestionUI();
        yield return cameraTransform!.MoveTo(cameraPlayPosition, cameraMoveDuration).Ease(Ease.InOutSine);
        yield return Run(countdownText!.CountDown());
        foreach (var arrow in characterArrows.Where(arrow => arrow.ActiveSelf))
        {
            arrow.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => arrow.ActiveSelf = false);
        }
        trackScroller!.StartScrolling();
        characterController?.StartRace();
        Rounds = new RaceRounds(playerAge, baseMaxRounds, baseMinRounds, absoluteMaxRounds);
        Started?.Invoke();
        yield return Wait.RealSeconds(firstQuestionDelay);
        if (!hasEnded)
        {
            List<QuestionData> shuffled = [.. questions];
            shuffled.Shuffle();
            quizManager?.StartQuiz(shuffled);
        }
    }

    private void HandleAnswer(int value, bool isCorrect)
    {
        if (hasEnded || Rounds is null)
        {
            return;
        }
        Rounds.Answer(isCorrect);
        characterController?.UpdateRaceProgress(isCorrect);
        Answered?.Invoke(isCorrect);
        Run(GoOn(isCorrect));
    }

    private IEnumerator<Wait> GoOn(bool isCorrect)
    {
        yield return Wait.RealSeconds(isCorrect ? AfterAnswer : AfterAnswer + wrongAnswerDelay);
        if (hasEnded)
        {
            yield break;
        }
        if (Rounds!.IsOver)
        {
            if (Rounds.Right == 0 && Dawdle is not null)
            {
                yield return Run(Dawdle());
            }
            End();
        }
        else
        {
            quizManager!.NextQuestion();
        }
    }
}
