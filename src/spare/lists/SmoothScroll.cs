using Velundra.Ui;

namespace Velundra.Spare;

/// <summary>A sideways list that goes to its right end, rests, goes back and rests, until it is stopped.</summary>
public sealed class SmoothScroll : Component
{
    private const float RestTime = 1;

    public ScrollView? scrollRect;

    /// <summary>Seconds from one end to the other.</summary>
    public float smoothingSpeed = 0.2f;

    public bool stopAutoScroll;

    /// <summary>It still finishes the way it is on.</summary>
    public void StopAutoScroll() => stopAutoScroll = true;

    protected override void OnStart()
    {
        if (scrollRect.Exists())
        {
            Run(GoBackAndForth(scrollRect));
        }
    }

    private IEnumerator<Wait> GoBackAndForth(ScrollView list)
    {
        for (var end = 1; !stopAutoScroll; end = 1 - end)
        {
            yield return Run(Gliding.Sideways(list, end, smoothingSpeed));
            yield return Wait.Seconds(RestTime);
        }
    }
}
