namespace Velundra.Ui;

/// <summary>
/// Sends the bars beside a list away while the child scrolls on, and brings them back on the way back or after a while.
/// </summary>
public sealed class SidebarController : Component
{
    public ScrollView[] scrollRectSidebars = [];

    public Animator? sidebarAnimator;
    public Animator? sideDownAnimator;

    /// <summary>The second set of bars lies over the hub's large animations.</summary>
    public Animator? sidebarAnimatorAniamtion;
    public Animator? sideDownAnimatorAniamtion;

    public SceneObject? SideBars;
    public SceneObject? SideBarsAmimation;

    /// <summary>The profile bar.</summary>
    public SceneObject? SideBarsprow;

    /// <summary>After so many seconds hidden bars come back by themselves.</summary>
    public float exitDelay = 2;

    /// <summary>Smaller movements of the list add up before they count.</summary>
    public float scrollThreshold = 0.01f;

    /// <summary>Least time between two changes.</summary>
    public float debounceTime = 0.3f;

    private float lastScrollPos = 1;
    private string lastState = "";
    private float lastStateChangeTime;
    private Routine? exitTimerCoroutine;

    public void OnScrollChanged(Vector2 position)
    {
        var y = position.Y;
        if (Math.Abs(y - lastScrollPos) < scrollThreshold)
        {
            return;
        }
        var wanted = y < lastScrollPos ? Bars.Exit : Bars.Login;
        lastScrollPos = y;
        if (wanted == lastState || Clock.Now - lastStateChangeTime <= debounceTime)
        {
            return;
        }
        Change(wanted);
        Stop(exitTimerCoroutine);
        exitTimerCoroutine = wanted == Bars.Exit ? Run(ComeBack()) : null;
    }

    public void siadbarOpen()
    {
        Bars.Show(SideBarsAmimation, true);
        Bars.Tell(Bars.Login, sidebarAnimatorAniamtion, sideDownAnimatorAniamtion);
    }

    public void siadbarexit() => Bars.Tell(Bars.Exit, sidebarAnimatorAniamtion, sideDownAnimatorAniamtion);

    /// <summary>The first set goes for good and the second comes.</summary>
    public void siadbarOnDestroy()
    {
        Bars.Tell(Bars.Exit, sidebarAnimator, SideBarsprow?.Get<Animator>(), sideDownAnimator);
        Run(Bars.Later(() =>
        {
            if (Bars.InCategory)
            {
                Bars.Show(SideBars, false);
            }
            siadbarOpen();
        }));
    }

    protected override void OnStart()
    {
        Bars.Begin(SideBars, SideBarsAmimation);
        foreach (var list in scrollRectSidebars)
        {
            if (list.Exists())
            {
                list.Changed += OnScrollChanged;
            }
        }
    }

    private IEnumerator<Wait> ComeBack()
    {
        yield return Wait.Seconds(exitDelay);
        if (lastState == Bars.Exit)
        {
            Change(Bars.Login);
        }
        exitTimerCoroutine = null;
    }

    private void Change(string state)
    {
        Bars.Tell(state, sidebarAnimator, Bars.InCategory ? sideDownAnimator : null);
        (lastState, lastStateChangeTime) = (state, Clock.Now);
    }
}
