namespace Velundra.Spare;

/// <summary>
/// The bars beside a hub's lists, and a second set of them that lies over the hub's large animations. What follows moves
/// the first set with the lists.
/// </summary>
public abstract class Bars : Component
{
    /// <summary>The triggers that bring a bar in and send it away.</summary>
    protected const string Login = "Login";
    protected const string Exit = "exit";

    private const float LeavingTime = 0.5f;

    public ScrollView[] scrollRectSidebars = [];

    public Animator? sidebarAnimator;
    public Animator? sideDownAnimator;
    public SceneObject? SideBars;

    /// <summary>The profile bar.</summary>
    public SceneObject? SideBarsprow;

    /// <summary>The second set.</summary>
    public SceneObject? SideBarsAmimation;
    public Animator? sidebarAnimatorAniamtion;
    public Animator? sideDownAnimatorAniamtion;

    protected static bool InCategory => Scenes.Active.Name == "Category";

    public void siadbarOpen()
    {
        SideBarsAmimation.Switch(true);
        Tell(Login, sidebarAnimatorAniamtion, sideDownAnimatorAniamtion);
    }

    public void siadbarexit() => Tell(Exit, sidebarAnimatorAniamtion, sideDownAnimatorAniamtion);

    /// <summary>The first set goes for good and the second comes.</summary>
    public void siadbarOnDestroy()
    {
        SendAway();
        Run(BringTheSecondSet());
    }

    public abstract void OnScrollChanged(Vector2 position);

    protected override void OnStart()
    {
        if (InCategory)
        {
            SideBars.Switch(true);
            SideBarsAmimation.Switch(false);
        }
        foreach (var list in scrollRectSidebars)
        {
            if (list.Exists())
            {
                list.Changed += OnScrollChanged;
            }
        }
    }

    protected virtual void SendAway() => Tell(Exit, sidebarAnimator, sideDownAnimator);

    protected static void Tell(string trigger, params ReadOnlySpan<Animator?> bars)
    {
        foreach (var bar in bars)
        {
            if (bar.Exists())
            {
                // A trigger that waited for its turn would play the opposite movement later.
                bar.TakeBack(trigger == Exit ? Login : Exit);
                bar.Trigger(trigger);
            }
        }
    }

    private IEnumerator<Wait> BringTheSecondSet()
    {
        yield return Wait.Seconds(LeavingTime);
        if (InCategory)
        {
            SideBars.Switch(false);
        }
        siadbarOpen();
    }
}
