namespace Velundra.Spare;

/// <summary>
/// What comes after a state is left to chance: <c>&lt;State name="Dolphin1" leave="PlayAny"&gt;&lt;Go to="Dolphin2" /&gt;&lt;/State&gt;</c>.
/// </summary>
public sealed class RandomPlay : Component
{
    public string[] states = ["Dolphin1", "Dolphin2", "Dolphin3", "Dolphin4", "Dolphin5"];

    private bool isDue;

    public void PlayAny() => isDue = true;

    /// <summary>The animator has finished its own change by now, and nobody has seen it yet.</summary>
    protected override void OnLateFrame()
    {
        if (!isDue)
        {
            return;
        }
        if (states.Length > 0 && Get<Animator>() is { } animator)
        {
            animator.Play(Chance.Pick(states), 0);
            animator.Advance(0);
        }
        // Leaving the state that was only passed through asks for nothing new.
        isDue = false;
    }
}
