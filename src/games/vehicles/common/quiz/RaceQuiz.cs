namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// The questions of a race, one at a time: it shows them, offers answers, and judges the first tap. What follows from that, the
/// race decides. The hint hand learns each next move: a star to count, then the right answer.
/// </summary>
public abstract class RaceQuiz : Component, IKeepsScore
{
    /// <summary>Told later than so after a mistake, it would run into the next question.</summary>
    private const float TimeToTell = 3.5f;

    /// <summary>Where the answers stand.</summary>
    public SceneObject answersContainer = null!;
    public AnswerButton answerButtonPrefab = null!;

    /// <summary>Answers to a number that brings no others along.</summary>
    public int choiceCount = 3;

    /// <summary>Asks to count, then for the number; the third says both again.</summary>
    public SoundClip? count;
    public SoundClip? number;
    public SoundClip? countAgain;

    private readonly List<AnswerButton> spawnedButtons = [];
    private IReadOnlyList<QuestionData> currentQuestions = [];
    private int questionIndex = -1;
    private bool acceptingAnswers;

    /// <summary>What was chosen, and whether it was right: once for each question.</summary>
    public event Action<int, bool>? OnAnswered;

    /// <summary>Null before the first one.</summary>
    public QuestionData? Question => questionIndex >= 0 && questionIndex < currentQuestions.Count ? currentQuestions[questionIndex] : null;

    /// <summary>The stars count themselves after a wrong answer. What else there is to say about it comes after that.</summary>
    public Routine? Counting { get; private set; }

    /// <summary>Of the present question, from left to right.</summary>
    public IReadOnlyList<AnswerButton> Answers => spawnedButtons;

    protected abstract StarQuestionView? Stars { get; }

    /// <summary>Of all that was asked, how much was right.</summary>
    public static void KeepScore(RaceRounds rounds) =>
        SkillRecords.KeepScore(100f * rounds.Right / Math.Max(1, rounds.Answered));

    /// <summary>
    /// What comes of a mistake. Nothing else happens until the next question: whoever answered before the last one was said hears it, too.
    /// </summary>
    public static void TellMistake(AudioSource speaker, SoundClip? line)
    {
        var latest = Clock.Now + TimeToTell;
        speaker.SayWhenQuiet(line, () => Clock.Now > latest, isHelp: true);
    }

    public void StartQuiz(IReadOnlyList<QuestionData> questions)
    {
        (currentQuestions, questionIndex) = (questions, -1);
        NextQuestion();
    }

    /// <summary>After the last one the first comes again.</summary>
    public void NextQuestion()
    {
        ClearAnswerButtons();
        if (currentQuestions.Count == 0)
        {
            Log.Warn($"{GetType().Name}: No questions provided.");
            return;
        }
        questionIndex = (questionIndex + 1) % currentQuestions.Count;
        acceptingAnswers = true;
        Show(Question!);
        PointHint();
        Ask();
    }

    /// <summary>What the child is to do now, as it stands: said again to whoever waits.</summary>
    public virtual SoundClip? Task() => !acceptingAnswers ? null : Stars?.Next is null ? number : countAgain;

    protected override void OnStart()
    {
        Find.First<Reminder>()?.Task = Task;
        if (Stars is { } stars)
        {
            stars.Wiped += PointHint;
            stars.Counted += CountOn;
        }
    }

    /// <summary>Shows the question and its answers.</summary>
    protected abstract void Show(QuestionData question);

    protected virtual void Ask() => GameSounds.Narrator.SayWhenQuiet(count, () => !acceptingAnswers || Stars?.Next is null);

    /// <summary>The right one beside a wrong pick.</summary>
    protected virtual void ShowRight(AnswerButton right) => right.ShowCorrectFeedback();

    protected void SpawnNumberButtons(QuestionData question)
    {
        foreach (var value in BuildNumberChoices(question))
        {
            Spawn().Setup(value, HandleAnswer);
        }
    }

    protected AnswerButton Spawn()
    {
        var made = answerButtonPrefab.Object.Copy<AnswerButton>(answersContainer);
        spawnedButtons.Add(made);
        return made;
    }

    private List<int> BuildNumberChoices(QuestionData question)
    {
        List<int> values = question.customChoices.Count > 0
            ? [.. question.customChoices]
            : [.. Enumerable.Range(Math.Max(question.correctAnswer - 1, 1), choiceCount)];
        values.Shuffle();
        return values;
    }

    /// <summary>Only the first tap counts.</summary>
    protected void HandleAnswer(int selectedValue)
    {
        if (!acceptingAnswers || Question is not { } question)
        {
            return;
        }
        acceptingAnswers = false;
        spawnedButtons.ForEach(button => button.SetLocked());
        var right = spawnedButtons.FindLast(button => button.Value == question.correctAnswer);
        var chosen = spawnedButtons.FindLast(button => button.Value == selectedValue);
        var isCorrect = selectedValue == question.correctAnswer;
        if (isCorrect)
        {
            chosen?.ShowCorrectFeedback();
        }
        else
        {
            chosen?.ShowWrongFeedback();
            if (right is not null)
            {
                ShowRight(right);
            }
            if (Stars is { } stars)
            {
                Counting = Run(stars.CountAloud());
            }
        }
        HandTutorial.Here?.PauseTutorial();
        OnAnswered?.Invoke(selectedValue, isCorrect);
    }

    private void CountOn()
    {
        PointHint();
        if (acceptingAnswers && Stars?.Next is null)
        {
            GameSounds.Narrator.SayWhenQuiet(number, () => !acceptingAnswers || Stars?.Next is not null);
        }
    }

    private void PointHint()
    {
        if (!acceptingAnswers || HandTutorial.Here is not { } hand)
        {
            return;
        }
        var next = Stars?.Next?.Object ?? spawnedButtons.FindLast(button => button.Value == Question!.correctAnswer)?.Object;
        if (next is not null)
        {
            hand.ResetValues();
            hand.GetObject(next, null);
        }
    }

    private void ClearAnswerButtons()
    {
        for (var i = spawnedButtons.Count - 1; i >= 0; i--)
        {
            spawnedButtons[i].Object.Destroy();
        }
        spawnedButtons.Clear();
    }
}
