namespace Velundra.Parents.Emotions;

/// <summary>The four pages of the questions on feelings: what they are, how to answer, the questions, and what follows from them.</summary>
public sealed class PageEQ : Component
{
    internal const int Questions = 2, Result = 3;

    public SceneObject[] page = [];
    public SceneObject takeQuiz = null!;
    public SceneObject goOn = null!;
    public SceneObject quizagain = null!;
    public SceneObject commentary = null!;

    /// <summary>Film, game and what to do at the very moment.</summary>
    public TabRow tabs = null!;

    /// <summary>What is practised.</summary>
    public Label practise = null!;
    public Label pg4Film = null!;
    public Label pg4Suggestion = null!;
    public Label pg4Solution = null!;

    /// <summary>Advice by the code of the shortest bar.</summary>
    public string[] scales = [];
    public string[] pg4FilmTxt = [];
    public string[] pg4SuggestionTxt = [];
    public string[] pg4SolutionTxt = [];

    /// <summary>Where there is no game for it, the text stands alone.</summary>
    public string[] films = [];
    public string[] games = [];
    public OffersPlay film = null!;
    public OffersPlay game = null!;

    public void ActivePage(int index)
    {
        for (var i = 0; i < page.Length; i++)
        {
            page[i].ActiveSelf = i == index;
        }
        if (index == 0)
        {
            ShowButtons();
        }
    }

    public void Page4Film() => ShowAdvice(0);

    public void Page4Suggestion() => ShowAdvice(1);

    public void Page4Solution() => ShowAdvice(2);

    protected override void OnStart() => ActivePage(0);

    private void ShowButtons()
    {
        var hasResult = Store.Has(EQTest.Worst);
        goOn.ActiveSelf = EQTest.IsMidway;
        takeQuiz.ActiveSelf = !hasResult && !EQTest.IsMidway;
        quizagain.ActiveSelf = hasResult || EQTest.IsMidway;
        commentary.ActiveSelf = hasResult;
    }

    private void ShowAdvice(int tab)
    {
        var code = Math.Clamp(Store.Int(EQTest.Worst), 0, scales.Length - 1);
        practise.Text = $"این روزها با هم تمرین کنیم: {scales[code]}";
        (pg4Film.Text, pg4Suggestion.Text, pg4Solution.Text) = (pg4FilmTxt[code], pg4SuggestionTxt[code], pg4SolutionTxt[code]);
        film.Offer(films[code]);
        game.Offer(games[code]);
        tabs.Choose(tab);
    }
}
