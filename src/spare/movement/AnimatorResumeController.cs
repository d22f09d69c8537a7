/*
 * On disable, the animator's state and its switch and number values are copied into fields; on
 * enable the values are written back at once, while the state is left to a routine that plays it
 * one frame later from its saved progress. Until the object has been disabled once, nothing is
 * saved and enabling changes nothing.
 */
namespace Velundra.Spare;

/// <summary>
/// An animator that was hidden begins anew; this one goes on where it was. It stands behind the animator on the same
/// object.
/// </summary>
public sealed class AnimatorResumeController : Component
{
    private readonly Dictionary<string, bool> boolParams = [];
    private readonly Dictionary<string, float> floatParams = [];
    private Animator? animator;
    private AnimatorState savedState;
    private bool hasSavedState;

    protected override void OnCreate() => animator = Get<Animator>();

    protected override void OnDisable()
    {
        if (animator is null)
        {
            return;
        }
        savedState = animator.State;
        boolParams.Clear();
        floatParams.Clear();
        // Values of other kinds are passed over, so they are not carried across the pause.
        foreach (var (name, kind) in animator.Values)
        {
            if (kind == AnimatorValueKind.Switch)
            {
                boolParams[name] = animator.Is(name);
            }
            else if (kind == AnimatorValueKind.Number)
            {
                floatParams[name] = animator.Number(name);
            }
        }
        hasSavedState = true;
    }

    protected override void OnEnable()
    {
        if (animator is not null && hasSavedState)
        {
            RestoreParams(animator);
            Run(RestoreMotionRoutine(animator));
        }
    }

    private void RestoreParams(Animator animator)
    {
        foreach (var (name, value) in boolParams)
        {
            animator.Set(name, value);
        }
        foreach (var (name, value) in floatParams)
        {
            animator.Set(name, value);
        }
    }

    private IEnumerator<Wait> RestoreMotionRoutine(Animator animator)
    {
        // The animator starts anew when it is shown; the frame's wait lets that happen first, so
        // that it does not replace the state played here.
        yield return Wait.Frame;
        if (savedState.Name != "")
        {
            animator.Play(savedState.Name, savedState.Progress, layer: 0);
            // A step of no time shows the pose now without moving the animation on.
            animator.Advance(0);
        }
    }
}
