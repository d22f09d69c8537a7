using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>
/// The ride: questions come while Zumi rides. A right answer makes him faster, a wrong one slower, and none stops him. After the
/// last one the finish line comes down the road, whatever was answered.
/// </summary>
public sealed class BikeRaceGameManager : Component
{
    /// <summary>From a right answer until the question goes, and from a wrong one's going until the next comes.</summary>
    private const float AfterRight = 0.5f, AfterWrong = 0.35f;

    /// <summary>The last stretch belongs to the line, also to the slowest.</summary>
    private const float LeastToTheLine = 0.25f;

    /// <summary>So fast rolls whoever is pushed: right answers are still the quicker way.</summary>
    private const float Pushed = 0.45f;

    /// <summary>Even the slowest has reached the line by then.</summary>
    private const float LongestWay = 30;

    /// <summary>Where a clip's length is unknown.</summary>
    private const float UsualClip = 1.2f;

    public ChunkTrackScroller trackScroller = null!;
    public SceneObject? cyclistTransform;
    public Animator? cyclistAnimator;

    /// <summary>The one in the water, who does the same.</summary>
    public Animator? mirroredAnimator;
    public string rideTriggerName = "Ride";
    public string correctTriggerName = "Correct";
    public string finishTriggerName = "Finish";
    public string drinkClipName = "Bik_Dirink";

    /// <summary>Dust, wind and drops, as long as he rides.</summary>
    public ParticleSystem? pa1, pa2, pa3, pa4;

    public float speedChangeDuration = 0.4f;
    public float wrongSpeedDecreaseStep = 0.25f;
    public float correctSpeedIncreaseStep = 0.3f;
    public float minSpeedMultiplier = 0.2f;
    public float maxSpeedMultiplier = 2.5f;

    public float firstQuestionDelay = 0.6f;
    public float wrongAnswerDelay = 1.5f;
    public float postDrinkExtraDelay = 0.4f;

    public QuestionBar questionBar = null!;
    public StartCount countdownText = null!;
    public BikeRaceEffects effects = null!;
    public BikeRaceQuizManager quizManager = null!;
    public List<QuestionData> questions = [];

    /// <summary>Sets how many questions there are.</summary>
    public int playerAge = 5;
    public int baseMaxRounds = 5;
    public int baseMinRounds = 4;
    public int absoluteMaxRounds = 9;

    /// <summary>Units that he rolls on behind the line, and seconds until he stands.</summary>
    public float finishRunForwardDistance = 2.5f;
    public float stopDuration = 1.2f;
    public ParticleSystem? p_win;

    /// <summary>Sings a little higher the faster he rides.</summary>
    public AudioSource? music;

    private Tween? animatorSpeedTween;
    private float currentSpeedMultiplier = 1;
    private bool isGameEnded;
    private bool hasFinished;

    /// <summary>He has set off.</summary>
    public event Action? Started;

    /// <summary>An answer was right or wrong.</summary>
    public event Action<bool>? Answered;

    /// <summary>A drink has come into the basket.</summary>
    public event Action<Picture?>? Won;

    /// <summary>No more questions: the line is coming.</summary>
    public event Action? Ended;

    public RaceRounds Rounds { get; private set; } = null!;

    public float SpeedMultiplier => currentSpeedMultiplier;

    /// <summary>The game's own end, between the finish line and what comes next.</summary>
    [NotInScene]
    public Func<IEnumerator<Wait>>? Finale { get; set; }

    private IEnumerable<ParticleSystem> Motion => new[] { pa1, pa2, pa3, pa4 }.OfType<ParticleSystem>();

    public void HandleAnswer(int selectedValue, bool isCorrect)
    {
        if (isGameEnded)
        {
            return;
        }
        Rounds.Answer(isCorrect);
        if (isCorrect)
        {
            effects.StopWrongParticles();
            ChangeSpeed(correctSpeedIncreaseStep);
            effects.PlayCorrectSingleEffect();
            Run(Reward());
        }
        else
        {
            ChangeSpeed(-wrongSpeedDecreaseStep);
            effects.PlayWrongSingleEffect();
            effects.PlayWrongParticles();
            Run(GoOn());
        }
        Answered?.Invoke(isCorrect);
    }

    public void HandleFinishPassed() => Run(Finish());

    /// <summary>Who crawls to the line can be pushed: for a moment he rolls faster.</summary>
    public void Push()
    {
        if (isGameEnded && !hasFinished && currentSpeedMultiplier < Pushed)
        {
            HandTutorial.Here?.Succeed();
            trackScroller.SetSpeedSmooth(trackScroller.baseSpeed * Pushed, 0.15f, Ease.OutQuad);
            CancelCalls(SlowDown);
            CallLater(SlowDown, 0.5f);
        }
    }

    protected override void OnStart()
    {
        quizManager.OnAnswered += HandleAnswer;
        trackScroller.OnFinishPassed += HandleFinishPassed;
        Rounds = new RaceRounds(playerAge, baseMaxRounds, baseMinRounds, absoluteMaxRounds);
        Run(PlayIntroSequence());
    }

    protected override void OnDestroy()
    {
        quizManager.OnAnswered -= HandleAnswer;
        trackScroller.OnFinishPassed -= HandleFinishPassed;
    }

    private IEnumerator<Wait> PlayIntroSequence()
    {
        // The board comes with what stands on it.
        yield return countdownText.Quiet();
        yield return questionBar.ShowQuestionUI();
        yield return Run(countdownText.CountDown());
        yield return Run(Ride());
    }

    private IEnumerator<Wait> Ride()
    {
        trackScroller.StartScrolling();
        currentSpeedMultiplier = 1;
        ApplySpeedChanges(1);
        Fire(rideTriggerName);
        foreach (var particles in Motion)
        {
            particles.Play();
        }
        Started?.Invoke();
        yield return Wait.RealSeconds(firstQuestionDelay);
        if (!isGameEnded)
        {
            quizManager.StartQuiz(GetShuffledQuestions());
        }
    }

    private void ChangeSpeed(float by)
    {
        currentSpeedMultiplier = Math.Clamp(currentSpeedMultiplier + by, minSpeedMultiplier, maxSpeedMultiplier);
        ApplySpeedChanges(currentSpeedMultiplier);
    }

    private void ApplySpeedChanges(float multiplier)
    {
        trackScroller.SetSpeedSmooth(trackScroller.baseSpeed * multiplier, speedChangeDuration, Ease.OutQuad);
        animatorSpeedTween?.Stop();
        var from = cyclistAnimator?.Speed ?? 1;
        animatorSpeedTween = this.Change(from, multiplier, speedChangeDuration, SetAnimatorSpeed);
        music?.Pitch = 1 + (multiplier - 1) * 0.035f;
    }

    private void SetAnimatorSpeed(float speed)
    {
        cyclistAnimator?.Speed = speed;
        mirroredAnimator?.Speed = speed;
    }

    private void SlowDown()
    {
        if (!hasFinished)
        {
            ApplySpeedChanges(currentSpeedMultiplier);
        }
    }

    private void Fire(string trigger)
    {
        cyclistAnimator?.Trigger(trigger);
        mirroredAnimator?.Trigger(trigger);
    }

    /// <summary>A drink for a right answer: it flies into the basket, and he empties it.</summary>
    private IEnumerator<Wait> Reward()
    {
        yield return Wait.RealSeconds(AfterRight);
        if (isGameEnded)
        {
            yield break;
        }
        var drink = quizManager.Drink ?? Deck.Draw("BikeRace.drinks", quizManager.drinks);
        questionBar.HideQuestionUI();
        yield return Run(effects.PlayCorrectFlyRewardEffect(drink));
        Won?.Invoke(drink);
        if (isGameEnded)
        {
            yield break;
        }
        SetAnimatorSpeed(1);
        Fire(correctTriggerName);
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.RealSeconds(GetClipLength(drinkClipName) + postDrinkExtraDelay);
        SetAnimatorSpeed(currentSpeedMultiplier);
        CompleteCurrentRound();
    }

    private IEnumerator<Wait> GoOn()
    {
        yield return Wait.RealSeconds(wrongAnswerDelay);
        if (isGameEnded)
        {
            yield break;
        }
        questionBar.HideQuestionUI();
        yield return Wait.RealSeconds(AfterWrong);
        CompleteCurrentRound();
    }

    private void CompleteCurrentRound()
    {
        if (isGameEnded)
        {
            return;
        }
        if (Rounds.IsOver)
        {
            EndGame();
        }
        else
        {
            questionBar.ShowQuestionUI();
            quizManager.NextQuestion();
        }
    }

    private void EndGame()
    {
        isGameEnded = true;
        foreach (var particles in Motion)
        {
            particles.Stop();
        }
        effects.StopWrongParticles();
        questionBar.HideQuestionUI();
        if (currentSpeedMultiplier < LeastToTheLine)
        {
            ChangeSpeed(LeastToTheLine - currentSpeedMultiplier);
        }
        trackScroller.AttachFinishLineToNextChunk(cyclistTransform?.Position.X ?? 0);
        Ended?.Invoke();
        // A road without a line would never end.
        CallLater(HandleFinishPassed, LongestWay);
    }

    private IEnumerator<Wait> Finish()
    {
        if (hasFinished)
        {
            yield break;
        }
        hasFinished = true;
        // Only now is it won: whoever left on the way hasn't ridden the race.
        Find.First<targetFrameRate>()?.GrantWinReward();
        RaceQuiz.KeepScore(Rounds);
        GameEnd.Begin();
        trackScroller.StopScrolling(stopDuration);
        cyclistTransform?.MoveBy(new Vector2(finishRunForwardDistance, 0), stopDuration).Ease(Ease.OutQuad);
        if (cyclistAnimator is not null)
        {
            animatorSpeedTween?.Stop();
            SetAnimatorSpeed(1);
            Fire(finishTriggerName);
            yield return Wait.Frame;
            yield return Wait.Frame;
            yield return Wait.RealSeconds(GetClipLength(finishTriggerName));
        }
        effects.PlayFinishParticles();
        p_win?.Play();
        if (Finale is not null)
        {
            yield return Run(Finale());
        }
        GameEnd.ShowWhatIsNext();
    }

    /// <summary>Of the clip that the rider has just begun.</summary>
    private float GetClipLength(string clip) => cyclistAnimator?.State is { Length: > 0 } state && state.Name == clip ? state.Length : UsualClip;

    private List<QuestionData> GetShuffledQuestions()
    {
        List<QuestionData> shuffled = [.. questions];
        shuffled.Shuffle();
        return shuffled;
    }
}
