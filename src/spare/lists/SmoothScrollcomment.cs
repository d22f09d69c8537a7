using Velundra.Ui;

namespace Velundra.Spare;

/// <summary>A sideways list that goes from end to end for ever, such as what parents say about the app.</summary>
public sealed class SmoothScrollcomment : Component
{
    /// <summary>The same object's, unless the scene names another.</summary>
    public ScrollView? scrollRect;

    /// <summary>Seconds from one end to the other.</summary>
    public float scrollSpeed = 0.5f;

    /// <summary>Seconds of rest at each end.</summary>
    public float waitTime = 2;

    /// <summary>Whether the next way leads to the left end.</summary>
    public bool scrollingForward = true;

    protected override void OnStart()
    {
        scrollRect ??= Get<ScrollView>();
        if (scrollRect.Exists())
        {
            Run(GoBackAndForth(scrollRect));
        }
    }

    private IEnumerator<Wait> GoBackAndForth(ScrollView list)
    {
        while (true)
        {
            yield return Run(Gliding.Sideways(list, scrollingForward ? 0 : 1, scrollSpeed));
            yield return Wait.Seconds(waitTime);
            scrollingForward = !scrollingForward;
        }
    }
}
