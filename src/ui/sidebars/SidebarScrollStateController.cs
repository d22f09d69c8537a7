namespace Velundra.Ui;

/// <summary>Keeps the bars out of the way as long as a list moves, whichever way, and brings them back when it rests.</summary>
public sealed class SidebarScrollStateController : Component
{
    public ScrollView[] scrollRectSidebars = [];

    public Animator? sidebarAnimator;
    public Animator? sideDownAnimator;

    /// <summary>The profile bar's.</summary>
    public Animator? myNewAnimatorpriow;

    /// <summary>The second set of bars lies over the hub's large animations.</summary>
    public Animator? sidebarAnimatorAniamtion;
    public Animator? sideDownAnimatorAniamtion;

    public SceneObject? SideBars;
    public SceneObject? SideBarsAmimation;

    /// <summary>The profile bar.</summary>
    public SceneObject? SideBarsprow;

    /// <summary>Smaller movements, as a share of the list's way, are rest.</summary>
    public float scrollThreshold = 0.001f;

    public float loginDelayAfterStop = 1;

    private Routine? loginCoroutine;
    private bool isScrolling;
    private bool isExitState;
    private bool isLoginState = true;
    private Vector2 lastScrollPosition;

    public void OnScrollChanged(Vector2 position)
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

    public void TriggerLogin() => Tell(Bars.Login);

    public void TriggerExit() => Tell(Bars.Exit);

    public void siadbarOpen()
    {
        Bars.Show(SideBarsAmimation, true);
        Bars.Tell(Bars.Login, sidebarAnimatorAniamtion, sideDownAnimatorAniamtion);
    }

    public void siadbarexit() => Bars.Tell(Bars.Exit, sidebarAnimatorAniamtion, sideDownAnimatorAniamtion);

    /// <summary>The first set goes for good and the second comes; the profile bar stays.</summary>
    public void siadbarOnDestroy()
    {
        Bars.Tell(Bars.Exit, sidebarAnimator, sideDownAnimator);
        Run(Bars.Later(() =>
        {
            if (Bars.InCategory)
            {
                Bars.Show(SideBars, false);
            }
            siadbarOpen();
        }));
    }

    /// <summary>Shows the first set and the profile bar.</summary>
    public void Onasdsda() => ShowBars(true);

    /// <summary>Hides the first set and the profile bar.</summary>
    public void Onasdsdaasdasd() => ShowBars(false);

    protected override void OnStart()
    {
        Bars.Begin(SideBars, SideBarsAmimation);
        foreach (var list in scrollRectSidebars)
        {
            if (list.Exists())
            {
                list.Changed += OnScrollChanged;
                lastScrollPosition = list.NormalizedPosition;
            }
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

    private void Tell(string trigger) =>
        Bars.Tell(trigger, sidebarAnimator, Bars.InCategory ? sideDownAnimator : null, myNewAnimatorpriow);

    private void ShowBars(bool isShown)
    {
        Bars.Show(SideBars, isShown);
        Bars.Show(SideBarsprow, isShown);
    }
}
