/*
 * Advances the running animators once a frame; one that throws is reported to Faults, and those
 * after it still get their turn.
 */
namespace Velundra.Engine;

/// <summary>All animators that are on, each frame in the order in which they were switched on.</summary>
internal static class Animators
{
    private static readonly List<Animator> Running = [];
    private static readonly List<Animator> Now = [];

    public static void Begin() => Running.Clear();

    public static void Add(Animator animator) => Running.Add(animator);

    public static void Remove(Animator animator) => Running.Remove(animator);

    public static void Frame()
    {
        // An animator may call Add or Remove while it advances, which would break a loop over
        // Running itself. One added meanwhile waits for the next frame.
        Now.AddRange(Running);
        foreach (var animator in Now)
        {
            if (animator.IsRunning)
            {
                Advance(animator);
            }
        }
        Now.Clear();
    }

    private static void Advance(Animator animator)
    {
        try
        {
            animator.Advance(animator.InRealTime ? Clock.UnscaledDelta : Clock.Delta);
        }
        catch (Exception error)
        {
            Faults.Report(animator, error);
        }
    }
}
