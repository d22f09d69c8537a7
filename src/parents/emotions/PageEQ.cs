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
        var least = Scale.All.FirstOrDefault(scale => scale.Code == Store.Int(EQTest.Worst)) ?? Scale.All[0];
        practise.Text = $"این روزها با هم تمرین کنیم: {least.Name}";
        (pg4Film.Text, pg4Suggestion.Text, pg4Solution.Text) = (least.AfterFilm, least.GameWords, least.AtMoment);
        film.Offer(least.Film);
        game.Offer(least.Game);
        tabs.Choose(tab);
    }
}
