namespace Velundra.Spare;

/// <summary>Keeps the bars out of the way as long as a list moves, whichever way, and brings them back when it rests.</summary>
public sealed class SidebarScrollStateController : Bars
{
    /// <summary>The profile bar's.</summary>
    public Animator? myNewAnimatorpriow;

    /// <summary>Smaller movements, as a share of the list's way, are rest.</summary>
    public float scrollThreshold = 0.001f;

    public float loginDelayAfterStop = 1;

    private Routine? loginCoroutine;
    private bool isScrolling;
    private bool isExitState;
    private bool isLoginState = true;
    private Vector2 lastScrollPosition;

    public override void OnScrollChanged(Vector2 position)
    {
        var moved = Vector2.Distance(position, lastScrollPosition);
        lastScrollPosition = position;
        if (moved <= scrollThreshold)
        {
            return;
        }
        isScrolling = true;
        Stop(loginCoroutine);
        if (!isExitState)
        {
            TriggerExit();
            (isExitState, isLoginState) = (true, false);
        }
        loginCoroutine = Run(WatchForRest());
    }

    public void TriggerLogin() => TellAll(Login);

    public void TriggerExit() => TellAll(Exit);

    /// <summary>Shows the first set and the profile bar.</summary>
    public void Onasdsda() => ShowBars(true);

    /// <summary>Hides the first set and the profile bar.</summary>
    public void Onasdsdaasdasd() => ShowBars(false);

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var list in scrollRectSidebars)
        {
            lastScrollPosition = list.Exists() ? list.NormalizedPosition : lastScrollPosition;
        }
    }

    private IEnumerator<Wait> WatchForRest()
    {
        while (isScrolling)
        {
            var before = lastScrollPosition;
            yield return Wait.Seconds(loginDelayAfterStop);
            isScrolling = Vector2.Distance(lastScrollPosition, before) > scrollThreshold;
        }
        if (!isLoginState)
        {
            TriggerLogin();
            (isExitState, isLoginState) = (false, true);
        }
    }

    private void TellAll(string trigger) =>
        Tell(trigger, sidebarAnimator, InCategory ? sideDownAnimator : null, myNewAnimatorpriow);

    private void ShowBars(bool isShown)
    {
        SideBars.Switch(isShown);
        SideBarsprow.Switch(isShown);
    }
}
