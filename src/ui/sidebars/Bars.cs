namespace Velundra.Ui;

/// <summary>What both kinds of side bars have in common.</summary>
internal static class Bars
{
    /// <summary>The triggers that bring a bar in and send it away.</summary>
    public const string Login = "Login";
    public const string Exit = "exit";

    private const float LeavingTime = 0.5f;

    public static bool InCategory => Scenes.Active.Name == "Category";

    public static void Begin(SceneObject? bars, SceneObject? overlay)
    {
        if (InCategory)
        {
            Show(bars, true);
            Show(overlay, false);
        }
    }

    public static void Tell(string trigger, params ReadOnlySpan<Animator?> bars)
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

    public static void Show(SceneObject? bars, bool isShown)
    {
        if (bars.Exists())
        {
            bars.ActiveSelf = isShown;
        }
    }

    /// <summary>After the bars have had the time to leave.</summary>
    public static IEnumerator<Wait> Later(Action action)
    {
        yield return Wait.Seconds(LeavingTime);
        action();
    }
}
