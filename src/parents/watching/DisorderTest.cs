using System.Globalization;
using Velundra.Ui;

namespace Velundra.Parents.Watching;

/// <summary>
/// Plain observations, how often each was seen, and what one may do about them. Nothing here names a condition, and neither
/// the answers nor that somebody has asked ever leave this machine. Whoever stops midway goes on there next time.
/// </summary>
public sealed class DisorderTest : Component
{
    private const int FirstPage = 0, NothingYet = 1, Questions = 2, Result = 3;

    /// <summary>Under it the last score is kept.</summary>
    public string testTitle = "";
    public string[] questions = [];
    public Interpretation[] Interpretations = [];

    /// <summary>First page, nothing to show yet, questions, result.</summary>
    public SceneObject[] sections = [];
    public Label questionText = null!;
    public Label remainingtext = null!;
    public Slider progress = null!;
    public Button previousButton = null!;
    public VelundraRadioSelection radio = null!;

    public SceneObject startTestButton = null!;
    public SceneObject continueButton = null!;
    public SceneObject retryButton = null!;
    public SceneObject seeInterpretationsButton = null!;

    public Label InterpretationDescriptionText = null!;
    public Slider InterpretationBar = null!;
    public TabRow interpretationTabs = null!;
    public Label[] intrepretationTabTexts = [];

    /// <summary>An answer is marked from the start: a double tap must not give the next one as well.</summary>
    private const float ShortestLook = 0.25f;

    private int[] questionScores = [];
    private double shownAt;

    /// <summary>So many of them have an answer.</summary>
    private int answered;
    private int currentQuestionIndex;
    private int testScore;

    private string AnswersKey => testTitle + "_answers";

    public void StartTest()
    {
        (questionScores, answered, testScore) = (new int[questions.Length], 0, 0);
        Store.Delete(AnswersKey);
        Show(0);
    }

    /// <summary>Where the answers of the last time end.</summary>
    public void ContinueTest() => Show(answered);

    public void NexQuestion(VelundraRadioSelection answer)
    {
        if (Clock.Now - shownAt < ShortestLook)
        {
            return;
        }
        TakeAnswer(answer);
        answered = Math.Max(answered, currentQuestionIndex + 1);
        if (currentQuestionIndex + 1 < questions.Length)
        {
            KeepAnswers();
            Show(currentQuestionIndex + 1);
        }
        else
        {
            EndTestAndCalculateResult();
        }
    }

    /// <summary>What is marked here stays marked.</summary>
    public void PreviousQuestion()
    {
        TakeAnswer(radio);
        if (answered > 0)
        {
            KeepAnswers();
        }
        Show(Math.Max(0, currentQuestionIndex - 1));
    }

    public void EndTestAndCalculateResult()
    {
        testScore = questionScores.Sum();
        Store.Set(testTitle, testScore);
        Store.Delete(AnswersKey);
        answered = 0;
        ShowResult();
    }

    public void CalculateResultBasedOnPreviousTest()
    {
        if (!Store.Has(testTitle))
        {
            Log.Info("No Previous Test Has Been Found");
            NexSectionButton(NothingYet);
            return;
        }
        testScore = Store.Int(testTitle);
        ShowResult();
    }

    public void NexSectionButton(int index)
    {
        for (var i = 0; i < sections.Length; i++)
        {
            sections[i].ActiveSelf = i == index;
        }
    }

    public void ChangeInterpretationTab(int Index) => interpretationTabs.Choose(Index);

    protected override void OnEnable()
    {
        ReadAnswers();
        var (isTaken, isMidway) = (Store.Has(testTitle), answered > 0);
        continueButton.ActiveSelf = isMidway;
        startTestButton.ActiveSelf = !isMidway && !isTaken;
        retryButton.ActiveSelf = isMidway || isTaken;
        seeInterpretationsButton.ActiveSelf = isTaken;
        NexSectionButton(FirstPage);
    }

    /// <summary>What an edition with other questions has left says nothing.</summary>
    private void ReadAnswers()
    {
        var stored = Store.Text(AnswersKey).Split('|', StringSplitOptions.RemoveEmptyEntries);
        var scores = stored.Select(text => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var score) ? score : -1).ToArray();
        answered = scores.Length < questions.Length && scores.All(score => score >= 0 && score < radio.RadioButtons.Length) ? scores.Length : 0;
        questionScores = new int[questions.Length];
        Array.Copy(scores, questionScores, answered);
    }

    private void TakeAnswer(VelundraRadioSelection answer) =>
        questionScores[currentQuestionIndex] = Math.Max(0, Array.FindIndex(answer.RadioButtons, option => option.Enabled));

    private void KeepAnswers() =>
        Store.Set(AnswersKey, string.Join('|', questionScores.Take(answered).Select(score => score.ToString(CultureInfo.InvariantCulture))));

    private void Show(int question)
    {
        (currentQuestionIndex, shownAt) = (question, Clock.Now);
        questionText.Text = questions[question];
        remainingtext.Text = $"سوال {question + 1} از {questions.Length}";
        progress.Value = (question + 1f) / questions.Length;
        previousButton.Interactable = question > 0;
        radio.SelectButton(questionScores[question]);
        NexSectionButton(Questions);
    }

    private void ShowResult()
    {
        // Of ranges that overlap the last one holds.
        if (Interpretations.LastOrDefault(range => testScore > range.minScore && testScore <= range.maxScore) is { } meaning)
        {
            InterpretationDescriptionText.Text = meaning.intrepretationDescription;
            var texts = new[] { meaning.intrepretationTab1, meaning.intrepretationTab2, meaning.intrepretationTab3 };
            foreach (var (label, text) in intrepretationTabTexts.Zip(texts))
            {
                label.Text = ChildProfile.SpeakOf(text);
            }
            this.Change(0, meaning.InterpretationBarFillAmount, 0.6f, value => InterpretationBar.Value = value).Ease(Ease.OutCubic);
        }
        NexSectionButton(Result);
        ChangeInterpretationTab(0);
    }
}
