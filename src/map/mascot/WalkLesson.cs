namespace Velundra.Map;

/// <summary>The hand that shows how to lead the mascot; it opens by itself when the mascot was left standing.</summary>
public sealed class WalkLesson : Component
{
    private const float Interval = 0.2f;

    /// <summary>Of the lesson, until the hand is seen: the way may be shown a moment after it has begun.</summary>
    private const float Unseen = 0.07f;

    private Vector2 beside;

    public void Show() => Need<Animator>().Trigger("Hide");

    protected override void OnCreate() => beside = Object.LocalPosition;

    protected override void OnStart() => CallEvery(Follow, 0, Interval);

    /// <summary>Until it is seen it follows the way to the next task, so that a child who does the same goes there.</summary>
    private void Follow()
    {
        if (Need<Animator>().State is { Name: not "Away", Progress: > Unseen })
        {
            return;
        }
        if (TaskGuidanceManager.Instance?.linePathGuideHandler?.NextSteps is { } ahead)
        {
            Object.Position = ahead;
        }
        else
        {
            Object.LocalPosition = beside;
        }
    }
}
