namespace Velundra.Spare;

/// <summary>
/// Lets its object float while an animation is in a state:
/// <c>&lt;State name="Idle" enter="StartFloating" leave="StopFloating" /&gt;</c>.
/// </summary>
public sealed class Idle_MovementBehaviour : Component
{
    private IdleFloating? floatScript;

    public void StartFloating()
    {
        floatScript ??= Get<IdleFloating>();
        floatScript?.Activate();
    }

    public void StopFloating() => floatScript?.Deactivate();
}
