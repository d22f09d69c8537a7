using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>Stars of light to count on the water.</summary>
public sealed class SwimRaceQuizManager : RaceQuiz
{
    public StarQuestionView? questionView;

    /// <summary>Said instead of the others while steam lies over the stars.</summary>
    public SoundClip? wipe;
    public SoundClip? wipeAgain;

    /// <summary>Every other question lies under steam.</summary>
    [NotInScene]
    public bool HasSteam { get; set; }

    private int asked;

    protected override StarQuestionView? Stars => questionView;

    private bool IsSteamy => questionView?.Stars.Any(star => !star.IsClear) == true;

    public override SoundClip? Task() => base.Task() is { } task ? IsSteamy ? wipeAgain : task : null;

    protected override void Show(QuestionData question)
    {
        if (question.type == QuestionType.StarCount)
        {
            questionView?.IsSteamy = HasSteam && asked++ % 2 == 1;
            questionView?.ShowStars(question.starCount);
        }
        SpawnNumberButtons(question);
    }

    protected override void Ask()
    {
        if (IsSteamy)
        {
            GameSounds.Narrator.SayWhenQuiet(wipe, () => !IsSteamy);
        }
        else
        {
            base.Ask();
        }
    }
}
