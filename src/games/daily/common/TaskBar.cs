namespace Velundra.Games.Daily.Common;

/// <summary>How far a task is. The bar comes from below when it begins, fills softly, and goes when it is done.</summary>
public sealed class TaskBar : Component
{
    /// <summary>Where the sliding picture leaves the bar empty; at 0 it is full.</summary>
    private const float Empty = 233;

    private const float Softness = 5;

    private static readonly Vector2 Hidden = new(0, -190);

    public Element fill = null!;

    private Func<float> progress = () => 0;
    private Vector2 place;
    private float shown;

    /// <param name="progress">From 0 to 1.</param>
    public void Show(Func<float> progress)
    {
        Object.ActiveSelf = true;
        (this.progress, shown) = (progress, 0);
        Need<Element>().MoveTo(place, 0.5f).From(Hidden).Ease(Ease.OutBack);
    }

    /// <summary>Once it could be seen full.</summary>
    public void Hide() => Need<Element>().MoveTo(Hidden, 0.4f).After(0.7f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    protected override void OnCreate() => place = Need<Element>().AnchoredPosition;

    protected override void OnFrame()
    {
        shown += (Math.Clamp(progress(), 0, 1) - shown) * FrameConsistentSmoothnes.Smoothness(Softness);
        fill.AnchoredPosition = new Vector2(Empty * (1 - shown), 0);
    }
}
