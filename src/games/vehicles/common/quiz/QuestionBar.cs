namespace Velundra.Games.Vehicles.Common;

/// <summary>Brings the question of a race from beyond the edge, and takes it away with its answers.</summary>
public sealed class QuestionBar : Component
{
    public SceneObject quizButtonsContainer = null!;

    /// <summary>How far above its place it waits, in design pixels; below 0 it comes from below.</summary>
    public float questionBarStartOffset = 350;
    public float questionBarDropDuration = 0.6f;
    public Ease questionBarDropEase = Ease.OutBack;
    public float questionBarHideDuration = 0.4f;
    public Ease questionBarHideEase = Ease.InSine;

    private Vector2 place;
    private Tween? moving;

    private Vector2 Away => place + new Vector2(0, questionBarStartOffset);

    public Tween ShowQuestionUI()
    {
        quizButtonsContainer.StopTweens();
        (quizButtonsContainer.ActiveSelf, quizButtonsContainer.LocalScale) = (true, Vector2.One);
        return MoveTo(place, questionBarDropDuration, questionBarDropEase);
    }

    public void HideQuestionUI()
    {
        MoveTo(Away, questionBarHideDuration, questionBarHideEase);
        quizButtonsContainer.StopTweens();
        quizButtonsContainer.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => quizButtonsContainer.ActiveSelf = false);
    }

    protected override void OnCreate()
    {
        place = Need<Element>().AnchoredPosition;
        Need<Element>().AnchoredPosition = Away;
    }

    private Tween MoveTo(Vector2 goal, float seconds, Ease ease)
    {
        moving?.Stop();
        return moving = Need<Element>().MoveTo(goal, seconds).Ease(ease);
    }
}
