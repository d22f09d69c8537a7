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
    private const int Most = 31;
    private const int Credited = 3;
    private const string Completed = "GameCompletedTest";
    private const string Answers = "EQTest_answers";

    internal const string Worst = "WorstResult";

    /// <summary>In the order of the flags and of the bars. A scale's code names the pages of advice about it.</summary>
    private static readonly (string Key, int Divisor, int Code)[] Scales =
        [("SelfManage", 12, 1), ("SocialManage", 9, 3), ("SelfAware", 9, 0), ("SocialAware", 15, 2)];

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

    /// <summary>Shown when the questions don't come.</summary>
    public SceneObject nothing = null!;

    public Slider[] sliders = [];
    public Label[] percents = [];
    public PageEQ pages = null!;

    private Situation[] questions = [];

    /// <summary>The answer to each question from 0 to 2; -1 while there is none.</summary>
    private readonly int[] answer = new int[Most];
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
        var text = Content.Text("emotions/questions") ?? "";
        nothing.ActiveSelf = false;
        if (URL.Length > 0)
        {
            Clear();
            var call = Web.Get(URL, owner: this);
            yield return Wait.On(call);
            text = call.Text;
            if (!call.Ok)
            {
                Log.Error($"The questions did not come: {call.Error}");
            }
        }
        questions = Situation.Read(text, Most);
        nothing.ActiveSelf = questions.Length == 0;
        if (questions.Length > 0)
        {
            GoOn();
            Check();
        }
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

    /// <summary>Only the answer with three points counts, and then for all scales of its question.</summary>
    public void Finish()
    {
        var least = int.MaxValue;
        for (var scale = 0; scale < Scales.Length; scale++)
        {
            var (key, divisor, code) = Scales[scale];
            var sum = questions.Select((one, i) => answer[i] >= 0 && one.Scores[answer[i]] == Credited ? one.Flags[scale] : 0).Sum();
            var percent = sum * 100 / divisor;
            Store.Set(key, (float)percent);
            // The scales have different sizes: only their shares can be compared. Of equal ones the first stays.
            if (percent < least)
            {
                least = percent;
                Store.Set(Worst, code);
            }
        }
        Store.Set(Completed, 1);
        Store.Delete(Answers);
        DesignEvents.Send("Completed_EQTest");
        pages.ActivePage(PageEQ.Result);
        LoadSenarioTest();
    }

    /// <summary>The result as it is stored.</summary>
    public void LoadSenarioTest()
    {
        for (var i = 0; i < Scales.Length; i++)
        {
            var (percent, slider) = (Store.Number(Scales[i].Key), sliders[i]);
            percents[i].Text = percent.ToString("0", CultureInfo.InvariantCulture) + "%";
            this.Change(0, percent / 100, 0.6f, value => slider.Value = value).Ease(Ease.OutCubic);
        }
        pages.Page4Film();
    }

    /// <summary>Forgets the result and all answers.</summary>
    public void RetryTest()
    {
        Store.Set(Completed, 0);
        foreach (var key in Scales.Select(scale => scale.Key).Append(Worst).Append(Answers))
        {
            Store.Delete(key);
        }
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

    /// <summary>To the first question without an answer.</summary>
    private void GoOn()
    {
        Array.Fill(answer, -1);
        num = 0;
        foreach (var piece in Store.Text(Answers).Split('|').Take(End))
        {
            if (!int.TryParse(piece, NumberStyles.None, CultureInfo.InvariantCulture, out var k) || k > 2)
            {
                break;
            }
            answer[num++] = k;
        }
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
        for (var k = 0; k < ans.Length; k++)
        {
            ans[k].Object.ActiveSelf = !isEnd;
            pictures[k].Picture = isEnd ? null : questions[num].PictureOf(k);
        }
    }

    /// <summary>While the questions are on their way.</summary>
    private void Clear()
    {
        (question.Text, id.Text, progress.Value) = ("", "", 0);
        (back.Interactable, next.Interactable) = (false, false);
        foreach (var one in ans)
        {
            one.Object.ActiveSelf = false;
        }
    }
}
