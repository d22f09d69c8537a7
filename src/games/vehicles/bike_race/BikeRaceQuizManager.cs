using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>Stars to count, and drinks of a colour to find.</summary>
public sealed class BikeRaceQuizManager : RaceQuiz
{
    public ColorQuestionView? colorQuestionView;
    public StarQuestionView? starQuestionView;

    /// <summary>What Zumi says for a colour, in the order of <see cref="drinks"/>.</summary>
    public List<SoundClip> wishes = [];
    public List<Picture> drinks = [];
    public AudioSource? zumi;

    /// <summary>The drink that is asked for; null when stars are to be counted.</summary>
    public Picture? Drink => Question is { type: QuestionType.ColorMatch } question ? question.choiceSprites.ElementAtOrDefault(question.correctAnswer) : null;

    protected override StarQuestionView? Stars => starQuestionView;

    private SoundClip? Wish => Drink is { } drink ? wishes.ElementAtOrDefault(drinks.IndexOf(drink)) : null;

    public override SoundClip? Task() => base.Task() is { } task ? Wish ?? task : null;

    protected override void Show(QuestionData question)
    {
        switch (question.type)
        {
            case QuestionType.StarCount:
                colorQuestionView?.Clear();
                starQuestionView?.ShowStars(question.starCount);
                SpawnNumberButtons(question);
                break;
            case QuestionType.ColorMatch:
                starQuestionView?.ClearStars();
                colorQuestionView?.ShowColorQuestion(question.colorNamePersian, question.textColor);
                SpawnColorButtons(question);
                break;
        }
    }

    protected override void Ask()
    {
        if (Wish is { } wish)
        {
            zumi.SayWhenQuiet(wish, () => Task() is null);
        }
        else
        {
            base.Ask();
        }
    }

    protected override void ShowRight(AnswerButton right) => right.ShowCorrectWithoutParticle();

    private void SpawnColorButtons(QuestionData question)
    {
        for (var i = 0; i < question.choiceSprites.Count; i++)
        {
            Spawn().Setup(i, question.choiceSprites[i], HandleAnswer);
        }
    }
}
