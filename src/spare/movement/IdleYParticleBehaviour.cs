namespace Velundra.Spare;

/// <summary>
/// Lets a reward star float and sparkle while its animation is in a state:
/// <c>&lt;State name="Idle" enter="StartSparkling" leave="StopSparkling" /&gt;</c>.
/// </summary>
public sealed class IdleYParticleBehaviour : Component
{
    private StarRewardController? controller;
    private IdleFloating? floatScript;

    public void StartSparkling()
    {
        controller ??= Get<StarRewardController>();
        floatScript ??= Get<IdleFloating>();
        if (controller?.Idle_Y.Exists() == true)
        {
            controller.Idle_Y.Play();
        }
        floatScript?.Activate();
    }

    public void StopSparkling()
    {
        if (controller?.Idle_Y.Exists() == true)
        {
            controller.Idle_Y.Stop();
        }
        floatScript?.Deactivate();
    }
}
