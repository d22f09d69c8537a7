namespace Velundra.Parents.Emotions.Older;

/// <summary>
/// The questions on feelings as a page of their own: an answer leads on at once, and at the end stands what helps with each scale
/// that was seen least. It shares the questions and the result with <see cref="EQTest"/>.
/// </summary>
public sealed class ServerController : Component
{
    private const string Flight = "CutScene";

    public string URL = Settings.Text("parents.questions");
    public string sceneToLoadKey = ReturnProtocol.SavedScene;
    public AudioSource? voice;
    public SoundClip? playWelcomVelundra;

    /// <summary>The questions, and their result.</summary>
    public SceneObject UI1 = null!;
    public SceneObject UI2 = null!;
    public SceneObject EndTestPanel = null!;
    public SceneObject interpretation = null!;
    public SceneObject noInternetPanel = null!;
    public SceneObject LodinPanel = null!;
    public SceneObject PaneltestHosh = null!;

    public Label question = null!;
    public Label number = null!;
    public Slider progress = null!;
    public Button[] ans = [];
    public ImageView[] pictures = [];
    public Button back = null!;
    public Button finish = null!;

    /// <summary>Says how to answer, and who stands there when all is answered.</summary>
    public SceneObject hint = null!;
    public SceneObject end = null!;

    /// <summary>Self-management, social management, self-awareness, social awareness, here and in all that follows.</summary>
    public Label[] results = [];
    public ImageView[] sliders = [];
    public SceneObject[] infos = [];
    public Label[] infoTexts = [];
    public OffersPlay[] movies = [];

    private readonly int[] answers = new int[Situation.Most];
    private Situation[] questions = [];
    private int index;

    public void StartTest()
    {
        noInternetPanel.ActiveSelf = URL.Length > 0 && !Web.IsConnected;
        if (noInternetPanel.ActiveSelf)
        {
            return;
        }
        if (Store.Int(EQTest.Completed) == 1)
        {
            LoadSenarioTest();
            return;
        }
        (UI1.ActiveSelf, UI2.ActiveSelf) = (true, false);
        if (questions.Length == 0)
        {
            LodinPanel.ActiveSelf = true;
            Run(Situation.Load(URL, this, Begin));
        }
        else
        {
            Show();
        }
    }

    /// <summary>An answer from 0 to 2.</summary>
    public void Choose(int answer)
    {
        if (index < questions.Length)
        {
            answers[index++] = answer;
            Show();
        }
    }

    public void Back()
    {
        index = Math.Max(0, index - 1);
        Show();
    }

    public void Finish()
    {
        Scale.Keep(questions, answers);
        Store.Set(EQTest.Completed, 1);
        EndTestPanel.ActiveSelf = true;
        LoadSenarioTest();
    }

    /// <summary>The result as it is stored.</summary>
    public void LoadSenarioTest()
    {
        (UI1.ActiveSelf, UI2.ActiveSelf, LodinPanel.ActiveSelf) = (false, true, false);
        for (var i = 0; i < Scale.All.Count; i++)
        {
            results[i].Text = Scale.All[i].OlderName.TrimEnd(' ', ':');
            sliders[i].FillAmount = Scale.All[i].Look();
        }
        Suggestion();
    }

    public void startInterpretation()
    {
        interpretation.ActiveSelf = true;
        LoadSenarioTest();
    }

    public void RetryTest()
    {
        Scale.Forget();
        (EndTestPanel.ActiveSelf, interpretation.ActiveSelf) = (false, false);
        ResetTest();
        StartTest();
    }

    public void ResetTest() => (questions, index) = ([], 0);

    public void load() => LoadinManagerParentC.LeadTo("Map");

    public void save() => PaneltestHosh.ActiveSelf = false;

    protected override void OnStart()
    {
        if (Store.Int(EQTest.Completed) == 1)
        {
            save();
            startInterpretation();
        }
        if (Store.Text(sceneToLoadKey) == Flight)
        {
            voice?.Play(playWelcomVelundra);
            Store.Delete(sceneToLoadKey);
        }
    }

    private void Begin(Situation[] list)
    {
        (questions, index) = (list, 0);
        LodinPanel.ActiveSelf = false;
        noInternetPanel.ActiveSelf = list.Length == 0;
        UI1.ActiveSelf = list.Length > 0;
        if (list.Length > 0)
        {
            Show();
        }
    }

    private void Show()
    {
        var isEnd = index >= questions.Length;
        question.Text = isEnd ? "پایان آزمون \n\nدر صورت اتمام روی گزینه اتمام آزمون کلیک کنید" : questions[index].Text;
        number.Text = isEnd ? "" : $"سوال {index + 1} از {questions.Length}";
        progress.Value = Math.Min(1, (index + 1f) / questions.Length);
        (back.Interactable, finish.Interactable) = (index > 0, isEnd);
        (hint.ActiveSelf, end.ActiveSelf) = (!isEnd, isEnd);
        for (var k = 0; k < ans.Length; k++)
        {
            ans[k].Object.ActiveSelf = !isEnd;
            pictures[k].Picture = isEnd ? null : questions[index].PictureOf(k);
        }
    }

    /// <summary>All that share the last place.</summary>
    private void Suggestion()
    {
        var least = Scale.All.Min(scale => Store.Number(scale.Key));
        for (var i = 0; i < Scale.All.Count; i++)
        {
            var scale = Scale.All[i];
            infos[i].ActiveSelf = Store.Number(scale.Key) <= least;
            infoTexts[i].Text = $"{scale.Name}: {scale.AtMoment}";
            movies[i].Offer(scale.Film);
        }
    }
}
