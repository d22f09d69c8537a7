/*
 * Fires a named trigger on one of several animators, picked by its place in a list.
 */
namespace Velundra.FirstVisit.Journey;

/// <summary>A numbered list of animations.</summary>
public sealed class ManagerUiAnime : Component
{
    public List<AnimationControl> animationControls = [];

    public void PlayAnimation(int animationIndex)
    {
        // A bad index, a missing entry and an entry without an animator all end in the same logged
        // error.
        if (animationControls.ElementAtOrDefault(animationIndex) is { animator: { } animator } control)
        {
            animator.Trigger(control.animationTriggerName);
        }
        else
        {
            Log.Error($"There is no animation {animationIndex}");
        }
    }
}

public sealed class AnimationControl
{
    public Animator? animator;
    public string animationTriggerName = "";
}
