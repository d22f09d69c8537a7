using System.Globalization;
using Velundra.Ui;

namespace Velundra.Parents.Emotions;

/// <summary>
/// 31 situations: how does the child feel, and what does it do? Three pictures answer each, and all of them are good. At the end
/// four bars tell what was seen often, and the shortest one what the family may practise. The answers stay on this machine;
/// whoever stops midway goes on there next time.
/// </summary>
public sealed class EQTest : Component
{
    internal const string Completed = "GameCompletedTest";
    private const string Answers = "EQTest_answers";

    /// <summary>Which list of questions the answers belong to.</summary>
    private const string List = "EQTest_questions";

    internal const string Worst = "WorstResult";

    /// <summary>Without it the app asks its own questions.</summary>
    public string URL = Settings.Text("parents.questions");

    /// <summary>The number of the question.</summary>
    public Label id = null!;
    public Label question = null!;
    public Slider progress = null!;
    public Button[] ans = [];
    public ImageView[] pictures = [];
    public VelundraRadioSelection chosen = null!;
    public Button back = null!;
    public Button next = null!;
    public Label nextText = null!;

    /// <summary>Says how to answer, and who stands there when all is answered.</summary>
    public SceneObject hint = null!;
    public SceneObject end = null!;

    /// <summary>Shown when the questions don't come.</summary>
    public SceneObject nothing = null!;

    public Slider[] sliders = [];
    public PageEQ pages = null!;

    private Situation[] questions = [];

    /// <summary>The answer to each question from 0 to 2; -1 while there is none.</summary>
    private readonly int[] answer = new int[Situation.Most];
    private int num;

    /// <summary>Some questions have an answer, others don't.</summary>
    public static bool IsMidway => Store.Int(Completed) != 1 && Store.Has(Answers);

    private int End => questions.Length;

    /// <summary>The result if there is one, else the questions.</summary>
    public void ShowQuiz()
    {
        if (Store.Int(Completed) == 1)
        {
            pages.ActivePage(PageEQ.Result);
            LoadSenarioTest();
        }
        else
        {
            pages.ActivePage(PageEQ.Questions);
            Run(GetData());
        }
    }

    public IEnumerator<Wait> GetData()
    {
        Clear();
        return Situation.Load(URL, this, Begin, Store.Has(Answers) ? Store.Text(List, "earlier") : "");
    }

    public void Button1() => Choose(0);

    public void Button2() => Choose(1);

    public void Button3() => Choose(2);

    public void Next()
    {
        if (num < End)
        {
            num++;
            Check();
        }
        else if (End > 0)
        {
            Finish();
        }
    }

    public void Back()
    {
        num = Math.Max(0, num - 1);
        Check();
    }

    public void Finish()
    {
        // The scales have different sizes, so their shares are compared. Of equal ones the first stays.
        var least = Scale.Keep(questions, answer).MinBy(one => one.Percent).Scale;
        Store.Set(Worst, least.Code);
        Store.Set(Completed, 1);
        Store.Delete(Answers);
        DesignEvents.Send("Completed_EQTest");
        pages.ActivePage(PageEQ.Result);
        LoadSenarioTest();
    }

    /// <summary>The result as it is stored.</summary>
    public void LoadSenarioTest()
    {
        for (var i = 0; i < Scale.All.Count; i++)
        {
            var (length, slider) = (Scale.All[i].Look(), sliders[i]);
            this.Change(0, length, 0.6f, value => slider.Value = value).Ease(Ease.OutCubic);
        }
        pages.Page4Film();
    }

    /// <summary>Forgets the result and all answers.</summary>
    public void RetryTest()
    {
        Scale.Forget();
        Store.Delete(Worst);
        Store.Delete(Answers);
    }

    private void Choose(int k)
    {
        if (num >= End)
        {
            return;
        }
        answer[num] = k;
        chosen.SelectButton(k);
        next.Interactable = true;
        Store.Set(Answers, string.Join('|', answer.TakeWhile(one => one >= 0).Select(one => one.ToString(CultureInfo.InvariantCulture))));
    }

    /// <summary>With the first question that has no answer.</summary>
    private void Begin(Situation[] list)
    {
        questions = list;
        nothing.ActiveSelf = list.Length == 0;
        if (list.Length == 0)
        {
            question.Text = "";
            return;
        }
        Array.Fill(answer, -1);
        num = 0;
        var trace = Situation.Trace(list);
        if (Store.Text(List, trace) != trace)
        {
            // The makers have written other questions since.
            Store.Delete(Answers);
        }
        Store.Set(List, trace);
        foreach (var piece in Store.Text(Answers).Split('|').Take(End))
        {
            if (!int.TryParse(piece, NumberStyles.None, CultureInfo.InvariantCulture, out var k) || k > 2)
            {
                break;
            }
            answer[num++] = k;
        }
        Check();
    }

    private void Check()
    {
        var isEnd = num >= End;
        question.Text = isEnd ? "پایان آزمون \n\nدر صورت اتمام روی گزینه اتمام آزمون کلیک کنید" : questions[num].Text;
        id.Text = isEnd ? "" : $"سوال {num + 1} از {End}";
        progress.Value = Math.Min(1, (num + 1f) / End);
        nextText.Text = isEnd ? "اتمام آزمون" : "بعدی";
        back.Interactable = num > 0;
        next.Interactable = isEnd || answer[num] >= 0;
        chosen.SelectButton(isEnd ? -1 : answer[num]);
        (hint.ActiveSelf, end.ActiveSelf) = (!isEnd, isEnd);
        for (var k = 0; k < ans.Length; k++)
        {
            ans[k].Object.ActiveSelf = !isEnd;
            pictures[k].Picture = isEnd ? null : questions[num].PictureOf(k);
        }
    }

    /// <summary>While the questions are on their way.</summary>
    private void Clear()
    {
        nothing.ActiveSelf = false;
        (question.Text, id.Text, progress.Value) = ("پرسش‌ها در راه است…", "", 0);
        hint.ActiveSelf = false;
        (back.Interactable, next.Interactable) = (false, false);
        foreach (var one in ans)
        {
            one.Object.ActiveSelf = false;
        }
    }
}
