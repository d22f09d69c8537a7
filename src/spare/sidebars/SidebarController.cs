namespace Velundra.Spare;

/// <summary>
/// Sends the bars beside a list away while the child scrolls on, and brings them back on the way back or after a while.
/// </summary>
public sealed class SidebarController : Bars
{
    /// <summary>Pixels that a list may still have to go.</summary>
    private const float NearlyAtRest = 8;

    /// <summary>After so many seconds hidden bars come back by themselves.</summary>
    public float exitDelay = 2;

    /// <summary>Smaller movements of the list add up before they count.</summary>
    public float scrollThreshold = 0.01f;

    /// <summary>Least time between two changes.</summary>
    public float debounceTime = 0.3f;

    private float lastScrollPos = 1;
    private string lastState = "";
    private double lastStateChangeTime;
    private Routine? exitTimerCoroutine;

    public override void OnScrollChanged(Vector2 position)
    {
        var y = position.Y;
        if (Math.Abs(y - lastScrollPos) < scrollThreshold)
        {
            return;
        }
        var wanted = y < lastScrollPos ? Exit : Login;
        lastScrollPos = y;
        if (wanted == lastState || Clock.Now - lastStateChangeTime <= debounceTime)
        {
            return;
        }
        Change(wanted);
        Stop(exitTimerCoroutine);
        exitTimerCoroutine = wanted == Exit ? Run(ComeBack()) : null;
    }

    protected override void SendAway() => Tell(Exit, sidebarAnimator, SideBarsprow?.Get<Animator>(), sideDownAnimator);

    private IEnumerator<Wait> ComeBack()
    {
        yield return Wait.Seconds(exitDelay);
        // A list that glides on would send them away again at once.
        yield return Wait.Until(() => !Array.Exists(scrollRectSidebars, IsMoving));
        if (lastState == Exit)
        {
            Change(Login);
        }
        exitTimerCoroutine = null;
    }

    private static bool IsMoving(ScrollView list) => list.Exists() && (list.IsDragged || list.WayAhead.Length() > NearlyAtRest);

    private void Change(string state)
    {
        Tell(state, sidebarAnimator, InCategory ? sideDownAnimator : null);
        (lastState, lastStateChangeTime) = (state, Clock.Now);
    }
}
